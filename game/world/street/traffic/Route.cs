using System.Numerics;

namespace Quarv;

/// <summary>The way ahead of one car: lanes and the ways between them, chosen as it goes.</summary>
public sealed class Route(Random dice)
{
    readonly record struct Leg(LaneWay Way, float From)
    {
        public float To => From + Way.Length;
    }

    readonly List<Leg> legs = [];

    /// <summary>Where the car is on it.</summary>
    public float Along { get; set; }

    /// <summary>Raised for each way that lies behind.</summary>
    public Action<JunctionWay>? Left { get; set; }

    public void Begin(LaneWay way, float along)
    {
        Leave();
        legs.Add(new(way, 0));
        Along = along;
    }

    public void Leave()
    {
        foreach (var leg in legs) Drop(leg.Way);
        legs.Clear();
    }

    public void Extend(float ahead)
    {
        while (legs[^1].To < Along + ahead)
        {
            var last = legs[^1];
            if (last.Way is JunctionWay over) legs.Add(new(over.To, last.To));
            else if (Choose((LaneRun)last.Way) is { } next) legs.Add(new(next, last.To));
            else return;
        }
    }

    /// <summary>Straight on more often than not; alleys are for those who live there.</summary>
    JunctionWay? Choose(LaneRun lane)
    {
        float total = 0;
        JunctionWay? chosen = null;
        foreach (var way in lane.Ways)
        {
            // What nobody drives is better than the end of the road.
            float wish = !way.IsDriven ? 0.0001f : way.To.Strip.Edge.Kind >= RoadKind.Alley ? 0.08f
                : way.To.Strip.Edge.Street == lane.Strip.Edge.Street ? 2 : 1;
            total += wish;
            if (dice.NextSingle() * total < wish) chosen = way;
        }
        return chosen;
    }

    /// <summary>Lets go of what lies more than so far behind, and counts anew from there; tells by how much.</summary>
    public float Forget(float behind)
    {
        float shift = 0;
        while (legs.Count > 1 && legs[0].To < Along - behind)
        {
            float gone = legs[0].To;
            Drop(legs[0].Way);
            legs.RemoveAt(0);
            for (int i = 0; i < legs.Count; i++) legs[i] = legs[i] with { From = legs[i].From - gone };
            Along -= gone;
            shift += gone;
        }
        return shift;
    }

    void Drop(LaneWay way)
    {
        if (way is JunctionWay over) Left?.Invoke(over);
    }

    public (Vector3 Position, float Lean) At(float along)
    {
        int i = 0;
        while (i < legs.Count - 1 && legs[i].To < along) i++;
        return legs[i].Way.At(along - legs[i].From);
    }

    /// <summary>The lane one is on, or that one comes into.</summary>
    public LaneRun Lane => Here.Way as LaneRun ?? ((JunctionWay)Here.Way).To;

    Leg Here => legs.Find(leg => leg.To >= Along) is { Way: not null } found ? found : legs[^1];

    public bool IsOn(LaneWay way) => Here.Way == way;

    /// <summary>Metres from the beginning of the lane or way that one is on.</summary>
    public float AlongHere => Along - Here.From;

    /// <summary>The way that turns next, or is being turned on, within so many metres.</summary>
    public JunctionWay? Next(float ahead)
    {
        foreach (var leg in legs)
            if (leg.To > Along && leg.From < Along + ahead && leg.Way is JunctionWay way) return way;
        return null;
    }

    /// <summary>What lies ahead, and how far from here it begins; below 0 for what one is on.</summary>
    public IEnumerable<(LaneWay Way, float Begins)> Ahead()
    {
        for (int i = 0; i < legs.Count; i++)
            if (legs[i].To > Along) yield return (legs[i].Way, legs[i].From - Along);
    }
}
