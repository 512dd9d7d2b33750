using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// What a free ride adds to a map: the player's car, its camera, and the driving panel.
static class Gameplay
{
    public static void Build(Scene scene)
    {
        scene.Add("VHC_SceneManager").Add(new VHC_SceneManager());
        CameraRig.Build(scene.Add("VHC_Camera"));
        CameraRig.BuildFixed(scene.Add("Fixed Camera"));
        CameraRig.BuildCinematic(scene.Add("Cinematic Camera"));
        scene.Add("Driving").Put(new Canvas(0, new DrivingDisplay()));
        scene.Add("Player").Add(new PlayerSpawner());
    }
}
