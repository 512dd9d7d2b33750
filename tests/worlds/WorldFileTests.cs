using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class WorldFileTests
{
    [Fact]
    public void Things_come_back_from_the_disk_as_they_were()
    {
        PropKind tent = new("tent", new ModelPart(Matter.Leaves, new([new Vertex()], [0, 0, 0]), 5, 60)) {
            Size = new(1, 2, 3), Mass = 40, IsSoft = true, HasCrown = true, Veil = (Vector3.One, 2 * Vector3.One), Lamp = new(Vector3.UnitY, Vector3.One, 5), Feet = [(1, 2, 0.3f, 0.4f)] };
        MemoryStream file = new();
        WorldFile.Write(new(file), tent);
        file.Position = 0;
        var read = WorldFile.ReadKind(new(file));
        foreach (var property in typeof(PropKind).GetProperties().Where(property => property.PropertyType != typeof(IReadOnlyList<ModelPart>)))
            Assert.Equal(property.GetValue(tent), property.GetValue(read));
        Assert.Equal(tent.Parts.Select(part => (part.Matter, part.From, part.To)), read.Parts.Select(part => (part.Matter, part.From, part.To)));
    }
}
