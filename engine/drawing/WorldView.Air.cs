using System.Numerics;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Quarv.Engine;

public sealed partial class WorldView
{
    static Shape Halos(List<Lamp> lamps)
    {
        var (corners, order) = (new List<Vertex>(), new List<ushort>());
        foreach (var lamp in lamps)
        {
            int first = corners.Count;
            for (int k = 0; k < 4; k++)
                corners.Add(new() { Position = lamp.Position, Texture = new(k is 0 or 3 ? -1 : 1, k < 2 ? -1 : 1), Colour = new Color(255, 190, 120, 255) });
            foreach (int k in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3]) order.Add((ushort)(first + k));
        }
        return new(corners, order);
    }

    void DrawHalos(in Sight camera)
    {
        var forward = camera.Forward;
        var right = Vector3.Normalize(Vector3.Cross(camera.Up, forward));
        halo.Set("right", right); halo.Set("up", Vector3.Cross(forward, right)); halo.Set("eye", camera.Eye);
        halo.Set("power", Look.Lamps * 0.3f);
        BeginBlendMode(BlendMode.Additive);
        halo.Draw(halos);
        EndBlendMode();
    }

    readonly List<(Vector3 Place, Vector3 Way, Color Colour, float Size)> glows = [];
    readonly Texture2D round = LoadTextureFromImage(GenImageGradientRadial(64, 64, 0, Color.White, Color.Black));

    /// <summary>The shine round a lamp of a car.</summary>
    public void AddGlow(Vector3 place, Vector3 way, Color colour, float size) => glows.Add((place, way, colour, size));

    void DrawGlows(in Sight camera)
    {
        var right = Vector3.Normalize(Vector3.Cross(camera.Up, camera.Forward));
        var up = Vector3.Cross(camera.Forward, right);
        BeginBlendMode(BlendMode.Additive);
        Rlgl.SetTexture(round.Id);
        Rlgl.Begin(DrawMode.Quads);
        foreach (var (place, way, colour, size) in glows)
        {
            // Lamps blind only those in front of them.
            float seen = Math.Clamp(1.4f * Vector3.Dot(way, Vector3.Normalize(camera.Eye - place)), 0, 1);
            foreach (var (u, v) in (ReadOnlySpan<(float, float)>)[(0, 0), (1, 0), (1, 1), (0, 1)])
            {
                // A little towards the eye, so that the lamp itself does not hide its shine.
                var corner = place - camera.Forward * 0.12f + (right * (u * 2 - 1) + up * (v * 2 - 1)) * size;
                Rlgl.Color4ub(colour.R, colour.G, colour.B, (byte)(colour.A * seen));
                Rlgl.TexCoord2f(u, v);
                Rlgl.Vertex3f(corner.X, corner.Y, corner.Z);
            }
        }
        Rlgl.End();
        Rlgl.SetTexture(0);
        EndBlendMode();
    }

    void DrawAir(Vector3 eye)
    {
        if (Air is null) return;
        BeginShaderMode(smoke);
        var light = (Look.SkyLight + Look.GroundLight + Look.SunLight * 0.25f) * Look.Exposure * 0.62f + new Vector3(0.10f, 0.08f, 0.06f) * Look.Lamps;
        light = Vector3.Lerp(light, new(Vector3.Dot(light, new(0.33f))), 0.5f);
        SetShaderValue(smoke, GetShaderLocation(smoke, "light"), Vector3.Min(light, Vector3.One), ShaderUniformDataType.Vec3);
        Air(eye);
        EndShaderMode();
    }
}
