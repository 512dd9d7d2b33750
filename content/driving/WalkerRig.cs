using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What a free ride needs so that the player can leave his car.</summary>
static class WalkerRig
{
    public static void AddTo(Scene scene)
    {
        var eye = scene.Add("Character Camera");
        var camera = eye.Add(new Camera { Near = 0.12f });
        eye.Add(new SoundEar());
        eye.Add(new ScreenshotScript());
        eye.Add(new ThirdPersonCamera { cam = camera });
        if (Rooms.Inside) scene.Add("Who walks").Add(new DriverMovementInfoSystem());
        scene.Add("On foot").Add(new DriverMovementSystem { characterCamera = eye });
        scene.Add("On foot panel").Add(new DriverMovementUISystem());
    }
}
