using System.Numerics;
using Quarv.Engine;
using static Quarv.Content.HallThings;

namespace Quarv.Content;

/// <summary>Where all cars are for sale: a bright hall over the city at noon, with a floor like a lake.</summary>
static class Showroom
{
    const float Half = 14, High = 6.4f;

    static readonly Finish white = new(new(0.24f, 0.26f, 0.31f)), pale = new(new(0.105f, 0.115f, 0.14f)), frame = new(new(0.05f, 0.055f, 0.065f));

    /// <summary>Bright all round, with dark gaps: on white ground a car lives from its black lines.</summary>
    static readonly Interior mirrored = new(new(0.34f, 0.35f, 0.38f), new(0.20f, 0.22f, 0.27f), new(0.30f, 0.31f, 0.34f),
        new(0, 74, 0.50f, 1.7f, new(0.95f, 0.96f, 0.98f), 0.14f, 0.5f), new(180, 74, 0.50f, 1.7f, new(0.95f, 0.96f, 0.98f), 0.14f, 0.5f),
        new(20, 14, 1.1f, 0.19f, new(0.80f, 0.84f, 0.88f), 0.06f, 0.9f), new(200, 14, 1.1f, 0.19f, new(0.80f, 0.84f, 0.88f), 0.06f, 0.9f),
        new(110, 22, 0.9f, 0.22f, new(0.72f, 0.78f, 0.84f), 0.04f, 0.9f), new(290, 22, 0.9f, 0.22f, new(0.72f, 0.78f, 0.84f), 0.04f, 0.9f));

    static readonly Lazy<Pixels> city = new(City);

    public static readonly Look Light = new("showroom", Vector3.Normalize(new(0.22f, 0.95f, 0.2f)), new(2.1f, 2.1f, 2.1f), new(0.70f, 0.74f, 0.84f),
        new(0.50f, 0.52f, 0.57f), default, default, default, default, default, 0, 0, 0, 0, 0.62f, 0) { Interior = mirrored };

    public static Hall Build(SceneObject place, Vector3 floor)
    {
        Hall hall = new(place, floor, Light, 0.25f);
        hall.AddGround(Half);
        var ground = hall.Put(Surfaces.Level(2 * Half, 2 * Half, 0), pale);
        hall.Put(Surfaces.Level(2 * Half, 2 * Half, High, seenFromBelow: true), white);
        hall.Put(Surfaces.Walls(Half, High), white);
        for (int side = 0; side < 4; side++)
        {
            Vector3 turn = new(0, side * 90, 0);
            hall.Put(Surfaces.Sheet(22, 0.5f, 5.4f, Half - 0.05f), new(Vector3.Zero, Glow: new(0.85f, 0.92f, 1.05f)), () => city.Value, turn);
            Patch bars = new();
            for (int i = 0; i <= 8; i++) bars.Add(Solids.Box(new((i - 4) * 2.75f, 2.95f, Half - 0.12f), new(0.09f, 4.9f, 0.14f), 0.01f));
            foreach (float y in (float[])[0.5f, 5.4f]) bars.Add(Solids.Box(new(0, y, Half - 0.12f), new(22.1f, 0.1f, 0.16f), 0.01f));
            hall.Put(bars, frame, turn: turn);
        }
        for (int i = 0; i < 3; i++)
            hall.Put(Solids.Lathe(96, false, (3.15f + i * 2.4f, 0.05f - High), (3.4f + i * 2.4f, 0.05f - High)),
                Glowing(2.4f, 2.45f, 2.6f), turn: new(0, 0, -90));
        hall.Put(Solids.Lathe(96, false, (0, 0.004f), (3.2f, 0.004f)), new(new(0.20f, 0.215f, 0.25f)), turn: new(0, 0, 90));
        hall.Put(Solids.Lathe(96, false, (3.2f, 0.004f), (3.27f, 0.004f)), Glowing(1.6f, 0.05f, 0.3f), turn: new(0, 0, 90));
        place.Add(new GarageAllCarsManager
        {
            videoObject = AddAirship(hall), allCarsPlane = ground.Finishes!, low = pale with { Colour = pale.Colour * 1.6f }, normal = pale,
                high = pale with { Metal = 0.2f },
        });
        hall.AddCamera<MenuCamera>("Camera_allcars");
        return hall;
    }

    static SceneObject AddAirship(Hall hall)
    {
        Vector3 flat = new(1, 1, 0.02f);
        var hull = Solids.Pebble(default, new(1.5f, 0.46f, 0.4f), 2.1f, 20, 10).Add(Solids.Box(new(-0.62f, 0, 0), new(0.3f, 0.56f, 0.1f), 0.04f));
        var cabin = Solids.Box(new(0.08f, -0.26f, 0), new(0.34f, 0.09f, 0.1f), 0.03f);
        var ship = hall.PutThing(180, 0, 0, (hull.Map(point => point with { Position = point.Position * flat }), Glowing(0.62f, 0.68f, 0.80f)),
            (cabin.Map(point => point with { Position = point.Position * flat }), Glowing(0.9f, 0.04f, 0.16f)));
        ship.Add(new Passing(new(0, 4.1f, Half - 0.08f), 10.4f));
        return ship;
    }

    /// <summary>Crosses the view outside again and again.</summary>
    sealed class Passing(Vector3 middle, float reach) : Component
    {
        const float Speed = 0.16f;

        protected override void OnFrame()
        {
            float along = (float)(Clock.RealTime * Speed % (2 * reach)) - reach;
            Object.LocalPosition = Vector3.Transform(middle with { X = along }, Object.LocalRotation);
        }
    }

    /// <summary>Roofs and towers in the haze far below.</summary>
    static Pixels City() => Plaster.Paint(22, 4.9f, 64, canvas =>
    {
        using var sky = Ink.Brush(SkiaSharp.SKColors.White);
        sky.Shader = SkiaSharp.SKShader.CreateLinearGradient(new(0, 0), new(0, 4.9f), [Ink.Rgb(0x2F6DB5), Ink.Rgb(0x8CBBE4), Ink.Rgb(0xDCE9F2)],
            SkiaSharp.SKShaderTileMode.Clamp);
        canvas.DrawPaint(sky);
        Random dice = new(12);
        for (int row = 0; row < 3; row++)
        {
            int colour = ((int[])[0xA9C4DC, 0x7F9FBF, 0x54769B])[row];
            for (float x = -0.5f; x < 22;)
            {
                float wide = 0.35f + dice.NextSingle() * 0.9f, high = 0.35f + dice.NextSingle() * dice.NextSingle() * (1.5f - row * 0.35f);
                float top = 4.1f + row * 0.3f - high;
                canvas.Fill(colour, x, top, wide, 5);
                for (float y = top + 0.1f; y < 4.9f; y += 0.11f) canvas.Line(x + 0.05f, y, x + wide - 0.05f, y, 0xFFFFFF, 0.03f, 0.14f);
                x += wide + dice.NextSingle() * 0.12f;
            }
        }
    });
}
