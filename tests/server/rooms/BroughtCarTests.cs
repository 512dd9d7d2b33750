using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>The valet brings a car into a shared city.</summary>
public sealed class BroughtCarTests : CityGameTest
{
    [Fact]
    public void A_car_that_comes_while_he_is_out_waits_until_he_gets_in()
    {
        SceneObject eye = new("Eye");
        eye.Add(new ThirdPersonCamera { cam = eye.Add(new Camera()) });
        var feet = new SceneObject("Feet").Add(new DriverMovementSystem { characterCamera = eye, bSM = new() { Seats = [] } });
        var panel = new SceneObject("Panel").Add(new DriverMovementUISystem());
        Play(1);
        feet.OpenCloseSystem(true);
        Play(3);
        var car = NetworkManager.Instance!.Exchange("f488")!.Get<VHC_CarControllerV3>()!;
        // So short that nothing moves in it.
        World.Frame(0.0001f);
        Play(1);
        Assert.Equal((true, false, true), (car.Rigid.Kinematic, car.canControl, panel.enterCarButton));
        panel.GetIn();
        Play(4);
        Assert.Equal((false, true), (feet.isCharacter, car.canControl));
    }
}
