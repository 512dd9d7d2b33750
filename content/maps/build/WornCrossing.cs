using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Tells the shader where wheels darken the asphalt of a crossing: straight on, and round its corners.</summary>
static class WornCrossing
{
    /// <summary>Streets that meet at other angles leave no tracks, for they would not fit their lanes.</summary>
    const float Straight = 0.985f;

    /// <summary>Two tracks along the greater street, or along the other one.</summary>
    public const int RailsAhead = 64, RailsAcross = 128;

    public static Paving Of(RoadNetwork network, PathsD piece)
    {
        var node = network.NodeNear(piece);
        if (node.Control == Control.Roundabout || !piece.Contains(node.Position)) return Paving.Asphalt;
        Approach[] arms = [.. network.Layout.Approaches.Where(arm => arm.Node == node)];
        if (arms.Length < 3) return Paving.Asphalt;
        Vector2 forward = arms.MinBy(arm => (arm.Strip.Edge.Kind, arm.Strip.Edge.Street))!.Forward, right = new(forward.Y, -forward.X);
        float half = float.MaxValue;
        int found = 0;
        foreach (var arm in arms)
        {
            // The arm from which one arrives driving forward lies behind the middle.
            int side = Array.FindIndex([-right, right, -forward, forward], way => Vector2.Dot(way, arm.Forward) > Straight);
            if (side < 0) continue;
            found |= 1 << side | (RoadSizes.Median(arm.Strip.Edge) > 0 ? 16 << side / 2 : 0);
            half = MathF.Min(half, Vector2.Distance(node.Position, arm.Strip.At(arm.Before(0), 0).Position));
        }
        found |= network.HasRails((node.Position, forward)) ? RailsAhead : network.HasRails((node.Position, right)) ? RailsAcross : 0;
        return found == 0 ? Paving.Asphalt : Paving.Asphalt with
        {
            Look = Paving.Asphalt.Look with { P2 = half, P3 = found },
            Lies = new(right.X, forward.X, right.Y, forward.Y, -Vector2.Dot(node.Position, right), -Vector2.Dot(node.Position, forward)),
        };
    }
}
