using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class SnowmanTests : DrivingTest
{
    readonly List<int> told = [];

    SceneObject Set(int number, float ahead)
    {
        SceneObject snowman = new($"Snowman {number}") { Position = new(0, 0, ahead) };
        snowman.Add(new SphereCollider { Center = new(0, 1, 0), Radius = 1.3f, Trigger = true });
        snowman.Add(new FindCarController { snowID = number, Found = told.Add });
        return snowman;
    }

    [Fact]
    public void Each_one_counts_once_beside_those_that_were_found_meanwhile()
    {
        Database.Instance.FindCarReward2 = [1];
        var (fifth, seventh) = (Set(5, 8), Set(7, 18));
        // Another computer of the player has found one, too.
        Database.Instance.FindCarReward2 = [1, 2];
        Roll(60);
        Run(2);
        Assert.Equal([1, 2, 5, 7], Database.Instance.FindCarReward2);
        Assert.Equal([3, 4], told);
        Assert.False(fifth.Active || seventh.Active);
        Assert.Empty(FindCarController.HiddenIn(Constants.SFDay));
        Assert.Equal([10], FindCarController.HiddenIn(Constants.OffroadTrack_02));
    }

    [Fact]
    public void Whoever_has_found_all_takes_the_snowmobile_once()
    {
        var save = Database.Instance;
        save.FindCarReward2 = [.. Enumerable.Range(1, 9)];
        FindCarMenuController.TakeFindCar();
        Assert.DoesNotContain("snowmobile", save.Cars);
        save.FindCarReward2 = [.. Enumerable.Range(1, 10)];
        FindCarMenuController.TakeFindCar();
        Assert.Equal((true, "snowmobile"), (save.CarControl("snowmobile"), save.CurrentCar));
        var records = save.CarCustomizationInfos;
        records["snowmobile"].currentWrap = 3;
        save.CarCustomizationInfos = records;
        FindCarMenuController.TakeFindCar();
        Assert.Equal((3, false), (save.CarCustomizationInfos["snowmobile"].currentWrap, FindCarMenuController.MayTake));
    }
}

public sealed class PumpkinTests : DrivingTest
{
    [Fact]
    public void Ten_stand_at_most_each_on_a_place_of_its_own_and_a_collected_one_frees_its_place()
    {
        Template pumpkin = new("Pumpkin", place => place.Add(new SphereCollider { Radius = 1.2f, Trigger = true }));
        Vector3[] places = [.. Enumerable.Range(0, 14).Select(i => new Vector3(50, 0, i * 30))];
        var city = new SceneObject("City").Add(new PumpkinSystemController { nodes = [.. places], blueprint = pumpkin });
        int collected = 0;
        PumpkinCollide.Collected += _ => collected++;
        Run(1.1f);
        Assert.Equal(1, city.currentPumpkinCount);
        Run(60);
        var standing = Scenes.FindAll<PumpkinCollide>();
        Assert.Equal((10, 10, 4), (city.currentPumpkinCount, standing.Select(one => one.node).Distinct().Count(), city.nodes.Count));
        car.Rigid.Teleport(standing[0].node + new Vector3(0, VHC_CarControllerV3.RootHeight, 0), Quaternion.Identity);
        Run(0.3f);
        // The next one comes at once, and elsewhere.
        Assert.Equal((10, 1), (city.currentPumpkinCount, collected));
        Assert.Contains(standing[0].node, city.nodes);
    }

    [Fact]
    public void Too_few_places_break_nothing()
    {
        var city = new SceneObject("City").Add(new PumpkinSystemController { nodes = [default, new(9, 0, 9)], blueprint = new("Pumpkin", _ => { }) });
        Run(20);
        Assert.Equal((2, 0), (city.currentPumpkinCount, city.nodes.Count));
    }
}
