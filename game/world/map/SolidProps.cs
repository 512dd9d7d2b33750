using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Makes trees, lamps and parked cars hard where cars move. What gives way stands firm until a car is upon it, and a fast one if it is heavy;
/// it falls, and stands again when nobody is near.
/// </summary>
public sealed class SolidProps(Copy[] copies, PropSquares squares) : Component
{
    internal const float Light = 15;
    const float Reach = 22, Ahead = 0.7f, Brush = 4, Creeps = 0.5f;
    const int Pause = 10;

    /// <summary>Of parked cars that were hit, by the number of their copy.</summary>
    public static readonly Dictionary<int, Dents> Dented = [];

    readonly Dictionary<(int, int), List<SolidProp>> near = [];
    readonly HashSet<(int, int)> wanted = [];
    readonly List<SolidProp> fallen = [];
    readonly List<Vector3> eyes = [];
    int steps, frames;
    bool inSnow;

    public PropSquares Squares => squares;

    protected override void OnStep()
    {
        if (steps++ % Pause == 0) Follow();
        foreach (var prop in fallen) prop.Calm();
        foreach (var car in Physics.Bodies)
            if (Moves(car) && car.Velocity.LengthSquared() > Creeps * Creeps && car.Object.Get<IOnFoot>() is null) Loosen(car);
    }

    protected override void OnFrame()
    {
        if (fallen.Count == 0) return;
        if (frames++ % Pause == 0)
        {
            eyes.Clear();
            eyes.AddRange(Scenes.FindAll<Camera>().Select(camera => camera.Object.Position));
        }
        for (int i = fallen.Count - 1; i >= 0; i--)
            if (!fallen[i].Show(eyes)) fallen.RemoveAt(i);
    }

    /// <summary>Everything stands again: others may open the same map later.</summary>
    protected override void OnDisabled()
    {
        foreach (var prop in near.Values.SelectMany(props => props)) prop.Stand();
    }

    /// <summary>The town's own traffic keeps to its lanes.</summary>
    static bool Moves(RigidBody body) =>
        !body.Kinematic && body.Object.Get<SolidProp>() is null && body.Object.Get<TrafficCar>() is not { Loose: false };

    void Follow()
    {
        wanted.Clear();
        if (inSnow != WorldPicture.Snow > 0)
        {
            inSnow = !inSnow;
            foreach (var (square, props) in near) Change(square, props);
        }
        foreach (var car in Physics.Bodies)
            if (Moves(car)) wanted.UnionWith(PropSquares.Around(car.Object.Position, Reach + Ahead * car.Velocity.Length()));
        foreach (var square in wanted)
            if (!near.ContainsKey(square) && squares[square] is { Length: > 0 } own) near[square] = [.. own.Where(IsHard).Select(Harden)];
        foreach (var (square, props) in near)
            if (!wanted.Contains(square) && props.TrueForAll(prop => prop.Rests))
            {
                foreach (var prop in props) prop.Remove();
                near.Remove(square);
            }
    }

    /// <summary>What stands there in both seasons stays as it is, upright or knocked over. What comes leaves out places that somebody has taken.</summary>
    void Change((int, int) square, List<SolidProp> props)
    {
        foreach (var gone in props.FindAll(prop => !IsHard(prop.Copy)))
        {
            gone.Remove();
            props.Remove(gone);
        }
        var added = squares[square].Where(copy => IsHard(copy) && !props.Exists(prop => prop.Copy == copy) && IsFree(copies[copy].Position, ((PropKind)copies[copy].Model).Size));
        props.AddRange(added.ToArray().Select(Harden));
    }

    /// <summary>Whether no car or person is where a thing of this size stands.</summary>
    public static bool IsFree(Vector3 place, Vector3 size)
    {
        const float long_ = 3, high = 4;
        float reach = long_ + new Vector2(size.X, size.Z).Length() / 2;
        foreach (var body in Physics.Bodies)
            if (body.Object.Get<SolidProp>() is null && body.Object.Position - place is var to && MathF.Abs(to.Y) < high && to.X * to.X + to.Z * to.Z < reach * reach) return false;
        return true;
    }

    /// <summary>Snow buries some things, and others only stand there in snow.</summary>
    bool IsHard(int copy) => copies[copy].Model is PropKind { Size.Y: > 0 } kind
        && kind.Parts.Any(part => part.IsThere(inSnow));

    SolidProp Harden(int copy)
    {
        var kind = (PropKind)copies[copy].Model;
        var place = Object.AddChild(kind.Name);
        return place.Add(new SolidProp(copies, copy, kind, copies[copy].Pose, fallen));
    }

    void Loosen(RigidBody car)
    {
        bool isFast = car.Velocity.LengthSquared() > Brush * Brush;
        var (x, z) = PropSquares.Of(car.Object.Position);
        for (int i = x - 1; i <= x + 1; i++)
            for (int k = z - 1; k <= z + 1; k++)
                if (near.TryGetValue((i, k), out var props))
                    foreach (var prop in props)
                        if ((isFast || prop.Mass < Light || prop.IsSoft) && prop.IsHitSoon(car) && prop.Loosen()) fallen.Add(prop);
    }
}

/// <summary>One thing near a car, with a box to hit. Its copy in the scenery follows it.</summary>
sealed class SolidProp(Copy[] copies, int copy, PropKind kind, Matrix4x4 stands, List<SolidProp> fallen) : Component
{
    /// <summary>Metres a second: two that stand in each other would throw themselves over the roofs.</summary>
    const float Highest = 3, Fastest = 22;
    const float Bulky = 2.2f;
    const float NotHit = 1, Lies = 25, Shift = 0.06f, Crushed = 0.5f, Leans = 0.8f;

    /// <summary>So high a rolled plant may be: more would stand in the car that stops on it.</summary>
    const float UnderCars = 0.13f;

    Pose firm;
    RigidBody? body { get => field.Live(); set; }
    BrokenLamp? lamp { get => field.Live(); set; }
    double loosenedAt;
    bool flat;

    public int Copy => copy;

    public float? Mass => kind.Mass;

    public bool IsSoft => kind.IsSoft;

    /// <summary>Not lying about.</summary>
    public bool Rests => !flat && (body is null || body.Kinematic);

    protected override void OnCreated()
    {
        Vector3 x = new(stands.M11, stands.M12, stands.M13), y = new(stands.M21, stands.M22, stands.M23),
            z = new(stands.M31, stands.M32, stands.M33);
        var size = kind.Size * new Vector3(x.Length(), y.Length(), z.Length());
        (x, z) = (Vector3.Normalize(x), Vector3.Normalize(z));
        y = Vector3.Cross(z, x);
        var turn = Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
        // Cars are seen by those who look ahead, and cameras stop before what they could get into; thin things must not stop them.
        bool car = kind.Mass > 400, bulky = kind.Mass is null && MathF.Min(size.X, MathF.Min(size.Y, size.Z)) > Bulky;
        Object.Layer = car || bulky ? GameLayers.Solid : Layers.Number("Ignore Raycast");
        Object.LocalPose = firm = new(stands.Translation, turn, Vector3.One);
        BoxCollider box = new() { Size = size, Center = new(0, size.Y / 2 + (kind.Mass is null ? 0 : 0.02f), 0) };
        if (car) box.Surface = VHC_CarControllerV3.Bodywork;
        Object.Add(box);
        if (kind.Mass is { } mass) body = Object.Add(new RigidBody { Kinematic = true, Mass = mass, CenterOfMass = new(0, size.Y * 0.4f, 0) });
    }

    public bool IsHitSoon(RigidBody car)
    {
        if (flat || body is not { Kinematic: true }) return false;
        Vector3 to = stands.Translation - car.Object.Position, speed = car.Velocity;
        float reach = 2.9f + kind.Size.Z / 2 + speed.Length() * 0.05f;
        return new Vector2(to.X, to.Z).LengthSquared() < reach * reach && Vector3.Dot(to, speed) > 0;
    }

    public bool Loosen()
    {
        body!.Kinematic = false;
        loosenedAt = Clock.Time;
        return true;
    }

    public void Calm()
    {
        if (body is not { Kinematic: false } loose || loose.Velocity is var speed && speed.Y <= Highest && speed.LengthSquared() <= Fastest * Fastest) return;
        speed.Y = MathF.Min(speed.Y, Highest);
        loose.Velocity = speed * MathF.Min(1, Fastest / speed.Length());
    }

    /// <summary>Wheels would climb a hedge, and the car hang on it.</summary>
    protected override void OnContactBegan(Contact contact)
    {
        if (kind.Mass > 400 && contact.Other.Body is not null) Bend(contact);
        if (!IsSoft || flat || !IsCar(contact.Other)) return;
        if (Rests) fallen.Add(this);
        loosenedAt = Clock.Time;
        Flatten(true);
        // It leans the way the car went.
        var foot = stands.Translation;
        var way = contact.Other.Body!.Velocity with { Y = 0 };
        var lean = way.LengthSquared() > 1 ? Vector3.Normalize(way) * Leans : default;
        copies[copy].Pose = Matrix4x4.CreateScale(1.1f, MathF.Min(Crushed, UnderCars / kind.Size.Y), 1.1f) * stands * Matrix4x4.CreateTranslation(-foot)
            * (Matrix4x4.Identity with { M21 = lean.X, M23 = lean.Z }) * Matrix4x4.CreateTranslation(foot);
        if (way.Length() > 2) Burst(way);
    }

    /// <summary>A car that stood against it sets off.</summary>
    protected override void OnContactStayed(Contact contact)
    {
        if (Mass < SolidProps.Light && contact.Impulse > Mass && Rests && IsCar(contact.Other) && Loosen()) fallen.Add(this);
    }

    static bool IsCar(Collider other) => other.Body?.Object is { } thing && thing.Get<SolidProp>() is null && thing.Get<IOnFoot>() is null;

    void Bend(Contact contact)
    {
        var pose = Object.WorldPose;
        Dents dents = SolidProps.Dented.GetValueOrDefault(copy) ?? new();
        if (CarDamage.Bend(dents, pose with { Position = pose.Position + Object.Up * VHC_CarControllerV3.RootHeight }, contact)) SolidProps.Dented[copy] = dents;
    }

    void Burst(Vector3 way)
    {
        if (VHC_Settings.Instance.foliage?.Create() is not { } leaves) return;
        leaves.Position = stands.Translation + kind.Size.Y * 0.5f * Vector3.UnitY;
        leaves.Rotation = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), -0.9f, 0);
        foreach (var pieces in leaves.All<Particles>())
        {
            pieces.Floor = stands.Translation.Y + 0.03f;
            pieces.Burst((int)(pieces.Rate * Math.Clamp(kind.Size.X * way.Length() / 16, 0.3f, 1)));
        }
        leaves.All<Particles>()[0].After(4, leaves.Destroy);
    }

    void Flatten(bool on)
    {
        (flat, body!.Kinematic) = (on, true);
        Object.Get<BoxCollider>()!.Enabled = !on;
    }

    /// <summary>Moves the copy along; false as soon as it stands firm again.</summary>
    public bool Show(List<Vector3> eyes)
    {
        if (this.Live() is null || Rests) return false;
        double since = Clock.Time - loosenedAt;
        if (flat)
        {
            if (since > Lies && MayStand(eyes)) Stand();
            return flat;
        }
        bool untouched = Vector3.Distance(Object.Position, stands.Translation) < Shift
            && Vector3.Transform(Vector3.UnitY, Object.Rotation).Y > 0.985f;
        if (since > NotHit && untouched || since > Lies && MayStand(eyes))
        {
            Stand();
            return false;
        }
        // Neighbours in a row push one another as soon as they are loose, and nobody shall see that of what grows.
        if (untouched || IsSoft) return true;
        Matrix4x4.Invert(firm.ToMatrix(), out var back);
        copies[copy].Pose = stands * back * Object.DrawnPose.ToMatrix();
        if (lamp is null && kind.LampAt(stands) is { } broken)
        {
            lamp = Object.Add(new BrokenLamp(broken));
            copies[copy].Variant = Lamp.Dark;
        }
        return true;
    }

    bool MayStand(List<Vector3> eyes) => IsUnseenBy(eyes) && SolidProps.IsFree(stands.Translation, kind.Size);

    bool IsUnseenBy(List<Vector3> eyes) => eyes.TrueForAll(eye => Vector3.Distance(eye, Object.Position) > 90);

    public void Stand()
    {
        SolidProps.Dented.Remove(copy);
        copies[copy].Pose = stands;
        if (lamp is not null)
        {
            copies[copy].Variant = 0;
            lamp.Destroy();
        }
        if (body is null || this.Live() is null) return;
        Flatten(false);
        Object.LocalPose = firm;
    }

    public void Remove()
    {
        Stand();
        Object.Destroy();
    }
}
