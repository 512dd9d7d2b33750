using System.Numerics;
using Quarv.Engine;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>A room behind a door of the city, and what stands in it. Its middle is the origin; one comes in at the wall behind, at -z.</summary>
sealed partial class HouseRoom
{
    const float Thick = 0.4f;

    readonly SceneObject place;
    readonly List<Painting> painted = [];
    readonly float wide, deep, high;

    public HouseRoom(SceneObject place, float wide, float deep, float high, Finish ceiling)
    {
        (this.place, this.wide, this.deep, this.high) = (place, wide, deep, high);
        place.Add(new Paints(painted));
        Solid(new(0, -Thick / 2, 0), new(wide + 2, Thick, deep + 2), GameLayers.Road);
        Solid(new(0, high + Thick / 2, 0), new(wide + 2, Thick, deep + 2));
        foreach (int side in (int[])[-1, 1])
        {
            Solid(new(side * (wide + Thick) / 2, high / 2, 0), new(Thick, high, deep + 1));
            Solid(new(0, high / 2, side * (deep + Thick) / 2), new(wide + 1, high, Thick));
        }
        Show(Surfaces.Level(wide, deep, high, seenFromBelow: true), ceiling with { Picture = 1 }, () => RoomPictures.Ceiling(wide, deep));
        Shade(new(0, high + 0.3f, 0), new(wide + 1.4f, 0.3f, deep + 1.4f), 0);
        // Where two walls meet, the sun would shine along one of them as a thin line.
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) Shade(new(x * (wide / 2 + 0.27f), high / 2, z * (deep / 2 + 0.21f)), new(0.5f, high + 0.4f, 0.5f), 0);
    }

    public SceneObject Place => place;
    public bool IsPainted => painted.Count == 0;
    public float Wide => wide;
    public float Deep => deep;
    public float High => high;

    void Solid(Vector3 middle, Vector3 size, int layer = GameLayers.Solid)
    {
        var wall = place.AddChild("Wall", middle);
        wall.Layer = layer;
        wall.Add(new BoxCollider { Size = size, Surface = GroundKind.Concrete });
    }

    public void Floor(Finish finish, Func<Pixels>? picture = null) => Show(Surfaces.Level(wide, deep, 0), finish, picture);

    /// <summary>Something flat on a wall: a window, a picture, a board.</summary>
    /// <param name="over">Of its lower edge over the floor.</param>
    public void Hang(float heading, float across, float over, float wide, float high, Finish frame, Finish finish, Func<Pixels>? picture = null)
    {
        float away = (heading % 180 == 0 ? deep : this.wide) / 2;
        Show(Solids.Box(new(across, over + high / 2, away - 0.03f), new(wide + 0.14f, high + 0.14f, 0.06f), 0.012f).Turned(heading), frame);
        Show(Surfaces.Sheet(wide, over, over + high, away - 0.065f, across).Turned(heading), finish, picture);
    }

    /// <summary>A round picture within a ring.</summary>
    /// <param name="over">Of its middle over the floor.</param>
    public void HangRound(float heading, float across, float over, float radius, Finish frame, Finish finish, Func<Pixels> picture)
    {
        const int sides = 32;
        float away = (heading % 180 == 0 ? deep : wide) / 2;
        Patch ring = new(), disc = new();
        foreach (var (patch, size, off) in ((Patch, float, float)[])[(ring, radius + 0.05f, 0.02f), (disc, radius, 0.03f)])
            for (int i = 0; i < sides; i++) patch.Add(At(0, 0, off), At(i, size, off), At(i + 1, size, off));
        Show(ring.Turned(heading), frame);
        Show(disc.Turned(heading), finish, picture);

        SurfacePoint At(int i, float size, float off)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            return new(new(across + size * sin, over + size * cos, away - off), -Vector3.UnitZ, new(0.5f + 0.5f * sin * size / radius, 4 - 4 * cos * size / radius));
        }
    }

    void Show(Patch patch, Finish finish, Func<Pixels>? picture = null)
    {
        Finishes finishes = new();
        finishes.Set(0, finish);
        if (picture is not null) painted.Add(new(picture, finishes, finish));
        place.AddChild("Part").Add(new Visible { Shape = patch.ToShape(), Finishes = finishes });
    }

    /// <summary>A thing of several parts that stands on the floor.</summary>
    /// <param name="solid">The box that one can't walk through; none for what lies flat.</param>
    public SceneObject Put(float x, float z, float heading, Vector3? solid, params ReadOnlySpan<(Patch Patch, Finish Finish)> parts)
    {
        Finishes finishes = new();
        var patches = new (Patch, int)[parts.Length];
        for (int i = 0; i < parts.Length; i++)
        {
            finishes.Set(i, parts[i].Finish);
            patches[i] = (parts[i].Patch, i);
        }
        var thing = place.AddChild("Thing", new(x, 0, z));
        thing.LocalRotation = Euler.ToRotation(new(0, heading, 0));
        var shape = PatchShapes.ToShape(patches);
        thing.Add(new Visible { Shape = shape, Shadow = shape, Finishes = finishes });
        if (solid is not { } size) return thing;
        thing.Layer = GameLayers.Solid;
        thing.Add(new BoxCollider { Size = size, Center = new(0, size.Y / 2, 0) });
        return thing;
    }

    public void Lamp(Vector3 at, Color colour, float power, float reach = 9, float angle = 360)
    {
        var lamp = place.AddChild("Lamp", at);
        lamp.LocalRotation = Euler.ToRotation(new(90, 0, 0));
        lamp.Add(new Light { Colour = colour, Power = power, Reach = reach, Angle = angle });
    }

    /// <summary>Somebody of the street who is at home here.</summary>
    /// <param name="does">What he is busy with, as his motion knows it.</param>
    /// <param name="over">Metres over the floor.</param>
    public void Person(string name, float x, float z, float heading, string does = "", float over = 0) => Assets.Load<Template>(PeopleCatalogue.Folder + PeopleCatalogue.Indoors(name))?.Create(place, person =>
    {
        (person.LocalPosition, person.LocalRotation) = (new(x, over, z), Euler.ToRotation(new(0, heading, 0)));
        if (does != "") person.Get<Animator>()!.SetTrigger(does);
        if (does == "Eating") person.AddChild("Burger").Add(new Bitten(person.Get<PersonBody>()!));
    });

    /// <summary>Pictures are painted beside the game.</summary>
    sealed class Paints(List<Painting> painted) : Component
    {
        protected override void OnFrame() => painted.RemoveAll(static part => part.IsDone());
    }
}
