/*
 * Shows the characters, their clothes and their dances, reached by a click on the figure beside
 * the car. Roster also lends its helpers to Wardrobe: Become changes who the player is, and
 * Dressed waits until the figures are made. Each stage opens the main menu and goes on from there
 * through CharacterSystem.Instance and its Store.
 */
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Whom the player can be, opened by a click on his figure beside the car.</summary>
sealed class Roster : Stage
{
    public Roster() => Step("Open the characters and leaf through them", robot =>
    {
        Database.Instance.Gold = 5000;
        robot.Wait(2);
        robot.Picture("beside-the-car");
        robot.Click(Robot.Find<Button>("Characters"));
        Dressed(robot);
        robot.Picture("own");
        robot.Click(Robot.Find<Button>("Next"));
        Dressed(robot);
        robot.Picture("next");
        robot.Click(Robot.Find<Button>("Buy"));
        robot.Wait(0.6f);
        robot.Picture("asks");
        robot.Click(Robot.Find<Button>("Not now"));
        robot.Wait(0.5f);
        CharacterSystem.Instance!.SelectCharacterButton(5);
        Dressed(robot);
        robot.Picture("later");
    });

    public override void Open() => new MainMenu().Open();

    /// <summary>Waits until everybody wears his finest form.</summary>
    internal static void Dressed(Robot robot)
    {
        // The first wait lets the making begin, since Making can still be zero right after a
        // click. The loop then sleeps in real time, and the last wait leaves a moment for the
        // finished figure to be shown.
        robot.Wait(1.5f);
        while (FigureForm.Making > 0) Thread.Sleep(50);
        robot.Wait(0.2f);
    }

    /// <summary>
    /// Replaces the saved character, with Character_0 and the given one in its list, and fills the
    /// purse. LoadCharacterInfo comes last because it has to find the new save.
    /// </summary>
    internal static void Become(string character)
    {
        Database.Instance.CharacterInfo = new(character, ["Character_0", character]);
        (Database.Instance.Gold, Database.Instance.Cash) = (5000, 500_000);
        CharacterSystem.Instance!.LoadCharacterInfo();
    }
}

/// <summary>The wardrobe with the most pieces: tried on, added up, bought.</summary>
sealed class Wardrobe : Stage
{
    public Wardrobe() => Step("Try on a jacket and a hat", robot =>
    {
        Roster.Become("Character_10");
        robot.Click(Robot.Find<Button>("Characters"));
        robot.Wait(3);
        robot.Click(Robot.Find<Button>("CharacterHat_3"));
        Roster.Dressed(robot);
        robot.Picture("hat");
        // First throws if the store lacks this Id, so the piece must belong to the store of the
        // character chosen by Become.
        CharacterSystem.Instance!.Store.Try(CharacterSystem.Instance.Store.Items.First(item => item.Id == "CharacterJacket_7"));
        CharacterSystem.Instance!.Store.Try(CharacterSystem.Instance.Store.Items.First(item => item.Id == "CharacterMask_9"));
        Roster.Dressed(robot);
        robot.Picture("cart");
        robot.Click(Robot.Find<Button>("Buy clothes"));
        robot.Wait(0.6f);
    });

    public override void Open() => new MainMenu().Open();
}

/// <summary>Dances, each at its height.</summary>
sealed class DanceStore : Stage
{
    public DanceStore() => Step("Dance", robot =>
    {
        robot.Click(Robot.Find<Button>("Characters"));
        robot.Wait(3);
        foreach (var dance in CharacterSystem.Instance!.Store.Items)
        {
            CharacterSystem.Instance.Store.Try(dance);
            robot.Wait(1.7f);
            // Cuts off the 16 characters of the prefix, so "Character_Dance_3" is pictured as "3".
            // An Id shorter than the prefix would throw.
            robot.Picture(dance.Id["Character_Dance_".Length..]);
        }
    });

    public override void Open() => new MainMenu().Open();
}
