using Quarv.Engine;

namespace Quarv;

/// <summary>The music of the menu, in another order at each visit. A ride and a new car have their own.</summary>
public sealed class MenuMuzik : RandomMusicPlay
{
    const float FadesOut = 2;

    public static MenuMuzik? Instance { get => field.Live(); private set; }

    public SoundSource? muzik => player;
    public List<Recording> muzikler => musics;

    protected override string title => "[MENU_MUZİK] ";

    protected override void OnCreated()
    {
        Instance = this;
        player = Object.Get<SoundSource>();
    }

    protected override void OnStarted()
    {
        SetMusicVolume(Volumes.MusicLevel);
        SetSoundVolume(Volumes.Notices);
        musics.Shuffle();
        FinishMusic();
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
    }

    public void SetMusicVolume(float value) => player?.Volume = value;

    /// <summary>Of buttons and news, everywhere.</summary>
    public static void SetSoundVolume(float value) => Sound.Mixer.Notices.Volume = value;

    /// <summary>It is still heard while the scene goes.</summary>
    public void FadeOutLevelChange() => End(FadesOut);
}
