using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Uploads the save whenever a scene has opened.</summary>
public static class SceneSaves
{
    /// <summary>A fresh start has nothing to tell yet.</summary>
    const float FirstAfter = 20;

    public static void Watch()
    {
        Scenes.Opened -= Save;
        Scenes.Opened += Save;
    }

    static void Save(Scene scene, LoadMode mode)
    {
        if (scene.Name == Constants.LoadingSc)
        {
            Log.Info("LAODINGSCREEN NOT SAVING DATAs");
            return;
        }
        Log.Info("NOT LOADINGSCREEN <color=green>SAVING DATA</color>");
        if (!ServisKontrol.SignedInAnyNetwork) Log.Warning("scene loaded SaveUserData False: NotLoggedIn ");
        else if (Clock.RealTime > FirstAfter) PlayerManager.SaveUserData();
        else Log.Warning("SaveUserData sceneLoaded: Not Passed 20 Seconds");
    }
}
