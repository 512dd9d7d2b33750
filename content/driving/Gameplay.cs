using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What a free ride adds to a map: the player's car, its camera, and the driving panel.</summary>
static class Gameplay
{
    public static void Build(Scene scene)
    {
        AddDriving(scene);
        if (ModeManager.type == ModeType.Offline) LevelScene.AddTo(scene);
        else if (ModeManager.type == ModeType.Tutorial) SchoolScene.AddTo(scene);
        else
        {
            scene.Add("Player").Add(new PlayerSpawner());
            WalkerRig.AddTo(scene);
        }
    }

    /// <summary>The same with the cars of all who are in the room.</summary>
    public static void BuildOnline(Scene scene)
    {
        var vote = scene.Add("Map vote").Add(new MapChanger());
        AddDriving(scene);
        scene.Add("Activities").Add(new PlayerConnectedTexts());
        scene.Add("Players").Add(new IngamePlayerList());
        scene.Add("Pairs").Add(new CollisionPreventionSystem());
        if (Scenes.Active.Name is Constants.MultiplayerSceneDay or Constants.MultiplayerSceneNight && WorldMap.Instance is { } city)
            scene.Add("Areas").Add(new RoomnetNetworkCulling { Areas = RoomnetNetworkCulling.AreasOf(city.Layout) });
        scene.Add("Chat").Put(new Canvas(Depth.Talk, [new RoadChat(scene.Add("Chat").Add(new QVRealtimeChatManager())), new Callers(), new MapVotePanel(vote), .. BorderQuestion()]) { KeysDrive = true });
        scene.Add("SpawnablePoint").Add(new SpawnablePoint());
        scene.Add("NetworkManager").Add(new NetworkManager());
        scene.Add("Way back").Add(new ReturnToLobby());
        WalkerRig.AddTo(scene);
    }

    static Widget[] BorderQuestion() => MapChangeSystem.Instance is { } border ? [new BorderPanel(border)] : [];

    /// <summary>Those that the workshop sells: it plays them, too.</summary>
    public static void AddHorns(Scene scene) => scene.Add("Horns").Add(new SceneHornArray(Horns.ForSale.Select(horn => "Sounds/horn/" + horn)));

    static void AddDriving(Scene scene)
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
        scene.Add("LevelLoader").Add(new LevelLoader {
            loaderSes = Assets.Load<Clip>("Sounds/menu/accept"), winSes = Assets.Load<Clip>("Sounds/menu/win"),
            lut = [camera.GetBelow<TonecastController>(hiddenToo: true)!] });
        var map = CityMaps.AddTo(scene);
        scene.Add("Driving").Put(new Canvas(Depth.Road, new DrivingDisplay(map)));
        if (PhotoMode.IsOffered) PhotoMode.AddTo(scene);
        // Keys walk in it, while those of the display drive.
        scene.Add("Pause").Put(new Canvas(Depth.Menu, new PauseMenu()));
        map.mainMapPanelMissions = scene.Add("Map").Put(new Canvas(Depth.Menu, new CityMap(map))).Object.Children[0];
    }
}
