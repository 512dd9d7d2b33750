using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What a free ride needs so that the player can leave his car.</summary>
static class WalkerRig
{
    /// <summary>Eyes of passengers, from the front to the last row.</summary>
    static readonly Vector3[] busSeats = [new(0.95f, 0.98f, 2.62f), new(0.48f, 0.98f, 0.16f), new(-0.95f, 0.98f, -1.48f), new(0.95f, 0.98f,
        -3.12f), new(-0.48f, 1.02f, -4.76f)];

    public static void AddTo(Scene scene)
    {
        var eye = scene.Add("Character Camera");
        var camera = eye.Add(new Camera { Near = 0.12f });
        eye.Add(new SoundEar());
        eye.Add(new ScreenshotScript());
        PlayerLens.AddTo(eye);
        if (LevelLoader.Instance is { } level)
        {
            level.lut.Add(eye.Add(new TonecastController { Enabled = false }));
            level.chCam = camera;
        }
        eye.Add(new ThirdPersonCamera { cam = camera });
        eye.Add(new DriverMovementCameraController());
        if (Rooms.Inside) scene.Add("Who walks").Add(new DriverMovementInfoSystem());
        var seats = scene.Add("Bus seats").Add(new BusSystemMain { Seats = busSeats });
        scene.Add("On foot").Add(new DriverMovementSystem { characterCamera = eye, bSM = seats });
        scene.Add("On foot panel").Add(new DriverMovementUISystem());
        scene.Add("Dances").Add(new CharacterEmoteListeners());
    }
}
