using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Tubs, bins, chairs and loungers near the eye darken the ground where they stand, or they would float when the sun is low.</summary>
public sealed class FootShades(Copy[] copies, PropSquares squares) : Component
{
    const float Seen = 45, Lifted = 0.03f, Dark = 0.75f, DarkInSnow = 0.5f, OverSnow = 0.085f, OnSnow = 0.012f, Thin = 0.2f;

    /// <summary>Metres. What is broader has room round it and the sun over it, as parasols on a beach: one sees farther how it stands.</summary>
    const float Broad = 2.6f, Tall = 2, BroadSeen = 90;

    /// <summary>Half as long and wide as the shade of a parasol lies on the sand when the sun is low.</summary>
    const float Long = 3.4f, Slim = 0.95f, Faint = 0.34f;

    const int Pause = 20;

    readonly List<Dab> dabs = [];
    readonly HashSet<(int, int)> near = [], far = [];
    readonly Blot shade = new() { Dark = 0 };
    int frames;

    protected override void OnCreated() => Object.Add(shade);

    protected override void OnFrame()
    {
        if (frames++ % Pause != 0) return;
        dabs.Clear();
        near.Clear();
        var cameras = Scenes.FindAll<Camera>();
        foreach (var camera in cameras) near.UnionWith(PropSquares.Around(camera.Object.Position, Seen));
        far.Clear();
        foreach (var camera in cameras) far.UnionWith(PropSquares.Around(camera.Object.Position, BroadSeen));
        foreach (var square in far)
            foreach (int i in squares[square])
                if (copies[i].Model is PropKind kind && (IsParasol(kind) || near.Contains(square))) Add(copies[i].Pose, kind);
        shade.Dabs = [.. dabs];
    }

    void Add(in Matrix4x4 pose, PropKind kind)
    {
        // Not round what was knocked over.
        if (kind.Feet.Length == 0 || pose.M22 < 0.9f * new Vector3(pose.M21, pose.M22, pose.M23).Length()) return;
        bool inSnow = WorldPicture.Snow >= 0.5f;
        if (!kind.Parts.Any(part => part.IsThere(inSnow))) return;
        // Round a post no snow is heaped up: there it would be a ring in the air.
        float up = !inSnow ? Lifted : kind.Size.X > Thin ? OverSnow : OnSnow;
        foreach (var (x, z, wide, deep) in kind.Feet)
            dabs.Add(new(Vector3.Transform(new(x, 0, z), pose) + up * Vector3.UnitY, Vector3.TransformNormal(new(0, 0, deep), pose), Vector3.TransformNormal(new(wide, 0, 0), pose), default, inSnow ? DarkInSnow : Dark));
        if (IsParasol(kind)) DrawOut(pose.Translation);
    }

    static bool IsParasol(PropKind kind) => kind.Size is { X: > Broad, Y: > Tall };

    /// <summary>Away from a low sun, along the ground.</summary>
    void DrawOut(Vector3 foot)
    {
        var look = WorldPicture.Look;
        float dark = look.Stars > 0 ? 0 : Faint * (1 - WorldPicture.Overcast) * Math.Clamp((0.45f - look.Sun.Y) / 0.15f, 0, 1);
        if (dark < 0.02f || WorldMap.Instance is not { } map) return;
        var away = -Vector3.Normalize(look.Sun with { Y = 0 });
        float under = foot.Y - map.Height(foot.X, foot.Z);
        Vector3 On(float along) => foot + along * away + (map.Height(foot.X + along * away.X, foot.Z + along * away.Z) + under - foot.Y) * Vector3.UnitY;
        Vector3 from = On(-0.9f), to = On(2 * Long - 0.9f);
        dabs.Add(new((from + to) / 2 + 3 * Lifted * Vector3.UnitY, (to - from) / 2, Slim * new Vector3(away.Z, 0, -away.X), default, dark));
    }
}
