using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Plays the scenes of the film with cars and people in the streets of the first city, before a camera of their own.</summary>
sealed class FilmStreet(OpenedWorld world, RenderTarget target) : Component
{
    /// <summary>By the order of the scenes.</summary>
    readonly FilmSpot[] spots =
    [
        new(BeforeCrossing(world.Layout, new(-320, 70), new(1, 0)), new(1, 0), 0, new(-15, 0.4f, 3.6f), new(7, 0.4f, 1), 44),
        new(new(-450, -180), new(0, -1), 5, new(0.5f, 23, 4.8f), new(0, 0, 1), 50),
        new(new(-1130, 130), new(0, 1), 0, new(-22, 3.4f, 4.4f), new(9, 0, 0.8f), 42),
        new(new(-580, -70), new(1, 0), 0, new(-47, 0.5f, 10.5f), new(-9, 0, 0), 48) { IsRound = true },
        AtLights(world.Layout),
    ];

    static readonly (FactoryPaint Paint, string Car)[] cars =
        [(FactoryPaint.Red, "golf"), (FactoryPaint.Blue, "civic"), (FactoryPaint.Amber, "fiat"), (FactoryPaint.Silver, "doblo"), (FactoryPaint.White, "c180"), (FactoryPaint.Forest, "clio")];

    public static IEnumerable<string> Models => cars.Select(car => car.Car);

    /// <summary>The stripes before a junction lie where the sketch has its own.</summary>
    static Vector2 BeforeCrossing(WorldLayout city, Vector2 junction, Vector2 along)
    {
        const float Stripes = 2.5f, Sketched = 6.5f;
        var arm = city.Approaches.MinBy(arm => Vector2.Distance(arm.Node.Position, junction) - 5 * Vector2.Dot(arm.Forward, along))!;
        return arm.Strip.At(arm.Before(Stripes), 0).Position - Sketched * along;
    }

    static IEnumerable<Approach> WithLights(WorldLayout city) => city.Approaches.Where(arm => arm.Node.Control == Control.Lights);

    /// <summary>The narrowest junction with lights on whose far side the street goes on.</summary>
    static FilmSpot AtLights(WorldLayout city)
    {
        const float Sketched = 5.4f;
        static float Line(Approach arm) => Vector2.Distance(arm.Node.Position, arm.Strip.At(arm.Before(Approach.StopLine), 0).Position);
        var arm = WithLights(city).Where(arm => arm is { LanesIn: 1, Strip: { Edge.Kind: RoadKind.Street, Length: > 50 } }
            && WithLights(city).Any(other => other.Node == arm.Node && other is { LanesOut: 1, Strip.Length: > 50 } && arm.TurnTo(other) == Turn.Straight)).MinBy(Line)!;
        return new(arm.Node.Position, arm.Forward, Line(arm) - Sketched, new(-Line(arm) - 20, 0.8f, 4.8f), new(0, 0, 0.6f), 38);
    }

    readonly Dictionary<int, FilmCar> driven = [];
    readonly Dictionary<int, FilmWalker> walking = [];
    Scenery town = null!;
    Camera eye = null!;
    FilmSpot spot;

    protected override void OnCreated()
    {
        town = Object.Add(new Scenery(world.Scenery) { Enabled = false });
        TrafficSignals signals = new(world.Layout, world.Scenery.Copies);
        foreach (var arm in WithLights(world.Layout)) signals.Show(arm, MathF.Abs(Vector2.Dot(arm.Forward, spots[^1].Along)) > 0.7f ? LampColour.Green : LampColour.Red);
        eye = Object.AddChild("Eye").Add(new Camera { Target = target, Look = Look.Dusk, Order = -5, IsOnPage = true, Glow = 0.8f });
    }

    /// <param name="way">-1 before the answer.</param>
    public void Show(int number, float time, int way)
    {
        var scene = RoadScenes.All[number];
        if (spot != spots[number]) Clear();
        spot = spots[number];
        float now = scene.TimeOf(time, way);
        foreach (var actor in driven.Values) actor.IsSeen = false;
        foreach (var (mover, place) in scene.Driving(now, way)) Car(mover.Paint).Drive(place, GroundAt);
        foreach (var (mover, place) in scene.Walking(now, way)) Walker(mover.Paint).Walk(place, GroundAt);
        foreach (var actor in driven.Values) actor.Object.Active = actor.IsSeen;
        // The camera comes a little nearer while one watches.
        float ground = world.Layout.OnGround(spot.Middle).Y;
        Vector3 from = spot.Place(spot.Eye * new Vector3(1 - 0.012f * MathF.Min(now, 9), 1, 1 - 0.016f * MathF.Min(now, 9)), ground), to = spot.Place(spot.To, ground);
        eye.Object.WorldPose = new(from, Euler.Along(to - from), Vector3.One);
        eye.Fov = spot.Fov;
    }

    /// <summary>Where a place of the sketch is seen, as parts of the picture, and how much of its height a metre is there.</summary>
    public (Vector2 At, float Metre) Seen(Vector2 at)
    {
        var place = Vector3.Transform(GroundAt(spot.Lies(at, false)) + 1.6f * Vector3.UnitY - eye.Object.Position, Quaternion.Conjugate(eye.Object.Rotation));
        float tall = 2 * MathF.Tan(eye.Fov * MathF.PI / 360) * MathF.Max(place.Z, 0.1f);
        return (new(0.5f + place.X / tall * target.Height / target.Width, 0.5f - place.Y / tall), 1 / tall);
    }

    Vector3 GroundAt(Vector2 at) => world.Layout.OnGround(at);

    FilmCar Car(int paint)
    {
        if (driven.TryGetValue(paint, out var known)) return known;
        var (colour, model) = cars[Array.IndexOf(RoadScenes.Paints, paint)];
        return driven[paint] = Object.AddChild("Car").Add(new FilmCar(CarForms.Get(model), colour, at => spot.Lies(at, false)));
    }

    FilmWalker Walker(int paint) => walking.TryGetValue(paint, out var known) ? known
        : walking[paint] = Assets.Load<Template>(PeopleCatalogue.Folder + PeopleCatalogue.Known("man_2"))!.Create(Object).Add(new FilmWalker(at => spot.Lies(at, true)));

    void Clear()
    {
        foreach (var car in driven.Values) car.Object.Destroy();
        foreach (var walker in walking.Values) walker.Object.Destroy();
        driven.Clear();
        walking.Clear();
    }

    /// <summary>The garage behind the page knows nothing of the town.</summary>
    protected override void OnFrame() => town.Enabled = Blurred.HidesWorld;
}

/// <summary>Moves a car of the film, and tells its lamps and wheels.</summary>
sealed class FilmCar(CarForm form, FactoryPaint paint, Func<Vector2, Vector2> lies) : Component
{
    Vector3? last;
    float speed, steering, looked;
    bool brakes;

    public bool IsSeen { get; set; }

    protected override void OnCreated()
    {
        Object.Add(new TrafficSkin(() => new(speed, steering, brakes, 0), form, false, paint));
        Object.Add(new Blot { Wide = (float)form.Row.Width * 0.56f, Front = (float)form.Row.Length * 0.53f, Back = -(float)form.Row.Length * 0.53f, Height = -CarDrive.RootHeight });
    }

    /// <param name="sketched">Where it is in the sketch, and its way in degrees.</param>
    public void Drive((Vector2 At, float Degrees) sketched, Func<Vector2, Vector3> ground)
    {
        const float Half = 4, Wheelbase = 2.6f;
        IsSeen = true;
        var (sin, cos) = MathF.SinCos(sketched.Degrees * MathF.PI / 180);
        Vector3 front = ground(lies(sketched.At + new Vector2(cos, sin) * Half)), back = ground(lies(sketched.At - new Vector2(cos, sin) * Half)), middle = ground(lies(sketched.At));
        Object.WorldPose = new(middle with { Y = (front.Y + back.Y) / 2 + CarDrive.RootHeight }, Euler.Along(front - back), Vector3.One);
        float heading = MathF.Atan2(front.X - back.X, front.Z - back.Z) * 180 / MathF.PI;
        if (last is { } before && Clock.RealDelta > 0)
        {
            float now = Vector3.Distance(before, middle) / Clock.RealDelta;
            brakes = now < 0.3f || now < speed - 0.02f;
            speed = float.Lerp(speed, MathF.Min(now, 30), 0.3f);
            float turned = MathF.IEEERemainder(heading - looked, 360), moved = Vector3.Distance(before, middle);
            if (moved > 0.01f) steering = float.Lerp(steering, Math.Clamp(turned * Wheelbase / moved, -35, 35), 0.2f);
        }
        (last, looked) = (middle, heading);
    }
}

/// <summary>Moves somebody on foot.</summary>
sealed class FilmWalker(Func<Vector2, Vector2> lies) : Component
{
    Vector3? last;

    public void Walk((Vector2 At, float Degrees) sketched, Func<Vector2, Vector3> ground)
    {
        var (sin, cos) = MathF.SinCos(sketched.Degrees * MathF.PI / 180);
        Vector3 here = ground(lies(sketched.At)), ahead = ground(lies(sketched.At + 3 * new Vector2(cos, sin)));
        Object.WorldPose = new(here, Euler.Along((ahead - here) with { Y = 0 }), Vector3.One);
        Object.Get<Animator>()?.SetBool("IdleStart", last is { } before && Vector3.Distance(before, here) < 0.2f * Clock.RealDelta);
        last = here;
    }
}
