using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Pushes the body of a car in where it was hit hard, and breaks the lamps there. Nothing else about the car changes.</summary>
public sealed class CarDamage(SceneObject car)
{
    /// <summary>Metres a second: bumpers take slower hits.</summary>
    const float Bends = 5, Scrapes = 4, Breaks = 9;
    const float ForEachSpeed = 0.016f, Deepest = 0.23f, Together = 0.15f, OneLamp = 0.4f, Crushes = 0.14f;

    /// <summary>Seconds in which the owner of another's car may tell of a hit that this game has seen.</summary>
    const float Believed = 2;

    readonly Dents dents = new();
    float[] told = [];
    int known;
    float unknown;
    readonly Dictionary<Glow, Vector3> whole = [];

    public bool IsDented => dents.Count > 0;

    /// <summary>Hard hits at the front break the radiator.</summary>
    public bool Leaks(Contact contact) => contact.Speed > Breaks && Within(car.WorldPose, contact.Point).Z > 1.2f && MathF.Abs(Vector3.Dot(contact.Normal, car.Forward)) > 0.6f;

    /// <summary>Rises with everything that changes.</summary>
    public int Changes { get; private set; }

    /// <summary>What others need to know to see it as it is here.</summary>
    public float[] Told => dents.Numbers;

    public void Hit(Contact contact)
    {
        if (!Bend(dents, car.WorldPose, contact)) return;
        Changes++;
        Wear(car, dents);
        BreakLamps(Within(car.WorldPose, contact.Point));
    }

    /// <summary>Shows a car as its owner has it.</summary>
    public void Take(float[] told)
    {
        Mend();
        dents.Read(told);
        (this.told, known, unknown) = (told, Changes, 0);
        if (!IsDented) return;
        Wear(car, dents);
        for (int i = 0; i < dents.Count; i++) BreakLamps(dents.PlaceOf(i));
    }

    /// <summary>What only this game has seen of another's car goes again: no two see the same hit alike.</summary>
    public void KeepToWord(float seconds)
    {
        if (Changes != known && (unknown += seconds) > Believed) Take(told);
    }

    void BreakLamps(Vector3 place)
    {
        Vector3 At(Glow lamp) => Within(car.WorldPose, lamp.Object.Position);
        Glow[] hit = [.. car.All<Glow>().Where(lamp => lamp.Enabled && dents.Reaches(At(lamp)))];
        if (hit.Length == 0) return;
        // The lamp on the other side still lights the road, from where the metal is now.
        var first = At(hit.MinBy(lamp => Vector3.Distance(At(lamp), place))!);
        foreach (var lamp in hit)
        {
            var stood = whole.TryGetValue(lamp, out var at) ? at : whole[lamp] = lamp.Object.LocalPosition;
            if (dents.IsDeep || Vector3.Distance(At(lamp), first) < OneLamp) lamp.Enabled = false;
            else lamp.Object.LocalPosition = dents.Bent(stood);
        }
    }

    public void Mend()
    {
        if (IsDented) Changes++;
        dents.Clear();
        foreach (var (lamp, stood) in whole)
            if (lamp.Live() is not null) (lamp.Enabled, lamp.Object.LocalPosition) = (true, stood);
        whole.Clear();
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
        // A hard hit crushes the whole width of a nose or a tail.
        float wide = deep > Crushes && MathF.Abs(inwards.Z) > 0.7f ? 0.9f : 0;
        dents.Add(place, inwards * deep, 0.5f + 2.4f * deep + wide);
        return true;
    }

    static Vector3 Within(Pose body, Vector3 place) => Vector3.Transform(place - body.Position, Quaternion.Conjugate(body.Rotation));

    /// <summary>All that is painted where the car is; wheels and what hangs elsewhere stay whole.</summary>
    public static void Wear(SceneObject car, Dents dents)
    {
        var pose = car.WorldPose;
        foreach (var part in car.All<Visible>(hiddenToo: true))
            if (Vector3.Distance(part.Object.Position, pose.Position) < Together && part.Figure is null)
            {
                part.Dents = dents;
                if (part.Object.Shown && part.Shape is { } shape) SheetMetal.Prepare(shape);
            }
    }
}
