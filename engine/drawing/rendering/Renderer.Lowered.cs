using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>
/// On a wet road the mirror image of a car begins well before its tyres, as far as its ends reach out over them, and the car seems to float.
/// So it is mirrored from lower down: what one sees under its bumper then joins the image.
/// </summary>
sealed partial class Renderer
{
    /// <summary>Metres over the road at which bodies end, how far off anybody can tell, how deep a body then reaches, how far lamps stand out of it,
    /// and how much higher or lower than under the eye the road may lie.</summary>
    const float Clearance = 0.32f, LoweredWithin = 45, Deepest = 1.2f, Lamps = 0.6f, MostSlope = 0.6f;

    readonly List<(Vector3 Place, Vector3 Ahead, Blot Of, float Down)> lowered = [];
    readonly List<(int Number, Matrix4x4 Pose)> raised = [];

    void LowerCars(Vector3 eye, float level)
    {
        lowered.Clear();
        foreach (var blot in Blot.Shown)
        {
            if (blot.Axles is not { } axles) continue;
            var pose = blot.Object.DrawnPose;
            var to = (pose.Position - eye) with { Y = 0 };
            float away = to.Length();
            if (away > LoweredWithin || away < 0.1f) continue;
            var ahead = Vector3.Transform(Vector3.UnitZ, pose.Rotation);
            float along = Vector3.Dot(ahead, to) / away, over = along > 0 ? axles.Rear - blot.Back : blot.Front - axles.Front;
            // From beside, tyres stand right under the body. On a slope each car is mirrored at the height of its own piece of road.
            float down = MathF.Abs(along) * (Clearance + MathF.Max(eye.Y - level, 0) * over / MathF.Max(away, 2 * over))
                + 2 * Math.Clamp(pose.Position.Y + blot.Height - level, -MostSlope, MostSlope);
            lowered.Add((pose.Position, ahead, blot, down));
        }
        if (lowered.Count == 0) return;
        var things = CollectionsMarshal.AsSpan(solids);
        for (int i = 0; i < things.Length; i++)
        {
            ref var thing = ref things[i];
            if (thing.Of is not { Finishes: not null, Figure: null } || thing.Away > LoweredWithin * 2) continue;
            float down = DownAt(thing.Middle);
            if (down == 0) continue;
            raised.Add((i, thing.Pose));
            thing = thing with { Pose = thing.Pose with { M42 = thing.Pose.M42 - down } };
        }
    }

    void RaiseCars()
    {
        foreach (var (number, pose) in raised) solids[number] = solids[number] with { Pose = pose };
        raised.Clear();
    }

    /// <summary>How far the car that has a part there is lowered.</summary>
    float DownAt(Vector3 place)
    {
        foreach (var (middle, ahead, blot, down) in lowered)
        {
            var off = place - middle;
            float along = Vector3.Dot(off, ahead);
            if (along > blot.Front + Lamps || along < blot.Back - Lamps) continue;
            var aside = (off - along * ahead) with { Y = 0 };
            if (aside.LengthSquared() < blot.Wide * blot.Wide) return down;
        }
        return 0;
    }
}
