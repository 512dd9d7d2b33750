using Quarv.Engine;
using Tesmar.SceneLoader;

namespace Quarv.Content;

static class SceneCatalogue
{
    public static void Fill()
    {
        Scenes.Define("Intro", IntroScene.Build);
        GameScenes.Place(new() { SceneName = Constants.LoadingSc, DisplayName = "" }, LoadingScene.Build);
        GameScenes.Place(new() { SceneName = Constants.Menu, DisplayName = "Garage", Description = "Your cars, and the way to everything" },
            MenuScene.Build);
        Scenes.Define(GarageManager.ShowroomScene, MenuHalls.BuildShowroom);
        Scenes.Define(AllCarsTestDrive.Ground, TestGround.Build);

        RideMode.Fill();
        HouseScenes.Fill();
        QuizScene.Fill();

        LoadingPictures.Fill();
        Assets.Add("SceneLoaderManager", () => new kq_SceneLoaderManager { SceneList = [.. GameScenes.List], TipsList = [.. Tips.All] });
    }
}
