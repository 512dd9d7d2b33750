using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Tubs, bins and chairs near the eye darken the ground where they stand, or they would float when the sun is low.</summary>
public sealed class FootShades(Copy[] copies, PropSquares squares) : Component
{
    const float Seen = 45, Lifted = 0.03f, Dark = 0.75f;
    const int Pause = 20;

    readonly List<Dab> dabs = [];
    readonly HashSet<(int, int)> near = [];
    readonly Blot shade = new() { Dark = 0 };
    int frames;

    protected override void OnCreated() => Object.Add(shade);

    protected override void OnFrame()
    {
        if (frames++ % Pause != 0) return;
        dabs.Clear();
        near.Clear();
        // Snow drifts round every foot by itself.
        if (WorldPicture.Snow < 0.5f)
        {
            foreach (var camera in Scenes.FindAll<Camera>()) near.UnionWith(PropSquares.Around(camera.Object.Position, Seen));
            foreach (var square in near)
                foreach (int i in squares[square]) Add(copies[i].Pose, (PropKind)copies[i].Model);
        }
        shade.Dabs = [.. dabs];
    }

    void Add(in Matrix4x4 pose, PropKind kind)
    {
        // Not round what was knocked over.
        if (kind.Feet.Length == 0 || pose.M22 < 0.9f * new Vector3(pose.M21, pose.M22, pose.M23).Length()) return;
        foreach (var (x, z, wide, deep) in kind.Feet)
            dabs.Add(new(Vector3.Transform(new(x, 0, z), pose) + Lifted * Vector3.UnitY, Vector3.TransformNormal(new(0, 0, deep), pose), Vector3.TransformNormal(new(wide, 0, 0), pose), default, Dark));
    }
}
