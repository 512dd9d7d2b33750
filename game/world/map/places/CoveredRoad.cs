using System.Numerics;

namespace Quarv;

/// <summary>Where a road runs under another one, or under the land: neither rain nor snow falls there.</summary>
public static class CoveredRoad
{
    const float Step = 3, Straight = 0.999f;

    public static IEnumerable<Zone> In(WorldLayout world)
    {
        var decks = world.Strips.Where(strip => strip.Edge.Over == Over.Deck).ToList();
        foreach (var strip in world.Strips.Except(decks))
        {
            float? from = null;
            for (float along = 0; along <= strip.Length; along += Step)
            {
                bool covered = strip.IsBuried(along) || strip.Edge.Over != Over.Tunnel
                    && decks.Exists(deck => Lines.Nearest(deck.Path, strip.At(along, 0).Position) is var (away, there)
                    && away < deck.HalfWidth && deck.Rise(there) > RoadSizes.Headroom);
                if (covered) from ??= along;
                // A tunnel that bends is covered by one piece after the other.
                if (from is { } begin && (!covered || along + Step > strip.Length
                    || Vector2.Dot(strip.At(begin, 0).Forward, strip.At(along, 0).Forward) < Straight))
                {
                    yield return new(world.PoseOn(strip, (begin + along) / 2, 0), strip.HalfWidth * 2, along - begin);
                    from = covered ? along : null;
                }
            }
        }
    }

    /// <summary>Metres over the road that beams, fans and lamps leave free, below rails and in halls, too; none under the open sky.</summary>
    /// <param name="car">As high as it stands on its wheels.</param>
    public static float? Room(WorldLayout world, Vector3 car)
    {
        const float platform = 3, beams = 4.4f, portal = 3.6f, lamps = 0.5f, least = 3.5f;
        Vector2 at = new(car.X, car.Z);
        if (world.Plan.Railway is { } line && Lines.Nearest(line.Path, at).Away < Railway.HalfWidth + platform) return beams;
        foreach (var strip in world.Stacked)
        {
            var (away, along) = Lines.Nearest(strip.Path, at);
            if (away > strip.HalfWidth) continue;
            if (strip.IsBuried(along) && world.Ground(at) > car.Y) return portal;
            if (world.Ground(at) + strip.Rise(along) - car.Y > RoadSizes.Headroom) return beams;
        }
        foreach (var hall in world.Plan.Halls)
            foreach (float ceiling in hall.Ceilings)
                // Ramps lead up through a gap in it.
                if (world.Ground(at) + ceiling > car.Y && Lines.Encloses(hall.Outline, at))
                    return MathF.Max(world.Ground(at) + ceiling - lamps - (car.Y - VHC_CarControllerV3.RootHeight), least);
        return null;
    }
}
