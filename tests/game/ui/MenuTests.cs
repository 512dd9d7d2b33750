using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Tests;

/// <summary>The real main menu, worked as a player does.</summary>
public sealed class MenuTests : InterfaceTest
{
    public MenuTests()
    {
        Catalogue.Fill();
        _ = Scenes.Load(Constants.Menu);
        Player.Wait(1);
    }

    static List<string> Cards() => [.. Scenes.FindAll<SceneObject>().Where(place => GameScenes.Maps.Any(map => map.SceneName == place.Name))
        .Select(place => place.Name)];

    [Fact]
    public void Free_driving_shows_every_map_again_and_again_on_the_same_cards()
    {
        string[] maps = GameScenes.Maps.Select(map => map.SceneName).ToArray();
        var pooler = ObjectPooler.Instance!;
        for (int visit = 0; visit < 3; visit++)
        {
            Player.Click(Robot.Find<Button>("Play"));
            Player.Wait();
            Player.Click(Robot.Find<Button>("Free"));
            Player.Wait();
            Assert.Equal(maps, Cards());
            Player.Press(KeyboardKey.Escape);
            Player.Wait();
            Assert.Empty(Cards());
            Player.Press(KeyboardKey.Escape);
            Player.Wait();
        }
        Assert.Equal(8, pooler.Object.Children.Count);
    }

    [Fact]
    public void A_way_that_comes_later_says_so_and_leads_nowhere()
    {
        Player.Click(Robot.Find<Button>("Clan"));
        Player.Wait(1);
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text.Key.Contains("not open yet"));
        Assert.Null(MenuPage.Top);
    }
}
