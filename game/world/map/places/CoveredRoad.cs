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
                    || System.Numerics.Vector2.Dot(strip.At(begin, 0).Forward, strip.At(along, 0).Forward) < Straight))
                {
                    yield return new(world.PoseOn(strip, (begin + along) / 2, 0), strip.HalfWidth * 2, along - begin);
                    from = covered ? along : null;
                }
            }
        }
    }
}
