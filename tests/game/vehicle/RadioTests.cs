using Quarv.Engine;

namespace Quarv.Tests;

public class RadioTests : WorldTest
{
    const float Seconds = 3;

    readonly RadioSystem radio;
    readonly RadioMusicPlayer page;

    public RadioTests()
    {
        for (int i = 0; i < 3; i++) Assets.Add($"Test/track {i}", () => new Recording(() => new Clip(new short[(int)(Seconds * Source.Rate)], 1)));
        SceneObject place = new("Radio");
        place.Add(new SoundSource { InSpace = false });
        radio = place.Add(new RadioSystem {
            radioMusicList = [.. Enumerable.Range(0, 3).Select(i => new RadioMusicInfo(i, $"Test/track {i}", $"Title {i}", "Singer"))] });
        page = new SceneObject("Page").Add(new RadioMusicPlayer());
        World.Run(0.1f);
    }

    /// <summary>Tracks are made beside the game, however long that takes: its own time stands still meanwhile.</summary>
    void Load()
    {
        Assert.True(SpinWait.SpinUntil(() =>
        {
            World.Frame(0);
            return !radio.IsLoading && radio.Length > 0;
        }, TimeSpan.FromMinutes(5)));
        World.Frame(1 / 60f);
        Assert.Equal(Seconds, radio.Length);
    }

    [Fact]
    public void Its_button_plays_falls_silent_and_plays_the_next()
    {
        List<(bool, int)> seen = [];
        for (int press = 0; press < 3; press++)
        {
            radio.RadioButton();
            Load();
            seen.Add((radio.IsOn, radio.currentId));
        }
        Assert.Equal([(true, 0), (false, 1), (true, 1)], seen);
    }

    [Fact]
    public void After_a_track_the_next_one_plays_and_after_the_last_the_first()
    {
        List<string> heard = [];
        radio.PlayMusic(1);
        for (int i = 0; i < 3; i++)
        {
            Load();
            heard.Add(page.musicName);
            World.Run(Seconds + 2.2f);
        }
        Assert.Equal(["Title 1", "Title 2", "Title 0"], heard);
    }

    [Fact]
    public void A_paused_track_goes_on_where_it_was()
    {
        radio.PlayMusic();
        Load();
        World.Run(1);
        page.PlayPauseRadioButton();
        World.Run(5);
        Assert.Equal((false, 1f), (page.Plays, MathF.Round(radio.Elapsed, 1)));
        page.PlayPauseRadioButton();
        World.Run(1);
        Assert.Equal((true, "00:02"), (page.Plays, page.timeText));
    }

    [Fact]
    public void It_waits_for_a_paused_game_however_long_that_lasts()
    {
        radio.PlayMusic();
        Load();
        World.Run(1);
        var level = new SceneObject("Level").Add(new LevelLoader());
        World.Frame();
        level.Pause();
        World.Run(Seconds * 3);
        Assert.False(radio.IsOn);
        level.Resume();
        World.Run(1);
        Assert.Equal((true, 0, 2f), (radio.IsOn, radio.currentId, MathF.Round(radio.Elapsed)));
    }

    [Fact]
    public void Changing_tracks_locks_the_buttons_for_five_seconds_also_while_the_page_is_closed()
    {
        page.PrevMusic();
        page.PrevMusic();
        Assert.Equal((2, false), (radio.currentId, page.CanChange));
        page.Object.Active = false;
        page.lastChangeTime = DateTime.Now - TimeSpan.FromSeconds(3.1);
        page.Object.Active = true;
        World.Run(1.8f);
        Assert.False(page.CanChange);
        World.Run(0.4f);
        Assert.True(page.CanChange);
    }

    [Fact]
    public void Whoever_turns_to_the_radio_hears_its_track_the_sooner()
    {
        page.Object.Active = false;
        page.Object.Active = true;
        Load();
        Assert.False(radio.IsOn);
        page.PlayPauseRadioButton();
        Assert.True(radio.IsOn && !radio.IsLoading);
    }

    [Fact]
    public void A_track_is_made_once_for_all_who_wait_for_it()
    {
        using ManualResetEventSlim ready = new();
        Recording song = new(() =>
        {
            ready.Wait();
            return new Clip(new short[1], 1);
        });
        var first = song.Fetch();
        Assert.Same(first, song.Fetch());
        ready.Set();
        Assert.True(SpinWait.SpinUntil(() => first.IsCompleted, TimeSpan.FromMinutes(5)));
        Assert.NotSame(first, song.Fetch());
    }

    [Fact]
    public void Volume_is_kept_and_the_walls_of_the_car_lie_between_only_outside()
    {
        radio.ChangeRadioVolume(0.45f);
        Assert.Equal(("45", 0.45f), (radio.currentRadioVolumeText, Prefstore.GetFloat("RadioSound")));
        List<bool> muffled = [];
        void Look(int view)
        {
            Database.Instance.CurrentCamera = view;
            muffled.Add(radio.IsMuffled);
        }
        foreach (int view in new[] { 2, 3, 1 }) Look(view);
        // Some levels are driven from the seat, whatever he has chosen.
        Prefstore.SetString(LevelLoader.loadingLevel, "co1");
        Look(1);
        Prefstore.DeleteKey(LevelLoader.loadingLevel);
        Assert.Equal([false, false, true, false], muffled);
    }
}
