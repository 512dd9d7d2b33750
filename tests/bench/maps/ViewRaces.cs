using System.Diagnostics;
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>
/// What views of a scene cost, as ratios to one of the ocean city: far ones against that from its ridge, and the crowd of the festival against its
/// busiest corner. Both games run beside each other and draw in turn, and processor time is counted, so that other work of the machine meets both alike.
/// </summary>
static class ViewRaces
{
    public const string Word = "look-far";
    const string Ridge = "highest place", Outlook = "widest view", Corner = "busiest corner", Stage = "crowd before the stage";
    const int Width = 640, Height = 360, Rounds = 12, Frames = 4, Settling = 40;
    const float Eyes = 2;

    public static void Run()
    {
        string scene = BenchScene.IsChosen ? BenchScene.Name : Constants.CountryCityOpenWorldDay;
        using Game ocean = new(Constants.MultiplayerSceneDay), other = new(scene);
        if (scene == Constants.FestivalNight) Race((other, Stage), (ocean, Corner));
        else foreach (string place in (string[])[Ridge, Outlook]) Race((other, place), (ocean, Ridge));
    }

    static void Race(params (Game Game, string Place)[] views)
    {
        Console.WriteLine($"\nA frame of {views[0].Game.Scene}, {views[0].Place}, against {views[1].Game.Scene}, {views[1].Place}");
        foreach (var (game, place) in views) _ = game.Ask(place);
        foreach (int quality in (ReadOnlySpan<int>)[0, WorldPicture.Quality])
        {
            var costs = views.Select(_ => new List<double>()).ToArray();
            for (int round = 0; round < Rounds; round++)
                for (int i = 0; i < views.Length; i++) costs[i].Add(views[i].Game.Ask($"{quality}"));
            double[] usual = [.. costs.Select(cost => cost.Order().ElementAt(Rounds / 4))];
            Console.WriteLine($"  {usual[0] / usual[1],6:0.00} x  {usual[0],6:0} ms of processors  {usual[1],6:0} ms  at quality {quality}");
        }
    }

    /// <summary>One that draws some frames whenever it is asked, and tells what one costs.</summary>
    sealed class Game(string scene) : IDisposable
    {
        readonly Process process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [typeof(ViewRaces).Assembly.Location, Word, scene]) {
            RedirectStandardOutput = true, RedirectStandardInput = true })!;

        public string Scene => scene;

        public double Ask(string what)
        {
            process.StandardInput.WriteLine(what);
            while (process.StandardOutput.ReadLine() is { } line)
                if (line.StartsWith('=')) return double.Parse(line[1..]);
            throw new InvalidOperationException("The game has ended.");
        }

        public void Dispose()
        {
            process.StandardInput.Close();
            process.WaitForExit();
            process.Dispose();
        }
    }

    /// <summary>The other process.</summary>
    public static void Look(string scene)
    {
        using var window = new GameWindow(Width, Height, "Bench");
        Catalogue.Fill();
        World.Begin();
        BenchScene.Name = scene;
        BenchScene.Open(scene);
        foreach (var camera in Camera.Shown.ToArray()) camera.Enabled = false;
        var eye = new SceneObject("Eye");
        eye.Add(new Camera { Order = 100 });
        while (Console.ReadLine() is { } asked)
        {
            double cost = 0;
            if (int.TryParse(asked, out int quality))
            {
                WorldPicture.Quality = quality;
                for (int i = 0; i < 2; i++) Draw();
                var before = Environment.CpuUsage.TotalTime;
                for (int i = 0; i < Frames; i++) Draw();
                cost = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames;
            }
            else
            {
                (eye.Position, eye.Rotation) = PlaceOf(asked, WorldMap.Instance!.Layout);
                // What is near comes in its full form.
                for (int i = 0; i < Settling; i++, Thread.Sleep(10)) Draw();
            }
            Console.WriteLine($"={cost}");
        }
    }

    static (Vector3, Quaternion) PlaceOf(string name, WorldLayout layout)
    {
        if (name is Corner or Stage)
        {
            var place = name == Corner ? StreetRaces.BusiestCorner(layout)
                : WorldLayout.Facing(layout.OnGround(layout.Plan.Anchors.First(anchor => anchor.Kind == "Stage").Position + new Vector2(30, 90)), -Vector2.UnitY);
            StreetRaces.Visit(place);
            return (place.Position + Eyes * Vector3.UnitY, place.Rotation);
        }
        var (top, heading) = name == Outlook ? Widest(layout) : Highest(layout);
        return (top + Eyes * Vector3.UnitY, Euler.ToRotation(new(name == Outlook ? 3 : 6, heading, 0)));
    }

    static void Draw() => BareThings.Seen(WorldPicture.Draw(Width, Height)!.Value);

    /// <summary>Looking across the whole world.</summary>
    static (Vector3 Place, float Heading) Highest(WorldLayout layout)
    {
        var top = layout.OnGround(layout.HighestHill());
        return (top, MathF.Atan2(-top.X, -top.Z) * 180 / MathF.PI);
    }

    /// <summary>Where, in the upper half of a world, one sees most of its land, and the heading at which one does. Houses are left out.</summary>
    static (Vector3 Place, float Heading) Widest(WorldLayout layout)
    {
        const int ways = 16;
        List<Vector3> land = [.. Land(layout, 50).Where(place => layout.Plan.IsLand(new(place.X, place.Z)))];
        float top = land.Max(place => place.Y);
        return land.Where(place => place.Y > top / 2).AsParallel().Select(from =>
        {
            int[] seen = new int[ways];
            foreach (var to in land)
                if (to != from && Sees(layout, from + Eyes * Vector3.UnitY, to + Vector3.UnitY))
                    for (int i = -2; i <= 2; i++) seen[((int)((MathF.Atan2(to.X - from.X, to.Z - from.Z) / MathF.Tau + 1) * ways) + i + ways) % ways]++;
            return (Most: seen.Max(), from, (Array.IndexOf(seen, seen.Max()) + 0.5f) * 360 / ways);
        }).MaxBy(found => (found.Most, found.from.X, found.from.Z)) is var (_, place, heading) ? (place, heading) : default;
    }

    static bool Sees(WorldLayout layout, Vector3 from, Vector3 to)
    {
        const int parts = 24;
        for (int i = 1; i < parts; i++)
            if (Vector3.Lerp(from, to, i / (float)parts) is var p && layout.Ground(new(p.X, p.Z)) > p.Y) return false;
        return true;
    }

    static IEnumerable<Vector3> Land(WorldLayout layout, float step)
    {
        var half = layout.Plan.Size * 0.48f;
        for (float x = -half.X; x < half.X; x += step)
            for (float z = -half.Y; z < half.Y; z += step) yield return layout.OnGround(new(x, z));
    }
}
