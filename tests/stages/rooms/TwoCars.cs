using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Two real copies of the game share a street. This one starts the other, and each takes a picture.</summary>
class TwoCars : Stage
{
    const double Patience = 300;
    const string Number = "QUARV_FRIEND", Asked = "QUARV_ASKED";

    static readonly List<(string Stage, Process Game, Task<string> Said)> others = [];
    static readonly string folders = Directory.CreateTempSubdirectory("quarv-drive-rider").FullName;

    static TwoCars() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folders, true);

    /// <summary>The stage that the other copy plays.</summary>
    protected virtual string Friend => "two-cars-friend";

    /// <summary>Gives this player what he has before he meets others.</summary>
    protected static Action? Equip { get; set; }

    /// <summary>Which of several friends this copy is, and the player's or clan's number that it was told.</summary>
    protected static int Own => int.Parse(Environment.GetEnvironmentVariable(Number) ?? "0");
    protected static string Told => Environment.GetEnvironmentVariable(Asked) ?? "";

    /// <summary>The other copies end with it, whatever happens.</summary>
    protected override void Step(string name, Action<Robot> work) => base.Step(name, robot =>
    {
        bool went = false;
        try
        {
            work(robot);
            went = true;
        }
        finally
        {
            foreach (var (stage, game, said) in others)
            {
                if (!game.HasExited) game.Kill();
                // He may know why.
                if (!went) System.Console.WriteLine($"{stage} said:\n  {string.Join("\n  ", said.Result.Split('\n').TakeLast(12))}");
                game.Dispose();
            }
            others.Clear();
        }
    });

    /// <summary>Another copy of the game, which plays a stage of its own.</summary>
    protected static void Call(string stage, int number = 0, string told = "")
    {
        ProcessStartInfo start = new("dotnet", [Environment.GetCommandLineArgs()[0], "--tour", Path.Combine(Path.GetTempPath(), $"quarv-drive-friend-{number}"),
            "--size", "640x400", stage]) { RedirectStandardOutput = true };
        (start.Environment[Number], start.Environment[Asked]) = ($"{number}", told);
        // What he leaves there goes with this copy.
        start.Environment["TMPDIR"] = folders;
        var friend = Process.Start(start)!;
        others.Add((stage, friend, friend.StandardOutput.ReadToEndAsync()));
    }

    public override void Open() => Step("drive with a friend", robot =>
    {
        Join(robot, "City", Constants.MultiplayerSceneDay);
        Call(Friend);
        Until(robot, () => Players.All.Count == 2, "the friend's car");
        PlayFor(robot, 6);
        var other = Players.All.Find(player => player.playerName != Database.Instance.Username)?.playerObj
            ?? throw new InvalidOperationException("The friend has left.");
        Meet(robot, NetworkManager.Instance!.localCar!, other);
    });

    protected virtual void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        robot.Picture("seat");
        robot.Holding = key => key == KeyboardKey.T;
        PlayFor(robot, 0.2);
        robot.Holding = null;
        PlayFor(robot, 1);
        robot.Picture("map");
        robot.Press(KeyboardKey.Escape);
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.Active = false;
        var eye = new SceneObject("Eye").Add(new Camera { Order = 100 });
        Vector3 middle = (other.Position + mine.Position) / 2, from = mine.Position + Vector3.Transform(new(-3.2f, 2.4f, -8.5f), mine.Rotation);
        (eye.Object.Position, eye.Object.Rotation) = (from, Euler.Along(middle - from));
        PlayFor(robot, 0.3);
    }

    /// <summary>By the way of every player: menu, mode, map.</summary>
    protected static void Join(Robot robot, params string[] way)
    {
        Choose(robot, way);
        Until(robot, () => NetworkManager.Instance?.localCar is not null, "the own car");
    }

    protected static void Choose(Robot robot, params string[] way)
    {
        OpenMenu(robot);
        Press(robot, ["Modes", "Free ride", "Play", .. way]);
    }

    /// <summary>As a new player, in the language that the stage has chosen.</summary>
    protected static void OpenMenu(Robot robot)
    {
        string folder = Path.Combine(folders, Path.GetRandomFileName());
        PlatformAccount.Folder = folder;
        PlatformAccount.Take(Convert.ToHexStringLower(Guid.NewGuid().ToByteArray()));
        var language = LanguageHandler.CurrentLanguage;
        Prefstore.Store = new(Path.Combine(folder, "save"));
        Boot.Start();
        Until(robot, () => Scenes.Active.Name == Constants.Menu && QVSocketManager.alreadyConnected, "the account");
        if (language != LanguageHandler.CurrentLanguage) LanguageHandler.ChangeLanguage(language);
        Equip?.Invoke();
        // The gift of the day waits before the menu, and a busy machine is late with it.
        for (int i = 0; i < 20 && !PutOff(robot); i++) PlayFor(robot, 0.5);
        PlayFor(robot, 0.2);
    }

    protected static void Press(Robot robot, params string[] way)
    {
        foreach (string button in way)
        {
            // A busy machine takes longer to open a page.
            Until(robot, () => Scenes.FindAll<Button>().Exists(shown => shown.Object.Name == button), button);
            robot.Click(Robot.Find<Button>(button));
            PlayFor(robot, 1);
            if (PutOff(robot)) robot.Click(Robot.Find<Button>(button));
            robot.Picture(button);
        }
    }

    protected static bool PutOff(Robot robot)
    {
        static Button? Later() => Scenes.FindAll<Button>().Find(button => button.Object.Name is "Later" or "CloseNews");
        if (Later() is null) return false;
        for (int i = 0; i < 8 && Later() is { } later; i++)
        {
            PlayFor(robot, 0.5);
            if (later.Live() is not null) robot.Click(later);
            PlayFor(robot, 0.5);
        }
        return true;
    }

    /// <summary>Others live by the clock on the wall, so these frames take their time.</summary>
    protected static void PlayFor(Robot robot, double seconds)
    {
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalSeconds < seconds;)
        {
            long began = Stopwatch.GetTimestamp();
            robot.Wait(1 / 30f);
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, 1 / 30.0 - Stopwatch.GetElapsedTime(began).TotalSeconds)));
        }
    }

    protected static void Until(Robot robot, Func<bool> done, string what)
    {
        for (var clock = Stopwatch.StartNew(); !done(); PlayFor(robot, 0.05))
            if (clock.Elapsed.TotalSeconds > Patience) throw new TimeoutException($"Waited too long for {what}.");
    }
}

/// <summary>The other copy: it drives off after a while.</summary>
class TwoCarsFriend : TwoCars
{
    public override void Open() => Step("join and drive", robot =>
    {
        Join(robot, "Ride", "Join");
        PlayFor(robot, 3);
        robot.Holding = key => key == KeyboardKey.W;
        PlayFor(robot, 1.2);
        robot.Holding = null;
        for (int i = 0; i < 5; i++)
        {
            PlayFor(robot, 4);
            robot.Picture($"{i}");
        }
    });
}
