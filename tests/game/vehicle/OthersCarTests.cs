using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class OthersCarTests : WorldTest
{
    [Theory]
    [InlineData(-3, 0.45f)]
    [InlineData(0, 0)]
    public void A_car_that_comes_down_while_words_of_it_stay_out_does_not_go_into_the_road(float falls, float sinks)
    {
        var road = new SceneObject("Road") { Position = new(0, -0.5f, 0), Layer = Layers.Number("Road") };
        road.Add(new BoxCollider { Size = new(400, 1, 400) });
        float stands = VHC_CarControllerV3.RootHeight;
        RemoteMotion motion = new();
        for (int i = 0; i < 3; i++) motion.Add(i * 0.1, i * 0.1 + 0.02, new(new(0, stands - falls * (2 - i) * 0.1f, i), Quaternion.Identity, new(0, falls, 10)));
        Motion shown = default;
        for (double now = 0.2; now < 0.8; now += Clock.Step) shown = motion.Show(now, Clock.Step)!.Value;
        Assert.True(shown.Position.Y <= stands - sinks);
        Assert.InRange(VHC_RoomnetNetwork.OnRoad(shown, null).Position.Y, stands - 0.15f, stands);
    }
}
