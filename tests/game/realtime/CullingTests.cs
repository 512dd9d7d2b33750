using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public class CullingTests : WorldTest
{
    [Fact]
    public void Two_who_see_each_other_hear_each_other_and_most_of_the_city_is_silent()
    {
        var areas = RoomnetNetworkCulling.AreasOf(Worlds.Of("ocean"));
        Random dice = new(4);
        double open = 0;
        for (int i = 0; i < 60; i++)
        {
            var place = areas[dice.Next(areas.Length)] + new Vector3(dice.Next(-300, 300), 0, dice.Next(-300, 300));
            var (sin, cos) = MathF.SinCos(i);
            var near = place + new Vector3(sin, 0, cos) * 250;
            var (self, other) = (new SceneObject("Self").Add(new RoomnetNetworkCulling { Areas = areas }), new SceneObject("Other").Add(new RoomnetNetworkCulling { Areas = areas }));
            self.Move(place);
            other.Move(near);
            Assert.Contains(other.MyArea, self.Heard);
            open += self.Heard.Count / (double)areas.Length / 60;
        }
        Assert.InRange(open, 0.05, 0.5);
    }
}
