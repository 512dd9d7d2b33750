using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class MissionCycleTests : MissionTest
{
    public MissionCycleTests() => Make(new FindKeyMission(),
        new FindKeyPlace(At(0, 100), [At(400, 0), At(420, 0)]), new FindKeyPlace(At(0, -100), [At(-400, 0), At(-420, 0)]));

    [Fact]
    public void A_lost_key_is_offered_found_brought_back_and_paid_once()
    {
        missions.MissionSystemActive();
        Run(9);
        Assert.DoesNotContain(missions.missionList, mission => mission.Object.Shown);
        Run(1.5f);
        Assert.All(missions.missionList, mission => Assert.True(mission.Object.Shown));

        var mission = missions.missionList[0];
        Put(mission.missionInfo.startObject.Position);
        Assert.Equal(MissionPanel.Offer, Shown.panel);
        Shown.MissionAccept();
        Assert.False(missions.missionList[1].Object.Shown);
        var key = mission.targets.Single(place => place.Shown);
        Assert.Equal(mission.texts.Steps[0], Shown.currentMissionInfoText);

        Put(key.Position + new Vector3(0, 0, 60));
        Run(3);
        Assert.Equal(mission.texts.Steps[1], Shown.currentMissionInfoText);
        Assert.False(key.Find("Key")!.Shown);
        Run(2);
        Assert.True(key.Find("Key")!.Shown);
        Put(key.Position);
        Assert.Equal(mission.texts.Steps[2], Shown.currentMissionInfoText);
        Assert.Equal(mission.missionInfo.completedObject, missions.destination);

        int cash = Save.Cash;
        Put(mission.missionInfo.completedObject.Position);
        Assert.Equal((MissionPanel.Reward, 3000, 1800, 700), (Shown.panel, Shown.reward!.Price, Shown.reward.Bonus, Shown.reward.Exp));
        Shown.ClaimReward();
        Shown.ClaimReward();
        Assert.Equal(cash + 4800, Save.Cash);
        Run(21);
        Assert.Contains(missions.missionList, other => other.Object.Shown);
    }

    [Fact]
    public void Nobody_waits_at_the_players_back()
    {
        TaxiEnd[] ends = [new(At(300, 0), At(303, 0), 2)];
        Make(new TaxiMission(), [.. ((float[])[-9, 20, 40, 80]).Select(z => new TaxiPlace(At(4, z), At(7, z), ends))]);
        missions.MissionSystemActive();
        // He has driven on before they come.
        Put(new(0, 0, 16));
        Run(21);
        Assert.Equal([40, 80], missions.missionList.Select(mission => mission.missionInfo.startObject.Position.Z).Order());
    }

    [Fact]
    public void Driving_through_a_ring_asks_nothing_and_a_no_leaves_the_other_offers()
    {
        missions.MissionSystemActive();
        Run(11);
        var ring = missions.missionList[0].missionInfo.startObject.Position;
        car.Rigid.Teleport(ring with { Y = CarDrive.RootHeight, Z = ring.Z - 12 }, Quaternion.Identity);
        Roll(50);
        Run(1.5f);
        Assert.Equal(MissionPanel.None, Shown.panel);
        Put(ring);
        Shown.MissionConfirmDecline();
        Assert.Equal((MissionPanel.None, false, true),
            (Shown.panel, missions.missionList[0].Object.Shown, missions.missionList[1].Object.Shown));
        Run(121);
        Assert.All(missions.missionList, mission => Assert.False(mission.Object.Shown));
    }

    [Fact]
    public void An_errand_waits_for_whoever_is_on_his_way_to_it()
    {
        missions.MissionSystemActive();
        Run(11);
        Put(new(0, 0, 700));
        Put(new(0, 0, 480));
        Run(121);
        var near = missions.missionList.MaxBy(mission => mission.missionInfo.startObject.Position.Z)!;
        Assert.Equal([near], missions.missionList.Where(mission => mission.Object.Shown));
        var place = near.place;
        Run(21);
        Assert.Equal((place, 2), (near.place, missions.missionList.Count(mission => mission.Object.Shown)));
        // A question stays as long as he stands there.
        Put(near.missionInfo.startObject.Position);
        Run(130);
        Assert.Equal((MissionPanel.Offer, near), (Shown.panel, Shown.currentMission));
    }

    /// <summary>Late timers and a car that is announced again must not touch it.</summary>
    [Fact]
    public void Nothing_is_moved_or_offered_while_an_errand_runs_or_its_reward_waits()
    {
        var mission = Stop();
        Shown.MissionAccept();
        var place = mission.place;
        missions.MissionSystemActive();
        Run(130);
        Assert.Equal((true, place, false), (missions.missionActive, mission.place, missions.missionList[1].Object.Shown));

        Shown.MissionDeclineShowPopup();
        missions.CompletedMission();
        Shown.MissionDecline();
        Assert.Equal((MissionPanel.Reward, false), (Shown.panel, Shown.missionDeclinePopup));
        missions.MissionSystemActive();
        Run(30);
        Assert.Equal(MissionPanel.Reward, Shown.panel);
        Assert.All(missions.missionList, other => Assert.False(other.Object.Shown));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_reward_that_waits_is_paid_when_the_car_changes_or_the_city_is_left(bool changes)
    {
        Stop();
        Shown.MissionAccept();
        missions.CompletedMission();
        int cash = Save.Cash;
        if (changes) missions.ChangeCarControl();
        else missions.Object.DestroyNow();
        Assert.Equal(cash + 4800, Save.Cash);
    }

    [Fact]
    public void Whoever_gives_up_gets_nothing_and_new_offers()
    {
        int cash = Save.Cash;
        Stop();
        Shown.MissionAccept();
        Shown.MissionDecline();
        Assert.Equal((MissionPanel.None, false, cash), (Shown.panel, missions.missionActive, Save.Cash));
        Run(21);
        Assert.Contains(missions.missionList, mission => mission.Object.Shown);
    }

    [Theory]
    [InlineData("[0]", 1)]
    [InlineData("[]", 2)]
    [InlineData("{broken", 2)]
    public void The_server_can_close_errands(string list, int offered)
    {
        ExternalDatabase.Instance.infosFromServer = new() { ["online_missions_list"] = list };
        missions.MissionSystemActive();
        Run(11);
        Assert.Equal(offered, missions.missionList.Count(mission => mission.Object.Shown));
        ExternalDatabase.Instance.infosFromServer = [];
    }

    [Theory]
    [InlineData(3, DriverMissionType.FindKey, 119.9f, 0, 3000, 1800, 700)]
    [InlineData(3, DriverMissionType.FindKey, 120, 0, 3000, 1300, 700)]
    [InlineData(3, DriverMissionType.FindKey, 9000, 0, 3000, 1000, 700)]
    [InlineData(55, DriverMissionType.FeedAnimal, 40, 0, 2500, 1300, 700)]
    [InlineData(15, DriverMissionType.Taxi, 10, 0, 2000, 0, 350)]
    [InlineData(15, DriverMissionType.Taxi, 10, 2, 2000, 5000, 850)]
    [InlineData(10, DriverMissionType.Speed, 10, 0, 2500, 0, 600)]
    [InlineData(84, DriverMissionType.RescueFriend, 10, 0, 6000, 0, 3000)]
    public void What_an_errand_pays_follows_from_its_id(int id, DriverMissionType type, float seconds, int distance, int price, int bonus, int exp)
    {
        SceneObject place = new("Place");
        var earned = DriverMissionRewards.For(new(id, type) { startObject = place, completedObject = place }, seconds, distance, 165);
        Assert.Equal((price, bonus, exp, 10), (earned.Price, earned.Bonus, earned.Exp, earned.PassPoint));
        Assert.Equal(type == DriverMissionType.Taxi && distance == 2, !earned.GainsByVideo);
    }
}
