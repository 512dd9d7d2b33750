using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class DoorTests
{
    const float Even = 0.2f, Aside = 0.4f;

    /// <summary>Doors are painted on walls, and stairs built before them.</summary>
    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void Whoever_opens_a_door_finds_ground_or_stairs(string world)
    {
        RoadNetwork network = new(Worlds.Of(world));
        SignBook signs = new(network.Plan);
        Model[] stairs = [HouseParts.Step, GardenThings.Stoop, GardenThings.Porch];
        List<string> faults = [.. network.Blocks.AsParallel().AsOrdered().SelectMany((block, i) =>
        {
            Site site = new(network, signs, i);
            new Blocks(site).Fill(block);
            Vector3[] built = [.. site.Props.Copies.Where(copy => stairs.Contains(copy.Model)).Select(copy => copy.Position)];
            return site.Mesh.Chunks.Where(chunk => chunk.Matter == Matter.Cell).SelectMany(Entrances).SelectMany(wall => Faults(wall, site, built)).ToArray();
        })];
        Assert.True(faults.Count == 0, $"{faults.Count} faults\n{string.Join("\n", faults.Take(30))}");
    }

    /// <summary>Their lower corners, how many cells lie between, and which picture they show; -1 where each cell picks its own.</summary>
    static IEnumerable<(Vector3 Left, Vector3 Right, int Cells, int Picture)> Entrances(Chunk chunk)
    {
        for (int i = 0; i < chunk.Indexes.Count; i += 3)
        {
            Vertex left = chunk.Vertices[chunk.Indexes[i]], right = chunk.Vertices[chunk.Indexes[i + 1]];
            if (left.Parameters.Y == (int)CellRow.Entrance && left.Texture.Y == 0 && right.Texture.Y == 0)
                yield return (left.Position, right.Position, (int)MathF.Round(right.Texture.X - left.Texture.X), left.Parameters.Z < 0 ? (int)(-left.Parameters.Z - 0.99f) : -1);
        }
    }

    static IEnumerable<string> Faults((Vector3 Left, Vector3 Right, int Cells, int Picture) wall, Site site, Vector3[] stairs)
    {
        if (wall.Picture is not (-1 or 1 or 5)) yield break;
        Vector3 outwards = 0.7f * Vector3.Normalize(Vector3.Cross(Vector3.UnitY, wall.Right - wall.Left));
        for (int i = 0; i < wall.Cells; i++)
        {
            Vector3 door = Vector3.Lerp(wall.Left, wall.Right, (i + 0.5f) / wall.Cells), before = door + outwards;
            float high = door.Y - site.Mesh.Ground(new(before.X, before.Z)) - RoadSizes.KerbHeight;
            if (high > Even && !Array.Exists(stairs, step => Vector2.Distance(new(step.X, step.Z), new(door.X, door.Z)) < Aside + high && MathF.Abs(step.Y - door.Y) < 2))
                yield return $"a door {high:0.00} m over the ground at {door:0.0}";
        }
    }
}
