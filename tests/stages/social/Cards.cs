using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The card of somebody whom the player meets, and the way back from it.</summary>
sealed class PlayerCard : TownStage
{
    string number = "";

    protected override void Before() => number = Town.Fill(2)[0].Id;

    protected override void Show(Robot robot)
    {
        FriendProfilePanel.ShowProfile(number);
        PlayFor(robot, 1.5);
        robot.Picture("heard");
        QVRealtimeChatManager.MutePlayer(number, true);
        PlayFor(robot, 1);
    }
}

/// <summary>All pictures that a player can choose, bought and worn.</summary>
sealed class IconShop : TownStage
{
    protected override void Show(Robot robot)
    {
        Database.Instance.Gold = 1200;
        Press(robot, "Profile", "ChangeIcon", "Icon17");
        robot.Picture("looked-at");
        Press(robot, "Buy");
        robot.Picture("question");
        robot.Press(Raylib_cs.KeyboardKey.Enter);
        PlayFor(robot, 1);
        if (Database.Instance.CurrentIcon != "17") throw new InvalidOperationException("The picture was not bought.");
    }
}

/// <summary>A name that somebody has, and one that is free.</summary>
sealed class NewName : TownStage
{
    protected override void Before() => Town.Fill(1);

    protected override void Show(Robot robot)
    {
        Database.Instance.Gold = 1200;
        Press(robot, "Profile", "ChangeName");
        Write(robot, "Marta");
        robot.Picture("taken");
        Write(robot, "Night Owl");
        if (Database.Instance.Username != "Night Owl") throw new InvalidOperationException("The name did not change.");
    }

    static void Write(Robot robot, string name)
    {
        for (int i = 0; i < UsernameChanger.Longest; i++) robot.Press(Raylib_cs.KeyboardKey.Backspace);
        robot.Type(name);
        robot.Press(Raylib_cs.KeyboardKey.Enter);
        PlayFor(robot, 1);
    }
}

/// <summary>Pages of the web that pay who looks at them.</summary>
sealed class VisitedPages : TownStage
{
    protected override void Show(Robot robot)
    {
        ExternalDatabase.Instance.infosFromServer = new(ExternalDatabase.Instance.infosFromServer)
            { ["social_pages"] = """{"Films":"https://films.example","Pictures":"https://pictures.example","Chat":"https://chat.example"}""" };
        Database.Instance.SocialRewards = ["Chat"];
        Press(robot, "Drawer", "Gifts");
    }
}

/// <summary>Somebody spoils the ride: his card, and the report that silences him.</summary>
sealed class ReportPlayer : TwoCars
{
    protected override string Friend => "chat-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        Press(robot, "Players");
        robot.Click(Scenes.FindAll<Button>().Last(button => button.Object.Name == "Face"));
        PlayFor(robot, 1.5);
        robot.Picture("card");
        Press(robot, "CloseCard", "Players");
        robot.Click(Scenes.FindAll<Button>().Last(button => button.Object.Name == "Report"));
        PlayFor(robot, 0.8);
        Press(robot, "Cheating", "Send");
        PlayFor(robot, 1);
        if (Database.Instance.MutedPlayers.Count != 1) throw new InvalidOperationException("He is still heard.");
    }
}
