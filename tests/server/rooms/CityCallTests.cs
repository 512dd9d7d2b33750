using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>What calls a whole city: a car to follow, and squares that light up.</summary>
public sealed class CityCallTests : CityGameTest
{
    static readonly Zone area = new(Pose.Identity with { Position = new(0, 0, 100) }, 20, 20);
    static readonly Vector3 beside = new(3.8f, 0, 100);

    MultiplayerQuestGuilty AddChase()
    {
        Vector3[] line = [.. Enumerable.Range(0, 41).Select(i => new Vector3(0, 0, 10 * i))];
        var home = new SceneObject("Chase");
        return home.Add(new MultiplayerQuestGuilty
        {
            Quest = new([new(area, [area.Pose, area.Pose with { Position = beside }])], new(line, false), new(Pose.Identity with { Position = new(0, 0, 395) }, 20, 5)),
            questArea = [home.AddChild("Area")],
        });
    }

    static RoomView Of(RoomClient client) => client.SceneView(ViewIds.Chase);

    [Fact]
    public void Two_who_gather_follow_the_car_and_who_loses_it_is_out()
    {
        var chase = AddChase();
        Lead();
        chase.SendStepData(1);
        Until(() => chase is { Step: ChaseStep.Gathering, Left: > 90 });
        Assert.True(chase.IsAsked && chase.questArea[0].Shown);
        chase.Join();
        Until(() => chase.IsIn);
        Of(rival).Call(SceneCalls.QuestVisit, rival.Me!.Actor, true);
        // He speaks for himself alone.
        Of(rival).Call(SceneCalls.QuestFailed, me.Me!.Actor);
        Of(rival).Call(SceneCalls.QuestVisit, rival.Me!.Actor, true);
        Until(() => chase.enteredPlayerID.Count == 2);
        // Somebody has thrown it to where the chased car will set off.
        var other = Assets.Load<Template>("New Traffic Cars/golf")!.Create(null, made => made.Position = chase.Quest.Start(0).Position);
        (other.Active, other.Active) = (false, true);
        // Nobody else could come, so nobody waits.
        Until(() => chase is { isFollowAICar: true, Car: not null });
        Assert.False(ThisPlayer.IsFree);
        // It sets off beside those who have gathered, and not where its route begins.
        Assert.InRange(chase.Away, 0, MultiplayerQuestGuilty.maxDistance);
        Play(0.1f);
        Assert.Empty(TrafficCar.All);
        Stand(chase.Car!.Object.Position - new Vector3(0, 0, 20));
        Play(1);
        Assert.True(chase.IsIn);
        Stand(new(300, 0, 0));
        Play(4);
        Assert.True(chase.IsIn);
        Until(() => !chase.IsIn);
        rival.Leave();
        Until(() => chase is { Step: ChaseStep.Over, Car: null, Result.Count: 0 });
        Assert.True(ThisPlayer.IsFree);
    }

    /// <param name="isThere">Otherwise the master comes at the same moment, and his car isn't seen on the first place yet.</param>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void Of_two_who_come_to_the_chase_each_has_his_place(bool isThere)
    {
        var chase = AddChase();
        if (isThere) master.Spawn(Database.StarterCar, area.Pose.Position + Vector3.UnitY, Quaternion.Identity);
        Of(master).Call(SceneCalls.NextQuest, 1);
        Of(master).Call(SceneCalls.QuestArea, 0, 100f);
        Until(() => chase is { IsAsked: true, Left: > 0 });
        chase.Join();
        Assert.InRange(Vector3.Distance(ThisPlayer.Car!.Object.Position, beside), 0, 1);
    }

    [Fact]
    public void The_next_master_brings_the_car_where_it_was_last_seen()
    {
        var chase = AddChase();
        Of(rival).Call(SceneCalls.NextQuest, 2);
        Play(0.5f);
        Assert.Equal(ChaseStep.None, chase.Step);
        Of(rival).Call(SceneCalls.QuestVisit, rival.Me!.Actor, true);
        Of(master).Call(SceneCalls.NextQuest, 2);
        master.Spawn(RoomProtocol.Fugitive, new(0, 1, 200), Quaternion.Identity);
        Until(() => chase.Car is not null);
        Play(0.5f);
        Lead();
        Until(() => chase.Car is { } car && Rooms.Owns(car.Object));
        Assert.InRange(chase.Car!.Object.Position.Z, 190, 230);
    }

    [Fact]
    public void A_square_opens_for_all_at_one_time_and_closes_with_its_countdown()
    {
        var home = new SceneObject("Squares");
        var square = home.AddChild("Square").Add(new OnlineQuestRoomnetArea(0) { Zone = area, areaObject = home.AddChild("Light") });
        // Nobody is there in time.
        var far = Enumerable.Range(1, 9).Select(i => home.AddChild("Square").Add(new OnlineQuestRoomnetArea(i)
            { Zone = area with { Pose = Pose.Identity with { Position = new(0, 0, 3000) } }, areaObject = home.AddChild("Light") }));
        var timer = home.Add(new OnlineQuestTimer { questArea = [.. far, square] });
        Lead();
        timer.FindQuestTime();
        Until(() => timer.questTimerActive);
        Assert.False(square.IsOpen);
        Until(() => square.IsOpen);
        Assert.InRange(square.Left, 28, 30);
        Assert.Equal(square.areaObject, RouteTarget.Goal);
        Stand(area.Pose.Position);
        Until(() => square.enterAreaPlayerID.Count == 1);
        // Who changes his car there is still one, and gone when he drives off.
        foreach (var (car, inside) in new[] { (1, true), (2, true), (2, false) })
            rival.SceneView(ViewIds.QuestAreas).Call(SceneCalls.AreaVisit, rival.Me!.Actor * ViewIds.Each + car, inside);
        Play(0.5f);
        Assert.Single(square.enterAreaPlayerID);
        Until(() => square.Result is not null);
        Assert.False(square.areaObject.Active || timer.IsRunning);
        Assert.Equal([me.Name], square.Result);
        timer.ControlQuestTimer();
        Assert.False(timer.questTimerActive);
    }
}
