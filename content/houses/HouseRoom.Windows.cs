using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A hole in a wall, with a window in it.</summary>
/// <param name="Across">Metres of its middle from the middle of the wall.</param>
/// <param name="Over">Of its lower edge over the floor.</param>
/// <param name="Panes">Side by side.</param>
readonly record struct RoomWindow(float Across, float Over, float Wide, float High, int Panes = 2);

sealed partial class HouseRoom
{
    /// <summary>Metres from a wall to the picture of what lies behind its windows; far enough that it moves against their frames.</summary>
    const float Beyond = 6;
    const float Jamb = 0.24f, Casing = 0.08f;

    /// <param name="heading">0 looks at the wall ahead of who comes in, 90 at the right one.</param>
    public void Wall(float heading, Finish finish, Func<float, float, Pixels> picture, params RoomWindow[] windows)
    {
        bool across = heading % 180 == 0;
        float length = across ? wide : deep, away = (across ? deep : wide) / 2, from = -length / 2;
        Patch sheet = new();
        void Piece(float left, float right, float low, float top)
        {
            SurfacePoint At(float x, float y) => new(new(x, y, away), -Vector3.UnitZ, new(x / length + 0.5f, (1 - y / high) * 8));
            if (right - left > 0.01f && top - low > 0.01f) sheet.Quad(At(left, low), At(left, top), At(right, top), At(right, low));
            Shade(new((left + right) / 2, (low + top) / 2, away + 0.2f), new(right - left, top - low, 0.3f), heading);
        }
        foreach (var window in windows.OrderBy(window => window.Across))
        {
            float left = window.Across - window.Wide / 2, right = left + window.Wide;
            Piece(from, left, 0, high);
            Piece(left, right, 0, window.Over);
            Piece(left, right, window.Over + window.High, high);
            Glaze(window, away, heading);
            from = right;
        }
        Piece(from, length / 2, 0, high);
        Show(sheet.Turned(heading), finish with { Picture = 1 }, () => picture(length, high));
        if (windows.Length == 0) return;
        LookOut(away + Beyond, heading);
        Passers(length / 2 + 5, away + 1.9f, heading);
    }

    /// <summary>Who goes by on the pavement, in both directions.</summary>
    void Passers(float reach, float away, float heading)
    {
        string[] who = ["woman_2", "man_4", "man_2", "woman_5"];
        for (int i = 0; i < who.Length; i++)
        {
            float from = i % 2 == 0 ? reach : -reach, lane = away + 0.8f * (i % 2);
            Vector3[] way = [new(reach * (0.8f * i - 1.2f), 0, lane), new(from, 0, lane), new(-from, 0, lane + 0.4f)];
            List<SceneObject> waypoints = [.. way.Select(at => place.AddChild("Waypoint", Vector3.Transform(at, Euler.ToRotation(new(0, heading, 0)))))];
            Assets.Load<Template>(PeopleCatalogue.Folder + PeopleCatalogue.Known(who[i]))?.Create(place, person => person.Add(new FollowPathRepeatly { waypoints = waypoints }));
        }
    }

    /// <summary>Boards frame it on the wall and bear its sill: seen along the wall, the end of a bare one would hang there by itself.</summary>
    void Glaze(RoomWindow window, float away, float heading)
    {
        var (x, low, across, tall, panes) = window;
        float top = low + tall;
        Patch sides = new(), bars = new();
        // Just behind the wall, or their edges would fray.
        const float behind = 0.012f;
        foreach (int side in (int[])[-1, 1])
            sides.Add(Solids.Box(new(x + side * (across / 2 + 0.02f), low + tall / 2, away + Jamb / 2 + behind), new(0.04f, tall + 0.08f, Jamb), 0.005f))
                .Add(Solids.Box(new(x + side * (across + Casing) / 2, low + tall / 2, away), new(Casing, tall, 0.04f), 0.005f));
        sides.Add(Solids.Box(new(x, top + 0.02f, away + Jamb / 2 + behind), new(across + 0.08f, 0.04f, Jamb), 0.005f))
            .Add(Solids.Box(new(x, top + Casing / 2, away), new(across + 2 * Casing + 0.02f, Casing, 0.05f), 0.005f))
            .Add(Solids.Box(new(x, low - 0.02f, away + Jamb / 2 - 0.025f), new(across + 2 * Casing + 0.04f, 0.05f, Jamb + 0.05f), 0.012f))
            .Add(Solids.Box(new(x, low - 0.08f, away), new(across + 2 * Casing, 0.08f, 0.04f), 0.005f));
        for (int i = 0; i <= panes; i++)
            bars.Add(Solids.Box(new(x + (i / (float)panes - 0.5f) * (across - 0.07f), low + tall / 2, away + Jamb - 0.05f), new(0.07f, tall, 0.06f),
                0.01f));
        foreach (float y in (float[])[low + 0.035f, top - tall * 0.26f, top - 0.035f])
            bars.Add(Solids.Box(new(x, y, away + Jamb - 0.05f), new(across, 0.07f, 0.06f), 0.01f));
        var frame = bars.Turned(heading);
        Show(sides.Turned(heading), Furniture.White);
        Show(frame, Furniture.Dark);
        place.AddChild("Shade").Add(new Visible { Shadow = frame.ToShape() });
    }

    /// <summary>The street as it was when one came in, on three sides: who stands beside a window looks far along the house.</summary>
    void LookOut(float away, float heading)
    {
        const float eye = 1.6f, before = Beyond + 1.5f;
        float half = before * MathF.Tan(WindowView.Fov / 2 * MathF.PI / 180), reach = half * WindowView.Aspect;
        float glow = WindowView.Street is { } street ? Brighter(street.Ahead) : 1;
        Stand(Surfaces.Sheet(2 * reach, eye - half, eye + half, away), WindowView.Street?.Ahead);
        Stand(Aside(-90), WindowView.Street?.Left);
        Stand(Aside(90), WindowView.Street?.Right);

        Patch Aside(float turn) => Surfaces.Sheet(2 * before, eye - half, eye + half, reach).Turned(turn).Moved(new(0, 0, away - before));

        void Stand(Patch sheet, Pixels? seen)
        {
            if (seen is not null) Show(sheet.Turned(heading), new(default, Glow: new(glow), Picture: 1), () => seen);
            else Show(sheet.Turned(heading), new(default, Glow: WorldPicture.Look.Horizon));
        }
    }

    /// <summary>Some doors look at a wall in the shade. Where the sun falls in, it must be bright out there, too.</summary>
    static float Brighter(Pixels street)
    {
        if (WindowView.Light.Stars > 0.5f) return 1;
        List<float> seen = [];
        for (int i = 0; i + 2 < street.Rgba.Length; i += 4 * 37) seen.Add(MathF.Pow((0.3f * street.Rgba[i] + 0.59f * street.Rgba[i + 1] + 0.11f * street.Rgba[i + 2]) / 255, 2.2f));
        seen.Sort();
        // What shines there already must not turn white.
        float most = 0.45f / MathF.Max(seen[seen.Count * 9 / 10], 0.01f);
        return MathF.Min(Math.Clamp((WindowView.Light.Lamps > 0.5f ? 0.42f : 0.24f) / MathF.Max(seen[seen.Count / 2], 0.01f), 1, 2.6f), MathF.Max(most, 0.6f));
    }

    /// <summary>Keeps the sun out, unseen.</summary>
    void Shade(Vector3 middle, Vector3 size, float heading)
    {
        if (size.X > 0.01f && size.Y > 0.01f)
            place.AddChild("Shade").Add(new Visible { Shadow = Solids.Box(middle, size, 0.001f).Turned(heading).ToShape() });
    }
}
