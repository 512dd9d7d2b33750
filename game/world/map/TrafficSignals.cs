using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>What a traffic light shows; the numbers pick the lamp of its picture.</summary>
public enum LampColour { None, Red, Amber, Green }

/// <summary>The posts with lights at the junctions of the scene.</summary>
public sealed class TrafficSignals(WorldLayout layout, Copy[] copies) : Component
{
    public const string PropName = "traffic light";

    readonly Dictionary<Approach, int> lamps = Find(layout, copies);

    static Dictionary<Approach, int> Find(WorldLayout layout, Copy[] copies)
    {
        var standing = Enumerable.Range(0, copies.Length).Where(i => copies[i].Model is PropKind { Name: PropName })
            .ToDictionary(i => Spot(copies[i].Position));
        return layout.Approaches.Where(arm => standing.ContainsKey(Spot(layout.SignalOf(arm))))
            .ToDictionary(arm => arm, arm => standing[Spot(layout.SignalOf(arm))]);
    }

    static (int, int) Spot(Vector3 place) => ((int)MathF.Round(place.X * 4), (int)MathF.Round(place.Z * 4));

    public void Show(Approach arm, LampColour colour)
    {
        if (lamps.TryGetValue(arm, out int lamp)) copies[lamp].Variant = (int)colour;
    }
}
