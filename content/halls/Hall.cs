using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>A room in which the menu shows a car. Light and mirrors hold for the whole picture, so only one is shown at a time.</summary>
sealed class Hall : Component
{
    /// <summary>Most pictures are darker than what they are painted on.</summary>
    const float Unpainted = 0.15f;

    readonly Look look;
    readonly List<(Finishes Finishes, Vector3 Glow)> shining = [];

    readonly List<Painting> painted = [];

    /// <param name="floor">Where the middle of the car stands.</param>
    /// <param name="look">Its interior is what paint mirrors.</param>
    public Hall(SceneObject place, Vector3 floor, Look look, float mirror)
    {
        this.look = look;
        place.LocalPosition = floor;
        place.Add(this);
        place.Add(new ReflectionProbe { Texture = look });
        place.Add(new PhysicsOpt { Planar = place.Add(new MirrorFloor { Strength = mirror, Blur = 0.2f }) });
        Stand = place.AddChild("Stand");
    }

    /// <summary>Of the car.</summary>
    public SceneObject Stand { get; }

    protected override void OnEnabled() => WorldPicture.Look = look;

    /// <summary>Paints before it is seen.</summary>
    public void Prepare() => painted.ForEach(static part => part.IsDone());

    protected override void OnFrame() => painted.RemoveAll(static part => part.IsDone());

    /// <summary>Leaves a part of all light, also of what shines by itself.</summary>
    public void Dim(float part)
    {
        WorldPicture.Look = part == 1 ? look : look with { SunLight = look.SunLight * part, SkyLight = look.SkyLight * part,
            GroundLight = look.GroundLight * part };
        foreach (var (finishes, glow) in shining) finishes.Glow(0, glow * part);
    }

    public Light AddLamp(Vector3 at, Vector3 turn, Color colour, float power, float angle, float reach = 18)
    {
        var lamp = Object.AddChild("Lamp");
        (lamp.LocalPosition, lamp.LocalRotation) = (at, Euler.ToRotation(turn));
        Light light = new() { Colour = colour, Power = power, Reach = reach, Angle = angle };
        lamp.Add(light);
        return light;
    }

    /// <param name="picture">Painted beside the game; until then the part is plain.</param>
    public Visible Put(Patch patch, Finish finish, Func<Pixels>? picture = null, Vector3 turn = default)
    {
        Finishes finishes = new();
        finishes.Set(0, picture is null ? finish : finish with { Colour = finish.Colour * Unpainted });
        if (picture is not null) painted.Add(new(picture, finishes, finish));
        if (finish.Glow != default) shining.Add((finishes, finish.Glow));
        var part = Object.AddChild("Part");
        part.LocalRotation = Euler.ToRotation(turn);
        Visible visible = new() { Shape = patch.ToShape(), Finishes = finishes };
        part.Add(visible);
        return visible;
    }

    /// <summary>One thing of several parts, at the foot of the wall in that direction.</summary>
    /// <param name="out">Metres from the middle of the hall towards the wall.</param>
    /// <param name="across">To the right of who looks at that wall.</param>
    public SceneObject PutThing(float heading, float @out, float across, params ReadOnlySpan<(Patch Patch, Finish Finish)> parts)
    {
        Finishes finishes = new();
        var patches = new (Patch, int)[parts.Length];
        for (int i = 0; i < parts.Length; i++)
        {
            finishes.Set(i, parts[i].Finish);
            patches[i] = (parts[i].Patch, i);
        }
        var thing = Object.AddChild("Thing");
        thing.LocalRotation = Euler.ToRotation(new(0, heading, 0));
        thing.LocalPosition = Vector3.Transform(new(across, 0, @out), thing.LocalRotation);
        var shape = PatchShapes.ToShape(patches);
        thing.Add(new Visible { Shape = shape, Shadow = shape, Finishes = finishes });
        return thing;
    }

    /// <summary>The car stands on it.</summary>
    public void AddGround(float radius) =>
        Object.Add(new BoxCollider { Center = new(0, -1, 0), Size = new(2 * radius, 2, 2 * radius), Surface = GroundKind.Asphalt });

    public T AddCamera<T>(string name) where T : MenuCamera, new()
    {
        var eye = new T { target = Stand };
        Object.AddChild(name).Add(eye);
        return eye;
    }
}

/// <summary>A picture that comes when its hall is seen.</summary>
sealed class Painting(Func<Pixels> paint, Finishes finishes, Finish finish)
{
    Task<Pixels>? work;

    public bool IsDone()
    {
        work ??= Workshop.Run(paint);
        if (!work.IsCompletedSuccessfully) return false;
        finishes.Pictures = work.Result;
        finishes.Set(0, finish with { Picture = 1 });
        return true;
    }
}

/// <summary>Flat pieces of a hall. They are seen from one side only, so a camera behind a wall looks through it.</summary>
static class Surfaces
{
    /// <summary>A sheet that faces the middle, with the whole picture on it.</summary>
    /// <param name="wide">Metres, as all else.</param>
    public static Patch Sheet(float wide, float low, float high, float away, float across = 0)
    {
        Patch patch = new();
        // The shader finds a picture in the first of eight rows; whoever has the sheet for himself counts all eight.
        SurfacePoint At(int x, int y) => new(new(across + (x - 0.5f) * wide, y == 0 ? low : high, away), -Vector3.UnitZ, new(x, (1 - y) * 8));
        patch.Quad(At(0, 0), At(0, 1), At(1, 1), At(1, 0));
        return patch;
    }

    /// <summary>All four walls.</summary>
    public static Patch Walls(float half, float high)
    {
        Patch walls = new();
        for (int side = 0; side < 4; side++) walls.Add(Sheet(2 * half, 0, high, half).Turned(side * 90));
        return walls;
    }

    public static Patch Level(float wide, float deep, float height, bool seenFromBelow = false)
    {
        Patch patch = new();
        SurfacePoint At(int x, int z) => new(new((x - 0.5f) * wide, height, (z - 0.5f) * deep), Vector3.UnitY, new(x, (1 - z) * 8));
        patch.Quad(At(0, 0), At(0, 1), At(1, 1), At(1, 0));
        return seenFromBelow ? patch.Reversed() : patch;
    }

    /// <param name="heading">In degrees.</param>
    public static Patch Turned(this Patch patch, float heading) => patch.Turned(Matrix4x4.CreateRotationY(heading * MathF.PI / 180));
}
