using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>The land round a church that stands apart: ways of gravel, graves in rows, and a wall that is open before its door.</summary>
sealed class GodsAcre(Site site)
{
    const float Gate = 3.4f, Nave = 8, Door = -12.5f, Choir = 28.5f, Walk = 1.3f;

    readonly Random dice = site.Dice;

    public void Build(PathsD area)
    {
        site.Mesh.Floor(area, Paving.Lawn);
        if (site.Plan.Anchors.FirstOrDefault(place => place.Kind == "Church" && area.Contains(place.Position)) is not { } church) return;
        float heading = church.Heading * MathF.PI / 180;
        Vector2 forward = new(MathF.Sin(heading), MathF.Cos(heading)), right = new(forward.Y, -forward.X);
        // From the street to the door, and round the walls.
        var round = Box(-Nave - 2 * Walk, Door - 2, Nave + 2 * Walk, Choir + 2 * Walk).Minus(Box(-Nave, Door + 3, Nave, Choir));
        site.Detail.Floor(round.Plus(Box(-Gate + 1, -60, Gate - 1, Door)).Within(area), Paving.Path, RoadSizes.KerbHeight + 0.03f);
        Vector2[][] room = [.. area.Grow(-6).Select(path => path.ToVectors())];
        // In short rows, as families lie together.
        for (float x = 14.5f; x < 40; x += 4.6f)
            for (float z = Door; z < 60; z += 2.4f)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    if (Worn.At(At(side * x, z), 6, 21) > -0.1f) Grave(At(side * (x + 0.5f * dice.NextSingle()), z + 0.4f * dice.NextSingle()), side);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            site.Props.Add(StreetThings.Bench, On(At(side * (Gate + 1.6f), Door - 3)), heading - side * MathF.PI / 2);
        foreach (var ring in area.Grow(-0.7)) Wall(ring.ToVectors());
        foreach (var ring in area.Grow(-3.4)) Trees([.. ring.ToVectors(), ring[0].ToVector()]);

        Vector2 At(float x, float z) => church.Position + right * x + forward * z;
        PathsD Box(float x0, float z0, float x1, float z1) => Polygons.Area([At(x0, z0), At(x1, z0), At(x1, z1), At(x0, z1)]);
        bool IsWay(Vector2 p) => MathF.Abs(Vector2.Dot(p - church.Position, right)) < Gate && Vector2.Dot(p - church.Position, forward) < Door;

        void Grave(Vector2 p, int side)
        {
            if (!Lines.Encloses(room, p)) return;
            float turn = side * MathF.PI / 2 + 0.12f * (dice.NextSingle() - 0.5f), size = 0.85f + 0.3f * dice.NextSingle();
            int colour = Gardens.Blossoms[dice.Next(Gardens.Blossoms.Length)];
            site.Props.Add(GardenThings.Graves[dice.Next(3) / 2], On(p), heading + turn, size, colour);
        }

        void Wall(Vector2[] ring)
        {
            const float piece = 1.6f;
            for (int i = 0; i < ring.Length; i++)
            {
                Vector2 a = ring[i], b = ring[(i + 1) % ring.Length];
                int parts = Math.Max(1, (int)MathF.Round(Vector2.Distance(a, b) / piece));
                for (int k = 0; k < parts; k++)
                {
                    Vector2 p = Vector2.Lerp(a, b, k / (float)parts), q = Vector2.Lerp(a, b, (k + 1f) / parts);
                    if (!IsWay((p + q) / 2)) site.Props.Row(Fences.DryWall, On(p), On(q), piece);
                }
            }
        }

        void Trees(Vector2[] ring)
        {
            const float apart = 9;
            for (float along = 0; along < Lines.Length(ring) - apart / 2; along += apart)
                if (Lines.At(ring, along).Position is var p && MathF.Abs(Vector2.Dot(p - church.Position, right)) > 10)
                    site.Props.Plant(TreeKind.Plane, On(p), 6.5f + 2.5f * dice.NextSingle(), dice);
        }
    }

    Vector3 On(Vector2 p) => site.Mesh.On(p, RoadSizes.KerbHeight);
}
