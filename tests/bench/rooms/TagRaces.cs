/*
 * Measures how much longer a window frame takes when the signs over ten cars are shown than when
 * they are switched off. A room server, the game's own client and ten more clients run here
 * together, linked over the loopback address. The local function Play polls all clients and moves
 * the world by one fixed step, and PlayUntil repeats it until a condition holds, so messages
 * arrive only while one of the two is running. After the cars stand, both ways of drawing are
 * timed in turn.
 */
using System.Diagnostics;
using System.Net;
using System.Numerics;
using Quarv.Engine;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Bench;

/// <summary>A street with ten cars whose drivers talk and show emotes, against the same street without any of that over the cars.</summary>
static class TagRaces
{
    const int Friends = 10, Rounds = 20;
    const float Frame = 1 / 30f;

    public static void Run()
    {
        using GameWindow window = new(1280, 720, "Bench");
        Database.Instance.QualityLevel = 4;
        using var server = new UdpRoomServer(new(RoomProtocol.Rules(), ticket => new(ticket, ticket)));
        server.Start(IPAddress.Loopback, 0);
        RoomSession.Link = () => new QuietLink(server.Port);
        LevelLaunch.FreeDrive();
        var car = BenchScene.Open(Constants.MultiplayerSceneDay);
        car.StandAt(WorldMap.Instance!.OnGround(new(-260, -425)) + Vector3.UnitY * 0.8f, Euler.ToRotation(new(0, 90, 0)));
        new SceneObject("Cars").Add(new NetworkManager { BringsOwnCar = false });
        var me = RoomSession.Instance.Client;
        // The game's own client comes first, so the loops over the friends start at 1 and the room
        // holds Friends + 1 players.
        List<RoomClient> friends = [me, .. Enumerable.Range(0, Friends).Select(_ => new RoomClient(new QuietLink(server.Port)))];
        for (int i = 0; i < friends.Count; i++)
        {
            var friend = friends[i];
            friend.Reached += () => friend.JoinOrCreate("street", new(Friends + 1));
            friend.Connect("1", "local", $"Player {i}");
        }
        PlayUntil(() => friends.TrueForAll(friend => friend.State == RoomState.InRoom) && me.Players.Count == friends.Count);
        for (int i = 1; i < friends.Count; i++)
        {
            // The offset is turned with the car, so the friends stand in two columns along its
            // direction whatever way it faces. Friend 1 gets (-2, 0.1, 10), friend 2 (-6, 0.1,
            // 14).
            var place = car.Object.Position + Vector3.Transform(new(i % 2 * 4 - 6, 0.1f, 6 + i * 4), car.Object.Rotation);
            friends[i].SetMe(new() { ["ColorInfo"] = $"{i}", ["clanName"] = "Harbour", ["clanIcon"] = $"{i}", ["badgeId"] = "3" });
            friends[i].Spawn(Database.StarterCar, place, car.Object.Rotation);
            // All at once would take longer than the service waits for a word.
            PlayUntil(() => Players.All.Count >= i);
        }

        SceneObject[] signs = [.. Players.All.Select(player => player.playerObj?.Find("Serializer(Copy)")).OfType<SceneObject>()];
        double[] best = [double.MaxValue, double.MaxValue];
        for (int round = 0; round < Rounds; round++)
            for (int way = 0; way < 2; way++)
            {
                // Way 0 hides the signs and way 1 shows them. Chat and emotes are sent in both, so
                // the difference is in the signs and not in the traffic.
                foreach (var sign in signs) sign.Active = way == 1;
                foreach (var friend in friends.Skip(1)) friend.Raise(CityEvents.Chat, "Who comes along to the lighthouse, and then over the bridge?", false);
                foreach (var emote in signs.Select(sign => sign.Get<EmoteSyncer>()).OfType<EmoteSyncer>()) emote.SendEmotesToNetwork(EmoteController.Emotes[round % 15]);
                for (int i = 0; i < 12; i++) Play();
                // One frame after the switch is drawn untimed. Then four are timed without Play
                // between them, which keeps polling and world steps out of the figure; the least
                // of 80 is kept for each way.
                window.Frame(new(new(-1, -1)), Frame);
                for (int i = 0; i < 4; i++)
                {
                    long start = Stopwatch.GetTimestamp();
                    window.Frame(new(new(-1, -1)), Frame);
                    best[way] = Math.Min(best[way], Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                }
            }
        Console.WriteLine($"\n{signs.Length} cars in a street, ms a frame with names, bubbles and emotes against the same without");
        Console.WriteLine($"  {best[1] / best[0],5:0.00} x  {best[1],6:0.0} ms  {best[0],6:0.0} ms");
        foreach (var friend in friends) friend.Disconnect();
        RoomSession.Link = null;

        void Play()
        {
            foreach (var friend in friends) friend.Poll();
            World.Frame(Frame);
        }

        void PlayUntil(Func<bool> ready)
        {
            for (var clock = Stopwatch.StartNew(); !ready(); Thread.Sleep(1))
            {
                Play();
                if (clock.Elapsed.TotalSeconds > 60) throw new TimeoutException("The friends do not come.");
            }
        }
    }
}
