using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class GardenTests
{
    /// <summary>Hedges and sheds leave the way free that leads from the gate to the house.</summary>
    [Theory, InlineData("bay"), InlineData("ocean")]
    public void One_walks_from_the_street_to_every_door(string world)
    {
        const float aside = 0.4f, step = 0.25f;
        RoadNetwork network = new(Worlds.Of(world));
        int doors = 0;
        foreach (var block in network.Blocks.Where(block => block.Quarter is GardenQuarter { Back: > 0 }))
        {
            Site site = new(network, new(network.Plan), 1);
            new Blocks(site).Fill(block);
            var gates = site.Props.Copies.Where(copy => copy.Model == GardenThings.Gate).ToArray();
            var stoops = site.Props.Copies.Where(copy => copy.Model == GardenThings.Porch || copy.Model == GardenThings.Stoop).ToArray();
            var others = site.Props.Copies.Except([.. gates, .. stoops]).ToArray();
            foreach (var door in stoops)
            {
                doors++;
                var gate = gates.MinBy(gate => Vector3.Distance(gate.Position, door.Position));
                float length = Vector3.Distance(gate.Position, door.Position);
                Assert.InRange(length, 1, 12);
                for (float s = step; s < length - 1; s += step)
                    Assert.Empty(others.Where(copy => Stands(copy, Vector3.Lerp(gate.Position, door.Position, s / length))).Select(copy => $"{((PropKind)copy.Model).Name} at {copy.Position}"));
            }
        }
        Assert.True(doors > 20, $"{doors} doors");

        static bool Stands(Copy copy, Vector3 p)
        {
            var size = ((PropKind)copy.Model).Size;
            if (size.Y == 0 || !Matrix4x4.Invert(copy.Pose, out var own)) return false;
            var at = Vector3.Transform(p with { Y = copy.Position.Y }, own);
            var scale = new Vector3(copy.Pose.M11, copy.Pose.M12, copy.Pose.M13).Length();
            return MathF.Abs(at.X) < size.X / 2 + aside / scale && MathF.Abs(at.Z) < size.Z / 2;
        }
    }
}
