using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>What others bring into a city moves nobody who has nothing to do with it.</summary>
public sealed class ShoveTests : CityGameTest
{
    readonly OnlineDriverPolicePursuit pursuit;

    public ShoveTests()
    {
        new SceneObject("Pairs").Add(new CollisionPreventionSystem());
        new SceneObject("Chase").Add(new MultiplayerQuestGuilty { Quest = new([], new([default, Vector3.UnitZ], false), default), questArea = [] });
        pursuit = new SceneObject("Police").Add(new OnlineDriverPolicePursuit());
        Play(1);
        Stand(default);
        Play(1);
    }

    static Vector3 Here => ThisPlayer.Car!.Object.Position;

    [Theory]
    [InlineData(Database.StarterCar), InlineData("Character_1"), InlineData(RoomProtocol.Interceptor), InlineData(RoomProtocol.Fugitive)]
    public void Who_is_put_into_a_car_does_not_throw_it(string template)
    {
        var from = Here;
        for (int i = 0; i < 5; i++)
        {
            var thing = master.Spawn(template, Here, Quaternion.Identity);
            Play(0.3f);
            Assert.Equal(2, Scenes.FindAll<RoomObject>().Count);
            master.Destroy(thing);
            Play(0.1f);
        }
        Assert.InRange(Vector3.Distance(from, Here), 0, 0.3f);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_police_touch_only_whom_they_hunt(bool hunted)
    {
        SpokenCar police = new(rival.Spawn(RoomProtocol.Interceptor, new(0, 0.8f, -40), Quaternion.Identity), rival.FindView(Rooms.ViewOf(ThisPlayer.Car!.Object)!.Id)!);
        rival.Raise(CityEvents.Police, true);
        Play(0.3f);
        if (hunted) pursuit.PolicePursuitStart(Pose.Identity);
        for (float t = 0; t < 4; t += 0.1f)
        {
            police.Say(new(0, 0.8f, t < 2 ? 4 * t * t - 40 : 16 * (t - 1) - 40), new(0, 0, MathF.Min(8 * t, 16)));
            Play(0.1f);
        }
        Assert.Equal((hunted, hunted), (pursuit.IsHunted, Here.Z > 1));
    }
}
