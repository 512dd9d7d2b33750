using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class CarFormTests : WorldTest
{
    [Fact]
    public void Every_car_of_the_shop_has_a_row_a_name_and_facts_that_upgrades_can_read()
    {
        Assert.Equal(GameConfigs.Cars, CarList.All.Select(car => car.Id));
        Assert.Equal(CarList.All.Length, CarList.All.Select(car => car.Model).Distinct(StringComparer.OrdinalIgnoreCase).Count());
        Assert.All(CarList.All, car =>
        {
            Assert.True(car.Model.All(letter => letter == ' ' || char.IsAsciiLetter(letter)) && car.Name.Length <= 28, car.Name);
            Assert.Equal((car.Power, car.TopSpeed, car.Brakes), (int.Parse(CarTexts.Power(car)[..4]), int.Parse(CarTexts.TopSpeed(car)[..3]), int.Parse(CarTexts.Brakes(car))));
        });
    }

    [Fact]
    public void Every_body_keeps_the_sizes_that_physics_reads()
    {
        Parallel.ForEach(CarList.All, car =>
        {
            CarShape shape = Shapes.Of(car);
            Vector3 low = new(9), high = new(-9);
            foreach (var (_, patch) in CarBuilder.Build(shape, false).Closed().All)
                foreach (SurfacePoint point in patch.Points)
                {
                    Assert.True(float.IsFinite(point.Position.LengthSquared() + point.Normal.LengthSquared()), car.Id);
                    (low, high) = (Vector3.Min(low, point.Position), Vector3.Max(high, point.Position));
                }
            Vector3 size = high - low, told = new((float)car.Width, (float)car.Height, (float)car.Length);
            if (car.Type == BodyType.Snow) return;
            // Mirrors, ladders and pipes may stand out a little; the underside is not the road.
            Assert.True(size.X > told.X * 0.95f && size.X < told.X * 1.14f && high.Y > told.Y * 0.9f && high.Y < told.Y * 1.16f && size.Z > told.Z * 0.93f && size.Z < told.Z * 1.07f, $"{car.Id}: {size} for {told}");
        });
    }

    [Fact]
    public void Every_driver_sits_under_his_roof_behind_his_wheel()
    {
        foreach (CarRow car in CarList.All.Where(car => car.Type is not (BodyType.Formula or BodyType.Snow)))
        {
            CarShape shape = Shapes.Of(car);
            Seating at = new(shape);
            Assert.True(at.Eye.Y < shape.Height - 0.15f && at.Eye.Y > shape.BeltHeight - 0.05f && at.Floor < at.Seat.Y && at.Seat.Y < at.SteeringWheel.Y && at.SteeringWheel.Z < shape.CowlZ && at.Eye.X < -0.25f, car.Id);
        }
    }

    [Theory]
    [InlineData("308")]
    [InlineData("truck")]
    [InlineData("miata")]
    [InlineData("ambulance_transit")]
    [InlineData("police_mustang")]
    public void A_car_has_what_features_look_for(string id)
    {
        SceneObject car = Assets.Load<Template>(id)!.Create();
        Assert.Equal(id + "(Copy)", car.Name);
        Assert.Single(car.All<Collider>(hiddenToo: true), hull => hull.Object.Tag == "Player");
        Assert.Equal(2, car.Find("ChassisJoint(Copy)/Chassis/Mirrors")!.Children.Count(mirror => mirror.Get<VHC_Mirror>() is not null));
        foreach (string path in new[] { "COM", "RES", "Siren4", "Colliders/FrontCapsule(Copy)", "BlobShadowProjector", "FrontLeft/Caliper FL", "Wheels/RR" }) Assert.NotNull(car.Find(path));

        CarCustomization parts = car.Get<CarCustomization>()!;
        Assert.All([parts.carBodyColor, parts.carJantObject, parts.carCaliberObject, parts.carWindow, parts.carRearLightObject, parts.carPlate, parts.carNeonObject], part => Assert.NotNull(part?.GetBelow<Visible>(hiddenToo: true)?.Finishes));
        Assert.Equal((3, 3, 3), (parts.carJantObjects.Count, parts.carCaliberObjects.Count, parts.carNeonObjects.Count));
        Assert.Equal(id is "ambulance_transit" or "police_mustang", parts.realCakar is { Active: true });
        Assert.Equal(id == "truck" ? 6 : 4, car.All<VHC_WheelCollider>().Count);
        MaterialLoader loader = car.Get<MaterialLoader>()!;
        Assert.Equal(id is "miata" or "ambulance_transit", loader.ambulanceDoorObject is not null);
        Assert.Equal(id == "miata", parts.carBody[0].Get<CarFrontLightAnim>() is not null);
        Assert.Equal(car.Get<CarCustomizationTools>()!.haveBodyKit, parts.bodyKit is { Active: false });
    }

    [Fact]
    public void A_roof_folds_and_comes_back()
    {
        SceneObject car = Assets.Load<Template>("miata")!.Create();
        SceneObject roof = car.Get<MaterialLoader>()!.ambulanceDoorObject!;
        Pose closed = roof.LocalPose;
        roof.Get<Animator>()!.SetBool("isOpen", true);
        World.Run(4);
        Assert.True(roof.LocalScale.Y < 0.3f);
        roof.Get<Animator>()!.SetBool("isOpen", false);
        World.Run(4);
        Assert.Equal(closed, roof.LocalPose);
    }

    [Theory]
    [InlineData("308", 6, 1)]
    [InlineData("aventador", 4, 1)]
    [InlineData("miata", 4, 1)]
    [InlineData("vito", 7, 2)]
    [InlineData("truck", 0, 0)]
    public void Doors_and_lids_open_and_the_shut_car_is_one_piece(string id, int expected, int boots)
    {
        SceneObject car = Assets.Load<Template>(id)!.Create();
        DoorSet doors = car.Get<DoorSet>()!;
        Visible whole = car.Find("ChassisJoint(Copy)/Chassis/Exterior/Body")!.Get<Visible>()!;
        doors.Run(doors.Prepare);
        for (int i = 0; i < 2000 && !doors.IsReady; i++)
        {
            Thread.Sleep(10);
            World.Run(0.02f);
        }
        List<SceneObject> hinges = [.. whole.Object.Parent!.Children.Where(part => part.Get<Animator>() is not null && (part.Name.StartsWith("Door") || part.Name.StartsWith("Boot") || part.Name == "Hood"))];
        Assert.Equal((expected, boots), (hinges.Count, hinges.Count(hinge => hinge.Name.StartsWith("Boot"))));
        Assert.All(hinges, hinge => Assert.True(hinge.All<Visible>(hiddenToo: true).Sum(part => part.Shape!.Triangles) > 100, hinge.Name));
        if (expected == 0) return;

        doors.LetDriverThrough();
        World.Run(1);
        SceneObject door = hinges.Find(hinge => hinge.Name == CarDoors.Driver)!;
        Assert.True(!whole.Enabled && MathF.Abs(door.LocalRotation.W) < 0.95f);
        World.Run(4);
        Assert.True(whole.Enabled && door.LocalRotation == Quaternion.Identity);
    }
}
