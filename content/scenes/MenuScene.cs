using Quarv.Engine;
using Quarv.Managers;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The main menu before the player's own car.</summary>
static class MenuScene
{
    public static void Build(Scene scene)
    {
        var scripts = scene.Add("Blur");
        scripts.Add(new AddScriptManager { addScript = { [BlurBackground.blur] = scripts.Add(new BlurShader()) } });
        MenuHalls.Build(scene);
        Progress.AddTo(scene);
        scene.Add("Rows").Add(new ObjectPooler { pools = [new() { name = MapPanel.Pool, size = 8 }] });
        scene.Add("Menu").Put(new Canvas(0, new MainMenu()));
        Lobbies.AddTo(scene);
        scene.Add("News").Add(new BadNews());
        scene.Add("Package Cars").Add(new PackageCars());
        scene.Add("Game").Add(new GameManager());
        scene.Add("LevelLoader").Add(new LevelLoader { loaderSes = Assets.Load<Clip>("Sounds/menu/accept") });
        scene.Add("Rewards").Add(new DailyReward()).AvailableGift += () => DailyRewardsPanel.Instance?.Offer();
    }
}

/// <summary>Tells the player why he is back here, or why he has to begin anew.</summary>
sealed class BadNews : Component
{
    static bool told;

    protected override void OnStarted()
    {
        if (Prefstore.Store.KeptAside is { } file)
        {
            Prefstore.Store.KeptAside = null;
            Dialogs.Ask("Your saved game is damaged",
                $"It could not be read and was kept as {Path.GetFileName(file)}. What the game server knows of you comes back as soon as it is reached.", ActionButton("All right"));
        }
        if (PlatformAccount.IsLost && !told)
        {
            told = true;
            Dialogs.Ask("Your game can't be saved", $"The folder {PlatformAccount.Folder} can't be written. What you do now is lost when you leave.",
                ActionButton("All right"));
        }
        if (LostScene.Take() is { } scene)
            Dialogs.Ask($"{scene} did not open", "Something is wrong with this place, so you are back in your garage. Nothing of yours is lost.",
                ActionButton("All right"));
        RoomNews.Told += TellOfRoom;
        TellOfRoom();
    }

    void TellOfRoom()
    {
        if (RoomNews.Take() is { } news) Dialogs.Ask(news.Title, news.Text, ActionButton("All right"));
    }
}
