using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The film as it runs: in the streets of the first city, and as a sketch until they are there.</summary>
sealed class FilmPicture(Func<(int Number, float Time, int Way)> film) : Widget
{
    readonly RenderTarget target = new(640, 270);

    /// <summary>Which one, how many seconds into it, and how it goes on.</summary>
    public Func<(int Number, float Time, int Way)> Film { get; set; } = film;
    public bool IsReady => Street is not null;

    Vector2 seen = new(640, 270);
    bool isShot;

    FilmStreet? Street { get => field.Live(); set; }

    public override bool Gives => true;
    public override bool GivesHeight => true;

    protected override void OnEnabled() => Run(Open);

    async Routine Open()
    {
        // Machines that can hardly draw one street have enough to do with a sketch.
        if (WorldPicture.Quality < 1) return;
        var world = MapMaker.Open("ocean", OceanPlan.Create);
        var cars = TrafficCars.Shape(FilmStreet.Models);
        await Wait.Until(() => world.IsCompleted && cars.IsCompleted);
        if (world.IsCompletedSuccessfully && cars.IsCompletedSuccessfully) Street = new SceneObject("Film").Add(new FilmStreet(world.Result, target));
    }

    protected override void OnFrame()
    {
        target.Resize(Math.Max(8, (int)seen.X), Math.Max(8, (int)seen.Y));
        if (Street is null) return;
        isShot |= Blurred.HidesWorld;
        var (number, time, way) = Film();
        Street.Show(number, time, way);
    }

    protected override void Draw(Painter painter)
    {
        var (number, time, way) = Film();
        var scene = RoadScenes.All[number];
        if (Street is not { } street || !isShot)
        {
            scene.Draw(painter, Box, time, way);
            return;
        }
        seen = Box.Size * painter.Scale;
        painter.Picture(target, Box);
        using var clip = painter.Clip(Box);
        if (scene.CrashAt(time, way) is not { } crash) return;
        const float Unit = 0.13f;
        var (at, metre) = street.Seen(crash.At);
        RoadScene.Burst(painter, new Vector2(Box.X, Box.Y) + at * Box.Size, Unit * metre * Box.H, crash.Age);
    }

    protected override void OnDisabled()
    {
        Street?.Object.Destroy();
        isShot = false;
    }

    protected override void OnDestroyed() => target.Free();
}
