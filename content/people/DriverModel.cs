using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The player's character behind the wheel of his car.</summary>
sealed class DriverModel(Character character)
{
    readonly CharacterModel model = new(character, true);

    public void Build(SceneObject place)
    {
        model.Build(place);
        place.Get<Animator>()!.Controller = DriverMotion.Driving;
        foreach (var part in place.All<Visible>()) part.Finishes?.Sheltered = true;
        // The seat is no ground to throw a shade on.
        place.Get<Blot>()!.Dark = 0;
        place.Add(new RestingPositionManager { leftHand = place.AddChild("Left Hand Rest"), rightHand = place.AddChild("Right Hand Rest") });
    }
}

/// <summary>Holds the wheel, turns it, and looks into the bend.</summary>
sealed class DriverMotion : Animation
{
    public static readonly AnimatorController Driving = new("driving", place => new DriverMotion(place));

    // The joint of the hips lies so far over and behind the middle of the cushion.
    const float HipsOver = 0.075f, HipsBehind = 0.09f, MostTurn = 75;

    // Leaning back takes a little height; nobody shrinks by more than this to fit under a roof.
    const float MostLean = 16, MostSlide = 0.12f;
    const float Upright = 0.94f, Smallest = 0.86f;

    // In head sizes.
    const float EyeOverHeadJoint = 0.078f;

    /// <summary>The player looks from a little above the driver's own eyes: his hair needs room under a low roof.</summary>
    const float UnderView = 0.04f;

    readonly SceneObject place;
    readonly PersonBody body;
    readonly VHC_CarControllerV3 car;
    readonly AvatarHandler seat;
    readonly Blot shade;
    SceneObject? Hood { get => field.Live(); set; }
    float steer, sinks, near, turned, left = Moves.HandOnWheel(-1, 0), right = Moves.HandOnWheel(1, 0);

    DriverMotion(SceneObject place)
    {
        this.place = place;
        (body, car, seat) = (place.Get<PersonBody>()!, place.GetAbove<VHC_CarControllerV3>()!, place.GetAbove<AvatarHandler>()!);
        shade = place.Get<Blot>()!;
        Hood = car.Object.GetBelow<VHC_HoodCamera>(hiddenToo: true)?.Object;
        Fit();
    }

    /// <summary>Sits so that his eyes are where the car has them.</summary>
    void Fit()
    {
        var bones = body.Poser.Bones;
        float own = (bones[PersonSkeleton.Head].Y + EyeOverHeadJoint * bones.HeadSize - bones[PersonSkeleton.Hips].Y) * Upright,
            wanted = Inward(Hood).Y - HipsOver - UnderView;
        place.LocalScale = new(Math.Clamp(wanted / own, Smallest, 1));
        sinks = MathF.Min(0, wanted - own * place.LocalScale.X);
    }

    public override void Step(float seconds)
    {
        steer += (Math.Clamp(car.steerInput * MostTurn, -MostTurn, MostTurn) - steer) * Math.Clamp(seconds * 12, 0, 1);
        // As the wheel itself does.
        float follows = 1 - MathF.Pow(0.85f, seconds * 60), wanted = -car.FrontLeftWheelCollider.wheelCollider.SteerAngle * car.steeringWheelAngleMultiplier;
        turned += (wanted - turned) * follows;
        left += (Moves.HandOnWheel(-1, turned) - left) * MathF.Min(1, 2 * follows);
        right += (Moves.HandOnWheel(1, turned) - right) * MathF.Min(1, 2 * follows);
        Vector3 wheel = Inward(seat.wheelScale ?? seat.highQuality), gas = Inward(seat.footGas);
        // Without a wheel there is a bar.
        float radius = (seat.wheelScale ?? seat.highQuality)?.Get<Visible>()?.Shape is { } rim ? rim.High.Y - GripHand.Rim : 0;
        Seat sits = new() { Rests = seat.restingHandCar, Wheel = wheel, WheelRadius = radius / place.LocalScale.X, HalfRim = GripHand.Rim / place.LocalScale.X, Floor = gas.Y - 0.10f, Pedals = gas.Z - 0.02f,
            FeetApart = MathF.Abs(Inward(seat.LeftFoodIdle).X) };
        void Sit() => body.Poser.Take(Moves.Drive(body.Poser.Bones, sits with { Lean = near * MostLean,
            Hips = new(0, HipsOver + sinks, near * MostSlide - HipsBehind) }, left, right, steer, steer * 0.35f));
        Sit();
        // Short arms bring him nearer to the wheel; once found, he stays so.
        for (; body.Poser.Short > 0 && near < 1; Sit()) near += 0.1f;
        if (VHC_SceneManager.Instance?.activePlayerCamera?.IsInSeatOf(car) == true || Hood?.GetBelow<Camera>() is not null)
        {
            BodyJoints.Hide(body.Poser.Pose);
            shade.Dabs = Moves.OnRim(sits, left, right);
        }
        else shade.Dabs = [];
    }

    Vector3 Inward(SceneObject? thing) => thing is null ? default : place.WorldPose.Inward(thing.WorldPose).Position;
}
