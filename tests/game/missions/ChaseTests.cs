using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Errands for those who like to drive, on a plain.</summary>
public class ChaseTests : MissionTest
{
    static readonly Course straight = new([At(0, 0).Position, At(0, 3000).Position], false);

    [Theory]
    [InlineData(-10, false)]
    [InlineData(10, true)]
    public void A_line_judges_whoever_crosses_it_after_a_run_up(float above, bool wins)
    {
        Make(new SpeedMission(), new SpeedPlace(At(0, 0), new(At(0, 400), 12, 2), 840));
        var mission = Stop();
        var line = mission.targets[0].Get<SpeedMissionTriggerController>()!;
        Assert.InRange(line.speed, 165, (int)car.maxspeed);
        Shown.MissionAccept();
        Run(0.1f);
        Assert.True(line.isTrigger);
        car.StandAt(new(0, CarDrive.RootHeight, 392), Quaternion.Identity);
        Roll(line.speed + above);
        Run(0.4f);
        Assert.Equal(wins ? MissionPanel.Reward : MissionPanel.Failed, Shown.panel);
        Assert.Equal(wins, car.Held);
        Assert.Equal(wins ? null : "You crossed the line at {0} km/h, not at {1}", Shown.WhyFailed?.Key);
    }

    [Theory]
    [InlineData(Constants.OffroadDesert, 315), InlineData(Constants.UrbanCityDay, 310), InlineData(Constants.MetroCityMedium, 280)]
    public void Where_the_streets_are_short_one_is_asked_for_less(string scene, int fastest) =>
        Assert.Equal(fastest, SpeedMissionTriggerController.In(scene).Max());

    [Theory, InlineData(false), InlineData(true)]
    public void Nobody_is_asked_for_a_speed_that_his_car_never_reaches(bool burnsNitro)
    {
        Make(new SpeedMission(), new SpeedPlace(At(0, 0), new(At(0, 400), 12, 2), 840));
        car.maxspeed = 150;
        if (burnsNitro)
        {
            Run(1.2f);
            (car.gasInput, car.nosAmount, car.useNos) = (1, 100, true);
            Run(0.5f);
            Assert.True(car.nosIsActive);
        }
        missions.MissionSystemActive();
        missions.StartMission();
        Run(0.5f);
        Assert.False(missions.missionList[0].missionInfo.startObject.Shown);
    }

    sealed class Interceptor : PoliceChaser
    {
        public float Away { get; set; }
        public bool? HasEscaped { get; private set; }

        protected override void OnFrame() => DistanceControl(Away);
        protected override void Show(float part, bool losing) { }
        protected override void End(bool escaped) => HasEscaped ??= escaped;
    }

    [Theory]
    [InlineData(110, true), InlineData(60, null), InlineData(15, false)]
    public void Police_that_are_far_away_for_long_have_lost_him_and_those_beside_him_have_him(float metres, bool? escaped)
    {
        var police = new SceneObject("Police").Add(new Interceptor { Away = metres });
        Run(12);
        // One moment elsewhere begins all anew.
        police.Away = 60;
        Run(0.1f);
        police.Away = metres;
        Run(12);
        Assert.Null(police.HasEscaped);
        Run(9);
        Assert.Equal(escaped, police.HasEscaped);
    }

    DriverPursuitMissionAICarController Chase()
    {
        Make(new PursuitMission(), new PursuitPlace(At(0, 0), At(3, 0), straight, []));
        Stop();
        Shown.MissionAccept();
        return DriverMissionAIController.Instance!.Fleeing!;
    }

    void KeepBehind(DriverPursuitMissionAICarController thief, float metres, float seconds)
    {
        for (float t = 0; t < seconds && !thief.isCompleted; t += 0.1f)
        {
            car.Rigid.Teleport(thief.Object.Position - thief.Object.Forward * metres, thief.Object.Rotation);
            Run(0.1f);
        }
    }

    [Fact]
    public void Whoever_stays_close_has_caught_him_and_tells_the_witness()
    {
        var thief = Chase();
        Assert.InRange(Vector3.Distance(thief.Object.Position, car.Object.Position), 100, 200);
        KeepBehind(thief, 20, 6);
        Assert.InRange(thief.completedTimer, 4.5f, 6.5f);
        KeepBehind(thief, thief.completedDistance + 20, 0.5f);
        Assert.Equal(0, thief.completedTimer);
        KeepBehind(thief, 20, 11);
        Assert.True(thief.isCompleted);
        Put(default);
        Run(0.5f);
        Assert.Equal((MissionPanel.Reward, null), (Shown.panel, DriverMissionAIController.Instance!.Fleeing));
    }

    [Fact]
    public void Whoever_falls_back_has_lost_him()
    {
        var thief = Chase();
        KeepBehind(thief, 320, 11);
        Run(0.1f);
        Assert.Equal((MissionPanel.Failed, null), (Shown.panel, DriverMissionAIController.Instance!.Fleeing));
    }

    void Fetch()
    {
        Database.Instance.CharacterInfo = new(RescueFriendMissionStartController.Friend, [RescueFriendMissionStartController.Friend]);
        Make(new RescueFriendMission(), new RescueFriendPlace(At(0, 0), [new(At(0, 300), At(0, 220))]));
        Stop();
        Shown.MissionAccept();
        Put(missions.destination!.Position);
        Run(0.2f);
    }

    static RescueFriendAICarController Police => Scenes.Find<RescueFriendAICarController>()!;

    [Theory]
    [InlineData(150, MissionPanel.Reward)]
    [InlineData(12, MissionPanel.Failed)]
    public void The_police_have_to_be_shaken_off(float away, MissionPanel end)
    {
        Fetch();
        for (int i = 0; i < 230 && Shown.panel == MissionPanel.Running; i++)
        {
            car.Rigid.Teleport(Police.Object.Position + new Vector3(away, 0, 0), Quaternion.Identity);
            Run(0.1f);
        }
        Assert.Equal(end, Shown.panel);
        Run(0.1f);
        Assert.Null(Police);
    }

    [Fact]
    public void The_police_are_as_loud_as_the_player_wants_them_also_while_they_hunt()
    {
        Prefstore.SetFloat(Volumes.StreetKey, 0.4f);
        var level = new SceneObject("Level").Add(new LevelLoader());
        Fetch();
        var (siren, engine) = (Police.Object.All<SoundSource>().Single(source => source.Playing && source.Object.Name.StartsWith(SirenSyncer.siren)),
            Police.Object.All<SoundSource>().Single(source => source.Object.Name == "Engine Sound High AudioSource"));
        Run(2);
        Assert.Equal(0.4f, siren.Volume);
        Assert.InRange(engine.Volume, 0.9f, 1);
        EnviromentSoundSettings.RefreshSliderValue(0.1f);
        level.ChangeEngineVolume(0);
        Run(2);
        Assert.Equal(0.1f, siren.Volume);
        Assert.InRange(engine.Volume, 0, 0.05f);
    }

    [Fact]
    public void The_police_come_to_whoever_stands_still()
    {
        Fetch();
        car.Rigid.Teleport(Police.Object.Position + Police.Object.Forward * 55, Police.Object.Rotation);
        car.Held = true;
        for (int i = 0; i < 500 && Shown.panel == MissionPanel.Running; i++) Run(0.1f);
        Assert.Equal(MissionPanel.Failed, Shown.panel);
    }

    [Fact]
    public void A_police_car_on_its_side_gets_back_onto_its_wheels()
    {
        Fetch();
        Police.Object.Get<VHC_CarControllerV3>()!.StandAt(Police.Object.Position + Vector3.UnitY, Euler.ToRotation(new(0, 0, 90)));
        Run(1.5f);
        Assert.InRange(Police.Object.Up.Y, -0.5f, 0.5f);
        Run(3);
        Assert.InRange(Police.Object.Up.Y, 0.95f, 1);
    }

    [Fact]
    public void Others_read_who_the_friend_waits_for()
    {
        Make(new RescueFriendMission(), new RescueFriendPlace(At(0, 0), [new(At(0, 300), At(0, 220))]));
        Database.Instance.CharacterInfo = new("Character_0", ["Character_0"]);
        for (int i = 0; i < 2; i++)
        {
            Stop();
            Assert.Equal((MissionPanel.None, true), (Shown.panel, Shown.rescueFriendClosedPanel));
            // A new round begins while he stands there.
            Shown.rescueFriendClosedPanel = false;
            missions.ChangeCarControl();
        }
    }
}
