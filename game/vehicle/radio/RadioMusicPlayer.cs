using Quarv.Engine;

namespace Quarv;

/// <summary>What the radio page shows and does. After a change of track it lets five seconds pass before the next one.</summary>
public sealed class RadioMusicPlayer : Component
{
    const float LockSeconds = 5;

    public string musicName = "", singerName = "", timeText = "00:00";

    /// <summary>How much of the track is over, 0 to 1.</summary>
    public float musicSlider;
    public DateTime lastChangeTime;

    /// <summary>Whether next and previous may be pressed.</summary>
    public bool CanChange { get; private set; } = true;

    static RadioSystem? Radio => RadioSystem.Instance;

    /// <summary>Its button shows a pause while the radio is on.</summary>
    public bool Plays => Radio?.IsOn == true;

    protected override void OnCreated() => lastChangeTime = DateTime.Now;

    protected override void OnEnabled()
    {
        Radio?.GetReady();
        OnMusicChanged();
    }

    public void NextMusic() => Change(next: true);
    public void PrevMusic() => Change(next: false);

    void Change(bool next)
    {
        if (!CanChange || Radio is not { } radio) return;
        if (next) radio.NextMusic();
        else radio.PrevMusic();
        OnMusicChanged();
        (CanChange, lastChangeTime) = (false, DateTime.Now);
        AfterReal(LockSeconds, Unlock);
    }

    void Unlock() => CanChange = true;

    public void PlayMusic() => Radio?.PlayMusic();
    public void PauseMusic() => Radio?.PauseMusic();

    public void PlayPauseRadioButton()
    {
        if (Plays) PauseMusic();
        else PlayMusic();
    }

    public void OnMusicChanged()
    {
        (musicName, singerName) = (Radio?.currentInfo?.placholderName ?? "", Radio?.currentInfo?.singerName ?? "");
        if (CanChange) return;
        // Its own timer ended when the page was closed.
        Cancel(Unlock);
        float left = LockSeconds - (int)(DateTime.Now - lastChangeTime).TotalSeconds;
        if (left > 0) AfterReal(left, Unlock);
        else Unlock();
    }

    public void ClearPlayerUIData() => (musicName, singerName, musicSlider, timeText) = ("", "", 0, "00:00");

    protected override void OnFrame()
    {
        if (Radio is not { } radio) return;
        if (radio.currentInfo?.placholderName != musicName) OnMusicChanged();
        if (radio.Length == 0)
        {
            (musicSlider, timeText) = (0, "00:00");
            return;
        }
        musicSlider = radio.Elapsed / radio.Length;
        timeText = $"{TimeSpan.FromSeconds(radio.Elapsed):mm\\:ss}";
    }
}
