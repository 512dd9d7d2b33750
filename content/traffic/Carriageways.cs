/*
 * Tests a straight walk against the carriageways by taking points along it and measuring how far
 * each lies from the middle line of a strip.
 */
using System.Numerics;

namespace Quarv.Content;

static class Carriageways
{
    const float Step = 2;

    /// <summary>Whether somebody who goes straight from here to there would walk among cars.</summary>
    public static bool HasRoadBetween(this WorldLayout layout, Vector3 from, Vector3 to)
    {
        Vector2 a = new(from.X, from.Z), b = new(to.X, to.Z), middle = (a + b) / 2;
        float length = Vector2.Distance(a, b);
        foreach (var strip in layout.Strips)
        {
            // No point of a strip lies further from its start than its length, so distant strips
            // drop out cheaply.
            if (Vector2.Distance(strip.Path[0], middle) > strip.Length + strip.HalfWidth + length / 2) continue;
            // A walk of no length takes no step, so nothing is divided by zero and the answer is
            // false.
            for (float along = 0; along < length; along += Step)
                if (Lines.Nearest(strip.Path, Vector2.Lerp(a, b, along / length)).Away < strip.HalfWidth) return true;
        }
        return false;
    }
}
