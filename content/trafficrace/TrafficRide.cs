using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Up to four drive through the evening traffic, and whoever keeps to the rules wins.</summary>
sealed class TrafficRide : RideMode
{
    public override string Scene => "OnlineTrafficDriving";

    /// <summary>It has a clock.</summary>
    public override bool IsMatch => true;

    public override void Build(Scene scene)
    {
        Gameplay.AddDriving(scene);
        var world = WorldMap.Instance!.Layout;
        var game = scene.Add("Race").Add(new OTDGameManager());
        var start = game.Object.Add(new OnlineTrafficDrivingSpawnPoint { levels = TrafficDrive.In(world), Square = SquareOf(world), Game = game });
        // The view is there before what it tells.
        scene.Add("TrafficRulesView").Add(new TrafficRulesView());
        scene.Add("TrafficRuleEventController").Add(new TrafficRuleEventController());
        scene.Add("SeatBeltCheck").Add(new SeatBeltCheck());
        scene.Add("NetworkManager").Add(new NetworkManager { BringsOwnCar = false });
        scene.Add("Way back").Add(new ReturnToLobby());
        scene.Add("Street").Add(new RaceStreet(game, start));
        scene.Add("Emotes").Put(new Canvas(Depth.Talk, new EmoteRing().Hidden()) { KeysDrive = true });
        scene.Add("Race Display").Put(new Canvas(Depth.Mode, new TrafficDisplay(game).WhileDriving()) { KeysDrive = true });
        scene.Add("Race Start").Put(TrafficPages.Before(game));
        scene.Add("Race Pages").Put(new Canvas(Depth.Page, new TrafficPages(game)));
    }

    static Pose SquareOf(WorldLayout world) =>
        world.Plan.Anchors.FirstOrDefault(place => place.Kind == "TrafficDriving") is { } square ? world.PoseOf(square) : Pose.Identity;
}

/// <summary>The town of the race: empty until the countdown, with a way to the finish, and with rivals who are gone when one would look through them.</summary>
sealed class RaceStreet(OTDGameManager game, OnlineTrafficDrivingSpawnPoint start) : Component
{
    /// <summary>Metres round the eye in which no wall of a car may be.</summary>
    const float Clear = 0.5f;

    SceneObject? Finish { get => field.Live(); set; }

    static TrafficSpawner? Traffic => Scenes.Find<TrafficSpawner>();

    protected override void OnCreated()
    {
        game.Began += Begin;
        game.Arrived += Empty;
        game.Ended += Empty;
    }

    protected override void OnStarted() => Traffic?.Switch(false);

    void Begin()
    {
        Traffic?.Switch(true);
        Traffic?.Refill();
        if (start.Level is not { } level) return;
        Finish = Object.AddChild("Finish");
        Finish.WorldPose = level.Finish.Pose;
        Finish.Layer = Layers.Number("Ignore Raycast");
        Finish.Add(new BoxCollider { Center = new(0, 2, 0), Size = new(level.Finish.Width, 4, level.Finish.Length), Trigger = true });
        Finish.Add(new OTDFinishCollider { Game = game });
        LevelShapes.AddGate(Finish, Colours.Accent);
        Finish.AddChild("Beam").Add(new Visible { Shape = LevelShapes.Beam.Value, Finishes = LevelShapes.Light(Colours.Accent), Glass = true, Mirrors = false, From = 30, FromAfar = true });
        DGraph.Instance?.Course = level.Course.Line;
        ThisPlayer.Begin(new(game) { Goal = () => Finish });
    }

    void Empty()
    {
        DGraph.Instance?.Course = null;
        ThisPlayer.End(game);
        Traffic?.Switch(false);
    }

    /// <summary>Rivals are passed through, and nobody wants to see a car from within: the eye may be in a bus behind the one it follows.</summary>
    protected override void OnFrame()
    {
        // The film at the end shows the own car, whomever one has watched.
        var view = game.Phase == OTDPhase.Over ? null : VHC_SceneManager.Instance?.activePlayerCamera;
        if ((view?.playerCar ?? ThisPlayer.Car) is not { } seen) return;
        var eye = view?.cam.Object.Position ?? seen.Object.Position;
        foreach (var player in Quarv.Players.All)
            if (player.playerObj?.Get<VHC_CarControllerV3>() is { } car && car != ThisPlayer.Car)
                Show(car.Object, car == seen || !Holds(car, seen.Object.Position, seen.Half) && !Holds(car, eye, new(Clear)));
    }

    /// <summary>Whether something of that size is in it, or touches it.</summary>
    static bool Holds(VHC_CarControllerV3 car, Vector3 place, Vector3 half)
    {
        var way = Vector3.Transform(place - car.Object.Position, Quaternion.Conjugate(car.Object.Rotation));
        return MathF.Abs(way.X) < car.Half.X + half.X && MathF.Abs(way.Z) < car.Half.Z + half.Z && way.Y < 2 * car.Half.Y - VHC_CarControllerV3.RootHeight + half.Y;
    }

    static void Show(SceneObject car, bool isSeen)
    {
        if (car.GetBelow<Visible>(hiddenToo: true) is not { } body || body.Enabled == isSeen) return;
        foreach (var part in car.All<Visible>(hiddenToo: true)) part.Enabled = isSeen;
    }
}
