using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Three pieces of two seconds each.</summary>
public sealed class MenuMusicTests : WorldTest
{
    readonly SoundSource source = new() { InSpace = false };
    MenuMuzik music = null!;
    int made;

    public MenuMusicTests() => Prefstore.Store = new();

    void Begin()
    {
        var place = new SceneObject("Music");
        place.Add(source);
        music = place.Add(new MenuMuzik { musics = [.. Enumerable.Range(0, 3).Select(_ => new Recording(Make))] });
        Wait(0.3f);
        if (!Database.Instance.MuteMusic) WaitForMusic();
    }

    Clip Make()
    {
        Interlocked.Increment(ref made);
        return new(new short[2 * Source.Rate], 1);
    }

    /// <summary>Pieces are made beside the game.</summary>
    static void Wait(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += 0.1f)
        {
            Thread.Sleep(2);
            World.Run(0.1f);
        }
    }

    [Fact]
    public void Pieces_follow_each_other_after_a_breath()
    {
        Begin();
        Assert.Equal((true, 1), (source.Playing, music.index));
        Wait(3);
        Assert.False(source.Playing);
        Wait(3.5f);
        WaitForMusic();
        Assert.Equal((true, 2), (source.Playing, music.index));
    }

    [Fact]
    public void It_makes_room_twice_and_goes_on_where_it_was()
    {
        Begin();
        for (int i = 0; i < 2; i++)
        {
            music.StopMusics();
            float at = source.Time;
            Wait(9);
            Assert.False(source.Playing);
            music.Resume();
            WaitForMusic();
            Assert.Equal((true, 1), (source.Playing, music.index));
            Assert.InRange(source.Time, at, at + 0.1f);
            Wait(0.3f);
        }
    }

    [Fact]
    public void What_was_ended_stays_ended()
    {
        Begin();
        music.Pause();
        music.Resume();
        Wait(9);
        Assert.False(source.Playing);
        music.FinishMusic();
        WaitForMusic();
        Assert.True(source.Playing);
    }

    [Fact]
    public void Switched_off_it_makes_nothing()
    {
        Database.Instance.MuteMusic = true;
        Begin();
        music.Resume();
        Wait(5);
        Assert.Equal((0, false), (made, source.Playing));
        music.UnMute();
        WaitForMusic();
        Assert.True(source.Playing);
        music.Mute();
        Wait(9);
        Assert.False(source.Playing);
    }

    /// <summary>On a busy machine the piece may still be in the making.</summary>
    void WaitForMusic() => Await(() => source.Playing, () => World.Frame(0.0001f));
}
