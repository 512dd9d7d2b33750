using System.Numerics;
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

/// <summary>Some of those whom the player can be, on the pavement among everybody else.</summary>
class DressedStreet : StreetStage
{
    public DressedStreet() => Step("Stand on the pavement", robot =>
    {
        PutCar(new(-250, -417), 90);
        int[] who = [15, 7, 1, 12, 13];
        for (int i = 0; i < who.Length; i++)
        {
            var place = WorldMap.Instance!.OnGround(new(-248.7f + i * 1.1f, -409.4f - i % 2 * 0.4f));
            Assets.Load<Template>("Character_" + who[i])!.Create(null, one => one.LocalPose = new(place, Euler.ToRotation(new(0, 160 + i * 12, 0)), Vector3.One));
        }
        Roster.Dressed(robot);
        Look(robot, new(-246.5f, 1.55f, -412.9f), new(-246.5f, 0.95f, -409.3f), "far", 1);
        // Whoever is seen from near by is made finer.
        Roster.Dressed(robot);
        robot.Picture("people");
    });
}

/// <summary>The same under street lamps.</summary>
sealed class DressedStreetAtNight : DressedStreet
{
    protected override string Map => Constants.MultiplayerSceneNight;
}
