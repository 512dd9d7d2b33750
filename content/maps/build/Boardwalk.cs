using System.Numerics;

namespace Quarv.Content;

/// <summary>Planks over soft sand, fanned evenly round its bends.</summary>
static class Boardwalk
{
    const float Half = 0.8f, Plank = 0.21f, Gap = 0.012f, Thick = 0.05f;

    static readonly Facing[] woods = [.. new[] { 0xB39A76, 0xA88F6C, 0xBCA584, 0xA08868, 0xB0A088 }.Select(colour => Facing.Plain(colour))];
    static readonly Facing ends = Facing.Plain(0x7E6A50), bearers = Facing.Plain(0x4E4234), joints = Facing.Plain(0x86735A);

    /// <param name="from">How high its first plank lies.</param>
    public static void Lay(Site site, Vector2[] corners, float from)
    {
        // Where planks meet, as a soft curve.
        var line = Softened([.. Enumerable.Range(0, (int)(Lines.Length(corners) / Plank) + 1).Select(i => Lines.At(corners, i * Plank).Position)]);
        int count = line.Length - 1;
        Vector2[] right = [.. Enumerable.Range(0, count + 1).Select(i => Vector2.Normalize(line[Math.Min(i + 1, count)] - line[Math.Max(i - 1, 0)])).Select(way => new Vector2(way.Y, -way.X))];
        // How high both ends of each lie.
        var tops = Softened([.. line.Select((at, i) => new Vector2(site.Mesh.Ground(at - Half * right[i]), site.Mesh.Ground(at + Half * right[i])))]);

        for (int i = 0; i < count; i++)
        {
            var wood = woods[(i * 3 + i / 5 * 2) % woods.Length];
            var gap = Gap * Vector2.Normalize(line[i + 1] - line[i]);
            Vector3 a = At(i, 0, gap), b = At(i, 1, gap), c = At(i + 1, 1, -gap), d = At(i + 1, 0, -gap), thick = new(0, Thick, 0), deep = new(0, 0.3f, 0), under = new(0, 0.012f, 0);
            site.Detail.Quad(a, b, c, d, wood);
            site.Detail.Quad(b - thick, c - thick, c, b, ends);
            site.Detail.Quad(d - thick, a - thick, a, d, ends);
            // What carries them shows at both sides; dark gaps would break into dashes from afar.
            Vector3 p = At(i, 0, default) - under, q = At(i, 1, default) - under, r = At(i + 1, 1, default) - under, s = At(i + 1, 0, default) - under;
            site.Detail.Quad(p, q, r, s, joints);
            site.Detail.Quad(q - deep, r - deep, r - thick, q - thick, bearers);
            site.Detail.Quad(s - deep, p - deep, p - thick, s - thick, bearers);
            site.Mesh.Drive(p, q, r, s, GroundKind.Concrete);
        }

        Vector3 At(int i, int side, Vector2 on)
        {
            float top = tops[i][side] + RoadSizes.KerbHeight + 0.09f;
            return CityMesh.Up(line[i] + (side * 2 - 1) * Half * right[i] + on, float.Lerp(from, top, Draft.Smooth(i * Plank / 4)));
        }
    }

    /// <summary>Each is the mean of those round it; the ends stay.</summary>
    static Vector2[] Softened(Vector2[] all)
    {
        const int reach = 11;
        return [.. all.Select((_, i) =>
        {
            int near = Math.Min(reach, Math.Min(i, all.Length - 1 - i));
            return all[(i - near)..(i + near + 1)].Aggregate(Vector2.Add) / (2 * near + 1);
        })];
    }
}
