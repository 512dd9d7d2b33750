using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A shared city, alone in it, on the forecourt of a shop.</summary>
abstract class ShopStage : TwoCars
{
    const string Shop = "EarningMoneyShop2";

    /// <summary>What lies in the till at the start; none for a stranger.</summary>
    protected virtual int? Till => null;

    public override void Open() => Step("stop there", robot =>
    {
        Equip = () =>
        {
            Database.Instance.Cash = 12_000_000;
            if (Till is { } sum) Database.Instance.EarningMoneyInfo = new() { [Shop] = sum, ["EarningMoneyShop4"] = sum / 2 };
        };
        Join(robot, "City", Constants.MultiplayerSceneDay);
        PlayFor(robot, 2);
        Meet(robot);
    });

    protected virtual void Meet(Robot robot)
    {
        var map = WorldMap.Instance!;
        var ring = Scenes.FindAll<EarningMoneyNPCTriggerController>().First(shop => shop.shopID == Shop).Object;
        var place = map.OnGround(new(ring.Position.X, ring.Position.Z)) + new Vector3(0, VHC_CarControllerV3.RootHeight + 0.2f, 0);
        ThisPlayer.Car!.StandAt(place, ring.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.5f));
        Until(robot, () => EarningMoneyNPCTriggerController.Current is not null, "the keeper");
        PlayFor(robot, 2);
    }
}

/// <summary>A price that one drives for, for a long time.</summary>
sealed class ShopForSale : ShopStage;

/// <summary>The server has closed it: nobody pays for what earns nothing, and its owner reads why.</summary>
sealed class ShopClosed : ShopStage
{
    protected override int? Till => 24_500;

    protected override void Meet(Robot robot)
    {
        ExternalDatabase.Instance.infosFromServer = new() { ["earning_money_system"] = """{"elsewhere":["EarningMoneyShop2"]}""" };
        base.Meet(robot);
        robot.Picture("owner");
        robot.Press(KeyboardKey.Escape);
        PlayFor(robot, 0.5);
        Database.Instance.EarningMoneyInfo = [];
        Leave(robot);
        base.Meet(robot);
    }

    static void Leave(Robot robot)
    {
        var car = ThisPlayer.Car!;
        car.StandAt(car.Object.Position + new Vector3(40, 1, 0), car.Object.Rotation);
        PlayFor(robot, 1);
    }
}

/// <summary>The keeper bows, and the ring is the owner's.</summary>
sealed class ShopBought : ShopStage
{
    protected override void Meet(Robot robot)
    {
        base.Meet(robot);
        robot.Click(Robot.Find<Button>("Accept"));
        PlayFor(robot, 0.6);
        robot.Picture("price");
        robot.Click(Robot.Find<Button>("Buy"));
        PlayFor(robot, 1.3);
        if (Database.Instance.EarningMoneyInfo.Count != 1) throw new InvalidOperationException("The shop was not sold.");
    }
}

/// <summary>The tills are emptied by their owner.</summary>
sealed class ShopTill : ShopStage
{
    protected override int? Till => 24_500;

    protected override void Meet(Robot robot)
    {
        base.Meet(robot);
        robot.Picture("full");
        robot.Click(Robot.Find<Button>("Accept"));
        PlayFor(robot, 1.2);
    }
}

/// <summary>What waits in the tills, on the road.</summary>
sealed class ShopSum : ShopStage
{
    protected override int? Till => 66_000;
    protected override void Meet(Robot robot) => PlayFor(robot, 2);
}
