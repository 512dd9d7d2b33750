using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class SnowTests : DrivingTest
{
    public SnowTests()
    {
        ModeManager.type = ModeType.OfflineFree;
        Start();
    }

    static void LetItSnow()
    {
        SceneObject winter = new("Winter");
        winter.Add(new WinterSeasonController { IsWhiteAllYear = true });
        winter.Add(new WinterController());
        winter.Add(new WinterTireGameplayManager());
    }

    void Fit(bool winterTyres)
    {
        var records = Database.Instance.CarCustomizationInfos;
        (records["308"].winterTireYear, records["308"].winterTireEquipped) = (Season.WinterYear, winterTyres);
        Database.Instance.CarCustomizationInfos = records;
        car.Object.Get<CarCustomization>()!.CarSpawned();
    }

    static string Told => WinterTireGameplayManager.Instance!.gameplayStatusText;

    /// <summary>Metres from 50 km/h to a stop.</summary>
    float Brake()
    {
        car.Rigid.Teleport(new(0, VHC_CarControllerV3.RootHeight, 0), Quaternion.Identity);
        car.brakeInput = 0;
        Run(1);
        Roll(50);
        float from = car.Object.Position.Z;
        for (int i = 0; i < 200 && car.Rigid.Velocity.Length() > 1; i++)
        {
            car.brakeInput = 1;
            Run(0.05f);
        }
        return car.Object.Position.Z - from;
    }

    [Fact]
    public void A_burnout_throws_up_snow()
    {
        LetItSnow();
        var switches = new SceneObject("Switches").Add(new driftsystem());
        Run(0.1f);
        switches.BurnModOnOff();
        car.gasInput = 1;
        Run(3);
        Assert.Contains(car.allWheelColliders, wheel => wheel.AllWheelParticles.Exists(snow => snow.Emitting));
    }

    [Fact]
    public void Summer_tyres_slide_on_snow_and_winter_tyres_hold_almost_as_on_a_dry_road()
    {
        float dry = Brake();
        LetItSnow();
        Fit(false);
        float summer = Brake();
        Fit(true);
        float winter = Brake();
        string fitted = Told;
        Fit(false);
        Assert.Equal(("Winter tyres hold on snow", "Winter tyres are not fitted"), (fitted, Told));
        Assert.InRange(winter / dry, 0.95f, 1.35f);
        Assert.InRange(summer / dry, 1.4f, 2.2f);
        // The list of all other cars has not changed.
        Assert.NotSame(VHC_GroundMaterials.Instance, car.allWheelColliders[0].VhcGroundMaterials);
        Assert.Equal(0.85f, VHC_GroundMaterials.Instance.frictions[4].sidewaysStiffness);
    }

    /// <summary>Also a low one without a roof, and a snowmobile, which weighs little.</summary>
    [Theory]
    [InlineData(7, "308"), InlineData(29, "308"), InlineData(7, "s2000"), InlineData(20, "s2000"), InlineData(7, "formulacar"), InlineData(12, "snowmobile")]
    public void A_snowball_meets_the_car_ahead(float away, string id)
    {
        var other = Assets.Load<Template>(id)!.Create(null, place => place.LocalPosition = new(away / 4, VHC_CarControllerV3.RootHeight, away));
        Run(0.1f);
        DestroySnow.Throw(car.Object);
        Vector3 last = default;
        for (; Scenes.Find<DestroySnow>() is { } ball; World.Frame(0.02f)) last = ball.Object.Position;
        Assert.InRange(Vector3.Distance(last, other.Position), 0, 3);
    }

    [Fact]
    public void Aids_go_off_for_each_car_of_the_player_on_snow_and_come_back_for_a_race()
    {
        LetItSnow();
        Run(2.5f);
        Assert.True(car.TCS && car.ESP);
        Run(1);
        Assert.False(car.TCS || car.ESP || car.tractionHelper || car.steeringHelper);
        var other = Spawn(place => place.LocalPosition = new(20, VHC_CarControllerV3.RootHeight, 0));
        Run(3.5f);
        Assert.False(other.TCS || other.ESP);
        new SceneObject("Race").Add(new RacingSystem()).racer = true;
        Run(0.1f);
        Assert.True(other.TCS && other.ESP && other.tractionHelper && other.steeringHelper);
    }

    [Fact]
    public void Whoever_starts_in_the_snow_with_the_whole_pedal_gets_away()
    {
        LetItSnow();
        Fit(false);
        Run(4);
        float spins = 0, time = 0;
        for (; car.speed < 35 && time < 20; time += Frame)
        {
            car.gasInput = 1;
            World.Frame(Frame);
            if (car.FrontLeftWheelCollider.wheelCollider.Hit.ForwardSlip > 0.4f) spins += Frame;
        }
        Assert.InRange(time, 1, 5);
        Assert.InRange(spins, 0, 1);
    }

    [Theory]
    [InlineData("308"), InlineData("snowmobile")]
    public void Summer_tyres_and_skis_drive_off_on_the_steepest_street_in_snow(string id)
    {
        LetItSnow();
        Fit(false);
        car.Object.DestroyNow();
        var tilt = Euler.ToRotation(new(-15.5f, 0, 0));
        Vector3 up = Vector3.Transform(Vector3.UnitY, tilt), along = Vector3.Transform(Vector3.UnitZ, tilt);
        SceneObject hill = new("Hill") { Position = new(300, 100, 0), Rotation = tilt };
        hill.Add(new BoxCollider { Size = new(60, 2, 600), Surface = GroundKind.Asphalt });
        var climber = Assets.Load<Template>(id)!.Create(null, place =>
            (place.LocalPosition, place.LocalRotation) = (hill.Position + up * (1.05f + VHC_CarControllerV3.RootHeight), tilt)).Get<VHC_CarControllerV3>()!;
        Run(4);
        for (int i = 0; i < 60; i++)
        {
            climber.gasInput = 1;
            Run(0.1f);
        }
        Assert.True(Vector3.Dot(climber.Rigid.Velocity, along) > 5, $"{climber.speed} km/h");
    }

    [Fact]
    public void A_rolling_wheel_leaves_a_track_in_snow_only()
    {
        Roll(30);
        Run(0.3f);
        Assert.Equal(-1, car.allWheelColliders[0]._lastSkidmark);
        LetItSnow();
        Roll(30);
        Run(0.3f);
        Assert.NotEqual(-1, car.allWheelColliders[0]._lastSkidmark);
    }
}
