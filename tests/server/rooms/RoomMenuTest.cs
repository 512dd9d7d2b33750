using System.Diagnostics;
using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>The real menu, and a room service in the same process with others in its rooms.</summary>
public abstract class RoomMenuTest : WorldTest
{
    protected const string City = "A city";

    private protected readonly RoomTable table = new(rules: Unhurried());
    protected readonly RoomClient me;
    private protected MemoryLink line = null!;

    /// <summary>Tests play minutes in a moment.</summary>
    static RoomRules Unhurried()
    {
        var rules = RoomProtocol.Rules();
        rules.TalkPerSecond = rules.MessagesPerSecond = rules.BytesPerSecond = 100_000_000;
        return rules;
    }

    protected RoomMenuTest()
    {
        Prefstore.Store = new();
        RoomSession.Link = () => line = new MemoryLink(table.Service, () => table.Now);
        RoomSession.Seconds = () => table.Now;
        GameScenes.Place(new() { SceneName = City, DisplayName = City }, scene => scene.Add("Way back").Add(new ReturnToLobby()));
        _ = Scenes.Load(Constants.Menu);
        Play(1);
        me = RoomSession.Instance.Client;
        me.Connect("1", "local", "me");
        Until(() => me.State == RoomState.Lobby);
    }

    public override void Dispose()
    {
        (RoomSession.Link, RoomSession.Seconds) = (null, null);
        RoomNews.Take();
        base.Dispose();
        Prefstore.SetString("currentMode", "offlineGameplay");
    }

    protected void Play(float seconds)
    {
        for (float played = 0; played < seconds; played += 0.1f)
        {
            table.Run();
            World.Run(0.1f);
        }
    }

    /// <summary>What is made beside the game takes real seconds on a busy machine.</summary>
    protected void Until(Func<bool> holds)
    {
        for (int i = 0; !holds() && i < 200; i++) Play(0.1f);
        Await(holds, () => Play(0.1f));
    }

    protected static bool Reads(string words) => Scenes.FindAll<Label>().Exists(label => label.Text.Key.Contains(words));

    protected static T Way<T>(QVLobbyType type) where T : Lobby => (T)QVLobbyHandler.Instance!.lobbies[type];

    protected RoomClient Ride(string room, Weather map, int status = 1, string password = "", bool visible = true)
    {
        var other = table.Player($"master of {room}");
        var (options, properties) = Lobby.GetRoomOptions(PlayMode.Realtime, 6, password, map, (GameStatus)status, SceneType.CITY, room);
        other.Create(room, options with { Visible = visible }, properties);
        table.Run();
        return other;
    }
}
