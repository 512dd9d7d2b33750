using System.Diagnostics;
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Bench;

/// <summary>Forty cars in the game's picture against the same meshes in a bare loop; how long a kept car takes to stand there; what sixty
/// weigh.</summary>
static class CarMeshRaces
{
    const int Cars = 40, Street = 60, Rounds = 40;

    public static void Run()
    {
        using GameWindow window = new(640, 360, "Bench");
        string[] ids = [.. GameConfigs.carOrders.Where((_, i) => i % 3 == 0).Take(Street)];
        Parallel.ForEach(ids, new ParallelOptions { MaxDegreeOfParallelism = 4 }, id => CarForms.Get(id));
        TimeLoading(ids);
        Weigh(window, ids);
        World.Begin();
        Compare(window, ids);
    }

    /// <summary>Only what is not in memory any more is read again.</summary>
    static void TimeLoading(string[] ids)
    {
        List<double> times = [];
        for (int round = 0; round < 3; round++)
        {
            times.Clear();
            foreach (string id in ids)
            {
                GC.Collect();
                Stopwatch watch = Stopwatch.StartNew();
                CarForms.Get(id);
                times.Add(watch.Elapsed.TotalMilliseconds);
            }
        }
        times.Sort();
        Console.WriteLine($"\nA car from the cache: {times[times.Count / 2]:0.0} ms, {times[^3]:0.0} at most");
    }

    static void Weigh(GameWindow window, string[] ids)
    {
        SceneObject eye = new("Eye") { Position = new(0, 1.6f, -6) };
        eye.Add(new Camera());
        window.Draw();
        GC.Collect();
        long before = Memory();
        Park(ids, 8, 14);
        window.Draw();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        Console.WriteLine($"{Street} different cars on a street: {(Memory() - before) / 1e6:0} MB");
    }

    static long Memory()
    {
        using Process process = Process.GetCurrentProcess();
        return process.WorkingSet64;
    }

    static void Compare(GameWindow window, string[] ids)
    {
        WorldPicture.Scale = 0.25f;
        SceneObject eye = new("Eye") { Position = new(0, 9, -24), Rotation = Euler.ToRotation(new(16, 0, 0)) };
        var camera = eye.Add(new Camera { Fov = 60 });
        double empty = Best(() => window.Draw(false));
        Park(ids[..Cars], 4, 5.4f);
        // Shadows are drawn a second time; the loop has none.
        List<Visible> shown = [.. Scenes.FindAll<Visible>()];
        foreach (var visible in shown) visible.Shadow = null;
        double full = Best(() => window.Draw(false)) - empty;
        List<(Shape Shape, Matrix4x4 Pose)> meshes = [.. from visible in shown
            let away = Vector3.Distance(visible.Object.Position, eye.Position)
                * MathF.Tan(camera.Fov * MathF.PI / 360) / 0.55f / (0.55f + 0.15f * WorldPicture.Quality)
            where visible.Shape is not null && away >= visible.From && away <= visible.To
            select (visible.Shape!, visible.Object.DrawnPose.ToMatrix())];
        double bare = Best(() => Loop(camera, meshes));
        Console.WriteLine($"{Cars} cars, {meshes.Count} meshes, {meshes.Sum(mesh => mesh.Shape.Triangles):N0} triangles: {full / bare:0.00} times a bare loop ({full:0.0} ms, {bare:0.0} ms)");
        WorldPicture.Scale = 1;
    }

    static void Park(string[] ids, int columns, float apart)
    {
        for (int i = 0; i < ids.Length; i++)
        {
            Vector3 place = new((i % columns - (columns - 1) / 2f) * apart, CarDrive.RootHeight, i / columns * apart);
            Assets.Load<Template>(ids[i])!.Create(null, car =>
            {
                car.LocalPosition = place;
                car.Get<RigidBody>()!.Kinematic = true;
            });
        }
    }

    static double Best(Action work)
    {
        double best = double.MaxValue;
        for (int round = 0; round < Rounds; round++)
        {
            Stopwatch watch = Stopwatch.StartNew();
            work();
            best = Math.Min(best, watch.Elapsed.TotalMilliseconds);
        }
        return best;
    }

    static RenderTexture2D? target;
    static Brush? brush;

    /// <summary>In the sun, like the cars of the game.</summary>
    static Brush Lit()
    {
        Brush lit = new(Shaders.With(Shaders.Corners, "FINISHED"), Shaders.Finished);
        var day = Look.Day;
        lit.Set("sun", day.Sun); lit.Set("sunLight", day.SunLight); lit.Set("skyLight", day.SkyLight); lit.Set("groundLight", day.GroundLight);
        lit.Set("powers", new Vector4(day.Lamps, day.Windows, day.Exposure, day.Haze));
        lit.Set("colours", Enumerable.Repeat(new Vector4(0.4f, 0.02f, 0.02f, 1), Finishes.Most).ToArray());
        lit.Set("looks", Enumerable.Repeat(new Vector4(1, 0.28f, 0.3f, 0), Finishes.Most).ToArray());
        return lit;
    }

    static void Loop(Camera camera, List<(Shape Shape, Matrix4x4 Pose)> meshes)
    {
        target ??= Raylib.LoadRenderTexture(160, 90);
        brush ??= Lit();
        var sight = camera.Sight;
        Raylib.BeginTextureMode(target.Value);
        Raylib.ClearBackground(Color.Black);
        Raylib.BeginMode3D(new Camera3D(sight.Eye, sight.At, Vector3.UnitY, sight.Fov, CameraProjection.Perspective));
        Brush.Lens = Rlgl.GetMatrixProjection() * sight.View;
        brush.Set("eye", sight.Eye);
        foreach (var (shape, pose) in meshes) brush.Draw(shape, pose);
        Raylib.EndMode3D();
        Raylib.EndTextureMode();
        // Drawing waits for the card only when its picture is asked for.
        Raylib.BeginDrawing();
        Raylib.EndDrawing();
    }
}
