using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>A city with the cars of all who are in the room.</summary>
sealed class SharedRide : RideMode
{
    public override string Scene => "onlineGameplay";
    public override bool HasChat => true;

    public override void Build(Scene scene)
    {
        RideSum.Begin();
        var vote = scene.Add("Map vote").Add(new MapChanger());
        Gameplay.AddDriving(scene);
        scene.Add("Activities").Add(new PlayerConnectedTexts());
        scene.Add("Players").Add(new IngamePlayerList());
        scene.Add("Rows").Add(IngamePlayers.NewPool());
        scene.Add("Pairs").Add(new CollisionPreventionSystem());
        if (Scenes.Active.Name is Constants.MultiplayerSceneDay or Constants.MultiplayerSceneNight && WorldMap.Instance is { } city)
            scene.Add("Areas").Add(new RoomnetNetworkCulling { Areas = RoomnetNetworkCulling.AreasOf(city.Layout) });
        var queue = scene.Add("Queue").Add(new MatchmakingSystem());
        queue.Found += QueueSigns.Greet;
        var calls = queue.Object.Add(new QVModeNotificationManager { Queue = queue });
        scene.Add("Chat").Put(new Canvas(Depth.Talk, [new RoadChat(scene.Add("Chat").Add(new QVRealtimeChatManager())), new ModesPanel(queue, calls), new Callers(), new MapVotePanel(vote), .. BorderQuestion()]) { KeysDrive = true });
        scene.Add("SpawnablePoint").Add(new SpawnablePoint());
        scene.Add("NetworkManager").Add(new NetworkManager());
        scene.Add("Way back").Add(new ReturnToLobby());
        WalkerRig.AddTo(scene);
    }

    static Widget[] BorderQuestion() => MapChangeSystem.Instance is { } border ? [new BorderPanel(border)] : [];

    /// <summary>All who are in the room go there together.</summary>
    public override Widget PauseRows(PauseMenu menu) => MapChanger.Instance is not { } vote ? Gap()
        : Button("Go elsewhere", Icons.Map).Named("OtherCity").Does(() => menu.Leave(_ => vote.ProposeMapChange()))
            .Always(ask => ask.Interactable = vote.State == MapVote.None);
}
