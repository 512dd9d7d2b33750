using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Money in a shared city: the master lays it out, whoever touches it is paid, and it comes back elsewhere.</summary>
public sealed class PickupTests : RoomMenuTest
{
    readonly RoomClient other;
    readonly List<(string Call, object?[] Content)> heard = [];

    public PickupTests()
    {
        other = Ride("ride", Weather.Day);
        foreach (var call in (RoomCall[])[SceneCalls.PickupBegins, SceneCalls.PickupShown, SceneCalls.PickupState])
            other.SceneView(ViewIds.Pickups).On(call, (_, content) => heard.Add((call.Name, content)));
    }

    public override void Dispose()
    {
        Players.All.Clear();
        base.Dispose();
    }

    PickupItemManager Build()
    {
        var home = new SceneObject("Pickups");
        home.Active = false;
        var item = home.AddChild("Cash");
        var manager = home.Add(new PickupItemManager
        {
            spawnPoints = [.. Enumerable.Range(0, 3).Select(i => home.AddChild("Place", new(i * 10, 0, 0)).Add(new SpawnPointPickupItem()))],
            cashObjects = [item.Add(new PickupItemRmn(0) { itemChildObject = item.AddChild("Visible") })],
        });
        manager.cashObjects[0].itemChildObject.Add(new PickupItemTrigger());
        home.Active = true;
        return manager;
    }

    void Enter()
    {
        me.Join("ride");
        Until(() => me.State == RoomState.InRoom);
    }

    [Fact]
    public void Money_shows_where_the_master_says_and_pays_whoever_takes_it_once()
    {
        Enter();
        var manager = Build();
        var item = manager.cashObjects[0];
        var view = other.SceneView(ViewIds.Pickups);
        view.Call(SceneCalls.PickupBegins, 2, 5f);
        view.Call(SceneCalls.PickupShown, true, 2);
        Until(() => item.itemChildObject.Active);
        Assert.Equal((2, new Vector3(20, 0, 0)), (item.spawnID, item.Object.Position));
        int before = Database.Instance.Cash;
        PickupItemTrigger.pickupItemEvent.Raise(item.itemChildObject.Get<PickupItemTrigger>()!);
        item.SendActiveItem(false);
        Assert.Contains(Database.Instance.Cash - before, PickupItemManager.giftCashAmount);
        Until(() => heard.Exists(call => call.Call == SceneCalls.PickupShown.Name && call.Content is [false, 2]));
        // Only the master lays it out again.
        me.SceneView(ViewIds.Pickups).Call(SceneCalls.PickupShown, true, 1);
        Play(1);
        Assert.False(item.itemChildObject.Active);
        Assert.True(manager.spawnPoints[2].isEmpty);
    }

    [Theory]
    [InlineData(null, true), InlineData(300, true), InlineData(10, false)]
    public void Only_whose_car_is_near_takes_it(int? away, bool stays)
    {
        Enter();
        var item = Build().cashObjects[0];
        other.SceneView(ViewIds.Pickups).Call(SceneCalls.PickupShown, true, 2);
        Until(() => item.itemChildObject.Active);
        var thief = table.PlayerIn("ride", "thief");
        if (away is { } metres)
            Players.All.Add(new(new SceneObject("Car") { Position = item.Object.Position + metres * Vector3.UnitZ }, thief.Name, thief.Me!.Actor * ViewIds.Each + 1));
        thief.SceneView(ViewIds.Pickups).Call(SceneCalls.PickupShown, false, -1);
        Play(0.5f);
        Assert.Equal(stays, item.itemChildObject.Active);
    }

    [Fact]
    public void What_things_of_a_map_have_said_goes_with_it()
    {
        other.SceneView(ViewIds.Pickups).Call(SceneCalls.PickupBegins, 2, 5f);
        table.Run();
        other.SetRoom(new() { [RoomKeys.Map] = (int)Weather.EldergateDay });
        other.SceneView(ViewIds.Pickups + 1).Call(SceneCalls.PickupBegins, 1, 5f);
        table.Run();
        List<int> told = [];
        me.Joined += _ =>
        {
            foreach (int i in (int[])[0, 1]) me.SceneView(ViewIds.Pickups + i).On(SceneCalls.PickupBegins, (_, _) => told.Add(i));
        };
        Enter();
        Until(() => told.Count > 0);
        Assert.Equal([1], told);
    }

    [Fact]
    public void Whoever_follows_a_master_goes_on_with_the_money_and_tells_newcomers()
    {
        Enter();
        var item = Build().cashObjects[0];
        other.Leave();
        Until(() => item.isTimer);
        Assert.InRange(item.activeTime - me.Clock, 9, 20);
        Until(() => item.itemChildObject.Active);
        item.SendActiveItem(false);
        Until(() => item.isTimer);
        var late = table.PlayerIn("ride", "late");
        object?[] told = [];
        late.SceneView(ViewIds.Pickups).On(SceneCalls.PickupState, (_, content) => told = content);
        Until(() => me.Players.Count == 2);
        PickupItemManager.Instance!.SendStateToNewPlayer(late.Me!.Actor);
        Until(() => told.Length > 0);
        Assert.Equal([item.spawnID, item.activeTime, false], [told[0], told[1], told[3]]);
    }
}
