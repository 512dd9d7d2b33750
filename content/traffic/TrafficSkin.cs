using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <param name="Steering">Degrees.</param>
/// <param name="Turning">-1 for left, 1 for right, 2 for all lamps.</param>
readonly record struct SeenMotion(float Speed, float Steering, bool Braking, int Turning);

/// <summary>Shows a car of the traffic: wheels that turn and steer, and lamps that tell what it is about to do.</summary>
/// <param name="chosen">Everyday colours by chance without one.</param>
sealed class TrafficSkin(Func<SeenMotion> motion, CarForm form, bool isCab, FactoryPaint? chosen = null) : Component
{
    const float Near = 15, Read = 18, Far = 60, Farthest = 400;

    static readonly FactoryPaint[] paints =
        [FactoryPaint.White, FactoryPaint.White, FactoryPaint.Silver, FactoryPaint.Grey, FactoryPaint.Graphite, FactoryPaint.Black,
            FactoryPaint.Sand, FactoryPaint.Wine, FactoryPaint.Red, FactoryPaint.Navy, FactoryPaint.Teal, FactoryPaint.Forest, FactoryPaint.Cream];

    static readonly Vector3 white = new(5, 4.7f, 4.2f), red = new(1.5f, 0.03f, 0.02f), braking = new(6.8f, 0.2f, 0.12f), amber = new(3.2f, 1, 0.05f);

    readonly List<SceneObject> wheels = [];
    readonly List<Glow> heads = [], tails = [];
    Light beam = null!;
    Finishes body = null!, tail = null!;
    CarSlot[] bodyRows = [], tailRows = [];
    (bool Lit, bool Braking, int Blinking) shown;
    float rolled, blinks;

    /// <summary>Of plates given so far.</summary>
    static int numbers;

    protected override void OnCreated()
    {
        var row = form.Row with { FactoryPaint = isCab ? FactoryPaint.Amber : chosen ?? paints[Random.Shared.Next(paints.Length)] };
        (body, tail) = (CarFinishes.Of(CarPiece.Body, row), CarFinishes.Of(CarPiece.Tail, row));
        (bodyRows, tailRows) = (CarRows.Of(CarPiece.Body, row.Id), CarRows.Of(CarPiece.Tail, row.Id));
        var skin = Object.AddChild("Skin");
        Put(skin, CarPiece.Body, body, form.Shadow);
        Put(skin, CarPiece.Tail, tail);
        skin.Add(new Visible { Shape = form.Far, Finishes = body, IsExtra = true, From = Far, To = Farthest });
        skin.Add(new Visible { Shape = form.Speck, Finishes = body, IsExtra = true, From = Farthest });
        skin.Add(new Visible { Shape = form.Near[CarPiece.Windows], Finishes = form.Finishes(CarPiece.Windows), Glass = true, IsExtra = true, To = Near });
        skin.Add(new Visible { Shape = form.Near[CarPiece.Cabin], Finishes = form.CabinFromOutside(isDark: true), To = Near });
        if (form.Near[CarPiece.Plates] is { } plates)
        {
            var (sheet, number) = CarPictures.MovingPlate(numbers++);
            var written = form.Finishes(CarPiece.Plates);
            written.Pictures = sheet;
            CarFinishes.Number(written, form.Row, number);
            skin.Add(new Visible { Shape = plates, Finishes = written, To = Near });
            skin.Add(new Visible { Shape = form.Middle[CarPiece.Plates], Finishes = written, From = Near, To = Read });
        }
        AddDriver(skin);
        if (isCab) CabThings.AddSign(skin, form.Row);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            heads.Add(Lamp(skin, form.HeadLamp * new Vector3(side, 1, 1)).Add(new Glow { Colour = Colours.Hex(0xFFF1DC), Size = 0.26f, Cover = 0.7f, Power = 0 }));
            heads[^1].Object.Add(new LensFlareToCam());
            tails.Add(Lamp(skin, form.TailLamp * new Vector3(side, 1, 1)).Add(new Glow { Colour = Colours.Hex(0xFF1E14), Size = 0.32f, Power = 0 }));
        }
        beam = Lamp(skin, form.HeadLamp with { X = 0 })
            .Add(new Light { Colour = Colours.Hex(0xFFF1DC), Reach = 36, Angle = 125, CutAbove = 9.2f, Power = 0 });
        beam.Object.LocalRotation = Euler.ToRotation(new(10, 0, 0));
        var rubber = form.Finishes(CarPiece.Wheel);
        foreach (var place in form.Wheels)
        {
            var wheel = skin.AddChild("Wheel", place);
            Put(wheel, CarPiece.Wheel, rubber);
            SpunRim.AddTo(wheel, form.SpunWheel, () => motion().Speed / form.WheelRadius);
            wheels.Add(wheel);
        }
    }

    static readonly Lazy<Shape> head = new(() => Solids.Pebble(default, new(0.17f, 0.25f, 0.21f), 2.2f, 12, 8).ToShape()),
        shoulders = new(() => Solids.Pebble(new(0, -0.37f, 0.02f), new(0.46f, 0.52f, 0.24f), 2.8f, 14, 8).ToShape());

    static readonly Vector3[] faces = [new(0.50f, 0.29f, 0.20f), new(0.30f, 0.16f, 0.10f), new(0.13f, 0.07f, 0.045f)],
        shirts = [new(0.05f, 0.07f, 0.13f), new(0.30f, 0.29f, 0.27f), new(0.20f, 0.03f, 0.03f), new(0.04f, 0.04f, 0.045f), new(0.05f, 0.12f, 0.08f)];

    /// <summary>Behind the glass one sees little more than that somebody sits there.</summary>
    void AddDriver(SceneObject skin)
    {
        if (form.Near[CarPiece.Cabin] is null) return;
        foreach (var (shape, colours) in ((Lazy<Shape>, Vector3[])[])[(head, faces), (shoulders, shirts)])
        {
            Finishes worn = new() { Sheltered = true };
            worn.Set(0, colours[Random.Shared.Next(colours.Length)]);
            skin.AddChild("Driver", form.Eye - new Vector3(0, 0.02f, 0.04f)).Add(new Visible { Shape = shape.Value, Finishes = worn, To = Near });
        }
    }

    static SceneObject Lamp(SceneObject skin, Vector3 at)
    {
        var lamp = skin.AddChild("Lamp");
        (lamp.LocalPosition, lamp.LocalRotation) = (at, Euler.ToRotation(new(0, at.Z > 0 ? 0 : 180, 0)));
        return lamp;
    }

    void Put(SceneObject place, CarPiece piece, Finishes finishes, Shape? shadow = null)
    {
        place.Add(new Visible { Shape = form.Near[piece], Finishes = finishes, Shadow = shadow, IsExtra = true, To = Near });
        place.Add(new Visible { Shape = form.Middle[piece], Finishes = finishes, Shadow = shadow, IsExtra = true, From = Near, To = Far });
    }

    protected override void OnFrame()
    {
        var car = motion();
        rolled = (rolled + car.Speed * Clock.Delta / form.WheelRadius) % MathF.Tau;
        for (int i = 0; i < wheels.Count; i++)
        {
            bool left = form.Wheels[i].X < 0;
            var steer = Quaternion.CreateFromAxisAngle(Vector3.UnitY, (i < 2 ? car.Steering * MathF.PI / 180 : 0) + (left ? MathF.PI : 0));
            wheels[i].LocalRotation = steer * Quaternion.CreateFromAxisAngle(Vector3.UnitX, left ? -rolled : rolled);
        }
        blinks = (blinks + Clock.Delta) % 0.8f;
        ShowLamps((WorldPicture.Look.Lamps > 0, car.Braking, blinks > 0.4f ? 0 : car.Turning));
    }

    void ShowLamps((bool Lit, bool Braking, int Blinking) now)
    {
        if (now == shown) return;
        shown = now;
        foreach (var head in heads) head.Power = now.Lit ? 1 : 0;
        foreach (var lamp in tails) lamp.Power = now.Braking ? 1 : now.Lit ? 0.5f : 0;
        // At dusk they would light nothing.
        beam.Power = WorldPicture.Look.Stars > 0 ? 2 : 0;
        Set(body, bodyRows, CarSlot.HeadLamp, now.Lit ? white : new(0.1f));
        // Its light fills the bowl round it, so that one sees it from beside the car, too.
        Set(body, bodyRows, CarSlot.LampBowl, now.Lit ? white * 0.16f : default);
        Set(tail, tailRows, CarSlot.TailLamp, now.Lit ? red : new(0.2f, 0.003f, 0.003f));
        Set(tail, tailRows, CarSlot.BrakeLamp, now.Braking ? braking : new(0.05f, 0, 0));
        foreach (var (finishes, rows, right, left) in new[] {
            (body, bodyRows, CarSlot.Blinker, CarSlot.BlinkerLeft), (tail, tailRows, CarSlot.TailBlinker, CarSlot.TailBlinkerLeft) })
        {
            Set(finishes, rows, right, now.Blinking > 0 ? amber : default);
            Set(finishes, rows, left, now.Blinking is < 0 or 2 ? amber : default);
        }
    }

    static void Set(Finishes finishes, CarSlot[] rows, CarSlot slot, Vector3 glow)
    {
        if (Array.IndexOf(rows, slot) is >= 0 and int row) finishes.Glow(row, glow);
    }
}
