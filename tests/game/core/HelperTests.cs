using Quarv.Engine;

namespace Quarv.Tests;

public class HelperTests : WorldTest
{
    [Fact]
    public void Values_are_taken_from_an_array_one_by_one()
    {
        Assert.Equal([1, 2, 3], new[] { 1, 2, 2, 3 }.Remove(2, 4));
        Assert.Equal([1, 2, 3], new[] { 1 }.Add(2, 3));
    }

    [Fact]
    public void Random_picks_lose_and_repeat_nothing()
    {
        int[] all = [.. Enumerable.Range(0, 50)];
        Assert.Equal(all, all.GetRandom(50).Order());
        Assert.Equal(7, all.GetRandom(7).Distinct().Count());
        Assert.Equal(all, all.ToList().Shuffled().Order());
        var mixed = EnumerableExtension.Shuffle(all);
        Assert.NotEqual(mixed.ToArray(), mixed.ToArray());
        Assert.Empty(Array.Empty<int>().GetRandom(3));
    }

    [Fact]
    public void Common_items_occur_in_every_list() =>
        Assert.Equal([2, 3], CustomExtensions.GetCommonItems([1, 2, 2, 3], [3, 2], [2, 3, 4]).Order());

    [Fact]
    public void A_map_takes_the_newer_value()
    {
        Dictionary<string, int> map = new() { ["a"] = 1 };
        Assert.False(map.AddOrChange("a", 2));
        map.AddRange(new Dictionary<string, int> { ["a"] = 3, ["b"] = 4 });
        Assert.Equal((3, 4), (map["a"], map["b"]));
    }

    [Theory]
    [InlineData(1, 60, 10)]
    [InlineData(0, 60, 0)]
    [InlineData(0.5f, 2.5f, 8.75f)]
    [InlineData(0.5f, 0, 0)]
    public void A_movement_covers_a_share_of_the_rest_in_each_step(float speed, float steps, float end)
    {
        var thing = new SceneObject("Thing");
        var running = thing.Add<TickerContainer>().Run(CustomExtensions.PositionLerpAnimation(thing, new(10, 0, 0), steps, speed));
        World.Run(2);
        Assert.False(running.Running);
        Assert.Equal(end, thing.LocalPosition.X, 3);
    }

    [Fact]
    public void A_movement_of_something_destroyed_ends_quietly()
    {
        var host = new SceneObject("Host").Add<TickerContainer>();
        var thing = new SceneObject("Thing");
        var running = host.Run(CustomExtensions.PositionLerpAnimation(thing, new(10, 0, 0), 60, 0.1f));
        thing.Destroy();
        World.Run(0.1f);
        Assert.False(running.Running);
    }

    [Fact]
    public void Removing_a_component_that_is_not_there_is_logged()
    {
        new SceneObject("Empty").RemoveComponent<TickerContainer>(immedia: true);
        Assert.Equal(["Component is null"], TakeErrors());
    }

    [Fact]
    public void Things_are_found_by_kind_and_short_name()
    {
        Assets.Add("Sprites/AvatarSprites/901", () => new StringVariable());
        Assets.Add("Sprites/Common/test night", () => new StringVariable());
        Assert.Same(Assets.Load<StringVariable>("Sprites/AvatarSprites/901"), ResourceHandler.Get<StringVariable>(RT.IconSpr, "900"));
        Assert.NotNull(ResourceHandler.Get<StringVariable>(RT.CommonSpr, "test night"));
        Assert.Null(ResourceHandler.Get<IntVariable>(RT.CommonSpr, "test night"));
        Assert.Equal("1", ResourceHandler.CheckIfIcon(RT.IconSpr, "first"));
    }
}
