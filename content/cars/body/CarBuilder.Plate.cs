using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The number plate of the tail lies in a hollow of its own.</summary>
sealed partial class CarBuilder
{
    const float HollowDepth = 0.022f, HollowEdge = 0.020f, HollowHigh = PlateHigh + 0.010f + HollowEdge, PlateWide = 0.26f, PlateHigh = 0.056f;

    float TailPlate => IsClassic ? 0.55f : car.SpareWheel ? 0.24f : !HasHollow ? car.Face.TailPlate / 100 : IsPlateInBumper ? 0.27f : car.Rear == Rear.Engine ? 0.52f : LidPlate;

    /// <summary>In the lid it stands over the lid's lower edge.</summary>
    float LidPlate => MathF.Max(car.Face.TailPlate / 100, CarLeaves.LidFoot + (HollowHigh + 0.022f) / TailHeight);

    /// <summary>What stands over it begins here.</summary>
    float StripTop => TailPlate + (HollowHigh + 0.026f) / TailHeight;

    /// <summary>It leaves the lid to a lamp that runs across, and to the maker's name if there is no room for both.</summary>
    bool IsPlateInBumper => car.Face.TailPlate < 40 || HasHollow && car.Rear != Rear.Engine
        && (Crosses(car.Face.Tail, 0.42f, 0.72f) || Crosses(car.Face.SecondTail, 0.42f, 0.72f) || (LipFoot - LidPlate) * TailHeight < HollowHigh + 0.115f);

    static bool Crosses(LampShape? lamp, float from, float to) =>
        lamp is not null && new Contour(lamp.Path, new(1, 1), 0).SpanAt(0.05f) is var (low, high) && high > from && low < to;

    bool HasHollow => near && !car.Rows && !car.SpareWheel && !IsClassic && car.Rear is Rear.Boot or Rear.Hatch or Rear.Deck or Rear.Engine;

    void AddHollow()
    {
        if (!HasHollow) return;
        float middle = TailPlate * TailHeight, wide = PlateWide + 0.022f + HollowEdge;
        // In the bumper it is lined with the dark plastic below.
        var slot = IsPlateInBumper ? CarSlot.Trim : car is { Rear: Rear.Engine, Scoop: Scoop.Wedge or Scoop.Slit } ? CarSlot.Gloss : CarSlot.Paint;
        // Its sides lean outwards; bright as paint they would be scratches beside the plate.
        var floor = Press(p => Regions.Both(0.025f, OnTail(p).X - wide - (OnTail(p).Y - middle) * 0.25f, MathF.Abs(OnTail(p).Y - middle) - HollowHigh), slot == CarSlot.Paint ? CarSlot.SeamEdge : slot, HollowDepth, HollowEdge);
        model.SeenFrom = SeenFrom.Near;
        // Its upper edge throws its shade on it.
        float shade = middle + HollowHigh - HollowEdge - 0.016f;
        if (slot == CarSlot.Paint) model.AddBothSides(CarSlot.SeamEdge, floor.Cut(p => shade - OnTail(p).Y));
        model.AddBothSides(slot, floor);
        model.SeenFrom = SeenFrom.Any;
    }

    /// <summary>Presses a part of the tail inwards: a slanting edge leads down to its floor, which is returned.</summary>
    Patch Press(Region drawn, CarSlot edge, float depth, float wide)
    {
        Region region = p => p.Chart.X < body.Girth / 2 ? 1 : drawn(p);
        wall.Refine(p => MathF.Abs(region(p) + wide / 2) < wide, 0.03f);
        var hole = Open(region);
        var floor = hole.Cut(p => region(p) + wide);
        var slope = hole.Map(p => p.Moved(p.Normal * -depth * Math.Clamp(-region(p) / wide, 0, 1)));
        model.AddBothSides(edge, Rounded(slope, region, 100, -depth / wide, true));
        model.SeenFrom = SeenFrom.Any;
        return Sunk(floor, depth);
    }
}
