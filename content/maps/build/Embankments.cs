using System.Numerics;

namespace Quarv.Content;

/// <summary>Banks of rivers and canals in a town: trees and benches along a railing, steps down to the water, boats that lie along the wall.</summary>
public sealed class Embankments(Site site)
{
    const float Sea = WorldPlan.WaterLevel, Stairs = 28, Wide = 7, Rise = 0.3f, Tread = 0.34f;

    static readonly Facing Coping = Facing.Plain(0xC9BFAE), Step = Facing.Plain(0xBDB4A2);
    static readonly int[] hulls = [0xF5F4F0, 0x20344E, 0x8C2F28, 0xE6DCC4, 0x2F6B5A, 0xD9A441];

    readonly Random dice = site.Dice;

    public void Line(Vector2 a, Vector2 b, Vector2 outwards, Bank bank, Func<Vector2, float, bool> nearBridge)
    {
        float length = Vector2.Distance(a, b);
        var along = (b - a) / length;
        bool steps = bank == Bank.Steps;
        Vector2 At(float s, float inwards) => a + along * s - outwards * inwards;
        Vector3 Ground(Vector2 p, float up = 0) => site.Mesh.On(p, RoadSizes.KerbHeight + up);
        bool IsStair(float s) => steps && length > 20 && s % Stairs > 8 && s % Stairs < 8 + Wide + 1 && s + Wide < length;
        for (float s = 0; s < length; s += 4)
        {
            float end = MathF.Min(s + 4, length);
            if (nearBridge(At(s, 0.4f), 13) || nearBridge(At(end, 0.4f), 13)) continue;
            site.Detail.Quad(Ground(At(s, 0), 0.02f), Ground(At(end, 0), 0.02f), Ground(At(end, 0.7f), 0.02f), Ground(At(s, 0.7f), 0.02f), Coping);
            if (IsStair(s)) { if (!IsStair(s - 4)) Stair(At(s, 0), along, outwards); }
            else if (length > 4) site.Props.Row(Fences.Railing, Ground(At(s, 0.4f)), Ground(At(end, 0.4f)), 2);
        }
        for (float s = 6; s < length - 4; s += 12)
        {
            if (length < 20 || nearBridge(At(s, 5), 20)) continue;
            if (!IsStair(s)) site.Props.Plant(TreeKind.Plane, Ground(At(s, steps ? 3.4f : 5)), 5.5f + 2 * dice.NextSingle(), dice);
            if ((int)(s / 12) % 2 == 0) site.Props.Add(StreetThings.Bench, Ground(At(s + 4, 2)), MathF.Atan2(outwards.X, outwards.Y));
            else site.Props.Add(StreetLights.Lantern, Ground(At(s + 4, 2)));
        }
        // Few, and alongside, so that the water stays open.
        for (float s = 14; length > 40 && s < length - 12; s += 15)
            if (!nearBridge(At(s, -3), 16) && !IsStair(s) && !IsStair(s - 4) && !IsStair(s + 4) && dice.NextSingle() < (steps ? 0.5f : 0.16f))
                site.Props.Add(dice.Next(3) == 0 && !steps ? PortThings.Trawler : PortThings.Launch, CityMesh.Up(At(s, -2.3f), Sea), MathF.Atan2(along.X, along.Y),
                    0.9f + 0.3f * dice.NextSingle(), hulls[dice.Next(hulls.Length)]);
    }

    /// <summary>Straight down from the bank and on under water, with room to sit.</summary>
    void Stair(Vector2 from, Vector2 along, Vector2 outwards)
    {
        float top = site.Mesh.Ground(from) + RoadSizes.KerbHeight;
        int count = (int)((top - Sea) / Rise) + 2;
        for (int i = 0; i < count; i++)
        {
            float high = top - Rise * i, next = high - Rise;
            Vector2 a = from + outwards * (Tread * i), b = a + along * Wide, c = b + outwards * Tread, d = a + outwards * Tread;
            site.Mesh.Quad(CityMesh.Up(d, high), CityMesh.Up(c, high), CityMesh.Up(b, high), CityMesh.Up(a, high), Step);
            site.Mesh.Drive(CityMesh.Up(a, high), CityMesh.Up(b, high), CityMesh.Up(c, high), CityMesh.Up(d, high), GroundKind.Concrete);
            site.Mesh.Quad(CityMesh.Up(d, next), CityMesh.Up(c, next), CityMesh.Up(c, high), CityMesh.Up(d, high), Coping);
            foreach (var (p, q) in ((Vector2, Vector2)[])[(a, d), (c, b)])
                site.Mesh.Quad(CityMesh.Up(p, Sea - 1), CityMesh.Up(q, Sea - 1), CityMesh.Up(q, high), CityMesh.Up(p, high), Coping);
        }
    }
}
