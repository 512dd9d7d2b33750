using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public class SeatPositionTests : DrivingTest
{
    static CarProperty Saved => Database.Instance.CarCustomizationInfos["308"];

    public SeatPositionTests()
    {
        Database.Instance.CarCustomizationInfos = new() { ["308"] = new() { carName = "308" } };
        (Database.Instance.CurrentCar, Database.Instance.UseDriver, Database.Instance.CurrentCamera) = ("308", false, 2);
        Run(0.1f);
        car.Object.Get<CarCustomization>()!.CarSpawned();
        car.Object.Get<CarBodyController>()!.InteriorON();
    }

    [Fact]
    public void An_eye_that_was_only_moved_goes_back_and_a_kept_one_stays()
    {
        var body = car.Object.Get<CarBodyController>()!;
        HoodPositionController seat = new();
        seat.GetValues();
        Vector3 built = seat.Now, higher = built + new Vector3(0, 0.03f, 0);
        seat.Move(higher);
        Assert.Equal(higher, body.hoodCam!.LocalPosition);
        seat.CloseHoodConfig();
        Assert.Equal((built, -99), (body.hoodCam.LocalPosition, Saved.carHoodHeight));
        seat.Move(higher);
        seat.SaveHoodConfig();
        Assert.Equal((higher, higher.Y), (body.hoodCam.LocalPosition, Saved.carHoodHeight));
        seat.ResetHoodConfig();
        Assert.Equal((built, built.Y), (body.hoodCam.LocalPosition, Saved.carHoodHeight));
    }

    [Fact]
    public void A_steering_wheel_keeps_its_tilt_within_its_reach()
    {
        var body = car.Object.Get<CarBodyController>()!;
        SwheelPositionController seat = new();
        seat.GetValues();
        Assert.Equal(13, seat.Range.To.X - seat.Range.From.X, 0.01f);
        Assert.InRange(seat.Now.X, seat.Range.From.X, seat.Range.To.X);
        seat.Move(seat.Now + new Vector3(3, 0.01f, -0.02f));
        seat.SaveHoodConfig();
        Assert.Equal(seat.Now.X, Saved.carSWHeight);
        Assert.Equal(seat.Now.Y, body.m_SwheelHIGH!.LocalPosition.Y);
        seat.GetValues();
        Assert.Equal(Saved.carSWHeight, seat.Now.X);
    }

    /// <summary>Its driver has nothing to hold.</summary>
    [Fact]
    public void A_car_that_is_steered_without_a_wheel_has_none_to_be_moved()
    {
        Assert.True(SwheelPositionController.HasWheel);
        manager.activePlayerVehicle = Assets.Load<Template>("avtr")!.Create(null, place => place.LocalPosition = new(8, 1, 0)).Get<VHC_CarControllerV3>();
        Assert.False(SwheelPositionController.HasWheel);
        Assert.True(ThisPlayer.Car!.Object.Get<AvatarHandler>()!.restingHandCar);
    }
}
