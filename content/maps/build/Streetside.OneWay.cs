namespace Quarv.Content;

public sealed partial class Streetside
{
    /// <summary>All signs look at those who come, on both sides; whoever comes from the other end is told not to.</summary>
    void OneWay()
    {
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            void Show(TrafficSign sign, float before) => At(StreetSigns.For(sign), before > 3 ? Clear(strip.Length - before, side, 0.45f) : strip.Length - before, side, 0.45f, -1 - (int)sign);
            if (side > 0 && strip.End == Control.Lights) Put(StreetSigns.Signal, 0.3f, side, 0.5f, 3);
            if (strip.Length < 25) continue;
            // One reads it before one turns in.
            At(CitySigns.OneWay, 1.4f, side, 0.6f);
            At(StreetSigns.For(TrafficSign.NoEntry), strip.Length - 1.2f, side, 0.6f, -1 - (int)TrafficSign.NoEntry, MathF.PI);
            if (side < 0) continue;
            if (Limit is { } limit) Show(limit, strip.Length - 9);
            Show(TrafficSign.Parking, strip.Length - 12);
            if (strip.End == Control.Lights) Show(TrafficSign.Crossing, 7.5f);
            else if (strip.End == Control.Stop) Show(GivesWay(1) ? TrafficSign.Stop : TrafficSign.Priority, 2.5f);
            At(StreetSigns.Names, strip.Length - 2.2f, side, 0.7f, site.Signs.Variant(edge.Street), MathF.PI / 2);
        }
    }

    void At(PropKind kind, float along, int side, float beyond, float variant = 0, float turn = 0)
    {
        var (p, forward) = strip.At(along, side * (strip.HalfWidth + beyond));
        props.Add(kind, mesh.On(p, RoadSizes.KerbHeight), MathF.Atan2(forward.X, forward.Y) + turn, 1, variant: variant);
    }
}
