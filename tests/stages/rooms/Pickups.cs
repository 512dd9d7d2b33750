using System.Numerics;

namespace Quarv.Stages;

/// <summary>Money on a street of a shared city, seen and driven through.</summary>
sealed class Pickups : TwoCars
{
    public override bool Sounds => true;

    public override void Open() => Step("Find money", robot =>
    {
        Join(robot, "City", Constants.MultiplayerSceneDay);
        PickupItemRmn? money = null;
        Until(robot, () => (money = PickupItemManager.Instance!.cashObjects.FirstOrDefault(item => item.itemChildObject.Active)) is not null, "the money");
        int before = Database.Instance.Cash;
        var road = WorldMap.Instance!.NearestRoad(money!.Object.Position)!.Value;
        var way = Vector3.Transform(Vector3.UnitZ, road.Rotation);
        var car = ThisPlayer.Car!;
        Vector3 At(float back) => WorldMap.Instance!.OnGround(new(money.Object.Position.X - way.X * back, money.Object.Position.Z - way.Z * back));
        foreach (float back in (float[])[45, 14])
        {
            car.StandAt(At(back) + new Vector3(0, VHC_CarControllerV3.RootHeight + 0.2f, 0), road.Rotation);
            PlayFor(robot, 1);
            robot.Picture($"from-{back}");
        }
        car.Rigid.Velocity = way * 12;
        Until(robot, () => !money.itemChildObject.Active, "the find");
        PlayFor(robot, 0.25);
        robot.Picture("found");
        PlayFor(robot, 0.6);
        if (Database.Instance.Cash <= before) throw new InvalidOperationException("It was not paid.");
    });
}
