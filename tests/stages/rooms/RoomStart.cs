using System.Diagnostics;
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Three copies of the game meet in a room. Its master presses PLAY, and all stand in one street.</summary>
class RoomStart : TwoCars
{
    protected const int Members = 3;

    protected static RealtimeLobby Lobby => (RealtimeLobby)QVLobbyHandler.Instance!.lobbies[QVLobbyType.Realtime];

    public override void Open() => Step("start together", robot =>
    {
        string self = Environment.GetCommandLineArgs()[0];
        Choose(robot);
        Lobby.OnClick_CreateRoom();
        Until(robot, () => Rooms.Inside, "the room");
        List<Process> friends = [];
        for (int i = 1; i < Members; i++)
        {
            friends.Add(Process.Start(new ProcessStartInfo("dotnet",
                [self, "--tour", Path.Combine(Path.GetTempPath(), $"quarv-drive-friend-{i}"), "room-start-friend"]) { RedirectStandardOutput = true })!);
            _ = friends[^1].StandardOutput.ReadToEndAsync();
        }
        Until(robot, () => RoomSession.Instance.Client.Players.Count == Members, "the friends");
        PlayFor(robot, 1);
        var clock = Stopwatch.StartNew();
        Scenes.Find<PlayButton>()!.Play();
        Until(robot, () => NetworkManager.Instance?.localCar is not null, "the own car");
        double own = clock.Elapsed.TotalSeconds;
        Until(robot, () => Players.All.Count == Members, "the friends' cars");
        System.Console.WriteLine($"The master stood after {own:0.0} s, all after {clock.Elapsed.TotalSeconds:0.0} s.");
        PlayFor(robot, 2);
        robot.Picture("seat");
        Scenes.Find<PauseMenu>()!.Open();
        PlayFor(robot, 0.6);
        robot.Picture("pause");
        Look(robot);
        foreach (var friend in friends)
            if (!friend.HasExited) friend.Kill();
    });

    /// <summary>From above, over all three.</summary>
    static void Look(Robot robot)
    {
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.Active = false;
        Vector3[] cars = [.. Players.All.Select(player => player.playerObj!.Position)];
        Vector3 middle = cars.Aggregate(Vector3.Add) / cars.Length;
        float wide = cars.Max(car => Vector3.Distance(car, middle));
        System.Console.WriteLine($"They stand within {wide:0} m of each other's middle.");
        var eye = new SceneObject("Eye").Add(new Camera { Order = 100 });
        eye.Object.Position = middle + new Vector3(0, wide * 0.8f + 10, -wide - 8);
        eye.Object.Rotation = Quaternion.CreateFromYawPitchRoll(0, MathF.Atan2(wide * 0.8f + 10, wide + 8), 0);
        PlayFor(robot, 0.5);
    }
}

sealed class RoomStartFriend : RoomStart
{
    public override void Open() => Step("wait and follow", robot =>
    {
        Choose(robot);
        var client = RoomSession.Instance.Client;
        Until(robot, () => client.Rooms.Count > 0, "a room");
        Lobby.Join(client.Rooms.Keys.First());
        Until(robot, () => NetworkManager.Instance?.localCar is not null, "the own car");
        for (int i = 0; i < 3; i++)
        {
            PlayFor(robot, 3);
            robot.Picture($"{i}");
        }
        PlayFor(robot, 30);
    });
}
