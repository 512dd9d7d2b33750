using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Lays the decals of a car's record onto its body.</summary>
public sealed class CarDecalHandler : Component
{
    readonly List<CarDecalBlueprint> drawn = [];

    /// <summary>All parts of the car that wear paint.</summary>
    public required IReadOnlyList<Visible> On { get; init; }

    /// <summary>In the order of the record.</summary>
    public IReadOnlyList<CarDecalBlueprint> decalList => drawn;

    protected override void OnCreated()
    {
        Database.ShowDecalsEvent += ShowDecalController;
        ShowDecalController();
    }

    protected override void OnDestroyed() => Database.ShowDecalsEvent -= ShowDecalController;

    /// <summary>Those that are there already stay as they are.</summary>
    public void LoadDecals(IReadOnlyList<Decal>? decals)
    {
        if (drawn.Count == 0 && decals is null or { Count: 0 }) return;
        List<CarDecalBlueprint> before = [.. drawn];
        drawn.Clear();
        for (int i = 0; i < decals?.Count; i++)
        {
            if (decals[i] is not { decalName.Length: > 0 } decal) continue;
            int known = before.FindIndex(one => one.Shows(decal));
            if (known < 0) drawn.Add(Draw(decal));
            else
            {
                drawn.Add(before[known]);
                before.RemoveAt(known);
            }
            drawn[^1].decalCount = i;
        }
        foreach (var gone in before) gone.Object.Destroy();
    }

    /// <summary>Something that lies on the car and is in no record yet.</summary>
    public CarDecalBlueprint Draw(Decal decal)
    {
        var place = Object.AddChild("Decal");
        place.Layer = Object.Layer;
        place.Active = Database.Instance.ShowDecals;
        return place.Add(new CarDecalBlueprint(decal, On, Object));
    }

    /// <summary>The record holds it from now on.</summary>
    public void Keep(CarDecalBlueprint decal) => drawn.Add(decal);

    /// <summary>Where a line of sight meets the paint, told as if all doors were shut. Nothing where something else lies before it.</summary>
    public (Vector3 Place, Vector3 Normal)? Meet(Vector3 eye, Vector3 way) => Nearest(part =>
    {
        var pose = part.Object.WorldPose;
        Quaternion back = Quaternion.Conjugate(pose.Rotation);
        return (Vector3.Transform(eye - pose.Position, back), Vector3.Transform(way, back));
    });

    /// <summary>The same for a line that is told in the space of the decals.</summary>
    public (Vector3 Place, Vector3 Normal)? MeetAtRest(Vector3 from, Vector3 way) => Nearest(_ => (from, way));

    (Vector3 Place, Vector3 Normal)? Nearest(Func<Visible, (Vector3 Eye, Vector3 Way)> line)
    {
        (Vector3, Vector3)? found = null;
        float nearest = float.MaxValue;
        foreach (var part in On)
        {
            // Only the finest forms.
            if (part is not { Enabled: true, From: 0, Object.Shown: true, Shape: { } shape }) continue;
            var (eye, way) = line(part);
            if (shape.Meet(eye, way) is not { } hit || hit.Away >= nearest) continue;
            nearest = hit.Away;
            bool isPaint = (part.Bears & 1u << hit.Part) != 0 && Vector3.Dot(hit.Normal, way) < 0;
            found = isPaint ? (eye + way * hit.Away, hit.Normal) : null;
        }
        return found;
    }

    void ShowDecalController()
    {
        foreach (var decal in drawn) decal.Object.Active = Database.Instance.ShowDecals;
    }
}
