using Quarv.Engine;
using Quarv.Managers;

namespace Quarv.Content;

/// <summary>The main menu before the player's own car.</summary>
static class MenuScene
{
    public static void Build(Scene scene)
    {
        var scripts = scene.Add("Blur");
        scripts.Add(new AddScriptManager { addScript = { [BlurBackground.blur] = scripts.Add(new BlurShader()) } });
        scene.Add("Looks").Add(new CameraFilterSystem());
        MenuHalls.Build(scene);
        Progress.AddTo(scene);
        Gameplay.AddHorns(scene);
        SoundManager.AddTo(scene);
        MenuMusic.AddTo(scene);
        var menu = scene.Add("Menu");
        menu.Put(new Canvas(0, new MainMenu()));
        AllCarsTestDrive.Instance?.listOfObjectsToClose = menu;
        Lobbies.AddTo(scene);
        scene.Add("News").Add(new BadNews());
        scene.Add("Package Cars").Add(new PackageCars());
        scene.Add("Game").Add(new GameManager());
        scene.Add("LevelLoader").Add(new LevelLoader());
        scene.Add("Lottery").Add(new LotteryController());
        scene.Add("Rewards").Add(new DailyReward()).AvailableGift += () => DailyRewardsPanel.Instance?.Offer();
    }
}
