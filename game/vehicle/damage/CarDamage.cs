using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Pushes the body of a car in where it was hit hard, and breaks the lamps there. Nothing else about the car changes.</summary>
public sealed class CarDamage(SceneObject car)
{
    /// <summary>Metres a second: bumpers take slower hits.</summary>
    const float Bends = 5, Scrapes = 4;
    const float ForEachSpeed = 0.02f, Deepest = 0.22f, Together = 0.15f;

    readonly Dents dents = new();
    readonly List<Glow> broken = [];

    public bool IsDented => dents.Count > 0;

    public void Hit(Contact contact)
    {
        if (!Bend(dents, car.WorldPose, contact)) return;
        Wear(car, dents);
        foreach (var lamp in car.All<Glow>())
            if (lamp.Enabled && dents.Reaches(Within(car.WorldPose, lamp.Object.Position)))
            {
                lamp.Enabled = false;
                broken.Add(lamp);
            }
    }

    public void Mend()
    {
        dents.Clear();
        foreach (var lamp in broken)
            if (lamp.Live() is not null) lamp.Enabled = true;
        broken.Clear();
    }

    /// <summary>False when the hit was too soft to be seen.</summary>
    public static bool Bend(Dents dents, Pose body, Contact contact)
    {
        float into = MathF.Abs(Vector3.Dot(contact.RelativeVelocity, contact.Normal));
        if (into < Bends && contact.Speed - into < Scrapes) return false;
        var place = Within(body, contact.Point);
        var inwards = Vector3.Transform(contact.Normal, Quaternion.Conjugate(body.Rotation));
        if (Vector3.Dot(inwards, place) > 0) inwards = -inwards;
        // What only rubs along leaves scratches.
        float deep = into < Bends ? 0.004f : Math.Clamp((into - Bends) * ForEachSpeed + 0.05f, 0.05f, Deepest);
        dents.Add(place, inwards * deep, 0.38f + 1.8f * deep);
        return true;
    }

    static Vector3 Within(Pose body, Vector3 place) => Vector3.Transform(place - body.Position, Quaternion.Conjugate(body.Rotation));

    /// <summary>All that is painted where the car is; wheels and what hangs elsewhere stay whole.</summary>
    public static void Wear(SceneObject car, Dents dents)
    {
        var pose = car.WorldPose;
        foreach (var part in car.All<Visible>(hiddenToo: true))
            if (Vector3.Distance(part.Object.Position, pose.Position) < Together && part.Figure is null) part.Dents = dents;
    }
}
