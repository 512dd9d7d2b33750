using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>All whom the player can be, one after the other, where he chooses among them.</summary>
sealed class Characters : Stage
{
    public Characters() => Step("Leaf through all", robot =>
    {
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Characters"));
        for (int i = 0; i < CharacterManager.characterUIIndex_.Count; i++)
        {
            Roster.Dressed(robot);
            robot.Picture(CharacterSystem.Instance!.currentCharacterName);
            robot.Click(Robot.Find<Button>("Next"));
        }
    });

    public override void Open() => new MainMenu().Open();
}
