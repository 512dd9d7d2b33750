using Quarv.Engine;

namespace Quarv;

public sealed partial class RadioSystem
{
    /// <summary>Seconds of silence between two tracks.</summary>
    const float Between = 2;

    /// <summary>The button in the car: on, and off with the next track made ready.</summary>
    public void RadioButton()
    {
        // The radio page may have switched it since the last press.
        isRadioActive = !IsOn;
        RadioOnOff(isNext: true, isNewSystem: false);
    }

    public void NextMusic() => Change(isNext: true);
    public void PrevMusic() => Change(isNext: false);

    void Change(bool isNext)
    {
        isMusicPaused = false;
        _audio.Stop();
        _audio.Clip = null;
        Cancel(FinishSound);
        isRadioActive = true;
        RadioOnOff(isNext, isNewSystem: true);
    }

    public bool RadioOnOff(bool isNext, bool isNewSystem)
    {
        if (!isRadioActive)
        {
            if (!isNewSystem) _audio.Stop();
            isRadioActive = true;
            Cancel(FinishSound);
            Step(isNext);
            LoadRadioMusic(plays: false);
            return false;
        }
        if (_audio.Clip is not null) Begin();
        else
        {
            if (isNewSystem) Step(isNext);
            LoadRadioMusic(plays: true);
        }
        isRadioActive = isNewSystem;
        Log.Info("Radyo Açıldı.");
        return true;
    }

    public void PlayMusic()
    {
        isRadioActive = true;
        if (isMusicPaused && _audio.Clip is not null)
        {
            isMusicPaused = false;
            _audio.Resume();
            CheckEnd(Length - Elapsed + Between);
        }
        else if (_audio.Clip is not null) Begin();
        else LoadRadioMusic(plays: true);
    }

    public void PauseMusic()
    {
        Cancel(FinishSound);
        _audio.Pause();
        (isMusicPaused, playsWhenLoaded) = (true, false);
    }

    /// <summary>A track that was never heard takes some seconds to make: they begin when the player turns to the radio.</summary>
    public void GetReady()
    {
        if (_audio.Clip is null && !IsLoading) LoadRadioMusic(plays: false);
    }

    /// <summary>Plays one of the list.</summary>
    public void PlayMusic(int place)
    {
        currentId = place;
        isMusicPaused = false;
        Cancel(FinishSound);
        isRadioActive = true;
        LoadRadioMusic(plays: true);
    }

    void Step(bool isNext) => currentId = Next(isNext ? 1 : radioMusicList.Count - 1);

    int Next(int steps) => (currentId + steps) % radioMusicList.Count;

    /// <summary>Only one track is in memory at a time.</summary>
    void LoadRadioMusic(bool plays)
    {
        StopRoutines(nameof(Load));
        _audio.Stop();
        _audio.Clip = null;
        currentInfo = radioMusicList[currentId];
        currentId = currentInfo.radioId;
        playsWhenLoaded = plays;
        Run(Load);
    }

    async Routine Load()
    {
        if (Assets.Load<Recording>(currentInfo!.radioName) is not { } recording)
        {
            Log.Warning($"Audioclip is NULL {currentInfo.radioName}");
            (loading, playsWhenLoaded) = (null, false);
            return;
        }
        var fetched = loading = recording.Fetch();
        await Wait.Until(() => fetched.IsCompleted);
        loading = null;
        if (fetched.Exception is { } error) Log.Error($"Audioclip is NULL {currentInfo.radioName}: {error.InnerException}");
        else _audio.Clip = fetched.Result;
        bool plays = playsWhenLoaded && _audio.Clip is not null;
        playsWhenLoaded = false;
        if (plays) Begin();
    }

    void Begin()
    {
        isMusicPaused = false;
        _audio.Play();
        CheckEnd(Length + Between);
        // By the end of this one the next lies on the disk.
        _ = Assets.Load<Recording>(radioMusicList[Next(1)].radioName)?.Fetch();
    }

    void CheckEnd(float seconds)
    {
        Cancel(FinishSound);
        AfterReal(seconds, FinishSound);
    }

    /// <summary>After a track comes the next one.</summary>
    public void FinishSound()
    {
        // A paused game silences it in the middle.
        if (_audio.Playing || Elapsed < Length - 0.1f)
        {
            Log.Info($"Radio Sound Finish Time : {Length - Elapsed}");
            CheckEnd(Length - Elapsed + 0.1f);
            return;
        }
        Step(isNext: true);
        LoadRadioMusic(plays: true);
    }
}
