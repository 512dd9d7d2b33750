using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A whole car: what drives it, what is seen of it from outside and from the seat, and where features hang their parts.</summary>
public static class CarTemplate
{
    public static void Build(SceneObject car, CarRow model) => Build(car, CarForms.Get(model.Id));

    public static void Build(SceneObject car, CarForm form)
    {
        var model = form.Row;
        var row = CarHandling.Of(model);
        var drive = CarDrive.Build(car, row);
        var chassis = car.AddChild("ChassisJoint(Copy)").AddChild("Chassis");
        drive.chassis = chassis;
        CarCabin cabin = new(chassis, form);
        CarSkin skin = new(form, cabin.Exterior, cabin.Interior, drive);
        drive.steeringWheelRotateAround = VHC_CarControllerV3.SteeringWheelRotateAround.ZAxis;
        var parts = car.Add(Parts(form, skin, drive, chassis));
        var (rows, perch) = (CarRows.Of(CarPiece.Body, model.Id), Perch.Of(model.Id));
        car.Add(new CarCustomizationMaterial
        {
            twoColor = form.Row.TrimLevel == TrimLevel.TwoTone, twoKaputColor = skin.Hood is not null, kaput = skin.Hood, wing = skin.Wing,
            factoryPaint = FactoryPrints.Of(model),
            paintRow = Array.IndexOf(rows, CarSlot.Paint), secondRow = Array.IndexOf(rows, CarSlot.SecondPaint),
            hoodRow = Array.IndexOf(CarRows.Of(CarPiece.Hood, model.Id), CarSlot.Paint),
        });
        car.Add(new CarCustomizationPerformance
        {
            wColliderFL = drive.FrontLeftWheelCollider.wheelCollider, wColliderFR = drive.FrontRightWheelCollider.wheelCollider,
            wColliderRL = drive.RearLeftWheelCollider.wheelCollider, wColliderRR = drive.RearRightWheelCollider.wheelCollider,
            CamberFL = drive.FrontLeftWheelCollider, CamberFR = drive.FrontRightWheelCollider, CamberRL = drive.RearLeftWheelCollider,
            CamberRR = drive.RearRightWheelCollider,
            Room = perch.WheelRoom, KitRoom = skin.Kit is null ? 0 : 0.042f, IsFixed = form.Near[CarPiece.Wheel] is null,
            zerotoHundS1 = CarTexts.ToHundred(model, 1), zerotoHundS2 = CarTexts.ToHundred(model, 2), zerotoHundS3 = CarTexts.ToHundred(model, 3),
        });
        car.Add(new CarCustomizationTools
        {
            carCustomization = parts, fCman = true, fC = FrontView(row), SpoilerOriginal = form.Near[CarPiece.Wing] is not null,
            haveBodyKit = skin.Kit is not null, stockSpoiler = skin.Wing, Maker = new PartMaker(form), RingPlace = RingOn(perch.Car),
            TreadPlace = TreadOn(perch.Car),
            // Some cars are sold with the strongest nitro.
            FF = form.Row.Id.EndsWith("ff", StringComparison.Ordinal),
            spoilerTransforms = Slots(chassis, "Spoiler", perch.TakesSpoilers ? SpoilerForge.Count : 0),
            roofTransforms = Slots(chassis, "Roof", perch.TakesRoofParts ? 3 : 0),
        });
        car.Add(new CarBodyController
        {
            m_CarBodyExterior = cabin.Exterior, m_CarBodyInterior = cabin.Interior, m_SwheelHIGH = skin.HighSteeringWheel,
            m_SwheelLOW = skin.LowSteeringWheel, hoodCam = cabin.Eye,
            // How far the player may move his eye and his steering wheel; the far end of the eye's way is told first.
            yMin = form.Eye.Y - 0.08f, yMax = form.Eye.Y + 0.06f, zMax = form.Eye.Z - 0.14f, zMin = form.Eye.Z + 0.10f, SwScale = 4,
        });
        car.Add(cabin.Seat(skin.HighSteeringWheel, skin.LowSteeringWheel));
        CarMoving.Build(form, skin, cabin, parts, car.Add(new MaterialLoader { distanceRay = MathF.Max(3, row.Width / 2 + 1.6f) }));
        car.Add(new VHC_Roomnet_Controller());
        car.Add(new VHC_CameraConfig { distance = ViewDistance(row), height = ViewHeight(row) });
        car.Add(new DoorSet(form, cabin.Exterior, skin.Painting));
        CarSkin.SetLayer(car);
        CarLamps.Build(chassis, skin, form, parts);
        CarSources.Build(car, model);
        CarEquipment.Build(car, form);
        CarExtras.Shade(car, form);
        Bumpers(car, row, form);
        StreetDetectors.Build(car);
    }

    /// <summary>The parts that can be painted and changed.</summary>
    static CarCustomization Parts(CarForm form, CarSkin skin, VHC_CarControllerV3 drive, SceneObject chassis)
    {
        bool service = form.Row.TrimLevel == TrimLevel.Service && form.Row.Type != BodyType.Bus;
        var (neon, tubes) = CarExtras.Neon(chassis, form);
        var bought = CarExtras.LightBar(chassis, form, "Light Bar");
        bought.Active = false;
        var decals = Decals(chassis);
        return new()
        {
            carDecalHandler = decals.Add(new CarDecalHandler { On = skin.Painting }),
            carBodyColor = skin.Body, carBody = skin.Kit is { } kit ? [skin.Body, kit] : [skin.Body], bodyKit = skin.Kit, isCarBodyKitActive = false,
            extObject = skin.Extension, carInteriorColor = skin.Body, carDecalParent = decals,
            FL = drive.FrontLeftWheelTransform, FR = drive.FrontRightWheelTransform, RL = drive.RearLeftWheelTransform,
            RR = drive.RearRightWheelTransform,
            carJantObject = skin.Rims[0], carJantObjects = [.. skin.Rims[1..4]], carCaliberObject = skin.Calipers[0],
            carCaliberObjects = [.. skin.Calipers[1..]],
            carWindow = skin.Windows, windows = [skin.Windows], carRearLightObject = skin.Tail, carRearLightObjects = [skin.Tail],
            carPlate = skin.Plates, carPlateObject = [skin.Plates],
            neon = neon, carNeonObject = tubes[0], carNeonObjects = [.. tubes[1..]],
            cakar = bought, realCakar = service ? CarExtras.LightBar(chassis, form, "Own Light Bar") : null, isCakarActive = false,
        };
    }

    /// <summary>On the outer edge of a rim.</summary>
    internal static Pose RingOn(CarShape car) => new(new(car.TyreWidth / 2 - 0.004f, 0, 0), Quaternion.Identity, new(car.WheelRadius * car.RimShare));

    static Pose TreadOn(CarShape car) => new(default, Quaternion.Identity, new(car.TyreWidth * 2, car.WheelRadius, car.WheelRadius));

    /// <summary>From the height above the road to the space of the car.</summary>
    public static Vector3 At(float x, float height, float z) => new(x, height - CarDrive.RootHeight, z);

    internal static float ViewDistance(Handling row) => 4.2f + row.Length * 0.82f;

    /// <summary>Over the root of the car. From higher up the bumper would hide the tyres.</summary>
    internal static float ViewHeight(Handling row) => 0.27f + row.Height * 0.75f;

    /// <summary>Metres from the chase view to just before the nose, as the front view counts them.</summary>
    static int FrontView(Handling row) => (int)MathF.Round(ViewDistance(row) + row.Length / 2 - 0.2f);

    /// <summary>The driver does not see them from his seat; those of other cars he does.</summary>
    static SceneObject Decals(SceneObject chassis)
    {
        var place = Slot(chassis, "Decals", default);
        place.Add(new CarChangeLayer { layerName = "Decal" });
        return place;
    }

    static SceneObject Slot(SceneObject parent, string name, Vector3 place)
    {
        var slot = parent.AddChild(name);
        slot.LocalPosition = place;
        return slot;
    }

    /// <summary>A fitted part becomes a neighbour of its slot, so each kind has a holder of its own. It is built in the space of the car.</summary>
    static SceneObject[] Slots(SceneObject parent, string kind, int count)
    {
        var holder = parent.AddChild(kind);
        return [.. Enumerable.Range(0, count).Select(i => Slot(holder, $"{kind} {i}", default))];
    }

    /// <summary>What the parking sensor measures from; it switches them on. And the side that a sliding door shuts.</summary>
    static void Bumpers(SceneObject car, Handling row, CarForm form)
    {
        var colliders = car.AddChild("Colliders");
        foreach ((string name, int end) in new[] { ("FrontCapsule(Copy)", 1), ("BackCapsule(Copy)", -1) })
            Slot(colliders, name, At(0, 0.45f, end * (row.Length / 2 - 0.15f)))
                .Add(new CapsuleCollider { Radius = 0.14f, Height = row.Width * 0.9f, Along = Vector3.UnitX, Trigger = true, Enabled = false });
        if (form.Near[CarPiece.SideDoor] is not { } door) return;
        var side = Slot(colliders, "sagcollider(Copy)", At(row.Width / 2 - 0.04f, 1.25f, door.Centre.Z));
        side.Layer = GameLayers.Solid;
        side.Add(new BoxCollider { Size = new(0.08f, 1.3f, 1.1f), Surface = VHC_CarControllerV3.Bodywork });
    }
}
