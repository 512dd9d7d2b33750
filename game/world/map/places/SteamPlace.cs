using Quarv.Engine;

namespace Quarv;

/// <summary>Where steam comes out of a street: from a cover in it, or from a pipe that was set on one while below somebody mends.</summary>
public readonly record struct SteamPlace(Pose Pose, bool IsPipe)
{
    /// <summary>Of the opening, over the road.</summary>
    public float High => IsPipe ? 2.7f : 0.05f;

    public static IReadOnlyList<SteamPlace> In(WorldLayout world)
    {
        const float fromCorner = 7.6f;
        List<SteamPlace> all = [];
        if (!world.Plan.HasSteam) return all;
        int number = 0;
        foreach (var strip in world.Strips)
        {
            if (!strip.Parking || strip.Length < 50 || number++ % 2 > 0 && !strip.IsOneWay) continue;
            bool isPipe = strip.IsOneWay && number % 3 == 0;
            // Beside the kerb, between the corner and the first bay: over a lane it would look as if the air itself were stained.
            all.Add(new(world.PoseOn(strip, fromCorner, strip.HalfWidth - (isPipe ? 1.1f : 0.9f)), isPipe));
        }
        return all;
    }
}
