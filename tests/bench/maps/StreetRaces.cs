/*
 * Measures pictures of a scene's busiest corner in three ways: the game against a bare loop at
 * each quality, the qualities against each other, and the lowest quality while copies of the city
 * are added. Run opens the scene and sets up one camera through StandAtCorner, and all later
 * pictures are taken from there. Time takes ways in turn and keeps the best of each, Work counts
 * processor time, and Print puts a time beside the first. WorldPicture's quality and scale are
 * shared by all of it, so each part sets what it needs before it draws.
 */
using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>
/// The busiest corner of a scene: the game's picture against a bare loop, and against the same land grown by whole worlds beside it.
/// </summary>
static class StreetRaces
{
    const int Width = 640, Height = 360, Rounds = 24, Warm = 4;
    /// <summary>
    /// Height of the camera over the road.
    /// </summary>
    internal const float Eyes = 2;
    const float Around = 70, Before = 32;

    /// <summary>
    /// The first entry is the measure for the others in CompareSteps. Run uses only level and name,
    /// and leaves the size alone.
    /// </summary>
    static readonly (int Level, string Name, float Size)[] steps = [(0, "lowest", 0.5f), (2, "medium", 0.75f), (4, "usual", 1), (5, "highest", 1)];

    public static void Run()
    {
        using var window = new GameWindow(960, 540, "Bench");
        int usual = WorldPicture.Quality;
        var eye = StandAtCorner();
        foreach (var (level, name, _) in steps)
        {
            WorldPicture.Quality = level;
            // The highest quality draws finer than it shows.
            var drawn = WorldPicture.Draw(Width, Height)!.Value.Texture;
            // Built after the quality is set and at the size that the game really drew, so that
            // both fill the same number of points.
            var bare = new BareStreet(eye, drawn.Width, drawn.Height);
            Console.WriteLine($"\nThe busiest corner of {BenchScene.Name} on {drawn.Width} x {drawn.Height} points at the {name} quality: {bare.Triangles / 1000},000 triangles in {bare.Draws} draws");
            double[] best = Time(bare.Draw, Draw);
            Print(best[0], best[0], "bare loop over the same meshes, shaders and passes");
            Print(best[1], best[0], "the game");
            // Counted apart from the race, since the best times above show how long a picture
            // takes but not how many cores were busy.
            Console.WriteLine($"  {Work(Draw):0.0} ms of work on all cores for each of the game's pictures, however busy the machine is");
        }

        CompareSteps();

        WorldPicture.Quality = 0;
        var city = Scenes.Find<Scenery>()!;
        Console.WriteLine("\nThe same corner at the lowest quality as the city grows");
        double alone = 0;
        foreach (int times in (ReadOnlySpan<int>)[1, 2, 4])
        {
            // The larger model already holds the city itself as its first copy, so the scene's own
            // one is switched off, or it would be drawn twice.
            var more = times == 1 ? null : new SceneObject("More").Add(new Scenery(More(city.Model, times)));
            city.Enabled = more is null;
            double[] best = Time(Draw);
            // Zero means not yet measured. The single city must come first, as the others are
            // shown against it.
            if (alone == 0) alone = best[0];
            Print(best[0], alone, $"{times} times the buildings");
            // Gone before the next round of the loop, so that four times the city is not drawn on
            // top of two.
            more?.Object.DestroyNow();
        }
        WorldPicture.Quality = usual;
    }

    /// <summary>What a player pays for each, with the size that comes with it: in turns, so that whatever else the machine does meets all alike.</summary>
    static void CompareSteps()
    {
        const int rounds = 8, settles = 6;
        Console.WriteLine("\nThe same corner at each quality, at the size that comes with it");
        double[] chosen = new double[steps.Length], best = new double[steps.Length];
        Array.Fill(chosen, double.MaxValue);
        Array.Fill(best, double.MaxValue);
        for (int round = 0; round < rounds; round++)
            for (int i = 0; i < steps.Length; i++)
            {
                (WorldPicture.Quality, WorldPicture.Scale) = (steps[i].Level, steps[i].Size);
                // The first picture after a change is kept apart, because it carries what the
                // change itself costs. The six after it count for the steady time.
                chosen[i] = Math.Min(chosen[i], Took());
                for (int picture = 0; picture < settles; picture++) best[i] = Math.Min(best[i], Took());
            }
        for (int i = 0; i < steps.Length; i++) Print(best[i], best[0], $"{steps[i].Name}; {chosen[i]:0} ms for the first picture after the choice");
        // Only the size is put back here; Run sets the quality itself right after.
        WorldPicture.Scale = 1;

        static double Took()
        {
            long began = Stopwatch.GetTimestamp();
            Draw();
            return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        }
    }

    internal static void Draw() => BareThings.Seen(WorldPicture.Draw(Width, Height)!.Value);

    /// <summary>With its traffic and its people, who then stand still.</summary>
    internal static Camera StandAtCorner()
    {
        BenchScene.Open(BenchScene.Name);
        var place = BusiestCorner(WorldMap.Instance!.Layout);
        Visit(place);
        // Walks a copy, so that switching a camera off cannot disturb the list under the loop.
        // Afterwards the new eye alone decides what is seen.
        foreach (var camera in Camera.Shown.ToArray()) camera.Enabled = false;
        return new SceneObject("Eye") { Position = place.Position + Vector3.UnitY * Eyes,
            Rotation = place.Rotation }.Add(new Camera { Order = 100 });
    }

    /// <summary>
    /// Picks the arm of a crossing with the most copies of scenery within 70 around it, and gives a
    /// pose 32 before that crossing in lane 0, facing it. Arms with lights and parking are
    /// preferred; without any, the first long arm is taken. At least one arm must be longer than
    /// 64, because arms[0] is read in either case.
    /// </summary>
    internal static Pose BusiestCorner(WorldLayout layout)
    {
        var copies = Scenes.Find<Scenery>()!.Model.Copies;
        // Out of town no lights stand.
        var arms = layout.Approaches.Where(arm => arm.Strip.Length > Before * 2).ToList();
        var arm = arms.Where(arm => arm.Node.Control == Control.Lights && arm.Strip.Parking).DefaultIfEmpty(arms[0])
            .MaxBy(arm => copies.Count(copy => Vector2.Distance(new(copy.Position.X, copy.Position.Z), arm.Node.Position) < Around))!;
        return WorldLayout.Facing(layout.On(arm.Strip, arm.Before(Before), arm.Strip.Lane(0, arm.Way)), arm.Forward);
    }

    /// <summary>Brings the player's car to a place, and waits until people and traffic are there.</summary>
    internal static void Visit(Pose place)
    {
        // Set down a little above the road, so that the car does not begin inside it. The car must
        // exist, which BenchScene.Open has waited for.
        ThisPlayer.Car!.Rigid.Teleport(place.Position + Vector3.UnitY * 0.8f, place.Rotation);
        World.Run(8);
    }

    /// <summary>Processor time of one call, whatever else runs.</summary>
    static double Work(Action way)
    {
        const int rounds = 40;
        // A new Process is asked at each end, because one object can keep the figures it read
        // until it is refreshed. The time adds up over all threads: four cores busy for 10 ms
        // count as 40.
        var began = Process.GetCurrentProcess().TotalProcessorTime;
        for (int i = 0; i < rounds; i++) way();
        return (Process.GetCurrentProcess().TotalProcessorTime - began).TotalMilliseconds / rounds;
    }

    /// <summary>All in turn, so that whatever else the machine does meets them alike.</summary>
    internal static double[] Time(params Action[] ways)
    {
        // Gives the best times in the order of the ways. Of 24 rounds the first four only warm up,
        // so each best comes from twenty.
        double[] best = new double[ways.Length];
        Array.Fill(best, double.MaxValue);
        for (int round = 0; round < Rounds; round++)
            for (int way = 0; way < ways.Length; way++)
            {
                // Called once without the clock, so that the timed call follows its own kind and
                // not what another way left behind.
                ways[way]();
                long began = Stopwatch.GetTimestamp();
                ways[way]();
                if (round >= Warm) best[way] = Math.Min(best[way], Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            }
        return best;
    }

    /// <summary>
    /// The ratio is to the time given as first: 8 ms against 4 prints 2.00 x and 125 frames a
    /// second.
    /// </summary>
    internal static void Print(double time, double first, string name) =>
        Console.WriteLine($"  {time / first,6:0.00} x  {time,6:0.0} ms  {1000 / time,4:0} frames a second  {name}");

    /// <summary>The same city again, as often as wanted, one behind the other.</summary>
    static SceneryModel More(SceneryModel city, int times) => city with
    {
        Tiles = [.. Enumerable.Range(0, times).SelectMany(i => city.Tiles.Select(tile => i == 0 ? tile : Moved(tile, new(0, i * city.Size.Y)))) ],
    };

    /// <summary>
    /// Shifts the bounds together with what lies in them, so that the tile is still found where it
    /// is drawn. The second part of the step runs along Z. Chunks are moved only when somebody asks
    /// for them; the full ones are made again at each call.
    /// </summary>
    static Tile Moved(Tile tile, Vector2 by)
    {
        IReadOnlyList<Chunk> All(IReadOnlyList<Chunk> chunks) => [.. chunks.Select(chunk => Moved(chunk, new(by.X, 0, by.Y)))];
        return new(tile.Low + by, tile.High + by, new(() => All(tile.Simple.Take())), () => All(tile.Full()));
    }

    /// <summary>
    /// Corners are copied in their old order, so the indexes still fit and are shared with the
    /// first chunk instead of copied.
    /// </summary>
    static Chunk Moved(Chunk chunk, Vector3 by) => new(chunk.Matter, chunk.Centre + by, chunk.From, chunk.To)
    {
        Vertices = [.. chunk.Vertices.Select(corner => corner with { Position = corner.Position + by })], Indexes = chunk.Indexes,
    };
}
