using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>With the tail at a wall one looks past the car from beside it, and sees all of it and the way out.</summary>
public sealed partial class VHC_Camera
{
    /// <summary>The parts of the usual distance behind the car from which on the eye goes aside, and from which on it is there.</summary>
    const float AsideFrom = 0.62f, AsideFully = 0.4f;

    /// <summary>How far aside, in halves of the car's length, and the part of this that there has to be room for.</summary>
    const float AsideMost = 1.5f, AsideLeast = 0.6f;

    /// <summary>Degrees that it then has climbed, looks down and sees more.</summary>
    const float AsideRise = 6, AsideDown = 15, AsideWide = 12;

    /// <summary>How far on the way it is, from 0 to 1, and whether that leads to the right (1) or to the left (-1).</summary>
    float beside;
    int side = 1;

    /// <param name="closed">Nothing helps that the eye could do behind the car.</param>
    Vector3 Beside(Vector3 car, Vector3 eye, bool closed)
    {
        // Round a corner a house is behind one only for a moment.
        bool goes = closed && MathF.Abs(_playerSpeed) < Parks && !isPhotoModeFov && !IsLookingBack && playerCar!.attachedTrailer is null;
        float wanted = goes ? Math.Clamp((AsideFrom - free) / (AsideFrom - AsideFully), 0, 1) : 0;
        float most = AsideMost * playerCar!.Half.Z, has = wanted > 0 || beside > 0.01f ? RoomAside(car, eye, side, most) : 0;
        if (wanted > 0 && beside < 0.05f && has < most && RoomAside(car, eye, -side, most) is var other && other > has) (side, has) = (-side, other);
        if (has < AsideLeast * most) wanted = 0;
        beside += (wanted - beside) * Part(ReturnRate);
        return eye + side * MathF.Min(beside * most, has) * Across;
    }

    /// <summary>To the right of the car, and level.</summary>
    Vector3 Across =>
        Vector3.Normalize(Vector3.Transform(Vector3.UnitX, playerCar!.Object.DrawnPose.Rotation) with { Y = 0 } + new Vector3(1e-4f, 0, 0));

    /// <summary>Metres that the eye can go there and still sees the car; 0 where something would hide a part of it.</summary>
    float RoomAside(Vector3 car, Vector3 eye, int way, float most)
    {
        // Who only passes there does not push the eye.
        static bool Stands(Hit hit) => hit.Collider.Body is not { } body || body.Velocity.LengthSquared() < 0.25f;
        bool met = Physics.Sphere(eye, Ball, way * most * Across, out var hit, most, Layers.Visible & ~NotHiding, _playerRigid) && Stands(hit);
        float far = met ? hit.Distance - Ball : most;
        // Over a low wall one would see only the roof.
        var tyres = 0.8f * playerCar!.Half.Z * playerCar.Object.Forward;
        foreach (var part in (ReadOnlySpan<Vector3>)[default, tyres, -tyres])
            if (Hidden(car + part - ToWheels * Vector3.UnitY, eye + way * far * Across, out var wall) && Stands(wall)) return 0;
        return MathF.Max(far, 0);
    }
}
