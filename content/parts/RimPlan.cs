using System.Globalization;

namespace Quarv.Content;

/// <summary>How a rim is drawn: a few bars that are repeated round the hub.</summary>
/// <param name="Count">How often.</param>
/// <param name="Bars">
/// Bars of points, each "out,round,wide,deep": 0 at the hub to 100 at the edge, hundredths of the way to the next repeat, millimetres to each side,
/// and behind the face.
/// </param>
/// <param name="Lip">Millimetres that the face lies behind a polished edge.</param>
/// <param name="Bolts">On the edge, as on rims of two pieces.</param>
/// <param name="Cap">Radius of the cover over the hub, in millimetres.</param>
sealed record RimPlan(int Count, string Bars, int Lip = 4, int Bolts = 0, int Cap = 34, CarSlot Face = CarSlot.Rim)
{
    public readonly record struct Stop(float Out, float Round, float Wide, float Deep);

    public IEnumerable<Stop[]> Lines =>
        from bar in Bars.Split(';')
        select (Stop[])[.. from stop in bar.Split(' ', StringSplitOptions.RemoveEmptyEntries) select Read(stop)];

    static Stop Read(string stop)
    {
        float[] n = [.. stop.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
        return new(n[0] / 100, n[1] / 100, n[2] / 1000, n[3] / 1000);
    }
}
