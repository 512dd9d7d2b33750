using System.Numerics;

namespace Quarv.Content;

public static partial class Landmarks
{
    const float JettyLength = 42, JettyWidth = 2.6f, Berth = 7.8f, FromWater = 3, Plank = 0.3f;
    static readonly Facing[] Planks = [Facing.Plain(0x9A7F5C), Facing.Plain(0x8E7554), Facing.Plain(0xA48A66)];
    static readonly Facing Posts = Facing.Plain(0x6B5540);
    static readonly int[] Hulls = [0xF5F4F0, 0x20344E, 0x8C2F28, 0x3E7A5A, 0xE6DCC4, 0xD9A441], Boards = [0x8E3C2E, 0x3A6C8A, 0xC99A3C, 0x4A7A5C];

    /// <summary>What lies before a jetty: metres to its right and ahead.</summary>
    static readonly (PropKind Kind, Vector2 At, float Turn)[] yard =
        [(StreetLights.Lantern, new(2.4f, -2), 0), (HarbourThings.Rack, new(-7.5f, -8), 0.2f), (HarbourThings.Nets, new(-9, -3), 0.1f), (HarbourThings.Boxes, new(5, -5), 0)];

    /// <summary>Planks on posts, from the shore over the water, with boats on both sides, and what fishermen need before it.</summary>
    static void Jetty(Site site, Place anchor)
    {
        float heading = anchor.Heading * MathF.PI / 180, deck = MathF.Max(site.Mesh.On(anchor.Position, 0.3f).Y, Sea + 1.1f);
        Vector2 out_ = new(MathF.Sin(heading), MathF.Cos(heading)), right = new(out_.Y, -out_.X);
        var start = Aside(anchor, default);
        PropPen pen = new(site.Mesh, CityMesh.Up(start, deck), heading);
        for (int i = 0; i < JettyLength / Plank; i++) pen.Box(0, -0.09f, i * Plank, JettyWidth + 0.05f * (i * 5 % 3 - 1), 0.09f, Plank - 0.04f, Planks[i * 7 % 5 % Planks.Length], bottom: true);
        // Water between them would break into dashes from afar.
        pen.Box(0, -0.11f, JettyLength / 2, JettyWidth - 0.2f, 0.07f, JettyLength, Posts, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * JettyWidth * 0.4f, -0.34f, JettyLength / 2, 0.16f, 0.22f, JettyLength, Posts, bottom: true);
            for (float z = 3; z < JettyLength; z += 6.2f) pen.Lathe(side * JettyWidth / 2, z, 6, Posts, (0.14f, Sea - 3 - deck), (0.14f, 0.75f), (0, 0.78f));
        }
        site.Block(start + out_ * JettyLength / 2, heading, JettyWidth + 0.3f, JettyLength + 0.6f, Sea - 5, deck);
        // Keels need water under them, also at the end that lies nearer to the shore.
        const float half = 3.9f, draught = 1.1f;
        float from = 10;
        while (from < JettyLength && site.Mesh.Ground(start + out_ * (from - half)) > Sea - draught) from++;
        for (float z = from; z < JettyLength; z += Berth)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                if (site.Dice.NextSingle() < 0.15f) continue;
                var boat = site.Dice.Next(5) switch { 0 => PortThings.Trawler, < 3 => PortThings.Yacht, _ => PortThings.Launch };
                site.Props.Add(boat, CityMesh.Up(start + out_ * z + right * (side * 3.1f), Sea), heading + (side > 0 ? MathF.PI : 0),
                    0.75f + 0.2f * site.Dice.NextSingle(), Hulls[site.Dice.Next(Hulls.Length)]);
            }
        foreach (var (kind, at, turn) in yard) Put(kind, at, turn, Hulls[site.Dice.Next(1, 4)]);
        DrawUp(site, Aside(anchor, new(9.4f, -2.6f)), heading + 0.5f, 0.16f, Hulls[site.Dice.Next(Hulls.Length)]);
        DrawUp(site, Aside(anchor, new(12.4f, -3.2f)), heading - 0.15f, -0.13f, Hulls[site.Dice.Next(Hulls.Length)]);
        int first = site.Dice.Next(Boards.Length);
        Put(HarbourThings.Hut, new(8, -15), 0.1f, Boards[first]);
        Put(HarbourThings.Hut, new(13.2f, -16), -0.12f, Boards[(first + 1) % Boards.Length]);
        Boardwalk.Lay(site, BoardwalkOf(anchor), deck);
        for (int i = 0; i < 34; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            float size = 0.7f + 0.1f * (i * 7 % 9);
            Vector2 at = new((i % 2 == 0 ? 8 : 13.2f) + cos * (2.2f + 0.06f * i), -15.6f + sin * (2.9f + 0.05f * i));
            if (at.Y > -12.8f) continue;
            if (i % 5 == 0) Put(StoneThings.Boulder, at, i, 0xFFFFFF, 0.35f * size);
            else Put(CountryThings.Tuft, at, i, i % 3 == 0 ? 0xA8B060 : 0x8E9E52, size);
        }
        foreach (var at in Draft.Points((3.6f, -16.5f), (10.7f, -19.3f), (17, -17.8f))) site.Props.Plant(TreeKind.Bush, site.Mesh.On(Aside(anchor, at), RoadSizes.KerbHeight), 1.1f + site.Dice.NextSingle(), site.Dice);

        void Put(PropKind kind, Vector2 at, float turn, int tint, float size = 1) => site.Props.Add(kind, site.Mesh.On(Aside(anchor, at), RoadSizes.KerbHeight), heading + turn, size, tint);
    }

    /// <summary>Drawn up on the sand, a rowing boat lies on its bilge.</summary>
    public static void DrawUp(Site site, Vector2 at, float heading, float lean, int tint)
    {
        var lies = CityMesh.Lying(site.Mesh.Ground, at, heading);
        site.Props.Add(HarbourThings.Dinghy, Matrix4x4.CreateRotationZ(lean) * Matrix4x4.CreateTranslation(0, -0.06f, 0) * lies, tint);
        site.Props.Add(HarbourThings.Trough, lies, Tideline.Ground(site.Plan, site.Mesh.Ground, at));
    }

    /// <summary>So many metres to the right of where a jetty begins, and ahead of it.</summary>
    static Vector2 Aside(Place jetty, Vector2 away)
    {
        var (sin, cos) = MathF.SinCos(jetty.Heading * MathF.PI / 180);
        Vector2 ahead = new(sin, cos), right = new(cos, -sin);
        return jetty.Position + right * away.X + ahead * (away.Y - FromWater);
    }

    /// <summary>From a jetty past the doors of the huts behind it.</summary>
    public static Vector2[] BoardwalkOf(Place jetty) => [.. Draft.Points((0, 0), (0.4f, -5.6f), (5, -10.4f), (11, -11.6f), (17.5f, -12.4f)).Select(p => Aside(jetty, p))];

    /// <summary>The ground on which fishermen work.</summary>
    public static Vector2[] YardOf(Place jetty) => [.. Draft.Box(-11, -21, 20, 0).Select(p => Aside(jetty, p))];

    /// <summary>Whether something stands there.</summary>
    public static bool IsTaken(Place jetty, Vector2 p) => Array.Exists(yard, thing => Vector2.Distance(Aside(jetty, thing.At), p) < 0.5f + MathF.Max(thing.Kind.Size.X, thing.Kind.Size.Z) / 2);
}
