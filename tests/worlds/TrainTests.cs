using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class TrainTests : WorldTest
{
    [Fact]
    public void In_a_bend_a_train_goes_on_as_evenly_as_before_it()
    {
        foreach (string name in (string[])["train", "train brakes"]) Assets.Add("Sounds/place/" + name, () => new Clip(new short[Source.Rate], 1));
        var clock = Timetable.Time;
        double now = 0;
        Timetable.Time = () => now;
        SceneObject places = new("Places");
        new Trains().Build(places, new SceneObject("World").Add(new WorldMap(Worlds.Of("urban"))));
        var car = places.Children[0].Children[0];
        World.Frame();
        float most = 0;
        for (; now < 150; now += 1 / 60.0)
        {
            var before = car.Position;
            World.Frame();
            most = MathF.Max(most, Vector3.Distance(before, car.Position) * 60);
        }
        Timetable.Time = clock;
        Assert.InRange(most, 12.5f, 14.5f);
    }
}
