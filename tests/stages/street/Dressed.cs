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
        Look(robot, new(at.X + 2.0f, 1.35f, at.Z + 1.7f), new(at.X, 1.0f, at.Z), "wheel");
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
sealed class DressedStreet : StreetStage
{
    public DressedStreet() => Step("Stand on the pavement", robot =>
    {
        PutCar(new(-250, -417), 90);
        int[] who = [15, 7, 1, 12, 13];
        for (int i = 0; i < who.Length; i++)
        {
            var place = WorldMap.Instance!.OnGround(new(-224 + i * 1.0f, -406.5f - i % 2 * 0.7f));
            Assets.Load<Template>("Character_" + who[i])!.Create(null, one => one.LocalPose = new(place, Euler.ToRotation(new(0, 250 + i * 8, 0)), Vector3.One));
        }
        Roster.Dressed(robot);
        Look(robot, new(-228.5f, 1.7f, -408.2f), new(-221, 1.0f, -406.6f), "people", 1);
    });
}
