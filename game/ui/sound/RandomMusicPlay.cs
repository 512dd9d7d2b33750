using Quarv.Engine;

namespace Quarv;

/// <summary>Pieces of music that follow each other for as long as somebody listens. Each is fetched beside the game.</summary>
public class RandomMusicPlay : Component
{
    /// <summary>Seconds of silence between two pieces.</summary>
    const float Breath = 4;

    bool isEnded = true;

    public List<Recording> musics { get; set; } = [];
    public SoundSource? player { get => field.Live(); set; }

    /// <summary>Of the piece that plays; the first one comes last.</summary>
    public int index { get; private set; }

    /// <summary>It was silenced in the middle of a piece at least once.</summary>
    public bool isPlaying { get; private set; }

    /// <summary>Seconds that were left of the piece when it went on.</summary>
    public float RemainingTime { get; private set; }

    protected virtual string title => "";

    static Database Save => Database.Instance;

    /// <summary>Lets the next piece begin, and all others after it.</summary>
    public void FinishMusic()
    {
        if (Save.MuteMusic || musics.Count == 0) return;
        isEnded = false;
        StopRoutines(nameof(Follow));
        Run(Follow);
    }

    /// <summary>For a moment; it goes on where it was.</summary>
    public void StopMusics()
    {
        StopRoutines(nameof(Follow));
        if (player is not { Playing: true } music) return;
        Log.Info(title + "Music is pausing...");
        isPlaying = true;
        music.Pause();
    }

    /// <summary>Not what was ended, nor what the player has switched off.</summary>
    public void Resume()
    {
        if (isEnded || Save.MuteMusic || player is not { } music) return;
        Log.Info(title + "Music is resuming....");
        music.Resume();
        RemainingTime = (music.Clip?.Seconds ?? 0) - music.Time;
        FinishMusic();
    }

    /// <summary>Ends it; only who asks for music hears some again.</summary>
    public void Pause() => End(0.3f);

    protected void End(float seconds)
    {
        Log.Info(title + "Music is STOPPING");
        isEnded = true;
        StopRoutines(nameof(Follow));
        player?.FadeOut(seconds);
    }

    public void Mute()
    {
        Save.MuteMusic = true;
        Pause();
    }

    public void UnMute()
    {
        Save.MuteMusic = false;
        FinishMusic();
    }

    async Routine Follow()
    {
        // Whoever asks may be on his way out of the scene.
        await Wait.Frame;
        while (player is { } music)
        {
            if (music.Playing)
            {
                await Wait.Until(() => !music.Playing);
                await Wait.RealSeconds(Breath);
            }
            index = (index + 1) % musics.Count;
            var piece = musics[index].Fetch();
            await Wait.Until(() => piece.IsCompleted);
            if (!piece.IsCompletedSuccessfully)
            {
                Log.Error(title + "A piece could not be made", piece.Exception!);
                await Wait.RealSeconds(Breath);
                continue;
            }
            music.Clip = piece.Result;
            music.Play();
            Log.Info($"{title}Index is -> {index}");
            // The next one is made while this one is heard.
            await Wait.RealSeconds(music.Clip.Seconds / 2);
            _ = musics[(index + 1) % musics.Count].Fetch();
        }
    }
}
