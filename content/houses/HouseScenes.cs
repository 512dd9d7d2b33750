using System.Numerics;
using Quarv.Engine;
using static Quarv.Content.Furniture;

namespace Quarv.Content;

/// <summary>The rooms behind the doors of a city. Each is a scene that lies far outside of the map.</summary>
static class HouseScenes
{
    /// <summary>Light walls throw light into their own corners.</summary>
    const float Soft = 0.35f;

    /// <summary>Metres: just the room.</summary>
    const float Sharp = 11;

    static readonly Interior lamplight = new(new(0.10f, 0.07f, 0.05f), new(0.12f, 0.10f, 0.09f), new(0.14f, 0.12f, 0.11f)) { Corners = Soft, Shadows = Sharp },
        left = Daylight(270, 270), ahead = Daylight(0, 25);

    static Interior Daylight(float windows, float sun) => new(new(0.16f, 0.11f, 0.07f), new(0.34f, 0.31f, 0.27f), new(0.42f, 0.40f, 0.37f),
        new SoftLamp(windows, 4, 0.9f, 0.3f, new(0.85f, 0.95f, 1), 0.35f)) { Corners = Soft, Shadows = Sharp, Windows = Vector3.Dot(CHSceneReference.FarAway, Vector3.Transform(Vector3.UnitZ, Euler.ToRotation(new(0, sun, 0)))) + 5.3f };

    /// <summary>The sun of the street falls in through the windows, from where the room has them.</summary>
    static Look Indoors(Look street, float windows)
    {
        bool isNight = street.Stars > 0.5f;
        // From a lower sun shadows melt away behind things, as they should in a street: here the walls would let it through.
        float high = Math.Clamp(MathF.Asin(street.Sun.Y) * 180 / MathF.PI, 25, 38), clear = 1 - 0.85f * WorldPicture.Overcast;
        var sun = Vector3.Transform(Vector3.UnitZ, Euler.ToRotation(new(-high, windows, 0)));
        // As bright as the eye has it, which is used to the street.
        var light = street.SunLight * (street.Exposure * clear * (isNight ? 1.3f : street.Lamps > 0.5f ? 1.7f : 2.3f));
        float open = isNight ? 0.085f : street.Lamps > 0.5f ? 0.19f : 0.27f;
        var air = Vector3.Lerp(Vector3.One, Vector3.Normalize(street.SkyLight) * 1.73f, 0.4f) * open;
        return new("room at " + street.Name, sun, light, air, air * new Vector3(0.95f, 0.80f, 0.62f),
            default, default, default, default, default, 0, 0, 0, 0, 0.95f, 0) { Interior = isNight ? lamplight : windows > 180 ? left : ahead };
    }

    public static void Fill()
    {
        Define(CharacterHouseSystem.Day, 25, (place, _) => Home(place, false));
        Define(CharacterHouseSystem.Night, 25, (place, _) => Home(place, true));
        Define(CharacterHouseSystem.Burger, 270, BurgerShop);
        Define(CharacterHouseSystem.Cafe, 270, Cafe);
    }

    /// <param name="sun">Where it shines from, in degrees.</param>
    static void Define(string name, float sun, Func<SceneObject, bool, HouseRoom> build) => Scenes.Define(name, scene =>
    {
        var place = scene.Add(name);
        place.Position = CHSceneReference.FarAway;
        var room = build(place, WorldPicture.Look.Stars > 0.5f);
        var (door, stands) = (place.AddChild("Door", new(0, 0, -room.Deep / 2 + 0.9f)), place.AddChild("Comes in", new(0, 0.02f,
            -room.Deep / 2 + 2.9f)));
        door.Add(new BoxCollider { Center = new(0, 1, 0), Size = new(1.7f, 2.2f, 1.5f), Trigger = true });
        door.Add(new CHTriggerController { isEnterHouse = false });
        MissionMarks.Circle(door, Colours.Hex(0x6FE39A), 0.75f);
        room.Put(0, -room.Deep / 2 + 0.03f, 180, null, (Solids.Box(new(0, 1.05f, 0), new(0.98f, 2.1f, 0.06f), 0.012f), Oak),
            (Solids.Box(new(0.38f, 1.02f, -0.05f), new(0.14f, 0.03f, 0.05f), 0.01f), Brass), (Solids.Box(new(0, 1.07f, 0.02f), new(1.14f, 2.2f,
                0.05f), 0.012f), White));
        place.Add(new CHReferenceSystem { characterPosReference = stands, Light = Indoors(WorldPicture.Look, sun),
            IsPainted = () => room.IsPainted && FigureForm.Making == 0 });
    });

    /// <summary>One large room to live in: a corner to sit, one to cook, one to sleep, and windows over the city.</summary>
    static HouseRoom Home(SceneObject place, bool isNight)
    {
        HouseRoom room = new(place, 11, 9, 3.1f, new(new(0.66f, 0.65f, 0.62f)));
        room.Floor(new(Vector3.One, Coat: 0.12f, Picture: 1), () => RoomPictures.Boards(0x9A6B42, 11, 9));
        room.Wall(0, Paint, (wide, high) => RoomPictures.Wall(wide, high, 0xD8CFC0, 0xD8CFC0),
            [.. ((float[])[-3.4f, -0.3f, 2.8f]).Select(across => new RoomWindow(across, 0.55f, 2.5f, 2.1f))]);
        room.Wall(90, Paint, (wide, high) => RoomPictures.Wall(wide, high, 0xD8CFC0, 0xD8CFC0));
        room.Wall(180, Paint, (wide, high) => RoomPictures.Wall(wide, high, 0xD8CFC0, 0xD8CFC0));
        room.Wall(270, Paint, (wide, high) => RoomPictures.Wall(wide, high, 0x3B6468, 0x3B6468));
        room.Hang(270, 0.5f, 1.1f, 0.9f, 1.25f, Oak, new(Vector3.One * 0.9f, Picture: 1), () => RoomPictures.Poster(0.9f, 1.25f, Motif.Palm, 0xF2A65A,
            0xFFE3A8, 0x2A2F45));
        room.Hang(270, -0.7f, 1.1f, 0.9f, 1.25f, Oak, new(Vector3.One * 0.9f, Picture: 1), () => RoomPictures.Poster(0.9f, 1.25f, Motif.Boat, 0x3A6EA5,
            0xF4F0DC, 0x1C2B3A));
        foreach (float across in (float[])[-3.4f, -0.3f, 2.8f]) room.Curtains(across, 4.33f, 2.5f, 2.78f, new(new(0.50f, 0.40f, 0.27f)));

        Prints(room, 180, -2.9f, 0x3E6C6A, 0xF6E3B4, 0x1F2E33);
        Prints(room, 90, -0.2f, 0xB85C3C, 0xFFD9A0, 0x2A2430);

        Finish sofa = new(new(0.30f, 0.29f, 0.27f)), mustard = new(new(0.52f, 0.26f, 0.03f)), cream = new(new(0.58f, 0.52f, 0.42f)),
            blue = new(new(0.06f, 0.13f, 0.24f));
        room.Rug(-2.6f, 0.4f, 3.4f, 2.6f, cream, blue);
        room.Sofa(-2.6f, 1.7f, 0, sofa, mustard, 2.5f);
        room.Sofa(-4.5f, 0.3f, 270, sofa, blue, 1.2f);
        room.Table(-2.6f, 0.3f, 0, 1.2f, 0.65f, 0.38f, Oak);
        room.Television(-2.6f, -1.75f, 180);
        room.FloorLamp(-4.8f, 1.9f);
        room.Plant(-4.9f, 3.9f, 1.9f, 3);
        room.Plant(4.9f, 3.95f, 1.5f, 4);
        room.Shelf(-5.28f, -2.4f, 270, 2.2f);

        room.Bed(3.9f, 2.6f, 0, blue);
        room.Rug(3.7f, 1.3f, 2.6f, 1.7f, cream, mustard);
        room.Table(2.55f, 3.4f, 0, 0.5f, 0.42f, 0.5f, Oak);
        room.Kitchen(5.15f, -2.4f, 90, 3.0f, new(new(0.07f, 0.14f, 0.13f)));
        room.Table(2.6f, -2.3f, 0, 1.5f, 0.85f, 0.75f, Oak);
        foreach (float x in (float[])[2.2f, 3.0f])
        {
            room.Chair(x, -1.55f, 0, mustard);
            room.Chair(x, -3.05f, 180, mustard);
        }
        room.Pendant(2.6f, -2.3f, 1.75f, isNight ? 2.6f : 1.2f);
        room.Lamp(new(-2.4f, 2.9f, 0.6f), new(255, 214, 165, 255), isNight ? 2.4f : 1.2f, 8);
        room.Lamp(new(3.6f, 2.9f, 2.2f), new(255, 200, 150, 255), isNight ? 1.4f : 0.8f, 6);
        return room;
    }

    /// <summary>Red benches, a long counter, and what lies on the grill.</summary>
    static HouseRoom BurgerShop(SceneObject place, bool isNight)
    {
        HouseRoom room = new(place, 12, 9, 3.4f, new(new(0.50f, 0.46f, 0.40f)));
        Finish red = new(new(0.46f, 0.022f, 0.020f), Coat: 0.3f), cream = new(new(0.66f, 0.62f, 0.55f)), bench = new(new(0.30f, 0.020f, 0.018f), Coat: 0.10f);
        room.Floor(new(Vector3.One * 0.9f, Coat: 0.25f, Picture: 1), () => RoomPictures.Tiles(0xD8D3C8, 0x1E1F24, 0.3f, 12, 9));
        foreach (float heading in (float[])[0, 90, 180]) room.Wall(heading, Paint, (wide, high) => RoomPictures.Wall(wide, high, 0xEDE6D6, 0x3E9A9C));
        room.Wall(270, Paint, (wide, high) => RoomPictures.Wall(wide, high, 0xEDE6D6, 0x3E9A9C), new(-2.2f, 0.95f, 3.4f, 2.0f, 3), new(1.9f, 0.95f,
            3.4f, 2.0f, 3));
        var pink = Shine(1.0f, 0.05f, 0.20f);
        Finish board = new(Vector3.One * 1.3f, Picture: 1);
        (string, string)[][] menus = [[("CLASSIC", "6"), ("DOUBLE", "8"), ("SMOKY", "9"), ("GARDEN", "7")], [("FRIES", "3"), ("RINGS", "4"),
            ("SALAD", "5"), ("PICKLES", "2")],
            [("COLA", "2"), ("LEMONADE", "3"), ("SHAKE", "5"), ("COFFEE", "2")]];
        string[] titles = ["BURGERS", "SIDES", "DRINKS"];
        for (int i = 0; i < 3; i++)
        {
            int number = i;
            room.Hang(0, (i - 1) * 2.1f, 2.12f, 1.9f, 1.0f, red, board, () => RoomPictures.Menu(1.9f, 1.0f, titles[number], 0x1B1D22, 0xFFC545,
                menus[number]));
        }
        Prints(room, 180, 3.2f, 0xF0B040, 0xFFF2D0, 0x7A1F1A);
        foreach (var (heading, across, motif) in ((float, float, Motif)[])[(0, -4.5f, Motif.Burger), (0, 4.5f, Motif.Cup), (90, 0.9f, Motif.Road), (90, -3.2f, Motif.Palm)])
            room.HangRound(heading, across, 2.0f, 0.62f, pink, new(Vector3.One * 0.9f, Picture: 1), () => RoomPictures.Poster(1.24f, 1.24f, motif, 0x2F8F9A, 0xFFF2D0, 0x7A1F1A));
        room.Neon(room.High - 0.07f, pink);
        Prints(room, 180, -3.2f, 0x3A8A9A, 0xFFF2D0, 0x7A1F1A);
        Counter(room, 2.4f, 7.6f, red, cream, Steel);
        Patch grill = Solids.Box(new(0, 0.45f, 0), new(2.4f, 0.9f, 0.7f), 0.02f), patties = new(), buns = new();
        for (int i = 0; i < 7; i++)
        {
            patties.Add(Solids.Pebble(new(-0.9f + i * 0.3f, 0.93f, (i % 2 - 0.5f) * 0.26f), new(0.15f, 0.035f, 0.15f), 3, 12, 4));
            buns.Add(Solids.Pebble(new(-0.9f + i * 0.3f, 0.95f, (0.5f - i % 2) * 0.26f), new(0.15f, 0.07f, 0.15f), 2.3f, 12, 5));
        }
        room.Put(-1.6f, 4.05f, 0, new(2.4f, 0.9f, 0.7f), (grill, Steel), (patties, new(new(0.09f, 0.035f, 0.018f))), (buns,
            new(new(0.52f, 0.25f, 0.07f))));
        room.Put(1.6f, 4.05f, 0, new(2.2f, 0.9f, 0.7f), (Solids.Box(new(0, 0.45f, 0), new(2.2f, 0.9f, 0.7f), 0.02f), Steel),
            (Solids.Box(new(-0.6f, 1.2f, 0.05f), new(0.7f, 0.6f, 0.5f), 0.04f), red), (Solids.Box(new(0.5f, 1.1f, 0.05f), new(0.6f, 0.4f, 0.5f),
                0.03f), Dark));
        room.Rack(1.6f, 4.34f, 0, 2.2f, 1.62f, 1);
        foreach (float x in (float[])[-3.1f, 0.1f, 2.0f]) room.Meal(x, 2.34f, CounterTop, 180);
        room.Meal(-5.13f, -0.42f, 0.74f, 90);
        room.Meal(-4.87f, 0.18f, 0.74f, 270);
        for (int i = 0; i < 5; i++) room.Stool(-2.6f + i * 1.3f, 1.45f, red);
        foreach (var (x, z) in ((float, float)[])[(-5.0f, -2.6f), (-5.0f, -0.2f), (5.0f, 0.2f)])
        {
            room.Sofa(x, z - 0.72f, 180, bench, null, 1.5f);
            room.Sofa(x, z + 0.92f, 0, bench, null, 1.5f);
            room.Table(x, z + 0.1f, 90, 0.62f, 1.1f, 0.74f, cream, Steel);
            room.Globe(x, z + 0.1f);
        }
        foreach (var (x, z) in ((float, float)[])[(-2.3f, -1.5f), (2.5f, -1.3f)])
        {
            room.Table(x, z, 0, 0.74f, 0.8f, 0.74f, cream, Steel);
            room.Chair(x - 0.74f, z, 270, red, Steel);
            room.Chair(x + 0.74f, z, 90, red, Steel);
            room.Meal(x, z, 0.74f, 200);
        }
        foreach (float x in (float[])[-4.1f, 4.1f]) room.Globe(x, 1.5f);
        room.Put(4.9f, -2.4f, 90, new(1.0f, 1.9f, 0.8f), (Solids.Box(new(0, 0.95f, 0), new(1.0f, 1.9f, 0.8f), 0.12f), red),
            (Solids.Box(new(0, 1.15f, -0.4f), new(0.8f, 0.9f, 0.03f), 0.02f), Shine(0.9f, 0.55f, 0.15f)), (Solids.Box(new(0, 0.45f, -0.4f),
                new(0.7f, 0.3f, 0.03f), 0.02f), Steel));
        room.Plant(5.4f, -3.9f, 1.6f, 5);
        room.Person("keeper_9", -0.25f, BehindCounter, 180, over: Step);
        room.Person("keeper_6", 1.2f, BehindCounter, 180, over: Step);
        room.Person("guest_3", -5.0f, -0.92f, 0, "Drinking");
        room.Person("guest_4", -5.0f, 0.72f, 180, "Chatting");
        room.Person("guest_1", -2.3f - 0.72f, -1.5f, 90, "Chatting");
        room.Person("guest_5", -2.3f + 0.72f, -1.5f, 270, "Eating");
        room.Person("guest_6", 2.5f + 0.72f, -1.3f, 270, "Eating");
        room.Person("guest_2", 2.5f - 0.72f, -1.3f, 90, "Drinking");
        room.Person("guest_7", 2.6f, 1.45f, 0, "Perching");
        room.Lamp(new(0, 2.5f, -1.6f), new(255, 214, 170, 255), isNight ? 1.0f : 1.8f, 9);
        return room;
    }

    /// <summary>Small tables, cakes behind glass, and a machine that hisses.</summary>
    static HouseRoom Cafe(SceneObject place, bool isNight)
    {
        HouseRoom room = new(place, 10, 9, 3.3f, new(new(0.56f, 0.52f, 0.46f)));
        Finish green = new(new(0.035f, 0.10f, 0.075f)), cream = new(new(0.64f, 0.57f, 0.46f));
        room.Floor(new(Vector3.One, Coat: 0.15f, Picture: 1), () => RoomPictures.Boards(0x7A4F2E, 10, 9));
        foreach (float heading in (float[])[0, 90, 180]) room.Wall(heading, Paint, (wide, high) => RoomPictures.Wall(wide, high, 0xE0D2B8, 0x3F6B57));
        room.Wall(270, Paint, (wide, high) => RoomPictures.Wall(wide, high, 0xE0D2B8, 0x3F6B57), new(-2.2f, 0.6f, 3.2f, 2.3f, 3), new(1.7f, 0.6f,
            3.2f, 2.3f, 3));
        room.Hang(0, -3.5f, 1.88f, 1.8f, 1.12f, Oak, new(Vector3.One * 1.2f, Picture: 1), () => RoomPictures.Menu(1.8f, 1.12f, "COFFEE", 0x1F2B26,
            0xE8C48A,
            ("ESPRESSO", "2"), ("CAPPUCCINO", "3"), ("FLAT WHITE", "4"), ("ICED", "4"), ("CHAI", "3")));
        room.Hang(90, -2.2f, 1.2f, 1.0f, 1.4f, Oak, new(Vector3.One * 0.9f, Picture: 1), () => RoomPictures.Poster(1, 1.4f, Motif.Cup, 0xD8603A, 0xFFE9C0,
            0x23202E));
        room.Hang(90, -0.8f, 1.2f, 1.0f, 1.4f, Oak, new(Vector3.One * 0.9f, Picture: 1), () => RoomPictures.Poster(1, 1.4f, Motif.Boat, 0x6FB0A8, 0xFFF6DC,
            0x1E3430));
        Prints(room, 180, 2.6f, 0xC9A25A, 0xFFF3D6, 0x3A2A20);
        Prints(room, 180, -2.6f, 0x5F8FA8, 0xFFE9C0, 0x23303A);
        Counter(room, 2.3f, 5.4f, green);
        room.Rack(0.8f, 4.34f, 0, 3.6f, 1.45f, 3);
        // Between two who have their cups before them.
        room.Treat(-3.6f, -0.2f, 0.74f, 90);
        room.Treat(-1.8f, -0.55f, 0.74f, 20);
        foreach (float x in (float[])[0.2f, 2.1f]) room.Pendant(x, 2.0f, 2.3f, 1.1f);
        Vector3 lower = new(0, CounterTop - 1.085f, 0);
        room.CoffeeMachine(-2.2f, 2.3f, CounterTop);
        room.Bakery(1.0f, 2.3f, CounterTop, 1.256f + lower.Y);
        room.Put(1.0f, 2.3f, 0, null, (Solids.Box(new(0, 1.25f, 0), new(1.8f, 0.012f, 0.46f), 0.004f)
            .Add(Solids.Box(new(0, 1.52f, 0), new(1.8f, 0.02f, 0.48f), 0.006f)).Add(Solids.Box(new(-0.9f, 1.28f, 0), new(0.02f, 0.5f, 0.48f),
                0.006f))
            .Add(Solids.Box(new(0.9f, 1.28f, 0), new(0.02f, 0.5f, 0.48f), 0.006f)), Brass)).LocalPosition += lower;
        room.Shelf(3.9f, 4.28f, 0, 1.8f, 6);
        foreach (var (x, z) in ((float, float)[])[(-3.6f, -2.6f), (-3.6f, -0.2f), (-1.7f, -0.7f)])
        {
            room.Put(x, z, 0, new(0.7f, 0.74f, 0.7f), (Upright((0, 0.71f), (0.36f, 0.71f), (0.36f, 0.74f), (0, 0.74f)), Oak),
                (Solids.Box(new(0, 0.36f, 0), new(0.05f, 0.70f, 0.05f), 0.02f).Add(Solids.Box(new(0, 0.015f, 0), new(0.42f, 0.03f, 0.42f),
                    0.01f)), Dark),
                (Solids.Box(new(0, 0.76f, 0.2f), new(0.06f, 0.05f, 0.06f), 0.01f), White));
            // Two chairs back to back would stand in each other.
            if (x < -3) room.Chair(x - 0.72f, z, 270, green);
            room.Chair(x + 0.72f, z, 90, green);
            room.Pendant(x, z, 1.8f, 1.1f);
        }
        room.Sofa(4.45f, -0.2f, 90, new(new(0.24f, 0.10f, 0.05f), Coat: 0.1f), new(new(0.46f, 0.27f, 0.09f)), 2.0f, soft: true);
        room.Plant(-4.5f, 3.9f, 1.7f, 7);
        room.Plant(4.5f, -3.9f, 1.8f, 8);
        room.Person("keeper_7", -0.35f, BehindCounter, 180, over: Step);
        room.Person("guest_1", -3.6f - 0.70f, -0.2f, 90, "Drinking");
        room.Person("guest_2", -3.6f + 0.70f, -0.2f, 270, "Chatting");
        room.Person("guest_4", 4.36f, -0.2f, 270, "Lounging");
        room.Person("guest_3", -1.7f + 0.70f, -0.7f, 270, "Drinking");
        Beams(room, Oak);
        room.Lamp(new(0, 2.5f, 1), new(255, 210, 165, 255), isNight ? 0.7f : 1.6f, 8);
        return room;
    }

    /// <summary>Three on a wall, of different sizes.</summary>
    static void Prints(HouseRoom room, float heading, float across, int sky, int sun, int road)
    {
        foreach (var (aside, over, wide, high, motif) in ((float, float, float, float, Motif)[])[(-0.88f, 1.45f, 0.6f, 0.8f, Motif.Boat), (0, 1.3f, 0.72f, 1.05f, Motif.Road),
            (0.86f, 1.6f, 0.55f, 0.65f, Motif.Palm)])
            room.Hang(heading, across + aside, over, wide, high, aside == 0 ? Oak : Dark, new(Vector3.One * 0.9f, Picture: 1),
                () => RoomPictures.Poster(wide, high, motif, aside > 0 ? sun : sky, aside > 0 ? sky : sun, road));
    }

    /// <summary>Across the ceiling, from wall to wall; there they lie on beams that run along it, or their ends would look cut off.</summary>
    static void Beams(HouseRoom room, Finish wood)
    {
        Patch beams = new(), under = new();
        for (float z = -room.Deep / 2 + 1.1f; z < room.Deep / 2; z += 1.7f)
        {
            beams.Add(Solids.Box(new(0, room.High - 0.08f, z), new(room.Wide, 0.16f, 0.16f), 0.004f));
            under.Add(Solids.Box(new(0, room.High - 0.165f, z), new(room.Wide, 0.01f, 0.15f), 0.002f));
        }
        foreach (int side in (int[])[-1, 1])
        {
            beams.Add(Solids.Box(new(side * (room.Wide / 2 - 0.05f), room.High - 0.13f, 0), new(0.18f, 0.26f, room.Deep), 0.004f));
            under.Add(Solids.Box(new(side * (room.Wide / 2 - 0.05f), room.High - 0.265f, 0), new(0.17f, 0.01f, room.Deep), 0.002f));
        }
        room.Put(0, 0, 0, null, (beams, wood), (under, wood with { Colour = wood.Colour * 0.45f }));
    }

    /// <summary>Metres: where things stand on it, where somebody serves, and how much higher he stands than the guests.</summary>
    const float CounterTop = 1.0f, BehindCounter = 2.96f, Step = 0.10f;

    /// <summary>One stands before it; who serves stands behind.</summary>
    static void Counter(HouseRoom room, float z, float wide, Finish front, Finish? top = null, Finish? rail = null)
    {
        Patch panels = new();
        int count = (int)(wide / 0.62f);
        for (int i = 0; i < count; i++)
            panels.Add(Solids.Box(new((i + 0.5f) * wide / count - wide / 2, 0.54f, -0.30f), new(wide / count - 0.09f, 0.66f, 0.05f), 0.015f));
        room.Put(0, z + 0.75f, 0, null, (Solids.Box(new(0, Step / 2, 0), new(wide, Step, 0.85f), 0.012f), Dark));
        room.Put(0, z, 0, new(wide, CounterTop, 0.7f), (Solids.Box(new(0, 0.48f, 0), new(wide, 0.95f, 0.6f), 0.02f),
            front with { Colour = front.Colour * 0.55f }),
            (panels, front), (Solids.Box(new(0, CounterTop - 0.025f, -0.02f), new(wide + 0.06f, 0.05f, 0.72f),
            0.012f), top ?? Oak), (Solids.Box(new(0, 0.09f, -0.36f), new(wide, 0.035f, 0.035f), 0.014f), rail ?? Brass),
            (rail is null ? new() : Solids.Box(new(0, CounterTop - 0.03f, -0.37f), new(wide + 0.08f, 0.062f, 0.03f), 0.012f)
                .Add(Solids.Box(new(0, 0.86f, -0.335f), new(wide, 0.018f, 0.02f), 0.006f)).Add(Solids.Box(new(0, 0.21f, -0.335f), new(wide, 0.018f, 0.02f), 0.006f)), rail ?? Brass));
    }
}
