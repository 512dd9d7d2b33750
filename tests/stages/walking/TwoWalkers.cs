/*
 * Plays a meeting on foot between two running games. TwoWalkers.Meet gets out, waits until the
 * friend is on foot, follows him with pictures and ends when he is back in his car;
 * TwoWalkersFriend is the friend's side of it. What ties them is the friend's entry in the list of
 * online characters, whose characterIsActive tells when he walks. GetOut and Press also serve the
 * other scripts for two players.
 */
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Two real copies of the game: both players get out, and each sees the other walk, dance and drive on.</summary>
sealed class TwoWalkers : TwoCars
{
    protected override string Friend => "two-walkers-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        var owner = Rooms.ViewOf(other)!.Owner!;
        // Looked up anew at each call. While the friend has no entry this gives null, which the
        // patterns in the waits take as not yet.
        CharacterOnlineInfo Info() => DriverMovementInfoSystem.instance!.characterOnlineList.Find(info => info.Player.Actor == owner.Actor)!;
        GetOut(robot);
        PlayFor(robot, 2);
        Until(robot, () => Info() is { characterIsActive: true }, "the friend on foot");
        var feet = DriverMovementSystem.instance!;
        for (int i = 0; i < 6; i++)
        {
            if (Info().characterObject is { } friend)
            {
                // Turns towards him first, then runs up to about 3 away: from a distance of 10 W
                // is held for 7 / Runs seconds. Within 4 he stays where he is.
                var way = friend.Position - feet.character!.Position;
                feet.View.Behind(MathF.Atan2(way.X, way.Z) * 180 / MathF.PI);
                // Up to him, and a little beside.
                if (way.Length() > 4) Press(robot, KeyboardKey.W, (way.Length() - 3) / ThirdPersonController.Runs);
                feet.View.Turn(new(-14, 0));
            }
            PlayFor(robot, 0.8);
            robot.Picture($"friend-{i}");
        }
        Until(robot, () => Info() is { characterIsActive: false }, "the friend in his car");
        robot.Picture("drives-on");
    }

    /// <summary>The loading picture keeps the keys until it has gone.</summary>
    internal static void GetOut(Robot robot)
    {
        Until(robot, () => LevelLoader.IsRideSeen && !Cover.IsAnyOpen && DriverMovementSystem.instance is { CanExit: true }, "the ground");
        Press(robot, KeyboardKey.U, 0.2);
        Until(robot, () => ThisPlayer.IsOut, "getting out");
    }

    internal static void Press(Robot robot, KeyboardKey key, double seconds)
    {
        robot.Holding = held => held == key;
        PlayFor(robot, seconds);
        // The key is let go and a tenth of a second played, so that a second press of the same key
        // counts as a new one.
        robot.Holding = null;
        PlayFor(robot, 0.1);
    }
}

/// <summary>Gets out, runs round, waves, and gets in again.</summary>
sealed class TwoWalkersFriend : TwoCars
{
    public override void Open() => Step("join and walk", robot =>
    {
        Equip = () =>
        {
            Database.Instance.CharacterInfo = new("Character_10", ["Character_0", "Character_10"]);
            // The dances owned here are the two performed below; a change to one list needs the
            // same in the other.
            Database.Instance.CharacterCustomizationInfos = new() { ["Character_10"] = new() {
                characterBuyedItems = { ["Dance"] = [CharacterEmotePriceInfo.Key + 0, CharacterEmotePriceInfo.Key + 12] },
                characterCurrentItems = { ["CharacterBody"] = "CharacterShirt_7", ["CharacterMask"] = "CharacterMask_10" } } };
        };
        Join(robot, "Ride", "Join");
        PlayFor(robot, 4);
        TwoWalkers.GetOut(robot);
        PlayFor(robot, 4);
        TwoWalkers.Press(robot, KeyboardKey.W, 1);
        foreach (int dance in (int[])[0, 12])
        {
            CharacterEmoteListeners.Instance!.SendCharacterEmote(dance);
            PlayFor(robot, 5);
            robot.Picture($"dance-{dance}");
        }
        DriverMovementUISystem.Instance!.EnterCar();
        // Stays in the game long enough for the other player to see him drive.
        PlayFor(robot, 20);
    });
}
