using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

public static partial class Landmarks
{
    const float JettyLength = 34, JettyWidth = 2.6f, Berth = 7.5f;
    static readonly Facing Planks = Facing.Plain(0x9A7B56), Posts = Facing.Plain(0x6B5540);
    static readonly int[] Hulls = [0xF5F4F0, 0x20344E, 0x8C2F28, 0x3E7A5A, 0xE6DCC4, 0xD9A441], Boards = [0x8E3C2E, 0x3A6C8A, 0xC99A3C, 0x4A7A5C];

    /// <summary>Planks on posts, from the shore over the water, with boats on both sides, and what fishermen need before it.</summary>
    static void Jetty(Site site, Place anchor)
    {
        float heading = anchor.Heading * MathF.PI / 180, deck = MathF.Max(site.Mesh.On(anchor.Position, 0.3f).Y, Sea + 1.1f);
        Vector2 out_ = new(MathF.Sin(heading), MathF.Cos(heading)), right = new(out_.Y, -out_.X);
        var start = anchor.Position - out_ * 3;
        PropPen pen = new(site.Mesh, CityMesh.Up(start, deck), heading);
        for (float z = 0; z < JettyLength; z += 0.6f) pen.Box(0, -0.12f, z, JettyWidth, 0.12f, 0.54f, Planks, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * JettyWidth * 0.4f, -0.34f, JettyLength / 2, 0.16f, 0.22f, JettyLength, Posts, bottom: true);
            for (float z = 3; z < JettyLength; z += 6.2f) pen.Lathe(side * JettyWidth / 2, z, 6, Posts, (0.14f, Sea - 3 - deck), (0.14f, 0.75f), (0, 0.78f));
        }
        site.Block(start + out_ * JettyLength / 2, heading, JettyWidth + 0.3f, JettyLength + 0.6f, Sea - 5, deck);
        for (float z = 15; z < JettyLength; z += Berth)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                if (site.Dice.NextSingle() < 0.15f) continue;
                var boat = site.Dice.Next(5) switch { 0 => PortThings.Trawler, < 3 => PortThings.Yacht, _ => PortThings.Launch };
                site.Props.Add(boat, CityMesh.Up(start + out_ * z + right * (side * 3.1f), Sea), heading + (side > 0 ? MathF.PI : 0),
                    0.75f + 0.2f * site.Dice.NextSingle(), Hulls[site.Dice.Next(Hulls.Length)]);
            }
        Put(StreetLights.Lantern, 2.4f, -2);
        Put(HarbourThings.Rack, -7.5f, -8, 0.2f);
        Put(HarbourThings.Nets, -4.4f, -4);
        Put(HarbourThings.Boxes, 4.6f, -4.5f, 0.3f, Hulls[site.Dice.Next(Hulls.Length)]);
        Put(HarbourThings.Dinghy, 9, -3 + site.Dice.NextSingle(), 0.3f, Hulls[site.Dice.Next(Hulls.Length)]);
        Put(HarbourThings.Dinghy, 11.6f, -4, -0.1f, Hulls[site.Dice.Next(Hulls.Length)]);
        int first = site.Dice.Next(Boards.Length);
        Put(HarbourThings.Hut, 8, -15, 0.1f, Boards[first]);
        Put(HarbourThings.Hut, 13.2f, -16, -0.12f, Boards[(first + 1) % Boards.Length]);
        // From the jetty past both doors, between stones and what grows where nobody walks.
        (float Aside, float Ahead)[] way = [(0, 0.5f), (0.6f, -6), (4, -10.2f), (8.6f, -11.4f), (14, -12.2f)];
        for (int i = 1; i < way.Length; i++)
            for (int k = 0; k < 3; k++) site.Props.Row(HarbourThings.Boardwalk, On(way[i - 1], way[i], k / 3f), On(way[i - 1], way[i], (k + 1) / 3f), 1);
        for (int i = 0; i < 34; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.4f);
            float size = 0.7f + 0.1f * (i * 7 % 9), aside = (i % 2 == 0 ? 8 : 13.2f) + c * (2.2f + 0.06f * i), ahead = -15.6f + s * (2.9f + 0.05f * i);
            if (ahead > -12.8f) continue;
            if (i % 5 == 0) site.Props.Add(CountryThings.Boulder, On((aside, ahead), default, 0), i, 0.35f * size);
            else site.Props.Add(CountryThings.Tuft, On((aside, ahead), default, 0), i, size, i % 3 == 0 ? 0xA8B060 : 0x8E9E52);
        }

        Vector3 On((float Aside, float Ahead) from, (float Aside, float Ahead) to, float part) =>
            site.Mesh.On(start + out_ * float.Lerp(from.Ahead, to.Ahead, part) + right * float.Lerp(from.Aside, to.Aside, part), RoadSizes.KerbHeight);

        void Put(PropKind kind, float aside, float ahead, float turn = 0, int tint = 0xFFFFFF) =>
            site.Props.Add(kind, site.Mesh.On(start + out_ * ahead + right * aside, RoadSizes.KerbHeight), heading + turn, 1, tint);
    }
}
