using System.Numerics;
using System.Runtime.InteropServices;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Tells a dented car what belongs together: the hood, which folds as a whole, and the lamps. A corner carries how far from the hinge it lies and
/// how long its lid is, and as its colour whether it is in a lamp (red) or lines the metal (green).
/// </summary>
sealed class CarPanels(string id, CarShape car, BodyForm body, CabinForm cabin, Vector3 origin)
{
    const float InLamp = 0.01f, UnderHood = 0.025f;

    readonly Leaf? hood = new CarLeaves(car, body, cabin).All.FirstOrDefault(leaf => leaf.Name == "Hood");

    bool IsBeforeHinge(Vector3 place) => hood is not null && place.Z > hood.Hinge.Z - 0.1f;
    bool IsInHood(in Vertex corner) => corner.Position + origin is var place && IsBeforeHinge(place) && hood!.Inside(place) < 0;

    /// <param name="hasBay">There is something under the hood already.</param>
    public void Fold(Shape shape, CarPiece piece, bool hasBay = false)
    {
        var slots = CarRows.Of(piece, id);
        // What lines the car folds at its tail only, where it would come through the metal.
        bool Folds(Vertex corner) => slots[(int)(corner.Texture.X + 0.5f)] switch
        {
            CarSlot.Tyre => false,
            CarSlot.Interior or CarSlot.Lining or CarSlot.Gap => IsInTail(corner),
            _ => true,
        };
        SheetMetal.Mark(shape, Folds, (corners, order) =>
        {
            CutOutHood(corners, order);
            Mark(corners, slots);
            Line(corners, order, slots);
            if (piece == CarPiece.Body && !hasBay) AddBay(corners, order);
        });
    }

    /// <summary>The trim of a door goes in with it: few corners would leave it standing out of the metal.</summary>
    public void FoldCabin(Shape shape) => SheetMetal.Mark(shape, corner => IsBehindMetal(corner), (corners, _) =>
    {
        foreach (ref var corner in CollectionsMarshal.AsSpan(corners))
            if (IsBehindMetal(corner)) corner.Colour = new(0, 255, 0, 0);
    });

    /// <summary>From afar no gap is drawn round the hood, and it would tear along whatever triangles lie there.</summary>
    void CutOutHood(List<Vertex> corners, List<ushort> order)
    {
        if (hood is null) return;
        List<bool> lifts = [.. corners.Select(corner => IsInHood(corner))];
        Dictionary<(ushort, ushort), (ushort, ushort)> cuts = [];
        for (int i = order.Count - 3; i >= 0; i -= 3)
        {
            ushort a = order[i], b = order[i + 1], c = order[i + 2];
            if (lifts[a] == lifts[b] && lifts[b] == lifts[c]) continue;
            if (corners.Count > ushort.MaxValue - 4) return;
            // Turned until the first corner is alone on its side.
            while (lifts[b] != lifts[c]) (a, b, c) = (b, c, a);
            var ((ab, ba), (ac, ca)) = (Cut(a, b), Cut(a, c));
            (order[i], order[i + 1], order[i + 2]) = (a, ab, ac);
            order.AddRange([ba, b, c, ba, c, ca]);
        }

        (ushort, ushort) Cut(ushort from, ushort to)
        {
            if (cuts.TryGetValue((from, to), out var known)) return known;
            Vertex start = corners[from], end = corners[to];
            for (int i = 0; i < 14; i++)
            {
                var middle = start with
                {
                    Position = (start.Position + end.Position) / 2, Normal = Vector3.Normalize(start.Normal + end.Normal),
                    Parameters = (start.Parameters + end.Parameters) / 2,
                };
                if (IsInHood(middle) == lifts[from]) start = middle;
                else end = middle;
            }
            corners.AddRange([start, end]);
            var cut = ((ushort)(corners.Count - 2), (ushort)(corners.Count - 1));
            cuts[(to, from)] = (cut.Item2, cut.Item1);
            return cuts[(from, to)] = cut;
        }
    }

    /// <summary>Where a hood stands up, one sees its back.</summary>
    static void Line(List<Vertex> corners, List<ushort> order, CarSlot[] slots)
    {
        int lining = Array.IndexOf(slots, CarSlot.Interior);
        if (lining < 0) return;
        Dictionary<ushort, ushort> backs = [];
        for (int i = order.Count - 3; i >= 0; i -= 3)
        {
            if (corners[order[i]].Parameters.W <= 0 || corners[order[i + 1]].Parameters.W <= 0 || corners[order[i + 2]].Parameters.W <= 0) continue;
            if (corners.Count > ushort.MaxValue - 3) return;
            order.AddRange([Back(order[i]), Back(order[i + 2]), Back(order[i + 1])]);
        }

        ushort Back(ushort front)
        {
            if (backs.TryGetValue(front, out ushort back)) return back;
            backs[front] = back = (ushort)corners.Count;
            var corner = corners[front];
            corners.Add(corner with { Normal = -corner.Normal, Texture = new(lining, 0), Parameters = new(0, 0, corner.Parameters.Z, corner.Parameters.W), Colour = default });
            return back;
        }
    }

    /// <summary>The engine, or the boot of a car that has it behind.</summary>
    void AddBay(List<Vertex> corners, List<ushort> order)
    {
        CarLeaves leaves = new(car, body, cabin);
        if (!leaves.HasDoors) return;
        const float up = 0.035f;
        float front = body.TopOutline.Front - 0.15f, back = leaves.HoodEnd + 0.03f;
        CarModel model = new();
        EngineBay bay = new(model, car, body);
        float floor = bay.AddWell(front, back);
        if (car.Rear == Rear.Engine) bay.AddBoot(floor, front, back, car.Width * 0.3f);
        else bay.AddEngine(front - 0.2f, back, car.FrontAxle - 0.05f);
        var below = CarMeshes.ToShape(model[CarPiece.Body].Select(part => Shaded(part.Slot, part.Patch.Map(Raised))), CarPiece.Body, id, origin);
        int first = corners.Count;
        if (first + below.Corners.Count > ushort.MaxValue) return;
        corners.AddRange(below.Corners);
        order.AddRange(below.Order.Select(corner => (ushort)(first + corner)));

        // Under a low hood that is still shut nothing may come through.
        SurfacePoint Raised(SurfacePoint p) =>
            p.Moved(MathF.Min(up, body.Top(MathF.Abs(p.Position.X), p.Position.Z) - UnderHood - p.Position.Y) * Vector3.UnitY);
    }

    /// <summary>In the shade of a hood black would be a hole, and a cover in the paint of the car a piece of its body.</summary>
    static (CarSlot, Patch) Shaded(CarSlot slot, Patch patch)
    {
        const float grey = 17 - 0.5f;
        return slot switch
        {
            CarSlot.Trim => (CarSlot.Lining, patch.Map(p => p with { Chart = new(grey, 0) })),
            CarSlot.Paint => (CarSlot.Gloss, patch),
            _ => (slot, patch),
        };
    }

    void Mark(List<Vertex> corners, CarSlot[] slots)
    {
        float front = body.TopOutline.Front;
        var all = CollectionsMarshal.AsSpan(corners);
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (ref var corner in all)
        {
            var place = corner.Position + origin;
            float from = 0, length = 0;
            if (IsBeforeHinge(place))
                (from, length) = ((place.Z - hood!.Hinge.Z) / (front - hood.Hinge.Z), IsInHood(corner) ? front - hood.Hinge.Z : 0);
            corner.Parameters = corner.Parameters with { Z = from, W = length };
            if (IsInTail(corner) && SlotOf(corner) is CarSlot.Interior or CarSlot.Lining) corner.Colour = new(0, 255, 0, 0);
            if (SlotOf(corner) is not (CarSlot.LampBowl or CarSlot.HeadLamp or CarSlot.Blinker or CarSlot.BlinkerLeft or CarSlot.LampGlass or CarSlot.TailLens or CarSlot.TailLamp
                or CarSlot.BrakeLamp or CarSlot.Reverse or CarSlot.TailBlinker or CarSlot.TailBlinkerLeft)) continue;
            corner.Colour = new(255, 0, 0, 0);
            if (place.Z < car.FrontAxle) continue;
            (low, high) = (Vector3.Min(low, Right(place)), Vector3.Max(high, Right(place)));
        }
        // The bright cups in it are of the same stuff as the grille.
        foreach (ref var corner in all)
            if (SlotOf(corner) == CarSlot.Chrome && Right(corner.Position + origin) is var place && Vector3.Clamp(place, low + new Vector3(InLamp), high - new Vector3(InLamp)) == place)
                corner.Colour = new(255, 0, 0, 0);

        CarSlot SlotOf(in Vertex corner) => slots[(int)(corner.Texture.X + 0.5f)];
    }

    bool IsInTail(in Vertex corner) => corner.Position.Z + origin.Z < car.Tail + 0.6f;

    bool IsBehindMetal(in Vertex corner) => IsInTail(corner) || MathF.Abs(corner.Position.X) > car.Width / 2 - 0.3f;

    static Vector3 Right(Vector3 place) => place with { X = MathF.Abs(place.X) };
}
