using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Doors that open by themselves, neon signs, turning boards and a screen: what moves before the shops of a city.</summary>
sealed class ShopLife : CityPlace
{
    /// <summary>Farther off all of it rests.</summary>
    const float Seen = 120;
    const float Leaf = 0.95f, DoorHigh = 2.45f;

    static readonly Facing frame = Facing.Plain(0x24282E, 0.5f), glass = Facing.Plain(0x4A5C62, 0.95f, 0.2f),
        inside = Facing.Plain(0x8A6A48, 0, 0.5f), counter = Facing.Plain(0x5E4028, 0.2f, 0.25f), plank = Facing.Plain(0xB98A5A, 0.1f, 0.5f),
        bulb = Facing.Plain(0xFFE2B0, 0, 3), floor = Facing.Plain(0x6E563E, 0.3f, 0.3f),
        steel = Facing.Plain(0x8E979E, 0.6f);

    static readonly Lazy<Shape> doorway = new(() => Prop.ShapeOf(DrawDoorway)), leaf = new(() => Prop.ShapeOf(DrawLeaf)),
        post = new(() => Prop.ShapeOf(DrawPost)),
        box = new(() => Prop.ShapeOf(DrawBox)), mount = new(() => Prop.ShapeOf(DrawMount)),
        back = new(() => Prop.ShapeOf(DrawBack));
    static readonly Lazy<Pixels[]> signs = new(() => [Paint("OPEN", 0xFF4A7A), Paint("HELLO", 0x4ACBFF), Paint("FRESH", 0x7AE86A)]);

    /// <summary>What each trade has on its turning sign.</summary>
    static readonly Dictionary<Wares, Lazy<Pixels>> trades = new()
    {
        [Wares.Meals] = new(() => Trade("BURGERS", 0xC23A2A, Icons.Burger)), [Wares.Tea] = new(() => Trade("COFFEE", 0x6A4228, Icons.Cup)),
        [Wares.Drinks] = new(() => Trade("DRINKS", 0x1F4E74, Icons.Glass)), [Wares.Fruit] = new(() => Trade("MARKET", 0x2F7A4A, Icons.Market)),
    };

    static readonly Lazy<Pixels[]> adverts = new(() =>
    [
        Advert("NEW IN", "Two hundred cars to collect", 0x1B2A6B, 0xE0366E, Icons.Car),
        Advert("TUNE IT", "Parts, paint and wraps", 0x0E3B3A, 0x34B27A, Icons.Workshop),
        Advert("WINTER IS ICY", "Ask for the right tyres", 0x24406E, 0x9FD0F0, Icons.Snow),
        Advert("TONIGHT", "Meet at the Ferris wheel", 0x3A1550, 0xFF9A3A, Icons.Wheel),
    ]);

    public override ModeType[] Modes => Always;

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Features.HasFlag(MapFeatures.City)) return;
        int number = 0;
        var houses = map.Places("House").Where(house => house.Id is "BurgerShop" or "CaffeeShop");
        foreach (var place in map.Places("Business").Concat(houses).Concat(map.Places("Dealer")))
        {
            var front = root.AddChild("Shop Front");
            front.WorldPose = FrontOf(map, place);
            var life = front.AddChild("Life");
            life.Active = false;
            if (place.Kind == "Dealer") AddScreen(life);
            else
            {
                AddDoor(life);
                AddNeon(life);
                AddBoard(life, trades[Premises.WaresOf(place)].Value, number++);
            }
            front.Add(new RestsAfar(life, Seen));
        }
    }

    /// <summary>The middle of the wall behind the forecourt, looking into the shop.</summary>
    static Pose FrontOf(WorldMap map, Place place)
    {
        var (strip, _) = map.Layout.StripAt(map.OnGround(place.Position));
        var inwards = Vector2.Normalize(place.Position - Lines.At(strip.Path, Lines.Nearest(strip.Path, place.Position).Along).Position);
        return new(map.OnGround(place.Position + inwards * Premises.Front), Euler.Along(new(inwards.X, 0, inwards.Y)), Vector3.One);
    }

    static void AddDoor(SceneObject shop)
    {
        var door = shop.AddChild("Door", new(0, 0.1f, -0.06f));
        door.Add(new Visible { Shape = doorway.Value });
        SceneObject[] leaves = [.. new[] { 1, -1 }.Select(side => door.AddChild("Leaf", new(side * Leaf / 2, 0, -0.07f)))];
        foreach (var one in leaves) one.Add(new Visible { Shape = leaf.Value });
        door.Add(new BurgerDoorOpenClose { leaves = leaves, wide = Leaf });
        // So that nobody looks from between a leaf and the wall.
        door.Add(new BoxCollider { Center = new(0, DoorHigh / 2, 0), Size = new(4 * Leaf, DoorHigh, 0.3f) });
        var sensor = door.AddChild("Sensor");
        sensor.Add(new BoxCollider { Center = new(0, 1.2f, -4), Size = new(6, 2.6f, 7), Trigger = true });
        sensor.Add(new BurgerDoorCollider());
    }

    /// <summary>Three signs on one board on the wall above the door, clear of parasols, and one of them shines.</summary>
    static void AddNeon(SceneObject shop)
    {
        var board = shop.AddChild("Neon", new(0, 3.12f, -0.17f));
        foreach (var picture in signs.Value)
            board.AddChild("Sign").Add(new Sprite { Picture = picture, Size = new(NeonWide, NeonHigh), FacesCamera = false });
        board.Add(new LedSwitch());
        board.AddChild("Mount").Add(new Visible { Shape = mount.Value });
    }

    /// <summary>A box with the same picture on all four sides: one can read it from everywhere while it turns.</summary>
    static void AddBoard(SceneObject shop, Pixels picture, int number)
    {
        var pole = shop.AddChild("Board", new(BoardAside, 0, BoardBefore));
        pole.Add(new Visible { Shape = post.Value, Shadow = post.Value });
        var board = pole.AddChild("Turns", new(0, PostHigh, 0));
        board.Add(new Visible { Shape = box.Value, Shadow = box.Value });
        board.LocalRotation = Euler.ToRotation(new(0, 20 + number * 47, 0));
        for (int side = 0; side < 360; side += 90)
        {
            var face = board.AddChild("Face");
            face.LocalRotation = Euler.ToRotation(new(0, side, 0));
            face.AddChild("Picture", new(0, BoxHigh / 2 + 0.06f, -BoxWide / 2 - 0.005f)).Add(new Sprite { Picture = picture, Size = new(BoxWide - 0.1f, BoxHigh - 0.1f), FacesCamera = false });
        }
        board.Add(new Rotate());
    }

    static void AddScreen(SceneObject shop)
    {
        var screen = shop.AddChild("Screen", new(0, 6.2f, 1.4f));
        screen.Add(new Visible { Shape = back.Value, Shadow = back.Value });
        var picture = screen.AddChild("Picture", new(0, 1.9f, -0.02f));
        picture.Add(new Sprite { Picture = adverts.Value[0], Size = new(7.1f, 3.55f), FacesCamera = false });
        picture.Add(new TextureAnimator { speed = 0.22f, textures = adverts.Value });
        screen.AddChild("Shine", new(0, 1.5f, -2)).Add(new Light { Colour = Colours.Hex(0x9FC0FF), Power = 0.9f, Reach = 13 });
    }

    static void DrawBack(PropPen pen)
    {
        pen.Box(0, 0, 0.16f, 7.4f, 3.8f, 0.3f, frame, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * 2.6f, -1.2f, 0.16f, 0.25f, 1.2f, 0.25f, frame);
    }

    static void DrawDoorway(PropPen pen)
    {
        pen.Box(0, 0, 0.02f, 2 * Leaf, DoorHigh, 0.02f, inside);
        DrawRoom(pen);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * (Leaf + 0.06f), 0, -0.03f, 0.12f, DoorHigh + 0.12f, 0.16f, frame);
        pen.Box(0, DoorHigh, -0.03f, 2 * Leaf + 0.24f, 0.14f, 0.18f, frame, bottom: true);
    }

    /// <summary>A wall stands close behind, so floor, counter and shelves are drawn as one sees them from the pavement, smaller and higher with the distance.</summary>
    static void DrawRoom(PropPen pen)
    {
        int[] goods = [0xC8502F, 0xE0B040, 0x5E8A4A, 0xE8DCC4, 0x4A7A9A, 0x9A4A3A];
        pen.Quad(new(-Leaf, 0.02f, 0), new(Leaf, 0.02f, 0), new(0.62f, 0.62f, 0), new(-0.62f, 0.62f, 0), floor);
        for (int shelf = 0; shelf < 3; shelf++)
        {
            float y = 1.22f + shelf * 0.27f;
            pen.Board(0, y, -0.002f, 1.2f, 0.025f, plank);
            for (int i = 0; i < 9; i++)
                if ((i + shelf * 2) % 5 != 3)
                    pen.Board(-0.52f + i * 0.13f, y + 0.025f, -0.002f, 0.08f, 0.09f + 0.04f * ((i * 5 + shelf) % 3),
                        Facing.Plain(goods[(i + shelf * 4) % goods.Length], 0.1f, 0.45f));
        }
        pen.Board(0.12f, 0.5f, -0.006f, 1.05f, 0.5f, counter);
        pen.Board(0.12f, 0.98f, -0.01f, 1.12f, 0.05f, plank);
        foreach (float x in (ReadOnlySpan<float>)[-0.3f, 0.12f, 0.54f])
        {
            pen.Board(x, 2.06f, -0.006f, 0.012f, 0.36f, frame);
            pen.Board(x, 1.96f, -0.008f, 0.13f, 0.12f, bulb, round: true);
        }
    }

    static void DrawLeaf(PropPen pen)
    {
        pen.Box(0, 0.12f, 0, Leaf - 0.1f, DoorHigh - 0.2f, 0.02f, glass);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * (Leaf / 2 - 0.03f), 0, 0, 0.06f, DoorHigh, 0.045f, frame);
        pen.Box(0, 0, 0, Leaf, 0.12f, 0.045f, frame);
        pen.Box(0, DoorHigh - 0.08f, 0, Leaf, 0.08f, 0.045f, frame, bottom: true);
        pen.Box(0, 1.02f, -0.04f, Leaf - 0.12f, 0.05f, 0.03f, steel, bottom: true);
    }

    const float PostHigh = 2.75f, BoxWide = 1.15f, BoxHigh = 1.15f;

    /// <summary>Before the roof, beside the parasols, and still on the forecourt, however the box is turned.</summary>
    const float BoardAside = 6.95f, BoardBefore = -Premises.Overhang - 0.9f * BoxWide;

    static void DrawPost(PropPen pen) => pen.Lathe(0, 0, 12, steel, (0.2f, 0), (0.2f, 0.04f), (0.08f, 0.1f), (0.06f, PostHigh - 0.12f), (0.13f, PostHigh - 0.04f), (0.13f, PostHigh), (0, PostHigh));

    static void DrawBox(PropPen pen)
    {
        pen.Box(0, 0, 0, BoxWide + 0.06f, 0.06f, BoxWide + 0.06f, frame, bottom: true);
        pen.Box(0, 0.06f, 0, BoxWide, BoxHigh, BoxWide, frame);
        pen.Box(0, 0.06f + BoxHigh, 0, BoxWide + 0.06f, 0.06f, BoxWide + 0.06f, frame, bottom: true);
    }

    const float NeonWide = 1.8f, NeonHigh = 0.72f;

    /// <summary>A dark board that two steel clasps hold on the wall.</summary>
    static void DrawMount(PropPen pen)
    {
        pen.Box(0, -NeonHigh / 2, 0.1f, NeonWide, NeonHigh, 0.18f, frame, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (float y in (ReadOnlySpan<float>)[-0.24f, 0.16f]) pen.Box(side * (NeonWide / 2 + 0.05f), y, 0.14f, 0.16f, 0.08f, 0.06f, steel, bottom: true);
    }

    static Pixels Paint(string text, int colour) => Pixels.Paint(320, 128, canvas =>
    {
        var tube = Ink.Rgb(colour);
        using SKFont font = new(Fonts.For(Face.Headline, 'A'), 66);
        foreach (var (width, alpha) in ((float, byte)[])[(22, 40), (13, 90), (6, 255)])
        {
            canvas.DrawRoundRect(18, 18, 284, 92, 30, 30, Ink.Pen(tube.WithAlpha(alpha), width));
            if (alpha < 255) canvas.DrawText(text, 160, 87, SKTextAlign.Center, font, Ink.Pen(tube.WithAlpha(alpha), width * 0.7f));
        }
        canvas.DrawText(text, 160, 87, SKTextAlign.Center, font, Ink.Brush(Ink.Mix(tube, SKColors.White, 0.6f)));
    });

    static Pixels Trade(string word, int colour, Icon icon) => Pixels.Paint(256, 256, canvas =>
    {
        canvas.DrawRect(0, 0, 256, 256, Ink.Brush(Ink.Rgb(0xF6EAD2)));
        canvas.DrawRoundRect(10, 10, 236, 236, 18, 18, Ink.Brush(Ink.Rgb(colour)));
        canvas.Save();
        canvas.Translate(54, 24);
        icon.Paint(canvas, 148);
        canvas.Restore();
        using SKFont font = new(Fonts.For(Face.Headline, 'A'), 52);
        font.Size *= MathF.Min(1, 212 / font.MeasureText(word));
        canvas.DrawText(word, 128, 224, SKTextAlign.Center, font, Ink.Brush(Ink.Rgb(0xFFF4DC)));
    });

    static Pixels Advert(string title, string text, int low, int high, Icon icon) => Pixels.Paint(512, 256, canvas =>
    {
        using var sky = SKShader.CreateLinearGradient(new(0, 256), new(512, 0), [Ink.Rgb(low), Ink.Rgb(high)], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, 512, 256, new() { Shader = sky });
        canvas.Save();
        canvas.Translate(352, 34);
        icon.Paint(canvas, 130);
        canvas.Restore();
        using SKFont big = new(Fonts.For(Face.Headline, 'A'), title.Length > 9 ? 44 : 62), small = new(Fonts.For(Face.Text, 'A'), 25);
        canvas.DrawText(title, 30, 136, SKTextAlign.Left, big, Ink.Brush(SKColors.White));
        canvas.DrawText(text, 32, 192, SKTextAlign.Left, small, Ink.Brush(SKColors.White.WithAlpha(220)));
    });
}

/// <summary>Keeps things away while the player is far from them.</summary>
sealed class RestsAfar(SceneObject things, float seen) : Component
{
    const float Every = 0.5f;

    protected override void OnStarted() => After(0, Look, every: Every);

    void Look() => things.Active = ThisPlayer.Position is not { } place || Vector3.Distance(place, Object.Position) < seen;
}
