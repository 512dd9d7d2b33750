using System.Numerics;
using Quarv.Engine;
using static Quarv.Content.HallThings;

namespace Quarv.Content;

/// <summary>The player's own garage, behind the menu: walls and light are his to choose, and much has collected there.</summary>
static class HomeGarage
{
    const float Half = Plaster.Wide / 2, High = Plaster.High, Wall = Half - 0.02f;

    static readonly Finish dark = new(new(0.012f, 0.014f, 0.02f));

    /// <summary>A large soft sheet overhead, and long low ones beside the car that run along its flanks.</summary>
    static readonly Interior mirrored = new(new(0.10f, 0.11f, 0.14f), new(0.17f, 0.18f, 0.23f), new(0.05f, 0.055f, 0.075f),
        new(0, 78, 0.70f, 1.5f, new(0.96f, 0.95f, 0.93f), 0.22f, 0.6f),
        new(28, 14, 1.0f, 0.16f, new(0.85f, 0.83f, 0.80f), 0.08f, 1), new(208, 14, 1.0f, 0.16f, new(0.85f, 0.83f, 0.80f), 0.08f, 1),
        new(118, 18, 0.8f, 0.18f, new(0.55f, 0.64f, 0.76f), 0.04f, 1), new(298, 18, 0.8f, 0.18f, new(0.55f, 0.64f, 0.76f), 0.04f, 1));

    public static readonly Look Light = new("garage", Vector3.Normalize(new(0.16f, 0.97f, 0.12f)), new(1.5f, 1.45f, 1.4f), new(0.12f, 0.13f, 0.18f),
        new(0.07f, 0.07f, 0.09f), default, default, default, default, default, 0, 0, 0, 0, 0.9f, 0) { Interior = mirrored };

    public static Hall Build(SceneObject place, Vector3 floor)
    {
        Hall hall = new(place, floor, Light, 0.2f);
        hall.AddGround(Half);
        hall.Put(Surfaces.Level(2 * Half, 2 * Half, 0), new(new(0.035f, 0.036f, 0.043f), Metal: 0.15f, Blur: 0.4f));
        hall.Put(Surfaces.Level(2 * Half, 2 * Half, High, seenFromBelow: true), dark);
        var walls = hall.Put(Surfaces.Walls(Half, High), new(Vector3.One * 0.7f, Picture: 1)).Finishes!;
        List<Finishes> strips = [];
        for (int i = -1; i <= 1; i++) hall.Put(Solids.Box(new(i * 5, High - 0.08f, 0), new(0.5f, 0.08f, 13), 0.02f), Glowing(2.0f, 1.75f, 1.4f));
        for (int side = 0; side < 4; side++)
        {
            Vector3 turn = new(0, side * 90, 0);
            strips.Add(hall.Put(Solids.Box(new(0, 3.75f, Half - 0.04f), new(2 * Half, 0.05f, 0.06f), 0.02f), dark, turn: turn).Finishes!);
            hall.Put(Solids.Box(new(0, 0.07f, Half - 0.02f), new(2 * Half, 0.14f, 0.06f), 0.01f), dark, turn: turn);
            foreach (float across in (float[])[-5.5f, 5.5f])
                hall.AddLamp(Vector3.Transform(new(across, High - 0.1f, Half - 2.1f), Euler.ToRotation(turn)), new(62, side * 90, 0),
                    new(255, 196, 140, 255), 6.5f, 56, 9);
        }
        hall.AddLamp(new(0, 5.2f, 0), new(90, 0, 0), new(255, 244, 230, 255), 1.6f, 80);

        place.Add(new FloorRing(hall));

        hall.AddRollDoor(180, Wall, -3.2f);
        hall.AddChest(180, Wall - 0.4f, 3.6f, 1.9f);
        hall.AddNeon(180, Wall, 3.6f, Glowing(3.2f, 0.10f, 0.55f), CarOutline(2.6f, 2.0f));
        hall.AddShelf(180, Wall - 0.3f, 7.2f);
        hall.AddTyres(180, Wall - 0.6f, 9.4f, 4);
        hall.AddTyres(180, Wall - 0.6f, 10.2f, 3);
        hall.AddTyres(180, Wall - 0.6f, -8.4f, 4);
        hall.AddShelf(270, Wall - 0.3f, -5.5f);
        hall.AddChest(270, Wall - 0.4f, -2.6f);
        hall.AddRollDoor(0, Wall, 3);
        hall.AddTyres(0, Wall - 0.6f, -3, 5);
        hall.AddShelf(90, Wall - 0.3f, 4);
        hall.AddChest(90, Wall - 0.4f, 0.8f, 1.9f);
        var sheen = hall.AddLamp(new(0, 3.4f, 0), new(90, 0, 0), new(255, 255, 255, 255), 0, 360, 17);
        place.Add(new Covering(walls));
        place.Add(new GarageCustomizer { Covers = wall => place.Get<Covering>()?.Cover(wall), Lights = colour => Shine(strips, sheen, colour) });
        hall.AddCamera<MenuCamera>("Main Camera");
        place.Add(new RoomStands(hall));
        return hall;
    }

    /// <summary>The strips round the room, and what they throw on all that stands there.</summary>
    static void Shine(List<Finishes> strips, Light sheen, Vector3 colour)
    {
        foreach (var strip in strips) strip.Glow(0, colour * 1.1f);
        sheen.Colour = new((byte)(colour.X * 255), (byte)(colour.Y * 255), (byte)(colour.Z * 255), (byte)255);
        sheen.Power = colour == default ? 0 : 0.7f;
    }

    /// <summary>Keeps the old wall until the new one is painted.</summary>
    sealed class Covering(Finishes walls) : Component
    {
        Task<Pixels>? coming;

        public void Cover(string wall) => coming = Wallpapers.Of(wall);

        protected override void OnFrame()
        {
            if (coming is not { IsCompletedSuccessfully: true } ready) return;
            (walls.Pictures, coming) = (ready.Result, null);
        }
    }
}
