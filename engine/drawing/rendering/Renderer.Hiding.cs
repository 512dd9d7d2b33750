using System.Numerics;

namespace Quarv.Engine;

/// <summary>Strange cars between the eye and the car that it follows are left out as a whole.</summary>
sealed partial class Renderer
{
    /// <summary>Metres in which they are looked for, beside them where they go and from where on they come back, and to their roof. Who parks must see what he looks over.</summary>
    const float LooksFor = 12, Goes = 0.35f, Back = 0.42f, Roof = 1.5f;

    /// <summary>How much of one goes or comes back in a picture. Never does it stay half there: whoever stands would look at a ghost.</summary>
    const float Fades = 0.2f;

    /// <summary>The part of the way to the followed car on which it can be hidden.</summary>
    const float Hidden = 0.7f;

    readonly List<(SceneObject Car, float Left)> hiding = [], before = [];

    void FindHiding(Vector3 eye, Camera camera)
    {
        hiding.Clear();
        if (camera is not { SeesPast: true, Clear: { } followed }) return;
        foreach (var under in Blot.Shown)
        {
            var pose = under.Object.DrawnPose;
            if (under.Axles is null || Vector3.DistanceSquared(pose.Position, eye) > LooksFor * LooksFor) continue;
            Vector3 from = pose.Inward(Pose.Identity with { Position = eye }).Position, to = pose.Inward(followed.Pose).Position;
            Vector3 low = new(-under.Wide, under.Height, under.Back), high = new(under.Wide, under.Height + Roof, under.Front);
            float beside = float.MaxValue;
            for (float part = 0; part <= Hidden; part += 0.1f)
                if (Vector3.Lerp(from, to, part) is var at) beside = MathF.Min(beside, Vector3.Distance(at, Vector3.Clamp(at, low, high)));
            float left = 1;
            foreach (var (car, then) in before)
                if (car == under.Object) left = then;
            left += beside < (left < 1 ? Back : Goes) ? -Fades : Fades;
            if (left < 0.99f) hiding.Add((under.Object, MathF.Max(left, 0)));
        }
        before.Clear();
        before.AddRange(hiding);
    }

    /// <summary>How much is left of a thing that belongs to such a car.</summary>
    float LeftOf(SceneObject? thing)
    {
        for (; hiding.Count > 0 && thing is not null; thing = thing.Parent)
            foreach (var (car, left) in hiding)
                if (car == thing) return left;
        return 1;
    }
}
