using System.Numerics;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Quarv.Engine;

sealed partial class Renderer
{
    readonly Shader smoke = LoadShaderFromMemory(null, Shaders.Smoke);
    readonly Texture2D round = SoftSpot();
    readonly List<(Particles Particles, float Away)> clouds = [];

    /// Smoke and sparks, and the shine round lamps.
    void DrawAir(in Sight sight)
    {
        var right = Vector3.Normalize(Vector3.Cross(sight.Up, sight.Forward));
        var up = Vector3.Cross(sight.Forward, right);
        clouds.Clear();
        foreach (var particles in Particles.Shown)
            if (particles.Count > 0) clouds.Add((particles, Vector3.Distance(particles.Object.Position, sight.Eye)));
        clouds.Sort(static (a, b) => b.Away.CompareTo(a.Away));

        BeginShaderMode(smoke);
        var light = (look!.SkyLight + look.GroundLight + look.SunLight * 0.25f) * look.Exposure * 0.62f + new Vector3(0.10f, 0.08f, 0.06f) * look.Lamps;
        light = Vector3.Lerp(light, new(Vector3.Dot(light, new(0.33f))), 0.5f);
        SetShaderValue(smoke, GetShaderLocation(smoke, "light"), Vector3.Min(light, Vector3.One), ShaderUniformDataType.Vec3);
        foreach (var (particles, _) in clouds) if (!Shines(particles)) Draw(particles, sight.Eye, right, up);
        EndShaderMode();

        BeginBlendMode(BlendMode.Additive);
        foreach (var (particles, _) in clouds) if (Shines(particles)) Draw(particles, sight.Eye, right, up);
        DrawGlows(sight, right, up);
        if (look.Lamps > 0) DrawHalos(sight, right, up);
        EndBlendMode();
    }

    static bool Shines(Particles particles) => particles.Look is ParticleLook.Spark or ParticleLook.Flame;

    void Draw(Particles particles, Vector3 eye, Vector3 right, Vector3 up)
    {
        var colour = particles.Colour;
        bool streak = particles.Look is ParticleLook.Spark or ParticleLook.Drop;
        float clear = particles.Look is ParticleLook.Smoke or ParticleLook.Dust ? 7 : 2.5f;
        Rlgl.SetTexture(round.Id);
        Rlgl.Begin(DrawMode.Quads);
        foreach (var bit in particles.Bits)
        {
            float share = bit.Age / bit.Life, size = float.Lerp(particles.SizeFrom, particles.SizeTo, share) * bit.Size / 2;
            // Clouds thin out before the eye, so that a chasing camera is not blind in them.
            float cover = MathF.Min(1, share * 12) * (1 - share) * Math.Clamp(Vector3.Distance(bit.Place, eye) / clear - 0.15f, 0, 1);
            Rlgl.Color4ub(colour.R, colour.G, colour.B, (byte)(colour.A * cover));
            Vector3 side = right * size, high = up * size;
            if (streak)
            {
                // Drawn out along the way it flies.
                var way = bit.Speed * 0.025f;
                side = Vector3.Cross(way, bit.Place - eye);
                side = side.LengthSquared() > 1e-8f ? Vector3.Normalize(side) * size : right * size;
                high = way + up * size * 0.2f;
            }
            else
            {
                var (sin, cos) = MathF.SinCos(bit.Turn + share);
                (side, high) = (side * cos + high * sin, high * cos - side * sin);
            }
            Put(bit.Place - side - high, 0, 0); Put(bit.Place + side - high, 1, 0);
            Put(bit.Place + side + high, 1, 1); Put(bit.Place - side + high, 0, 1);
        }
        Rlgl.End();
        Rlgl.SetTexture(0);
    }

    void DrawGlows(in Sight sight, Vector3 right, Vector3 up)
    {
        Rlgl.SetTexture(round.Id);
        Rlgl.Begin(DrawMode.Quads);
        foreach (var glow in Glow.Shown)
        {
            if (glow.Power <= 0.01f) continue;
            var pose = glow.Object.DrawnPose;
            // Lamps blind only those in front of them.
            float seen = Math.Clamp(1.4f * Vector3.Dot(Vector3.Transform(Vector3.UnitZ, pose.Rotation), Vector3.Normalize(sight.Eye - pose.Position)), 0, 1) * MathF.Min(glow.Power, 1);
            Rlgl.Color4ub(glow.Colour.R, glow.Colour.G, glow.Colour.B, (byte)(glow.Colour.A * seen));
            // A little towards the eye, so that the lamp itself does not hide its shine.
            var place = pose.Position - sight.Forward * 0.12f;
            Vector3 side = right * glow.Size, high = up * glow.Size;
            Put(place - side - high, 0, 0); Put(place + side - high, 1, 0);
            Put(place + side + high, 1, 1); Put(place - side + high, 0, 1);
        }
        Rlgl.End();
        Rlgl.SetTexture(0);
    }

    void DrawHalos(in Sight sight, Vector3 right, Vector3 up)
    {
        halo.Set("right", right); halo.Set("up", up); halo.Set("eye", sight.Eye);
        halo.Set("power", look!.Lamps * 0.5f);
        Rlgl.DrawRenderBatchActive();
        foreach (var scenery in sceneries)
            foreach (var batch in scenery.Copies.Batches)
                if (batch.Part.Matter == Matter.Halo) halo.Draw(batch.Part.Shape, batch.Copies.AsSpan(0, batch.Count));
    }

    static Texture2D SoftSpot()
    {
        const int size = 64;
        var rgba = new byte[size * size * 4];
        for (int i = 0; i < size * size; i++)
        {
            int x = i % size, y = i / size;
            float away = MathF.Min(1, new Vector2(x - 31.5f, y - 31.5f).Length() / 31), dense = (1 - away * away) * (1 - away * away);
            rgba.AsSpan(i * 4, 3).Fill(255);
            rgba[i * 4 + 3] = (byte)(255 * dense * (0.82f + 0.18f * MathF.Sin(x * 0.35f) * MathF.Sin(y * 0.31f)));
        }
        return Textures.Load(rgba, size, size, TextureWrap.Clamp);
    }
}
