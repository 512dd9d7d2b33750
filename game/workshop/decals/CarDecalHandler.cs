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

    void ShowDecalController()
    {
        foreach (var decal in drawn) decal.Object.Active = Database.Instance.ShowDecals;
    }
}
