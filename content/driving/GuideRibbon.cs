using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A band of light that lies on the road and follows its bend. Arrows glide along it, and its ends fade.</summary>
static class GuideRibbon
{
    /// <summary>Metres.</summary>
    const float Wide = 1.7f, Step = 1.5f, Over = 0.07f, Ends = 8, Spacing = 9, Edge = 0.14f;
    const int Steps = 6;

    /// <summary>Metres from the eye within which its arrows would lie under the own car.</summary>
    const float Near = 7, Fades = 6;

    static readonly Template arrow = new("Arrow", BuildArrow);

    static readonly Lazy<Finishes> light = new(() =>
    {
        Finishes finishes = new();
        var colour = new Vector3(Colours.Accent.R, Colours.Accent.G, Colours.Accent.B) / 255;
        colour *= colour * colour;
        for (int i = 1; i <= Steps; i++)
        {
            float part = i / (float)Steps;
            finishes.Set(i, colour * 0.4f, cover: 0.6f * part, glow: colour * 0.75f * part);
            finishes.Set(Steps + i, colour * 0.6f, cover: 0.95f * part, glow: colour * 1.3f * part);
        }
        return finishes;
    });

    /// <param name="path">Where it lies, in the plane of the map.</param>
    /// <param name="ground">How high the road is there.</param>
    public static SceneObject Lay(SceneObject parent, Vector2[] path, Func<Vector2, float> ground)
    {
        float length = Lines.Length(path);
        int pieces = Math.Max(2, (int)MathF.Ceiling(length / Step));
        var first = Lines.At(path, length / 2).Position;
        Vector3 middle = new(first.X, ground(first), first.Y);
        var place = parent.AddChild("Ribbon");
        place.Position = middle;
        place.Rotation = Quaternion.Identity;
        var waypoints = place.AddChild("Path");
        for (float along = 0; along <= length; along += Spacing)
        {
            var at = Lines.At(path, along).Position;
            waypoints.AddChild("Waypoint").Position = new(at.X, ground(at) + 1.5f, at.Y);
        }

        SurfacePoint At(int piece, float aside)
        {
            var (at, forward) = Lines.At(path, length * piece / pieces);
            at += new Vector2(forward.Y, -forward.X) * aside;
            return new(new Vector3(at.X, ground(at) + Over, at.Y) - middle, Vector3.UnitY);
        }
        Patch[] parts = [.. Enumerable.Range(0, 2 * Steps + 1).Select(_ => new Patch())];
        for (int i = 0; i < pieces; i++)
        {
            float end = MathF.Min(i + 0.5f, pieces - i - 0.5f) * length / pieces;
            int shade = Math.Clamp((int)MathF.Ceiling(end / Ends * Steps), 1, Steps);
            void Band(float left, float right, int part) => parts[part].Quad(At(i + 1, left), At(i + 1, right), At(i, right), At(i, left));
            Band(-Wide / 2 + Edge, Wide / 2 - Edge, shade);
            Band(-Wide / 2, -Wide / 2 + Edge, Steps + shade);
            Band(Wide / 2 - Edge, Wide / 2, Steps + shade);
        }
        place.Add(new Visible { Shape = PatchShapes.ToShape([.. parts.Select((patch, i) => (patch, i))]), Finishes = light.Value, Glass = true, Mirrors = false });
        place.AddChild("Movers").Add(new ArrowSpawnerNew { arrowPool = arrow, path = waypoints });
        return place;
    }

    static void BuildArrow(SceneObject place)
    {
        const float size = 2.6f;
        SceneObject ground = place.AddChild("Ground"), shine = ground.AddChild("Light");
        shine.Add(new Visible { Shape = LevelShapes.Arrow.Value, Finishes = LevelShapes.Light(Colours.White), Glass = true, Mirrors = false, From = Near, Appears = Fades });
        // Flat on the road, and longer than wide for whoever looks along it.
        shine.LocalPose = new(default, Quaternion.Identity, new(size, 0.2f, 1.5f * size));
        place.Add(new ArrowFollowRepeatly());
        place.Add(new RayCastFollower { Following = ground, Offset = new(0, 0.1f, 0) });
    }
}
