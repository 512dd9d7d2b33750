using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>A bet on a plain: the ring at 0, 40, the finish at 0, 200.</summary>
public class DriftTests : DrivingTest
{
    readonly DriverDriftMissionSystem drifts;
    readonly driftsystem aids;

    public DriftTests()
    {
        SceneObject home = new("Drifts") { Active = false }, start = home.AddChild("Start"), level = home.AddChild("Course"),
            end = level.AddChild("Finish", new(0, 0, 200));
        start.Active = level.Active = false;
        DriverDriftMissionInfo mission = new(3, 30, 100, "") { missionStartObject = start, missionLevelObject = level, endObject = end,
            Course = new([default, new(0, 0, 200)], false) };
        Zone(start.AddChild("Ring", new(0, 0, 40))).Add(new DriverDriftStartController { mission = () => mission });
        Zone(end).Add(new DriverDriftMissionFinishController());
        drifts = home.Add(new DriverDriftMissionSystem { driverDriftMissionList = [mission] });
        aids = new SceneObject("Switch").Add(new driftsystem());
        home.Active = true;
        Run(21);
    }

    static SceneObject Zone(SceneObject place)
    {
        place.Add(new BoxCollider { Size = new(6, 4, 6), Trigger = true });
        return place;
    }

    void Put(float z)
    {
        car.StandAt(new(0, CarDrive.RootHeight, z), Quaternion.Identity);
        Run(0.3f);
    }

    void Accept()
    {
        Put(40);
        Assert.Equal(DriftPanel.Offer, drifts.panel);
        drifts.DriftMissionConfirmYes();
        Run(0.2f);
        Assert.True(drifts is { isMissionActive: true, IsOnCourse: false, countTimer: 30 });
        Put(0);
        Assert.True(drifts.IsOnCourse);
    }

    void Slide(float seconds)
    {
        for (float t = 0; t < seconds; t += 0.02f) drifts.score.Step(0.6f, 50, true, 0.02f);
    }

    [Fact]
    public void Whoever_slides_to_the_finish_in_time_is_paid_once()
    {
        Accept();
        Assert.True(aids is { driftMod: true, MayDrift: false } && !car.ESP);
        aids.driftOnOff();
        Assert.True(aids.driftMod);
        Slide(3);
        int cash = Database.Instance.Cash;
        Put(200);
        Assert.Equal((DriftPanel.Reward, 1500), (drifts.panel, drifts.missionTimePrice));
        Assert.True(car.ESP && aids is { driftMod: false, MayDrift: true });
        drifts.ClaimReward();
        drifts.ClaimReward();
        drifts.ClaimRewardWithAds();
        Assert.Equal(cash + 5000, Database.Instance.Cash);
    }

    [Theory]
    [InlineData(0.5f, 200, 1)]
    [InlineData(3, 100, 31)]
    public void Too_few_points_and_too_much_time_lose_it(float slides, float z, float wait)
    {
        Accept();
        Slide(slides);
        Put(z);
        Run(wait);
        Assert.Equal(DriftPanel.Failed, drifts.panel);
        int cash = Database.Instance.Cash;
        // The finish has gone with the course.
        Put(200);
        Assert.Equal((DriftPanel.Failed, cash), (drifts.panel, Database.Instance.Cash));
    }

    [Fact]
    public void Whoever_has_got_out_when_the_time_is_up_has_his_aids_back_when_he_drives_on()
    {
        Accept();
        // On foot one doesn't see the switches of the car.
        aids.Object.Active = false;
        Run(34);
        aids.Object.Active = true;
        Assert.True(car is { ESP: true, steeringHelper: true } && aids is { driftMod: false, MayDrift: true });
    }

    [Fact]
    public void A_course_that_ends_where_it_begins_is_driven_first()
    {
        drifts.driverDriftMissionList[0].endObject.Position = new(0, 0, 12);
        Accept();
        Slide(3);
        Put(12);
        Assert.Equal(DriftPanel.Running, drifts.panel);
        Put(100);
        Put(12);
        Assert.Equal(DriftPanel.Reward, drifts.panel);
    }

    [Fact]
    public void Saying_no_leaves_the_aids_alone_and_a_lost_car_takes_the_reward_with_it()
    {
        Put(40);
        drifts.DriftMissionConfirmNo();
        Assert.True(car.ESP && !aids.driftMod);
        // Whoever comes again is asked again, and whoever drives off has said no.
        Put(0);
        Put(40);
        Assert.Equal(DriftPanel.Offer, drifts.panel);
        Put(150);
        Assert.Equal(DriftPanel.None, drifts.panel);
        Accept();
        Slide(3);
        Put(200);
        int cash = Database.Instance.Cash;
        car.Object.DestroyNow();
        Assert.Equal((DriftPanel.None, cash + 5000), (drifts.panel, Database.Instance.Cash));
        // With his next car he is asked again.
        Spawn();
        Run(21);
        Assert.True(drifts.driverDriftMissionList[0].missionStartObject.Active);
    }

    [Fact]
    public void A_slide_is_worth_more_the_longer_it_lasts()
    {
        DriftScore two = new(), one = new();
        for (int i = 0; i < 100; i++) one.Step(0.6f, 50, true, 0.02f);
        for (int i = 0; i < 100; i++)
        {
            if (i == 50) two.Bank();
            two.Step(0.6f, 50, true, 0.02f);
        }
        Assert.True(one.Chain > 1.4f * (two.Sum + two.Chain));
        one.Step(0.2f, 50, true, 0.02f);
        Assert.Equal((0, one.LastChain), (one.Chain, one.Sum));
        // Slow cars and those that roll back earn nothing.
        one.Step(1, 20, true, 1);
        one.Step(1, 60, false, 1);
        Assert.Equal(0, one.Chain);
    }

    [Theory]
    [InlineData(DriftScore.Usual, false), InlineData(0.1f, true)]
    public void Up_steep_hairpins_a_slow_slide_counts(float slide, bool counts)
    {
        DriftScore score = new(slide);
        for (int i = 0; i < 100; i++) score.Step(0.13f, 30, true, 0.02f);
        Assert.Equal(counts, score.Chain > 40);
    }
}
