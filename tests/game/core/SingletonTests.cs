using Quarv.Engine;

namespace Quarv.Tests;

public class SingletonTests : WorldTest
{
    sealed class Manager : SingletonBehaviour<Manager>;
    sealed class Achievements : PersistentSingleton<Achievements>;
    sealed class Place : MultipleBehaviour<Place>;
    sealed class Prices : SingletonDataAsset<Prices>;
    sealed class Missing : SingletonDataAsset<Missing>;

    [Fact]
    public void Of_two_managers_in_a_scene_the_last_one_stays()
    {
        Scenes.Define("Two", scene =>
        {
            scene.Add("First").Add<Manager>();
            scene.Add("Last").Add<Manager>();
        });
        Assert.Null(Manager.Instance);
        Scenes.Load("Two");
        World.Frame();
        Assert.Equal("Last", Manager.Instance!.Object.Name);
        Assert.Single(Scenes.Active.Roots);

        var later = new SceneObject("Later").Add<Manager>();
        Assert.Same(later, Manager.Instance);
        later.Object.DestroyNow();
        Assert.Equal("Last", Manager.Instance!.Object.Name);
    }

    [Fact]
    public void A_lasting_manager_survives_scene_changes_from_its_first_use_on()
    {
        Scenes.Define("Next", _ => { });
        var unasked = new SceneObject("Unasked").Add<Achievements>();
        Scenes.Load("Next");
        World.Frame();
        Assert.Null(unasked.Live());

        var made = Achievements.Instance;
        Scenes.Load("Next");
        World.Frame();
        Assert.Same(made, Achievements.Instance);
        Assert.Equal("Achievements", made.Object.Name);
    }

    [Fact]
    public void The_set_of_a_kind_holds_those_that_live()
    {
        var first = new SceneObject("First").Add<Place>();
        var second = new SceneObject("Second").Add<Place>();
        first.Object.DestroyNow();
        Assert.Equal([second], Place.Instances);
    }

    [Fact]
    public void The_one_data_asset_is_found_in_the_catalogue()
    {
        Assets.Add("Data/Prices", () => new Prices());
        Assert.Same(Assets.Load<Prices>("Data/Prices"), Prices.Instance);
        Assert.Null(Missing.Instance);
    }

    [Fact]
    public void An_earned_item_is_kept_by_its_kind_and_number()
    {
        new FlexibleItems<string> { earned = true }.SaveToPrefstore("sound", 3);
        FlexibleItems<string> third = new(), fourth = new() { earned = true };
        third.LoadFromPrefstore("sound", 3);
        fourth.LoadFromPrefstore("sound", 4);
        Assert.Equal((true, false, 1), (third.earned, fourth.earned, Prefstore.GetInt("sound3")));
    }
}
