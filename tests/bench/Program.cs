using Quarv.Bench;
using Quarv.Content;
using Quarv.Engine;

if (args is [RoomRaces.ServiceWord, var kind])
{
    RoomRaces.Serve(kind);
    return 0;
}

if (args is [LoadBench.Word, var cache, var loaded])
{
    LoadBench.Drive(cache, loaded);
    return 0;
}

if (args is [ViewRaces.Word, var seen])
{
    ViewRaces.Look(seen);
    return 0;
}

// Each bench prints ratios against the bare work, measured side by side in one run.
(string Name, Action Run)[] benches =
[
    ("hooks", HookRaces.Run),
    ("many", ManyRaces.Run),
    ("life", LifeRaces.Run),
    ("routines", RoutineRaces.Run),
    ("signals", SignalRaces.Run),
    ("physics", PhysicsRaces.Run),
    ("frame", FrameRaces.Run),
    ("lens", LensRaces.Run),
    ("server", ServerRaces.Run),
    ("rooms", RoomRaces.Run),
    ("areas", AreaRaces.Run),
    ("tags", TagRaces.Run),
    ("push", PushBench.Run),
    ("quiz", QuizBench.Run),
    ("list", ListRaces.Run),
    ("console", ConsoleRaces.Run),
    ("menu", PageRaces.Menu),
    ("languages", LanguageRaces.Run),
    ("boards", PageRaces.Boards),
    ("friends", PageRaces.Friends),
    ("clan", PageRaces.Clan),
    ("feel", FeelBench.Run),
    ("cars", CarRaces.Run),
    ("rivals", RivalBench.Run),
    ("levels", LevelBench.Run),
    ("ranked", RankedBench.Go),
    ("rules", RuleBench.Run),
    ("missions", MissionBench.Run),
    ("lights", LightRaces.Run),
    ("carmesh", CarMeshRaces.Run),
    ("garage", GarageBench.Run),
    ("paint", LookBench.Paint),
    ("parts", LookBench.Parts),
    ("decals", DecalBench.Run),
    ("people", PeopleRaces.Run),
    ("walk", WalkRaces.Run),
    ("save", SaveRaces.Run),
    ("achievements", FeatBench.Run),
    ("gifts", GiftBench.Run),
    ("pass", PageRaces.Pass),
    ("lottery", PageRaces.Lottery),
    ("hud", HudBench.Run),
    ("load", LoadBench.Run),
    ("street", StreetRaces.Run),
    ("view", ViewRaces.Run),
    ("glass", GlassRaces.Run),
    ("living", LivingRaces.Run),
    ("route", RouteRaces.Run),
    ("chases", ChaseBench.Run),
    ("drifts", DriftBench.Run),
    ("courses", CourseBench.Run),
];

if (args.FirstOrDefault(BenchScene.Knows) is { } scene)
{
    BenchScene.Name = scene;
    args = [.. args.Where(name => name != scene)];
}
foreach (string? name in args.Where(name => benches.All(bench => bench.Name != name)))
{
    Console.Error.WriteLine($"There is no bench '{name}'. There are: {string.Join(' ', benches.Select(bench => bench.Name))}");
    return 2;
}
Catalogue.Fill();
foreach (var (name, run) in benches)
{
    if (args.Length > 0 && !args.Contains(name)) continue;
    World.Begin();
    run();
}
return 0;
