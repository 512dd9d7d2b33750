using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class StreetSoundTests : WorldTest
{
    [Fact]
    public void The_wind_of_a_hill_is_about_as_loud_as_its_birds()
    {
        SceneObject place = new("Sounds");
        StreetSounds.Build(place, Worlds.Of("desert"));
        float[] heard = new float[Source.Rate * 8];
        place.Find("Wind")!.Get<SoundSource>()!.Live!.Read(heard);
        var sides = heard.Chunk(2).ToArray();
        Assert.Equal(SoundBook.BedLevel - 4, Loudness.Of([.. sides.Select(side => side[0])], [.. sides.Select(side => side[1])]), 3f);
    }

    [Fact]
    public void A_crowd_never_falls_silent_all_at_once()
    {
        var murmur = Crowd.Murmur().ToClip(SoundBook.BedLevel, stereo: true);
        Assert.All(murmur.Samples.ToArray().Chunk(Source.Rate / 5), moment => Assert.True(moment.Max() > 300));
    }

    [Fact]
    public void A_train_that_comes_in_during_a_pause_is_not_heard()
    {
        foreach (string name in (string[])["train", "train brakes"]) Assets.Add("Sounds/place/" + name, () => new Clip(new short[Source.Rate], 1));
        var clock = Timetable.Time;
        double now = 0;
        Timetable.Time = () => now;
        new Trains().Build(new("Places"), new SceneObject("World").Add(new WorldMap(Worlds.Of("urban"))));
        int Heard(float scale)
        {
            Clock.Scale = scale;
            int heard = 0;
            for (double end = now + 300; now < end; now += 0.5)
            {
                World.Frame();
                heard += Scenes.FindAll<SoundSource>().Count(source => source.Playing);
            }
            return heard;
        }
        Assert.Equal(0, Heard(0));
        Assert.NotEqual(0, Heard(1));
        Timetable.Time = clock;
    }

    [Theory]
    [InlineData("urban", typeof(Trains))]
    [InlineData("eldergate", typeof(BellTower))]
    [InlineData("country", typeof(FestivalNight))]
    public void Who_turns_street_and_music_down_hears_no_train_no_bells_and_no_festival(string world, Type place)
    {
        var (store, clock, look) = (Prefstore.Store, Timetable.Time, WorldPicture.Look);
        Prefstore.Store = new();
        foreach (string name in (string[])["train", "train brakes", "bells"]) Assets.Add("Sounds/place/" + name, () => new Clip(new short[Source.Rate], 1));
        Assets.Add(Song.All[2].Path, () => new Recording(() => new Clip(new short[Source.Rate], 1)));
        Timetable.Time = () => Clock.Time * 20;
        WorldPicture.Look = look with { Stars = 1 };
        SceneObject home = new("World");
        home.Add(new WorldMap(Worlds.Of(world)));
        bool IsHeard(float level)
        {
            foreach (string key in (string[])[Volumes.StreetKey, Volumes.MusicKey]) Prefstore.SetFloat(key, level);
            var places = home.AddChild("Places");
            ((CityPlace)Activator.CreateInstance(place)!).Build(places, home.Get<WorldMap>()!);
            bool heard = false;
            void Listen()
            {
                World.Run(0.1f);
                heard |= Scenes.FindAll<SoundSource>().Exists(source => source is { Playing: true, Volume: > 0 });
            }
            for (int i = 0; i < 150; i++) Listen();
            // The song is fetched beside the game.
            if (level > 0) Await(() => heard, Listen);
            places.Destroy();
            return heard;
        }
        Assert.Equal((true, false), (IsHeard(1), IsHeard(0)));
        (Prefstore.Store, Timetable.Time, WorldPicture.Look) = (store, clock, look);
    }
}
