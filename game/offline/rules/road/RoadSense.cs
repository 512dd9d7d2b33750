using System.Numerics;
using Quarv.Engine;
using IndicatorsOn = Quarv.VHC_CarControllerV3.IndicatorsOn;

namespace Quarv;

/// <summary>Knows where on the roads the judged car is, and what it has shown. All rules of the road look through it.</summary>
public sealed class RoadSense(VHC_CarControllerV3 car) : Component
{
    const float Reach = 70, LooksAgain = 30, Edge = 0.3f, Storey = 3.5f, NearEnd = 12, OnOtherSide = 0.6f, Slow = 40;

    readonly List<Strip> near = [];
    readonly Dictionary<IndicatorsOn, (double At, double Driven)> shown = [];
    double driven;
    Dictionary<(Strip, int), Approach> arms = null!;
    WorldLayout world = null!;
    LaneNet lanes = null!;
    Vector3 looked = new(float.MaxValue);
    Approach? coming;

    public VHC_CarControllerV3 Car => car;

    /// <summary>The road that the car is on, as an arm of the junction ahead; none on a junction and beside the roads.</summary>
    public Approach? Arm { get; private set; }

    /// <summary>Metres along the road, and to the right of its middle as the driver sees it.</summary>
    public float Along { get; private set; }
    public float Right { get; private set; }

    /// <summary>Metres to the junction ahead, and from the one behind.</summary>
    public float Ahead => Arm is not { } arm ? 0 : arm.Way > 0 ? arm.Strip.Length - Along : Along;
    public float Behind => Arm is { } arm ? arm.Strip.Length - Ahead : 0;

    /// <summary>What is left before the bumper, however long the car is.</summary>
    public float BeforeNose => Ahead - car.Half.Z;

    /// <summary>Whether the car drives where others come towards it.</summary>
    public bool IsOncoming => Arm is { } arm && !arm.Strip.Edge.Kind.IsTrack()
        && (arm.LanesIn == 0 || arm.LanesOut > 0 && Right < -OnOtherSide);

    /// <summary>The car leaves its road for the junction ahead.</summary>
    public Signal<Approach> JunctionReached = new();

    /// <summary>It came from this arm, and has turned so.</summary>
    public Signal<Approach, Turn> Turned = new();

    protected override void OnCreated()
    {
        var map = WorldMap.Instance!;
        (world, lanes) = (map.Layout, map.Lanes);
        arms = world.Approaches.ToDictionary(arm => (arm.Strip, arm.Way));
    }

    /// <summary>
    /// Whether an indicator was on within the last seconds or metres: cars take it back before a turn is over, and learners drive slowly.
    /// </summary>
    public bool HasShown(IndicatorsOn side, float seconds) =>
        shown.TryGetValue(side, out var last) && (Clock.Time - last.At <= seconds || driven - last.Driven <= Slow);

    protected override void OnStep()
    {
        driven += car.Rigid.Velocity.Length() * Clock.Step;
        shown[car.indicatorsOn] = (Clock.Time, driven);
        var before = Arm;
        bool atEnd = Ahead < NearEnd;
        Look();
        if (before?.Strip == Arm?.Strip) return;
        if (before is not null)
        {
            coming = atEnd ? before : null;
            if (atEnd) JunctionReached.Raise(before);
        }
        if (Arm is not { } arm || coming is not { } from) return;
        coming = null;
        if (from.Strip != arm.Strip && arms.TryGetValue((arm.Strip, -arm.Way), out var exit)
            && world.JunctionOf(exit.Node) == world.JunctionOf(from.Node))
            Turned.Raise(from, TurnOf(from, exit));
    }

    /// <summary>As the town's traffic takes it: where a road only bends or runs on, nobody turns.</summary>
    Turn TurnOf(Approach from, Approach exit)
    {
        foreach (int lane in lanes.Arriving(from))
            foreach (var way in lanes.Lanes[lane].Connectors)
                if (lanes.Lanes[way.To] is { } to && to.Strip == exit.Strip && to.Way == -exit.Way) return way.Turn;
        return from.TurnTo(exit);
    }

    void Look()
    {
        var place = car.Object.Position;
        Vector2 at = new(place.X, place.Z);
        if (Vector3.Distance(place, looked) > LooksAgain)
        {
            looked = place;
            near.Clear();
            foreach (var strip in world.Strips)
                if (Lines.Nearest(strip.Path, at).Away < Reach) near.Add(strip);
        }
        (Strip Strip, float Along, float Away)? best = null;
        foreach (var strip in near)
        {
            var (away, along) = Lines.Nearest(strip.Path, at);
            if (along <= 0.01f || along >= strip.Length - 0.01f || away > strip.HalfWidth + Edge || away >= best?.Away
                || MathF.Abs(world.On(strip, along, 0).Y - place.Y) > Storey) continue;
            best = (strip, along, strip == Arm?.Strip ? 0 : away);
        }
        Arm = null;
        if (best is not var (road, there, _)) return;
        var (middle, forward) = road.At(there, 0);
        int way = Vector2.Dot(forward, new(car.Object.Forward.X, car.Object.Forward.Z)) > 0 ? 1 : -1;
        Arm = arms.GetValueOrDefault((road, way));
        (Along, Right) = (there, way * Vector2.Dot(at - middle, new(forward.Y, -forward.X)));
    }
}
