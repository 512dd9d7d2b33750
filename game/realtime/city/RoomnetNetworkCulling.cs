using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Divides a city among those who drive in it: the quick states of a car go to whoever is near enough to see it.
/// Once a second each car tells everybody where it is.
/// </summary>
public sealed class RoomnetNetworkCulling : SingletonBehaviour<RoomnetNetworkCulling>
{
    const int TotalArea = 20;
    const float Sight = 260, Stay = 40, Every = 0.5f;

    readonly HashSet<int> heard = [];
    float waited = Every;

    /// <summary>Centres; the first area has number 1.</summary>
    public Vector3[] Areas { get; init; } = [];

    /// <summary>The area that the player's car belongs to; 0 before he has one.</summary>
    public int MyArea { get; private set; }

    public IReadOnlyCollection<int> Heard => heard;

    /// <summary>So that every street of the map has one near it.</summary>
    public static Vector3[] AreasOf(WorldLayout layout)
    {
        Vector3[] crossings = [.. layout.Graph.Nodes.Select(node => new Vector3(node.Position.X, 0, node.Position.Y))];
        return [.. WorldLayout.Spread(crossings, TotalArea).Select(i => crossings[i])];
    }

    protected override void OnFrame()
    {
        if ((waited += Clock.RealDelta) < Every || ThisPlayer.Position is not { } place || !Rooms.Inside) return;
        waited = 0;
        Move(place);
    }

    /// <summary>Whoever drives along a border belongs to one side for a while.</summary>
    public void Move(Vector3 place)
    {
        float[] away = [.. Areas.Select(area => Vector2.Distance(new(area.X, area.Z), new(place.X, place.Z)))];
        int nearest = Array.IndexOf(away, away.Min());
        if (MyArea == 0 || away[nearest] < away[MyArea - 1] - Stay) MyArea = nearest + 1;
        for (int i = 0; i < away.Length; i++)
        {
            // No car within sight can belong to an area that is farther away.
            float limit = away[nearest] + 2 * Sight + Stay;
            if (away[i] < limit ? heard.Add(i + 1) : away[i] > limit + Stay && heard.Remove(i + 1))
                RoomSession.Instance.Client.SetGroup(i + 1, heard.Contains(i + 1));
        }
    }
}
