using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What all modes need in which one drives.</summary>
static class Gameplay
{
    /// <summary>Those that the workshop sells: it plays them, too.</summary>
    public static void AddHorns(Scene scene) => scene.Add("Horns").Add(new SceneHornArray(Horns.ForSale.Select(horn => "Sounds/horn/" + horn)));

    /// <summary>Camera, car manager, driving display, maps and menus. The mode brings the car.</summary>
    public static void AddDriving(Scene scene)
    {
        Progress.AddTo(scene);
        scene.Add("VHC_SceneManager").Add(new VHC_SceneManager());
        scene.Add("Lights").Add(new LitByNight());
        scene.Add("Wake").Add(new Wake());
        scene.Add("Looks").Add(new CameraFilterSystem());
        var camera = scene.Add("VHC_Camera");
        CameraRig.Build(camera);
        CameraRig.BuildFixed(scene.Add("Fixed Camera"));
        CameraRig.BuildCinematic(scene.Add("Cinematic Camera"));
        CarRadioSet.Build(scene.Add("Radio"));
        AddHorns(scene);
        scene.Add("LevelLoader").Add(new LevelLoader { lut = [camera.GetBelow<TonecastController>(hiddenToo: true)!] });
        var map = CityMaps.AddTo(scene);
        scene.Add("Driving").Put(new Canvas(Depth.Road, new DrivingDisplay(map)));
        if (!RideMode.Now.IsMatch) PhotoMode.AddTo(scene);
        // Keys walk in it, while those of the display drive.
        scene.Add("Pause").Put(new Canvas(Depth.Menu, new PauseMenu()));
        scene.Add("Chase").Put(new Canvas(Depth.Notice, PursuitPanel.OverPages()));
        map.mainMapPanelMissions = scene.Add("Map").Put(new Canvas(Depth.Menu, new CityMap(map))).Object.Children[0];
    }
}
