using System.Runtime.InteropServices;
using Quarv;
using Quarv.App;
using Quarv.Content;
using Quarv.Engine;
using Quarv.Managers;
using Quarv.Stages;

Options options;
try { options = Options.Read(args); }
catch (ArgumentException error)
{
    Console.Error.WriteLine($"{error.Message}\n{Options.Help}");
    return 2;
}
if (options.ListsStages)
{
    // Some stages read what the game holds.
    Catalogue.Fill();
    foreach (var stage in StageList.Shown) Console.WriteLine(stage.Name);
    return 0;
}

using var player = PlayerFolder.Current = options switch
{
    { Tour: not null } => null,
    { Data: { } chosen } => PlayerFolder.Take(chosen),
    _ => PlayerFolder.Next(options.PlayerData),
};
if (player is null && options.Tour is null)
{
    Console.Error.WriteLine($"Another copy of the game plays in {options.Data}. Close it, or name another folder.");
    return 2;
}

Services services;
try { services = new(options.Server); }
catch (Exception error) when (error is ArgumentException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}
using var running = services;
PlatformAccount.Folder = player?.Path;
if (options.Account is { } account)
{
    // A key that nobody knows would be a new account, which one day replaces the right one.
    var answer = PlatformAccount.Keeps(account) ? KeyAnswer.Known : Task.Run(() => KeyCheck.Ask(account, work => work())).Result;
    if (answer != KeyAnswer.Known)
    {
        Console.Error.WriteLine(answer == KeyAnswer.Unknown ? "This server doesn't know the key. Start the game with --server HOST, where you play it."
            : JWTEncoder.IsWrong ? "The game server has another key. Ask whoever runs it, and set QUARV_KEY to that one."
            : "The game server doesn't answer, and the account comes from there. Try again in a moment.");
        return 2;
    }
    PlatformAccount.Take(account);
}
GameWindow window;
try { window = new(options.Size.Width, options.Size.Height, "Quarv Drive"); }
catch (InvalidOperationException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
using var shown = window;
Catalogue.Fill();
if (options.Tour is { } folder)
{
    Tour tour = new(window, folder, BeginAnew)
    {
        IsMaking = () => FigureForm.Making > 0, Opened = AchievementNews.Skip, Harmless = [OnlineTrafficSystemController.Asked],
    };
    bool went = tour.Visit(StageList.Named(options.Stages));
    List("untranslated", "have no translation", LanguageHandler.Missing);
    List("cut", "are cut", tour.Cut);
    return went ? 0 : 1;
}
World.Begin();
using var saved = Prefstore.Store = new(player?.Path is { } home ? Path.Combine(home, "save") : null);
using var logout = PosixSignalRegistration.Create(PosixSignal.SIGTERM, signal =>
{
    signal.Cancel = true;
    World.Quit();
});
LanguageHandler.Begin();
Speaker.Open(Sound.Mixer);
if (options.Stage is { } name) StagePanel.Open(StageList.Named([name]).First());
else
{
    SoundWorks.Begin();
    CarWorks.Begin();
    MapWorks.Begin();
    DriverMissionSystem.Wanted = true;
    PrivacyNote.Wanted = true;
    Season.Date = () => SafeDateTime.ServerTime;
    RainController.Weather = often => Showers.At(SafeDateTime.Running, often);
    Timetable.Time = () => (SafeDateTime.Running - DateTime.UnixEpoch).TotalSeconds;
    // A shared ride may have ended with its window.
    if (options.Scene is not null) LevelLaunch.FreeDrive();
    if (options.Develops) DeveloperTools.Open();
    Boot.Start(options.Scene);
}
window.Run();
// The window may close over the workshop: what costs nothing stays on the car.
CarCustomizationMarketManager.Instance?.LeaveUnpaid();
World.End();
return 0;

void List(string name, string fault, IReadOnlyCollection<string> texts)
{
    string file = Path.Combine(options.Tour!, name + ".txt");
    File.Delete(file);
    if (texts.Count == 0) return;
    File.WriteAllLines(file, texts);
    Console.WriteLine($"{texts.Count} texts {fault}: {name}.txt");
}

// Each stage has a save of its own.
static void BeginAnew()
{
    GameServer.Address = Services.Address;
    Prefstore.Store = new();
    LanguageHandler.ListsMissing = true;
    LanguageHandler.Begin();
    Season.Date = () => Season.Midsummer;
    SafeDateTime.Trust(Season.Midsummer);
    RainController.Weather = _ => 0;
    WetRoads.Dry();
    DayAndNightController.WantsNight = false;
    // The stage before may have played a level, or left its ride without a menu.
    LevelLaunch.FreeDrive();
    RideSum.Forget();
    // Or it met others, with an account: its gift of the day would lie over the next menu, and its season run on for years.
    PlayerManager.Forget();
    PassBaseInfos.Forget();
    (QVSocketManager.alreadyConnected, QVSocketManager.verified) = (false, false);
    World.Begin();
}
