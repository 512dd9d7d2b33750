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
}
