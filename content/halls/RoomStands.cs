using Quarv.Engine;
using static Quarv.Content.HallThings;

namespace Quarv.Content;

/// <summary>Places beside the player's own car for those who will drive with him. They are there only while he is in a room.</summary>
sealed class RoomStands : Component
{
    const float Radius = 2.75f;

    static readonly (float X, float Z, float Heading)[] places = [(1.3f, -6.5f, -8), (-6.1f, -2.6f, 40), (-4.7f, -8.8f, 16)];

    /// <summary>Degrees that the lamp swings to either side while it looks for somebody, and how fast.</summary>
    const float Swings = 34, Pace = 0.55f;

    readonly SceneObject home, seeker;
    readonly List<SceneObject> lamps = [], stands;

    public RoomStands(Hall hall)
    {
        home = hall.Object.AddChild("Stands");
        home.Active = false;
        stands = [.. places.Select(place => Put(place.X, place.Z, place.Heading))];
        seeker = home.AddChild("Seeker", new(-1.6f, 5.1f, -3.4f));
        seeker.Add(new Light { Colour = new(255, 240, 214, 255), Power = 30, Reach = 16, Angle = 24 });
    }

    protected override void OnStarted() => RealtimeLobbyHandler.Instance?.spawnTransforms = stands;

    SceneObject Put(float x, float z, float heading)
    {
        var stand = home.AddChild("Stand");
        (stand.LocalPosition, stand.LocalRotation) = (new(x, 0, z), Euler.ToRotation(new(0, heading, 0)));
        stand.Add(new SpawnCarTest());
        Finishes glow = new();
        glow.Set(0, Glowing(0.16f, 0.42f, 1.1f));
        var ring = stand.AddChild("Ring");
        ring.LocalRotation = Euler.ToRotation(new(0, 0, 90));
        ring.Add(new Visible { Shape = Solids.Lathe(96, false, (Radius, 0.004f), (Radius + 0.07f, 0.004f)).ToShape(), Finishes = glow });
        var lamp = stand.AddChild("Lamp");
        (lamp.LocalPosition, lamp.LocalRotation) = (new(0, 5.1f, 1.2f), Euler.ToRotation(new(80, 180, 0)));
        lamp.Add(new Light { Colour = new(214, 228, 255, 255), Power = 7, Reach = 12, Angle = 62 });
        lamps.Add(lamp);
        return stand;
    }

    /// <summary>A free place has its ring only.</summary>
    protected override void OnFrame()
    {
        if (RealtimeLobbyHandler.Instance is not { } room) return;
        home.Active = room.ShowsCars;
        for (int i = 0; i < lamps.Count; i++) lamps[i].Active = room.GuestOn(stands[i]) is not null;
        seeker.Active = MeetingHandler.Current is { State: MeetingState.Searching or MeetingState.Waiting };
        if (!seeker.Active) return;
        // Over the free places, one after the other.
        float time = (float)Clock.RealTime * Pace;
        seeker.LocalRotation = Euler.ToRotation(new(52 + 9 * MathF.Sin(time * 1.7f), 190 + Swings * MathF.Sin(time), 0));
    }
}
