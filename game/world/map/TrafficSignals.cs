using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// What a traffic light shows; the numbers pick the lamp of its picture.
public enum LampColour { None, Red, Amber, Green }

/// Lets the lights of all junctions change, each junction in its own time. Whoever switches a light by hand takes the junction over.
public sealed class TrafficSignals(WorldLayout layout, Copy[] copies) : Component
{
    public const string PropName = "traffic light";
    public const float GreenTime = 20, AmberTime = 3, Pause = 2;

    const float Phase = GreenTime + AmberTime + Pause;

    readonly LightGroup[] groups = [.. layout.LightGroups];
    readonly Dictionary<Approach, int> lamps = Find(layout, copies);
    readonly HashSet<Node> taken = [];
    float next;

    static Dictionary<Approach, int> Find(WorldLayout layout, Copy[] copies)
    {
        var standing = Enumerable.Range(0, copies.Length).Where(i => copies[i].Model is PropKind { Name: PropName }).ToDictionary(i => Spot(copies[i].Position));
        return layout.Approaches.Where(arm => standing.ContainsKey(Spot(layout.SignalOf(arm)))).ToDictionary(arm => arm, arm => standing[Spot(layout.SignalOf(arm))]);
    }

    static (int, int) Spot(Vector3 place) => ((int)MathF.Round(place.X * 4), (int)MathF.Round(place.Z * 4));

    protected override void OnStarted() => Change();

    protected override void OnFrame()
    {
        if ((next -= Clock.Delta) <= 0) Change();
    }

    void Change()
    {
        next = 0.25f;
        for (int i = 0; i < groups.Length; i++)
        {
            if (taken.Contains(groups[i].Node)) continue;
            var phases = groups[i].Phases;
            float time = (float)((Clock.Time + i * 7.3) % (phases.Count * Phase)), since = time % Phase;
            int now = (int)(time / Phase);
            for (int phase = 0; phase < phases.Count; phase++)
                foreach (var arm in phases[phase]) Set(arm, phase != now || since >= GreenTime + AmberTime ? LampColour.Red : since < GreenTime ? LampColour.Green : LampColour.Amber);
        }
    }

    /// Switches one light; the others of its junction wait for their own word.
    public void Show(Approach arm, LampColour colour)
    {
        taken.Add(arm.Node);
        Set(arm, colour);
    }

    public LampColour Seen(Approach arm) => lamps.TryGetValue(arm, out int lamp) ? (LampColour)(int)copies[lamp].Variant : LampColour.None;

    void Set(Approach arm, LampColour colour)
    {
        if (lamps.TryGetValue(arm, out int lamp)) copies[lamp].Variant = (int)colour;
    }
}
