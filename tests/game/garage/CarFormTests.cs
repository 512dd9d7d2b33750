using System.Collections.Concurrent;
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;
using Lamp = Quarv.VHC_Light.LightType;

namespace Quarv.Tests;

public class CarFormTests : WorldTest
{
    [Fact]
    public void Every_car_of_the_shop_has_a_row_a_name_and_facts_that_upgrades_can_read()
    {
        Assert.Equal(GameConfigs.Cars, CarList.All.Select(car => car.Id));
        // In a room others see no car that has no row there.
        Assert.Equal(GameConfigs.Cars, CarIds.All);
        Assert.Equal(CarList.All.Length, CarList.All.Select(car => car.Model).Distinct(StringComparer.OrdinalIgnoreCase).Count());
        Assert.All(CarList.All, car =>
        {
            Assert.True(car.Model.All(letter => letter == ' ' || char.IsAsciiLetter(letter)) && car.Name.Length <= 28, car.Name);
            Assert.Equal((car.Power, car.TopSpeed, car.Brakes),
                (int.Parse(CarTexts.Power(car)[..4]), int.Parse(CarTexts.TopSpeed(car)[..3]), int.Parse(CarTexts.Brakes(car))));
        });
    }

    [Fact]
    public void Every_body_keeps_the_sizes_that_physics_reads()
    {
        CarList.All.AtOnce(car =>
        {
            var shape = Shapes.Of(car);
            Vector3 low = new(9), high = new(-9);
            foreach (var (_, patch) in CarBuilder.Build(shape, false).Closed().All)
                foreach (var point in patch.Points)
                {
                    Assert.True(float.IsFinite(point.Position.LengthSquared() + point.Normal.LengthSquared()), car.Id);
                    (low, high) = (Vector3.Min(low, point.Position), Vector3.Max(high, point.Position));
                }
            Vector3 size = high - low, told = new((float)car.Width, (float)car.Height, (float)car.Length);
            if (car.Type == BodyType.Snow) return;
            // Mirrors, ladders and pipes may stand out a little; the underside is not the road.
            Assert.True(size.X > told.X * 0.95f && size.X < told.X * 1.14f && high.Y > told.Y * 0.9f && high.Y < told.Y * 1.16f
                && size.Z > told.Z * 0.93f && size.Z < told.Z * 1.07f, $"{car.Id}: {size} for {told}");
        });
    }

    [Theory, InlineData("m5"), InlineData("old car 1")]
    public void The_rim_of_a_steering_wheel_shows_its_outside(string id)
    {
        var rim = SteeringWheelBuilder.Build(Shapes.Of(CarList.Find(id))).All.Where(part => part.Slot is CarSlot.Leather or CarSlot.Interior);
        var points = rim.SelectMany(part => part.Patch.Points).ToList();
        float outermost = points.Max(point => point.Position.Length());
        Assert.All(points.Where(point => point.Position.Length() > outermost * 0.99f), point =>
            Assert.True(Vector3.Dot(point.Position, point.Normal) > 0));
    }

    [Fact]
    public void From_behind_number_plates_are_seen_whole()
    {
        ConcurrentBag<string> hidden = [];
        // One of each form and lamp: those decide where the plate finds room.
        var cars = CarList.All.Where(car => car.Type is not (BodyType.Formula or BodyType.Snow)).DistinctBy(car => (car.BodyStyle, Shapes.Of(car).Face.Tail));
        cars.AtOnce(car =>
        {
            var shape = Shapes.Of(car);
            var row = CarHandling.Of(car);
            var parts = CarBuilder.Build(shape, true).Without(SeenFrom.Afar).Closed().All.ToLookup(part => part.Slot is CarSlot.Plate or CarSlot.PlateBand, part => part.Patch);
            Vector3 eye = new(0, CarDrive.RootHeight + CarTemplate.ViewHeight(row), (shape.Nose + shape.End) / 2 - CarTemplate.ViewDistance(row));
            SurfacePoint[] plate = [.. parts[true].SelectMany(patch => patch.Points).Where(point => point.Normal.Z < 0)];
            var body = Between(parts[false], [eye, .. plate.Select(point => point.Position)]);
            foreach (var corner in plate)
            {
                var way = Vector3.Normalize(corner.Position - eye);
                if (Vector3.Dot(corner.Normal, -way) > 0.85f && body.Away(eye, way) > Vector3.Distance(eye, corner.Position) - 0.004f) continue;
                hidden.Add($"{car.Id} {car.BodyStyle}");
                break;
            }
        });
        Assert.Empty(hidden.Order());
    }

    [Fact]
    public void From_behind_every_car_is_seen_to_stand_on_its_tyres()
    {
        ConcurrentBag<string> hidden = [];
        CarList.All.Where(car => car.Type is not (BodyType.Formula or BodyType.Snow or BodyType.Bus or BodyType.Truck)).AtOnce(car =>
        {
            var shape = Shapes.Of(car);
            var row = CarHandling.Of(car);
            Vector3 eye = new(0, CarDrive.RootHeight + CarTemplate.ViewHeight(row), (shape.Nose + shape.End) / 2 - CarTemplate.ViewDistance(row));
            // The tyre's back, a hand's breadth over the road.
            const float high = 0.1f;
            float radius = shape.WheelRadius, back = MathF.Sqrt(radius * radius - (radius - high) * (radius - high));
            Vector3 tyre = new(row.Track / 2, high, shape.RearAxle - back), way = Vector3.Normalize(tyre - eye);
            var body = Between(CarBuilder.Build(shape, false).Closed().All.Select(part => part.Patch), [eye, tyre]);
            if (body.Away(eye, way) < Vector3.Distance(eye, tyre) - 0.01f) hidden.Add($"{car.Id} {car.BodyStyle}");
        });
        Assert.Empty(hidden.Order());
    }

    [Fact]
    public void Every_driver_has_his_feet_in_the_car() =>
        Assert.All(CarList.All.Select(Shapes.Of), car => Assert.InRange(new Seating(car).Floor, car.Clearance - 0.01f, car.Height));

    [Theory, InlineData("laferrari"), InlineData("vxclub_cybertruck")]
    public void A_lid_that_opens_stays_in_one_piece_and_on_its_hinge(string id)
    {
        var lid = OpenedForm.Of(CarForms.Get(id)).Leaves.First(leaf => leaf.Leaf.Name == "Boot");
        float[] along = [.. lid.Shapes.Values.SelectMany(shape => shape.Corners).Select(corner => corner.Position.Z).Append(lid.Hinge.Z).Order()];
        Assert.True(along.Zip(along.Skip(1), (back, front) => front - back).Max() < 0.15f);
    }

    [Theory, InlineData("m5"), InlineData("golf")]
    public void No_flap_of_paint_hangs_between_the_rear_wheels(string id)
    {
        var shape = Shapes.Of(CarList.Find(id));
        Assert.DoesNotContain(CarBuilder.Build(shape, false).All.Where(part => part.Slot == CarSlot.Paint).SelectMany(part => part.Patch.Points),
            point => point.Normal == Vector3.UnitX && point.Position.Z < shape.RearAxle && point.Position.Y < shape.WheelRadius);
    }

    [Fact]
    public void No_wrap_shows_in_slivers_on_a_roof_of_another_colour() => Assert.DoesNotContain(
        CarBuilder.Build(Shapes.Of(CarList.Find("van")), near: true).Closed().All,
        part => part.Slot is CarSlot.Paint or CarSlot.Seam or CarSlot.SeamEdge or CarSlot.SeamLight && part.Patch.Points.Exists(point => point.Position.Y > 1.6f));

    /// <summary>The triangles that may hide one of these points from another. Sight through whole cars would take minutes and gigabytes.</summary>
    static Shape Between(IEnumerable<Patch> parts, Vector3[] points)
    {
        Vector3 low = points.Aggregate(Vector3.Min), high = points.Aggregate(Vector3.Max);
        Patch between = new();
        foreach (var all in parts.Select(part => part.Points))
            for (int i = 0; i < all.Count; i += 3)
            {
                Vector3 a = all[i].Position, b = all[i + 1].Position, c = all[i + 2].Position;
                if (Vector3.GreaterThanOrEqualAll(Vector3.Max(a, Vector3.Max(b, c)), low) && Vector3.LessThanOrEqualAll(Vector3.Min(a, Vector3.Min(b, c)), high))
                    between.Add(all[i], all[i + 1], all[i + 2]);
            }
        return between.ToShape();
    }

    [Fact]
    public void No_point_of_a_windscreen_looks_another_way_than_the_glass_around_it()
    {
        ((string[])["c180", "wraith", "ranger"]).Select(CarList.Find).AtOnce(car =>
        {
            foreach (var glass in CarBuilder.Build(Shapes.Of(car), true).All.Where(part => part.Slot is CarSlot.Glass or CarSlot.DarkGlass).Select(part => part.Patch.Points))
                for (int i = 0; i < glass.Count; i += 3)
                {
                    var face = Vector3.Cross(glass[i + 1].Position - glass[i].Position, glass[i + 2].Position - glass[i].Position);
                    float size = face.Length();
                    // Cut along its rim it ends in splinters.
                    if (size < 1e-3f || face.Y < 0.3f * size || face.Z < 0.3f * size) continue;
                    for (int k = i; k < i + 3; k++) Assert.True(Vector3.Dot(face, glass[k].Normal) > 0.85f * size, $"{car.Id}: {glass[k].Position}");
                }
        });
    }

    [Fact]
    public void Lamps_shine_where_they_are_drawn()
    {
        ConcurrentBag<string> beside = [];
        CarList.All.DistinctBy(car => car.BodyStyle).AtOnce(car =>
        {
            var shape = Shapes.Of(car);
            Vector3 origin = new(0, CarDrive.RootHeight, (shape.Nose + shape.End) / 2);
            var drawn = CarBuilder.Build(shape, true).Closed().All.ToLookup(part => part.Slot, part => part.Patch);
            var form = CarForms.Make(car, new Dictionary<string, Shape>());
            foreach (var (lamp, slots) in new (Vector3, CarSlot[])[] {
                (form.HeadLamp, [CarSlot.HeadLamp, CarSlot.LampBowl]), (form.TailLamp, [CarSlot.TailLamp, CarSlot.TailLens]) })
                if (!slots.SelectMany(slot => drawn[slot]).SelectMany(patch => patch.Points)
                    .Any(point => Vector3.Distance(point.Position - origin, lamp) < 0.1f))
                    beside.Add($"{car.Id} {slots[0]}");
        });
        Assert.Empty(beside.Order());
    }

    [Fact]
    public void Every_driver_sits_under_his_roof_behind_his_wheel()
    {
        foreach (var car in CarList.All.Where(car => car.Type is not (BodyType.Formula or BodyType.Snow)))
        {
            var shape = Shapes.Of(car);
            Seating at = new(shape);
            Assert.True(at.Eye.Y < shape.Height - 0.15f && at.Eye.Y > shape.BeltHeight - 0.05f && at.Floor < at.Seat.Y
                && at.Seat.Y < at.SteeringWheel.Y && at.SteeringWheel.Z < shape.CowlZ && at.Eye.X < -0.25f, car.Id);
            // He reads his dials through the wheel, not behind its rim.
            var rim = Seating.RimInside(shape) + new Vector2(at.SteeringWheel.Z - at.Eye.Z, at.SteeringWheel.Y - at.Eye.Y);
            Assert.True(rim.Y / rim.X > (at.Dials.Y + 0.05f - at.Eye.Y) / (at.Dials.Z - at.Eye.Z),
                $"{car.Id}: rim {rim}, dials {at.Dials - at.Eye}");
            // The inner mirror hides sky, no road, and is within his view.
            var mirror = (CabinBuilder.MirrorOf(shape) - at.Eye) / (CabinBuilder.MirrorOf(shape).Z - at.Eye.Z);
            Assert.True(mirror.Y is > 0.06f and < 0.5f && mirror.X < 0.9f, $"{car.Id}: mirror {mirror}");
        }
    }

    [Fact]
    public void Whoever_drives_the_formula_car_sees_road_and_steering_wheel_from_his_seat()
    {
        var form = CarForms.Get("formulacar");
        var body = form.FromSeat[CarPiece.Body] ?? form.Near[CarPiece.Body]!;
        foreach (var place in (Vector3[])[new(1, -CarDrive.RootHeight, form.Eye.Z + 12), form.SteeringWheelPlace + new Vector3(0.1f, 0.1f, 0)])
            Assert.True(body.Away(form.Eye, Vector3.Normalize(place - form.Eye)) > Vector3.Distance(form.Eye, place), $"{place}");
    }

    [Fact]
    public void Every_car_has_what_features_look_for()
    {
        ConcurrentDictionary<string, Dictionary<string, Shape>> shapes = [];
        CarList.All.AtOnce(row => shapes[row.Id] = Sketches(row));
        foreach (var row in CarList.All)
        {
            var car = new Template(row.Id, place => CarTemplate.Build(place, CarForms.Make(row, shapes[row.Id]))).Create();
            foreach (var (what, holds) in Expected(car, row.Id)) Assert.True(holds, $"{row.Id}: {what}");
            car.DestroyNow();
        }
    }

    /// <summary>Stand for the pieces that a car has: its own take a second.</summary>
    static Dictionary<string, Shape> Sketches(CarRow row)
    {
        Shape any = Solids.Box(default, Vector3.One, 0.1f).ToShape();
        var pieces = Enum.GetValues<CarPiece>().Where(piece => piece <= CarPiece.Cabin);
        if (Shapes.Of(row) is { PopUps: true } or { SideDoor: true } or { OwnHood: true } or { Kit: true } or { Open: true })
        {
            var model = CarBuilder.Build(Shapes.Of(row), true).Closed();
            pieces = pieces.Union(model.Pieces.Where(piece => model[piece].Any()));
        }
        return pieces.ToDictionary(piece => CarMeshes.Name("near", piece), _ => any);
    }

    static IEnumerable<(string What, bool Holds)> Expected(SceneObject car, string id)
    {
        Type[] order =
        [
            typeof(RigidBody), typeof(VHC_CarControllerV3), typeof(CarCustomization), typeof(CarCustomizationMaterial),
            typeof(CarCustomizationPerformance), typeof(CarCustomizationTools),
            typeof(CarBodyController), typeof(AvatarHandler), typeof(MaterialLoader), typeof(VHC_Roomnet_Controller),
        ];
        yield return ("name and tag", car.Name == id + "(Copy)" && car.Tag == "Player");
        yield return ("order of components", car.Components.Select(part => part.GetType()).Where(order.Contains).SequenceEqual(order));
        yield return ("one hull for triggers",
            car.All<Collider>(hiddenToo: true).FindAll(part => part.Object.Tag == "Player") is [{ Object.Layer: GameLayers.Solid } hull]
            && hull.Object.Parent == car);
        yield return ("layer of what is seen",
            new[] { "ChassisJoint(Copy)/Chassis/Exterior/Body", "Wheels/FL/Rim" }.All(path => car.Find(path)!.Layer == GameLayers.Cars));
        string[] paths =
        [
            "COM", "RES", "Siren1", "Siren4", "Sensor", "BlobShadowProjector", "groundRay", "Colliders/FrontCapsule(Copy)",
            "Colliders/BackCapsule(Copy)", "ChassisJoint(Copy)/Chassis/Mirrors",
            "Wheels/FL", "Wheels/FR", "Wheels/RL", "Wheels/RR", "FrontLeft/Caliper FL", "FrontRight/Caliper FR",
            "RearLeft/Caliper RL", "RearRight/Caliper RR",
        ];
        foreach (string path in paths) yield return (path, car.Find(path) is not null);
        foreach (var part in new[] { "Body", "Cabin" }.Select(name => car.Find($"ChassisJoint(Copy)/Chassis/Interior/{name}")!))
            yield return ($"{part.Name} from the seat at the lowest quality",
                part.Get<Visible>()!.To > 4 * Vector3.Distance(part.Position, car.Get<CarBodyController>()!.hoodCam!.Position));
        yield return ("mirrors", car.Find("ChassisJoint(Copy)/Chassis/Mirrors")!.Children.Count(mirror =>
            mirror.Get<VHC_Mirror>() is not null) == 2);
        yield return ("wheels, front left first",
            car.All<VHC_WheelCollider>() is [{ Object.Name: "FrontLeft" }, ..] wheels && wheels.Count == (id == "truck" ? 6 : 4));
        yield return ("space of the wheels",
            car.Find("Wheels")!.LocalScale.X == (id is "truck" or "ram" or "newrmcar" or "new24car" or "newrmcar37" or "newrmcar12" ? 1 : 0.1f));

        var parts = car.Get<CarCustomization>()!;
        SceneObject?[] painted = [parts.carBodyColor, parts.carBody[0], parts.carInteriorColor, parts.carJantObject, parts.carCaliberObject,
            parts.carWindow, parts.carRearLightObject, parts.carPlate, parts.carNeonObject];
        for (int i = 0; i < painted.Length; i++)
            yield return ($"paintable part {i}", painted[i]?.GetBelow<Visible>(hiddenToo: true)?.Finishes is not null);
        yield return ("others of each kind", (parts.carJantObjects.Count, parts.carCaliberObjects.Count, parts.carNeonObjects.Count) == (3, 3, 3));
        yield return ("lamps that take a colour", parts.carLightObject?.Get<Light>() is not null && parts.carLightObjects.Count == 2);
        var tools = car.Get<CarCustomizationTools>()!;
        yield return ("slots", tools.spoilerTransforms.Length is 0 or 12 && tools.roofTransforms.Length is 0 or 3);
        yield return ("kit last", tools.haveBodyKit == parts.bodyKit is { Active: false }
            && (parts.bodyKit is null || parts.carBody[^1] == parts.bodyKit));
        int paint = id switch { "nsx" => 3, "guilia" or "chiron" or "911newrs" => 1, "mustang" => 2, _ => 0 };
        yield return ("place of the paint", CarRows.Of(CarPiece.Body, id)[paint] == CarSlot.Paint);
        yield return ("hood of its own", car.Get<CarCustomizationMaterial>()!.kaput is not null == id is "gtr_tun" or "rx7_tun" or "vxclub_mustang");

        var lamps = car.All<VHC_Light>(hiddenToo: true);
        int Count(Lamp kind) => lamps.Count(lamp => lamp.lightType == kind);
        yield return ("lamps", (Count(Lamp.HeadLight), Count(Lamp.Indicator)) == (3, 4) && lamps.Count(lamp => lamp.Object.Name == "ReaLight") == 1
            && Count(Lamp.BrakeLight) > 0 && Count(Lamp.ReverseLight) > 0);
        yield return ("parking lamps before glowing ones",
            lamps.FindLastIndex(lamp => lamp.lightType == Lamp.ParkLight) < lamps.FindIndex(lamp => lamp.lightType == Lamp.GlowLight));

        var loader = car.Get<MaterialLoader>()!;
        yield return ("roof or door that moves", loader.ambulanceDoorObject is not null == id is "s2000" or "918" or "miata" or "ambulance_transit");
        yield return ("lamps that rise", parts.carBody[0].Get<CarFrontLightAnim>() is not null == id is "miata" or "ae86" or "nsx");
        yield return ("light bar of its own", parts.realCakar is { Active: true } == id is "police_mustang" or "fire_merso" or "ambulance_transit");
    }

    [Fact]
    public void Cars_without_a_player_are_not_taken_for_his()
    {
        foreach (var (path, tag) in new[] {
            (RoomProtocol.Interceptor, ""), ("New Traffic Cars/sedanvhc", ""), ("racingdemo", "TrafficCar"), ("Bronze/BronzeBot_golf", "") })
        {
            var car = Assets.Load<Template>(path)!.Create();
            Assert.True(car.Get<VHC_CarControllerV3>()!.externalController);
            Assert.Equal((tag, tag), (car.Tag, car.Find("Hull")!.Tag));
            Assert.Equal(path == RoomProtocol.Interceptor, car.All<VHC_WheelCollider>(hiddenToo: true).TrueForAll(wheel => wheel.isPolice));
            Assert.Equal(path.Contains("sedan"), !car.Active);
        }
    }

    [Theory]
    [InlineData("kseng")]
    [InlineData("cadillacwh")]
    public void Whole_sets_of_wheels_bring_their_calipers(string id)
    {
        var set = Assets.Load<Template>("JantMesh/" + id)!.Create();
        var wheels = set.Get<SpecialWheels>()!;
        Assert.Equal([wheels.FL!, wheels.FR!, wheels.RR!, wheels.RL!], set.Children);
        Assert.Equal([wheels.CFL!, wheels.CFR!, wheels.CRR!, wheels.CRL!], set.Children.Select(wheel => wheel.Children[0]));
        Assert.True(wheels.FL!.LocalPosition is { X: < 0, Z: > 0 } && wheels.RR!.LocalPosition is { X: > 0, Z: < 0 });
    }

    [Fact]
    public void A_roof_folds_and_comes_back()
    {
        var car = Assets.Load<Template>("miata")!.Create();
        var roof = car.Get<MaterialLoader>()!.ambulanceDoorObject!;
        var closed = roof.LocalPose;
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
        var car = Assets.Load<Template>(id)!.Create();
        var doors = car.Get<DoorSet>()!;
        var whole = car.Find("ChassisJoint(Copy)/Chassis/Exterior/Body")!.Get<Visible>()!;
        doors.Run(doors.Prepare);
        Await(() => doors.IsReady, () => World.Frame());
        List<SceneObject> hinges = [.. whole.Object.Parent!.Children.Where(part => part.Get<Animator>() is not null
            && (part.Name.StartsWith("Door") || part.Name.StartsWith("Boot") || part.Name == "Hood"))];
        Assert.Equal((expected, boots), (hinges.Count, hinges.Count(hinge => hinge.Name.StartsWith("Boot"))));
        Assert.All(hinges, hinge => Assert.True(hinge.All<Visible>(hiddenToo: true).Sum(part => part.Shape!.Triangles) > 100, hinge.Name));
        if (expected == 0) return;

        whole.Dents = new();
        doors.LetDriverThrough();
        World.Run(1);
        var door = hinges.Find(hinge => hinge.Name == CarDoors.Driver)!;
        Assert.True(!whole.Enabled && MathF.Abs(door.LocalRotation.W) < 0.95f);
        Assert.All(door.All<Visible>(), part => Assert.Same(whole.Dents, part.Dents));
        Assert.DoesNotContain(whole.Object.Components.OfType<Visible>(), plainer => plainer.Enabled && plainer.From < 20);
        World.Run(4);
        Assert.True(whole.Enabled && door.LocalRotation == Quaternion.Identity);
    }
}
