using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>The police of a shared city: one interceptor for all, and a chase that always ends.</summary>
public sealed class PursuitTests : RoomMenuTest
{
    readonly RoomClient other;
    readonly OnlineDriverPolicePursuit pursuit;
    readonly SceneObject traps;
    readonly List<(byte Code, object?[] Content)> heard = [];

    public PursuitTests()
    {
        other = Ride("ride", Weather.Day);
        other.SetRoom(new() { [RoomKeys.Police] = true });
        foreach (var raised in (RoomEvent[])[CityEvents.Police, CityEvents.PoliceNear, CityEvents.PoliceFar])
            other.On(raised, (_, content) => heard.Add((raised.Code, content)));
        me.Join("ride");
        Until(() => me.State == RoomState.InRoom);
        traps = new("Traps");
        new SceneObject("Cars").Add(new NetworkManager { BringsOwnCar = false });
        pursuit = new SceneObject("Police").Add(new OnlineDriverPolicePursuit { policeTriggerObject = traps });
        NetworkManager.Instance!.localCr = NetworkManager.Bring(Database.StarterCar, Pose.Identity);
        Play(0.3f);
        Assert.True(traps.Active);
    }

    static int Interceptors => Scenes.FindAll<OnlineDriverAIController>().Count;

    void Flee() => pursuit.PolicePursuitStart(Pose.Identity with { Position = new(0, 0, -60) });

    [Fact]
    public void Whoever_is_caught_pays_what_he_has_and_the_traps_rest()
    {
        Flee();
        Flee();
        Until(() => pursuit.IsHunted && pursuit.aiCar is not null);
        Assert.Equal(1, Interceptors);
        Assert.NotEqual(pursuit.aiCar!.Object, NetworkManager.Instance!.localCar);
        Database.Instance.Cash = 3000;
        pursuit.EndForMe(escaped: false);
        Until(() => Interceptors == 0);
        Play(0.2f);
        Assert.Equal((0, false, false), (Database.Instance.Cash, pursuit.isPoliceActive, traps.Active));
        Assert.Equal([100, 101, 102, 100], heard.Select(raised => (int)raised.Code));
        Play(182);
        Assert.True(traps.Active);
    }

    [Fact]
    public void Who_was_caught_is_left_alone_though_nobody_ends_the_chase()
    {
        other.Spawn(RoomProtocol.Interceptor, new(30, 1, 0), Quaternion.Identity);
        other.Raise(CityEvents.Police, true);
        Flee();
        Until(() => pursuit is { IsHunted: true, aiCar: not null });
        pursuit.EndForMe(escaped: false);
        // Nor does the master's word wake the traps for him.
        other.Raise(CityEvents.PoliceTime, true, 200f);
        Play(170);
        Assert.Equal((1, true, false), (Interceptors, pursuit.isPoliceActive, traps.Active));
        Play(12);
        Assert.True(traps.Active);
    }

    [Fact]
    public void Of_two_that_come_at_once_the_older_stays_and_hunts_both()
    {
        other.Spawn(RoomProtocol.Interceptor, new(30, 1, 0), Quaternion.Identity);
        other.Raise(CityEvents.Police, true);
        Flee();
        Until(() => pursuit.IsHunted);
        Play(0.5f);
        Assert.Equal(1, Interceptors);
        Assert.False(Rooms.Owns(pursuit.aiCar!.Object));
        // Its owner leaves: whoever is master now ends the chase for all.
        other.Leave();
        Until(() => !pursuit.isPoliceActive);
        Assert.Equal((true, true, false), (pursuit.policeWaiter, pursuit.HasEscaped, traps.Active));
    }
}
