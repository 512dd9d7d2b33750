using System.Diagnostics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A room with two others in it, seen by its master. Each is a game of its own.</summary>
class RoomScreen : TwoCars
{
    const string Number = "QUARV_FRIEND";

    static readonly (string Name, string Car, int Paint)[] friends = [("Marta", "m5e60", 0xC8102E), ("Jonas", "raptor", 0xF2B705), ("Ilse", "miata", 0x0FA3A3)];

    protected static (string Name, string Car, int Paint) Self => friends[int.Parse(Environment.GetEnvironmentVariable(Number) ?? "0")];

    protected virtual int Friends => 2;

    public override void Open() => Step("gather", robot =>
    {
        Choose(robot, "MakeRoom");
        Until(robot, () => Rooms.Inside, "the room");
        PlayFor(robot, 2);
        robot.Picture("alone");
        List<Process> guests = [.. Enumerable.Range(0, Friends).Select(i => Call(i))];
        try
        {
            Until(robot, () => RoomSession.Instance.Client.Players.Count == Friends + 1, "the friends");
            Until(robot, () => Scenes.Find<RLobbyChat>()!.messages.Count(line => line.Type == ChatMessageType.chat) == Friends, "their words");
            PlayFor(robot, 3);
            Gathered(robot);
        }
        finally
        {
            foreach (var guest in guests)
                if (!guest.HasExited) guest.Kill();
        }
    });

    protected virtual void Gathered(Robot robot)
    {
        robot.Click(Robot.Find<TextField>("ChatText"));
        robot.Type("Hi all! Sea or old town?");
        robot.Press(Raylib_cs.KeyboardKey.Enter);
        PlayFor(robot, 1);
    }

    protected static Process Call(int number, string stage = "room-friend")
    {
        ProcessStartInfo start = new("dotnet", [Environment.GetCommandLineArgs()[0], "--tour", Path.Combine(Path.GetTempPath(), $"quarv-drive-friend-{number}"),
            "--size", "640x400", stage]) { RedirectStandardOutput = true };
        start.Environment[Number] = $"{number}";
        var friend = Process.Start(start)!;
        _ = friend.StandardOutput.ReadToEndAsync();
        return friend;
    }
}

/// <summary>One of those who join: with a name, a car and a few words of his own.</summary>
sealed class RoomFriend : RoomScreen
{
    public override void Open() => Step("join", robot =>
    {
        var (name, car, paint) = Self;
        Equip = () =>
        {
            // Those of the last time are still taken.
            _ = API.EmitChangeUsername(new($"{name}{Random.Shared.Next(100)}"));
            var save = Database.Instance;
            (save.Username, save.Cars, save.CurrentCar) = (name, [.. save.Cars, car], car);
            InAppPurchaseProcess.AddCarCustomizationInfo([car]);
            var records = save.CarCustomizationInfos;
            records[car].carBodyColor = [(paint >> 16) / 255f, (paint >> 8 & 255) / 255f, (paint & 255) / 255f, 1];
            save.CarCustomizationInfos = records;
        };
        Choose(robot);
        robot.Click(Robot.Find<Button>("Ride"));
        robot.Click(Robot.Find<Button>("Join"));
        Until(robot, () => Rooms.Inside, "the room");
        PlayFor(robot, 1);
        Scenes.Find<RLobbyChat>()!.SendChatMessage("Hello from " + name);
        PlayFor(robot, 2);
        robot.Picture("joined");
        PlayFor(robot, 200);
    });
}
