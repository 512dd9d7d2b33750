using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class SmallLifeTests : DrivingTest
{
    [Fact]
    public void A_shop_opens_for_a_car_and_shuts_behind_it()
    {
        SceneObject shop = new("Shop") { Position = new(0, 0, 20) }, sensor = shop.AddChild("Sensor");
        SceneObject[] leaves = [shop.AddChild("Right"), shop.AddChild("Left")];
        var door = shop.Add(new BurgerDoorOpenClose { leaves = leaves, wide = 1 });
        sensor.Add(new BoxCollider { Size = new(6, 4, 6), Trigger = true });
        sensor.Add(new BurgerDoorCollider());
        car.Rigid.Teleport(new(0, VHC_CarControllerV3.RootHeight, 20), Quaternion.Identity);
        Run(1);
        Assert.Equal((true, 1.5f, -1.5f), (door.doorIsOpen, leaves[0].LocalPosition.X, leaves[1].LocalPosition.X));
        car.Rigid.Teleport(new(0, VHC_CarControllerV3.RootHeight, 60), Quaternion.Identity);
        Run(1);
        Assert.Equal((false, 0.5f), (door.doorIsOpen, leaves[0].LocalPosition.X));
        car.Rigid.Teleport(new(0, VHC_CarControllerV3.RootHeight, 20), Quaternion.Identity);
        Run(1);
        Assert.True(door.doorIsOpen);
        // As whoever walks is, when he gets into his car.
        car.Object.Active = false;
        Run(1);
        Assert.False(door.doorIsOpen);
    }

    [Fact]
    public void Signs_take_turns_and_gifts_float_to_and_fro()
    {
        SceneObject sign = new("Sign"), gift = new("Gift");
        for (int i = 0; i < 4; i++) sign.AddChild($"{i}");
        sign.Add(new LedSwitch());
        for (int i = 0; i < 5; i++)
        {
            sign.Active = false;
            sign.Active = true;
            Assert.Equal((1, true), (sign.Children.Take(3).Count(one => one.Active), sign.Children[3].Active));
        }
        gift.Add(new GiftAnimation { endPos = new(0, 2, 0), speed = 1 });
        float low = 2, high = 0;
        for (int i = 0; i < 40; i++)
        {
            Run(0.05f);
            (low, high) = (MathF.Min(low, gift.LocalPosition.Y), MathF.Max(high, gift.LocalPosition.Y));
        }
        Assert.True(low < 0.15f && high > 1.85f, $"{low} to {high}");
    }
}
