using Quarv.Engine;

namespace Quarv.Tests;

public class OffRoadTests : DrivingTest
{
    /// <summary>What the wheels of a car stand on decides how they hold and what flies up.</summary>
    [Theory]
    [InlineData("ranger", "rough tyres")]
    [InlineData("vxclub_cybertruck", "rough tyres")]
    [InlineData("308", "dirt")]
    public void Cars_made_for_rough_ground_hold_better_on_dirt_roads(string id, string ground)
    {
        Database.Instance.CurrentCar = id;
        var road = Scenes.FindObject("Ground")!;
        road.Get<Collider>()!.Surface = GroundKind.Dirt;
        new SceneObject("Roads").Add(new OffRoadCarController { roadArray = [road], roadMat = GroundKind.RoughTyres });
        Run(0.5f);
        var wheel = car.allWheelColliders[0];
        Assert.Equal(ground, wheel.VhcGroundMaterials.frictions[wheel.GetGroundMaterialIndex()].groundMaterial.Name);
    }
}
