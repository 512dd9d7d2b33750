using System.Numerics;

namespace Quarv.Content;

/// <summary>Where one pulls over out of town: every so often, now on one side of the road and now on the other.</summary>
static class LayBys
{
    /// <param name="roads">Those that have them.</param>
    /// <param name="all">Every road of the world: none of them may run through.</param>
    public static IEnumerable<Place> Along(Way[] roads, Way[] all, float apart, float beside)
    {
        const float first = 130, free = 45;
        int number = 0;
        foreach (var way in roads)
        {
            var path = Lines.Rounded(way.Points, way.Bend);
            for (float s = first; s < Lines.Length(path) - first; s += apart)
            {
                var (at, forward) = Lines.At(path, s);
                var place = Draft.Settled(at + (number % 2 * 2 - 1) * beside * new Vector2(forward.Y, -forward.X));
                if (all.All(other => other == way || Lines.Nearest(Lines.Rounded(other.Points, other.Bend), place).Away > free))
                    yield return new("LayBy", $"{++number}", place);
            }
        }
    }
}
