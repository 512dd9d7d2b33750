using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>What the player wears in the menu, he wears at the wheel.</summary>
sealed class DressedDriver : StreetStage
{
    public DressedDriver() => Step("Look at the driver", robot =>
    {
        PutCar(new(-250, -417), 90);
        Roster.Dressed(robot);
        var at = Car.Object.Position;
        // From the dashboard: from outside the windows mirror the street.
        Look(robot, new(at.X + 0.72f, 1.22f, at.Z - 0.30f), new(at.X - 0.08f, 1.04f, at.Z + 0.36f), "wheel");
    });

    public override void Open()
    {
        Database.Instance.CharacterInfo = new("Character_10", ["Character_0", "Character_10"]);
        Database.Instance.CharacterCustomizationInfos = new()
        {
            ["Character_10"] = new() { characterCurrentItems = { ["CharacterBody"] = "CharacterShirt_7", ["CharacterMask"] = "CharacterMask_10" } },
        };
        base.Open();
    }
}

/// <summary>Some of those whom the player can be, on the pavement before a shop, one of whom tells the others something.</summary>
class DressedStreet : StreetStage
{
    const float Along = 3.1f;

    public DressedStreet() => Step("Stand on the pavement", robot =>
    {
        PutCar(new(-250, -417), 90);
        // She tells the others something.
        foreach (var (who, x, z, turn) in ((int, float, float, float)[])[(0, -247.20f, -409.75f, 130), (1, -246.42f, -409.17f, 148), (12, -245.55f, -409.20f, 172), (7, -244.48f, -409.20f, 212),
            (11, -243.72f, -409.75f, 230)])
            Assets.Load<Template>("Character_" + who)!.Create(null,
                one =>
                {
                    one.LocalPose = new(WorldMap.Instance!.OnGround(new(x + Along, z)), Euler.ToRotation(new(0, turn, 0)), Vector3.One);
                    one.Get<Animator>()!.Controller = PersonMotion.Walking;
                    if (who is 12) one.Get<Animator>()!.SetTrigger("Talking");
                });
        Roster.Dressed(robot);
        Look(robot, new(-245.40f + Along, 1.32f, -412.35f), new(-245.44f + Along, 0.98f, -409.3f), "far", 1);
        // Whoever is seen from near by is made finer.
        Roster.Dressed(robot);
        robot.Picture("people");
    });

    public override void Open()
    {
        // Whoever walks by would stop behind them.
        Database.Instance.IsOpenPublic = false;
        base.Open();
    }
}

/// <summary>The same under street lamps.</summary>
sealed class DressedStreetAtNight : DressedStreet
{
    protected override string Map => Constants.MultiplayerSceneNight;
}
