using System.Numerics;

namespace Quarv.Content;

/// <summary>What people have set down in dry land, and what they have left there.</summary>
static class DesertMarks
{
    static readonly int[] boards = [0x8E7C68, 0x7C6A58, 0x9A846A, 0x85705A, 0xA08C74, 0x746252];
    static readonly Facing Dark = Facing.Plain(0x241C18), Steel = Facing.Plain(0x8C8478, 0.15f), Rust = Facing.Plain(0x8A4E30), White = Facing.Plain(0xF2EBDD), Red = Facing.Plain(0xC23A2A, 0.2f), Lit = Facing.Plain(0xC23A2A, 0.2f, 0.45f);

    public static void Build(Site site)
    {
        foreach (var place in site.Plan.Anchors)
        {
            var pen = site.Pen(site.Mesh.On(place.Position, RoadSizes.KerbHeight), place.Heading * MathF.PI / 180);
            switch (place.Kind)
            {
                case "LayBy" when site.Plan.IsBarren: PullOut(site, place); break;
                case "Billboard": Billboard(site, pen, place.Name!); break;
                case "FuelStop": FuelStop(site, pen, place.Name!); break;
                case "GhostHouse": GhostHouse(site, pen, place.Name!); break;
                case "GhostChurch": GhostChurch(pen); break;
                case "WaterTower": WaterTower(pen); break;
                case "Headframe": Headframe(site, pen); break;
                case "SpeedRun": SpeedRun(site, pen); break;
                case "Windpump": Windpump(site, pen); break;
                case "Wreck": site.Park(new(pen.At(0, -0.22f, 0), Quaternion.CreateFromYawPitchRoll(pen.Heading, 0, 0), Vector3.One), 0x8E5434); break;
            }
        }
    }

    /// <summary>What stands on the boards here.</summary>
    public static IEnumerable<string> Words(WorldPlan plan) =>
        plan.Anchors.Where(place => place.Kind is "Billboard" or "FuelStop" or "GhostHouse").SelectMany(place => place.Name!.Split('|').Concat(place.Kind == "FuelStop" ? stationWords : [])).Concat(plan.Anchors.Any(place => place.Kind == "SpeedRun") ? runWords : []).Where(word => word != "").Distinct();

    static readonly string[] runWords = ["START", "1/4 MILE", "1/2 MILE", "BRAKE"];
    static readonly string[] stationWords = ["GAS", "DIESEL", "COLD DRINKS"];

    static Facing Written(Site site, string word, int tint = 0xFFFFFF, float lit = 0) =>
        Facing.Picture(CellRow.Sign, 0, Facing.Rgb(tint), lit) with { P2 = site.Signs.Variant(word) };

    /// <summary>A sign before it, for nothing else tells the place from the land.</summary>
    static void PullOut(Site site, Place place)
    {
        Vector2 inwards = site.Network.Inwards(place), along = new(-inwards.Y, inwards.X);
        site.Props.Add(StreetSigns.For(TrafficSign.Parking), site.Mesh.On(place.Position - 12 * along - 6 * inwards, RoadSizes.KerbHeight), MathF.Atan2(along.X, along.Y), variant: -1 - (int)TrafficSign.Parking);
        site.Props.Add(DesertThings.Barrel, site.Mesh.On(place.Position + 11 * along + 4 * inwards, RoadSizes.KerbHeight), 0, 1, 0x9A5A3A);
    }

    /// <summary>One or two lines, read by whoever comes along +z.</summary>
    static void Billboard(Site site, PropPen pen, string name)
    {
        string[] lines = name.Split('|');
        site.Props.Add(DesertThings.PosterFrame, pen.At(0, 0, 0), pen.Heading);
        site.Lamps.Add(new(pen.At(0, 0, -2.5f), new(1.1f, 0.86f, 0.56f), 6, Halo: false));
        for (int i = 0; i < lines.Length; i++)
            site.Props.Add(DesertThings.PosterLine, pen.At(0, lines.Length == 1 ? 3.2f : 4.2f - 1.95f * i, 0), pen.Heading, variant: site.Signs.Variant(lines[i]));
    }

    /// <summary>A roof over four pumps, a shop behind, and a sign that one sees for a mile. Its front looks back along -z.</summary>
    static void FuelStop(Site site, PropPen pen, string name)
    {
        const float wide = 24, deep = 11, high = 5.2f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float x = side * 6.2f;
            // An island of its own, its kerb painted, so that one sees where to stop.
            pen.Box(x, 0, 0, 1.9f, 0.2f, 8, Facing.Plain(0x8E8A82));
            pen.Soft.Box(x, 0.2f, 0, 1.7f, 0.03f, 7.8f, Facing.Plain(0xB8B2A6));
            for (int i = -4; i <= 4; i += 2) pen.Soft.Box(x, 0.02f, i * 0.9f, 1.94f, 0.17f, 0.9f, Facing.Plain(0xE2A92E));
            foreach (float z in (ReadOnlySpan<float>)[-1.7f, 1.7f]) Pump(pen.Moved(new(x, 0.2f, z)));
            pen.Box(x, 0, 3.2f, 0.4f, high, 0.4f, White);
            pen.Box(x, 0, -3.2f, 0.4f, high, 0.4f, White);
        }
        var roof = pen.Soft;
        roof.Box(0, high, 0, wide, 1.1f, deep, White, bottom: true);
        roof.Box(0, high + 0.35f, 0, wide + 0.12f, 0.4f, deep + 0.12f, Red, bottom: true);
        for (int i = -1; i <= 1; i++) roof.Box(i * 7, high - 0.05f, 0, 1.2f, 0.05f, 6, Facing.Plain(0xFFF4DC, 0, 3), bottom: true);
        // Its name looks along the road: from there one would see a board on the long side askew.
        foreach (float turn in (ReadOnlySpan<float>)[MathF.PI / 2, -MathF.PI / 2]) roof.Turned(turn).Board(0, high + 1.05f, -wide / 2 - 0.1f, 8.4f, 1.9f, Written(site, name, lit: 1));
        for (int i = -1; i <= 1; i++) site.Lamps.Add(new(pen.At(i * 7, 0, 0), new(1, 0.9f, 0.7f), 9, Halo: false));
        // A roof full of lamps lights all that stands round it.
        foreach (float x in (ReadOnlySpan<float>)[-17, -6, 6, 17]) site.Lamps.Add(new(pen.At(x, 0, -9), new(0.8f, 0.7f, 0.5f), 15, Halo: false));
        Shop(site, pen.Moved(new(2, 0, 15)));
        if (site.Plan.IsBarren) Bays(site, pen.Moved(new(-26, 0, 14.5f)));
        // Taller than all else between two horizons, and read by whoever comes along the road. From either side it stands clear of the roof.
        var pylon = pen.Moved(new(0, 0, -14.1f)).Turned(MathF.PI / 2);
        pylon.Box(0, 0, 0, 4.9f, 0.2f, 1.3f, Facing.Plain(0x8E8A82));
        pylon.Soft.Box(0, 0.2f, 0, 4.6f, 0.03f, 1, Facing.Plain(0xB8B2A6));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pylon.Box(side * 1.9f, 0, 0, 0.4f, 15, 0.4f, Steel);
        pylon.Soft.Box(0, 7.3f, 0, 6.4f, 9.1f, 0.5f, Lit, bottom: true);
        foreach (float turn in (ReadOnlySpan<float>)[0, MathF.PI])
        {
            pylon.Soft.Turned(turn).Board(0, 15.6f, -0.2f, 4.6f, 4.6f, Facing.Plain(0xF2B33A, 0.2f, 0.3f), round: true);
            pylon.Soft.Turned(turn).Board(0, 16.1f, -0.24f, 3.6f, 3.6f, Lit, round: true);
            Drop(pylon.Soft.Turned(turn).Moved(new(0, 17.6f, -0.3f)));
            Price(site, pylon.Soft.Turned(turn).Moved(new(0, 11.9f, -0.3f)), "GAS", "1.79");
            Price(site, pylon.Soft.Turned(turn).Moved(new(0, 7.6f, -0.3f)), "DIESEL", "1.68");
        }
    }

    /// <summary>For those who stay for a cold drink.</summary>
    static void Bays(Site site, PropPen pen)
    {
        const float wide = 2.9f, deep = 5.2f;
        const int count = 5;
        for (int i = 0; i <= count; i++) pen.Soft.Box(i * wide, 0, 0, 0.12f, 0.03f, deep, White);
        for (int i = 0; i < count; i++) pen.Soft.Box((i + 0.5f) * wide, 0, deep / 2 - 0.5f, 1.8f, 0.13f, 0.16f, Facing.Plain(0xC9A23E));
        foreach (int i in (ReadOnlySpan<int>)[1, 4])
            site.Park(new(pen.At((i + 0.5f) * wide, 0, -0.2f), Quaternion.CreateFromYawPitchRoll(pen.Heading, 0, 0), Vector3.One), longest: deep);
    }

    /// <summary>Cars stop on both sides of it, along x: each has figures, two nozzles, and hoses that hang to the ground.</summary>
    static void Pump(PropPen pen)
    {
        Facing glass = Facing.Plain(0x1C2428, 0.6f, 0.2f), figures = Facing.Plain(0xFFD25A, 0, 1.2f), rubber = Facing.Plain(0x26282A, 0.2f), green = Facing.Plain(0x2F7A4A, 0.3f);
        pen.Box(0, 0, 0, 0.5f, 1.75f, 0.92f, White);
        var soft = pen.Soft;
        soft.Box(0, 0, 0, 0.56f, 0.14f, 0.98f, Dark);
        soft.Box(0, 1.75f, 0, 0.6f, 0.34f, 1.04f, Lit, 0.92f, 0.96f, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            soft.Box(side * 0.256f, 0.22f, 0, 0.02f, 0.62f, 0.84f, Red);
            soft.Box(side * 0.262f, 1.24f, 0, 0.03f, 0.42f, 0.66f, glass);
            for (int i = 0; i < 3; i++) soft.Box(side * 0.279f, 1.53f - 0.12f * i, 0.04f, 0.006f, 0.065f, 0.36f - 0.07f * (i % 2), figures, bottom: true);
            soft.Box(side * 0.262f, 0.96f, 0, 0.03f, 0.2f, 0.28f, Steel);
            foreach (int end in (ReadOnlySpan<int>)[-1, 1])
            {
                // A nozzle in its holder, its hose from the top down and up again.
                Vector3 holder = new(side * 0.28f, 1.02f, end * 0.32f), top = new(side * 0.2f, 1.72f, end * 0.44f);
                soft.Box(holder.X, holder.Y - 0.12f, holder.Z, 0.08f, 0.3f, 0.13f, rubber);
                soft.Bar(holder + new Vector3(side * 0.05f, 0.16f, 0), holder + new Vector3(side * 0.09f, -0.06f, 0), 0.05f, end < 0 ? green : Red);
                soft.Bar(holder + new Vector3(side * 0.09f, -0.06f, 0), holder + new Vector3(side * 0.03f, -0.14f, 0), 0.035f, Steel);
                soft.Thread(0.035f, rubber, [top, new(side * 0.34f, 1.5f, end * 0.53f), new(side * 0.42f, 0.95f, end * 0.55f), new(side * 0.43f, 0.42f, end * 0.51f), new(side * 0.42f, 0.22f, end * 0.44f), new(side * 0.40f, 0.34f, end * 0.37f), holder + new Vector3(side * 0.09f, -0.06f, 0)]);
            }
        }
    }

    static void Drop(PropPen pen)
    {
        const float half = 0.8f;
        Facing pale = Facing.Plain(0xF6E8C8, 0.2f, 0.5f);
        pen.Board(0, -half, 0, 2 * half, 2 * half, pale, round: true);
        pen.Triangle(new(-0.866f * half, 0.5f * half, 0), new(0.866f * half, 0.5f * half, 0), new(0, 2 * half, 0), pale);
    }

    /// <summary>What is sold, and below it in figures of light what it costs.</summary>
    static void Price(Site site, PropPen pen, string what, string price)
    {
        const float wide = 5.9f, high = 2.5f, tall = 1.9f, digit = 1.25f, apart = 1.65f, dot = 0.3f, point = 0.4f;
        Facing light = Facing.Plain(0xFFD25A, 0, 1.4f);
        pen.Board(0, 0, 0, wide, high + 0.5f, Dark);
        pen.Board(0, high, -0.03f, wide, 1.5f, Written(site, what, lit: 1));
        float x = -apart - point / 2;
        foreach (char sign in price)
            if (sign == '.')
            {
                pen.Board(x - apart / 2 + point / 2, (high - tall) / 2, -0.03f, dot, dot, light);
                x += point;
            }
            else
            {
                foreach (var (right, up, across, down) in Digits.Strokes(sign))
                    pen.Board(x + right * digit, high / 2 + (up - down / 2) * tall, -0.03f, across * digit, down * tall, light);
                x += apart;
            }
    }

    static void Shop(Site site, PropPen pen)
    {
        const float wide = 17, deep = 8, high = 4;
        pen.Box(0, 0, 0, wide, high, deep, Facing.Cells(CellRow.Blank, Facing.Rgb(0xE8C79C), 0.4f), cell: new(3, high));
        pen.Quad(new(-wide / 2 + 1, 0.2f, -deep / 2 - 0.05f), new(wide / 2 - 1, 0.2f, -deep / 2 - 0.05f), new(wide / 2 - 1, 3.2f, -deep / 2 - 0.05f), new(-wide / 2 + 1, 3.2f, -deep / 2 - 0.05f),
            Facing.Shop(Wares.Drinks, Facing.Rgb(0x3F7F8A), 1), default, new(4, 1));
        pen.Soft.Box(0, high - 0.5f, -0.8f, wide + 1, 0.3f, deep + 1.8f, Facing.Plain(0x3F7F8A, 0.2f), bottom: true);
        pen.Soft.Board(0, high - 0.1f, -deep / 2 - 0.2f, 7, 1.7f, Written(site, "COLD DRINKS", lit: 1));
        for (int i = 0; i < 3; i++) pen.Box(-6.5f + i * 1.1f, 0, -deep / 2 - 0.9f, 0.9f, 1.7f, 0.8f, Facing.Plain(((int[])[0xC23A2A, 0xE8E4DA, 0x2F6E9A])[i], 0.3f));
        foreach (float x in (ReadOnlySpan<float>)[5.5f, 6.3f, 7]) site.Props.Add(DesertThings.Barrel, pen.At(x, 0, -deep / 2 - 1), x, 1, 0xA8623E);
    }

    /// <summary>A tall front with little behind it; its porch has sagged, and planks bar the windows.</summary>
    static void GhostHouse(Site site, PropPen pen, string name)
    {
        var dice = new Random(Shapes.Hash(name, 1 << 20));
        float wide = 9 + 3.5f * dice.NextSingle(), deep = 10 + 3 * dice.NextSingle(), wall = dice.Next(3) == 0 ? 6.2f : 3.7f, front = -deep / 2;
        Facing wood = Facing.Plain(boards[dice.Next(boards.Length)]), seam = Facing.Plain(0x5A4A3C), roof = Facing.Plain(0x6A5648);
        pen.Box(0, 0, 0, wide, wall, deep, wood);
        pen.Soft.Box(0, wall, 0.3f, wide + 0.5f, 1.9f, deep + 0.4f, roof, 0.03f, 1);
        float tall = wall + 1.9f + 0.8f * dice.NextSingle();
        pen.Soft.Box(0, 0, front - 0.08f, wide + 0.5f, tall, 0.18f, wood);
        pen.Soft.Box(0, tall, front - 0.08f, wide * 0.5f, 0.7f, 0.18f, wood);
        for (float x = -wide / 2; x <= wide / 2; x += 0.62f) pen.Soft.Box(x + 0.1f * dice.NextSingle(), 0, front - 0.18f, 0.05f, tall - 0.3f * dice.NextSingle(), 0.03f, seam);
        for (float z = front + 0.8f; z < -front; z += 1.1f)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Soft.Box(side * wide / 2, 0, z, 0.05f, wall, 0.05f, seam);
        pen.Soft.Box(0, 0.25f, front - 0.2f, 1.3f, 2.2f, 0.06f, Dark);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (float y = 1.1f; y < wall - 1.5f; y += 3.2f)
            {
                pen.Soft.Box(side * wide * 0.3f, y, front - 0.2f, 1.3f, 1.4f, 0.06f, Dark);
                if (dice.Next(3) > 0) pen.Soft.Bar(new(side * wide * 0.3f - 0.8f, y + 0.3f, front - 0.28f), new(side * wide * 0.3f + 0.8f, y + 0.9f + 0.3f * dice.NextSingle(), front - 0.28f), 0.2f, wood);
            }
        // Boards to walk on, and a roof over them that holds on one side only.
        float drop = dice.Next(2) == 0 ? 0 : 0.9f * (dice.Next(2) * 2 - 1);
        pen.Soft.Box(0, 0, front - 1.4f, wide + 0.4f, 0.26f, 2.6f, roof);
        Vector3 P(float x, float z, float y) => new(x, y + (z < front - 1 ? drop * x / wide : 0), z);
        pen.Soft.Quad(P(-wide / 2 - 0.3f, front - 2.8f, 2.75f), P(wide / 2 + 0.3f, front - 2.8f, 2.75f), P(wide / 2 + 0.3f, front, 3.2f), P(-wide / 2 - 0.3f, front, 3.2f), roof);
        pen.Soft.Quad(P(-wide / 2 - 0.3f, front, 3.14f), P(wide / 2 + 0.3f, front, 3.14f), P(wide / 2 + 0.3f, front - 2.8f, 2.69f), P(-wide / 2 - 0.3f, front - 2.8f, 2.69f), seam);
        foreach (float x in (ReadOnlySpan<float>)[-0.5f, -0.17f, 0.17f, 0.5f])
            pen.Soft.Bar(new(x * wide, 0.2f, front - 2.6f), new(x * wide + 0.3f * drop, 2.72f + drop * x, front - 2.7f), 0.14f, wood);
        if (name != "") pen.Soft.Board(0, wall > 5 ? 5.9f : tall - 1.55f, front - 0.24f, wide * 0.72f, wide * 0.15f, Written(site, name, 0xC8B49A));
        if (dice.Next(2) == 0) site.Props.Add(DesertThings.Barrel, pen.At(wide * 0.4f, 0.26f, front - 1.6f), 1, 1, 0x8A5A3C);
    }

    static void GhostChurch(PropPen pen)
    {
        Facing wood = Facing.Plain(0xC9BCA4), roof = Facing.Plain(0x6A5648);
        pen.Box(0, 0, 3, 7.5f, 4.6f, 14, wood);
        pen.Soft.Box(0, 4.6f, 3, 8.3f, 3.6f, 14.6f, roof, 0.02f, 1);
        pen.Box(0, 0, -5, 3.4f, 8.6f, 3.4f, wood, 0.94f, 0.94f);
        // The spire leans.
        pen.Soft.Box(0, 8.6f, -5, 3.6f, 4.6f, 3.6f, roof, 0.02f, 0.02f, 0.7f);
        pen.Soft.Bar(new(0, 13, -4.3f), new(0.1f, 14.4f, -4.1f), 0.12f, Dark);
        pen.Soft.Bar(new(-0.45f, 13.9f, -4.2f), new(0.45f, 13.95f, -4.2f), 0.12f, Dark);
        pen.Soft.Box(0, 0, -6.75f, 1.5f, 2.7f, 0.1f, Dark);
        pen.Soft.Box(0, 5.6f, -6.62f, 1, 1.6f, 0.1f, Dark);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (float z = -1; z < 9; z += 3.4f) pen.Soft.Box(side * 3.76f, 1.5f, z, 0.1f, 2, 0.9f, Dark);
        for (int i = 0; i < 14; i++)
        {
            var grave = pen.Moved(new(8 + i % 4 * 2.2f, 0, -3 + i / 4 * 3.1f)).Turned(0.3f * MathF.Sin(i * 2.3f)).Soft;
            grave.Bar(new(0, -0.1f, 0), new(0.12f * MathF.Sin(i), 1.1f, 0), 0.1f, roof);
            grave.Bar(new(-0.3f, 0.75f, 0), new(0.36f, 0.78f, 0), 0.09f, roof);
        }
    }

    static void WaterTower(PropPen pen)
    {
        const float high = 8;
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1])
            {
                pen.Bar(new(x * 2.3f, 0, z * 2.3f), new(x * 1.7f, high, z * 1.7f), 0.3f, Rust);
                pen.Soft.Bar(new(x * 2.2f, 1, z * 2.2f), new(-x * 1.8f, 6.4f, z * 1.8f), 0.1f, Rust);
                pen.Soft.Bar(new(x * 2.2f, 1, z * 2.2f), new(x * 1.8f, 6.4f, -z * 1.8f), 0.1f, Rust);
            }
        pen.Soft.Box(0, high, 0, 4.6f, 0.25f, 4.6f, Rust, bottom: true);
        pen.Soft.Lathe(0, 0, 18, Facing.Plain(0xA88A6A), (2.3f, high + 0.25f), (2.3f, high + 4.2f), (2.5f, high + 4.2f), (0.1f, high + 5.8f));
        for (int i = 0; i < 4; i++) pen.Soft.Lathe(0, 0, 18, Rust, (2.34f, high + 0.7f + i * 1.05f), (2.36f, high + 0.8f + i * 1.05f));
    }

    /// <summary>Over the shaft of a mine, with the heap that came out of it.</summary>
    static void Headframe(Site site, PropPen pen)
    {
        Facing beam = Facing.Plain(0x6F5A46);
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(x * 2.4f, 0, -2), new(x * 1.1f, 12, 0), 0.45f, beam);
            pen.Bar(new(x * 2.4f, 0, 9), new(x * 1.1f, 12, 0.4f), 0.45f, beam);
            foreach (float y in (ReadOnlySpan<float>)[3, 6, 9]) pen.Soft.Bar(new(x * (2.4f - y * 0.11f), y, -2 + y / 6), new(x * (2.4f - y * 0.11f), y, 9 - y * 0.72f), 0.2f, beam);
        }
        foreach (float y in (ReadOnlySpan<float>)[4, 8, 12]) pen.Soft.Bar(new(-2.4f + y * 0.11f, y, -2 + y / 6), new(2.4f - y * 0.11f, y, -2 + y / 6), 0.25f, beam);
        for (int i = 0; i < 16; i++)
        {
            float a = i * MathF.Tau / 16, b = (i + 1) * MathF.Tau / 16;
            pen.Soft.Bar(new(0, 12.6f + 1.2f * MathF.Sin(a), 0.2f + 1.2f * MathF.Cos(a)), new(0, 12.6f + 1.2f * MathF.Sin(b), 0.2f + 1.2f * MathF.Cos(b)), 0.16f, Rust);
        }
        pen.Box(8, 0, 2, 7, 3.4f, 5, Facing.Plain(0x8A4E30));
        pen.Soft.Box(8, 3.4f, 2, 7.6f, 1.4f, 5.6f, Facing.Plain(0x7A4630), 0.05f, 1);
        pen.Lathe(-11, 6, 14, Facing.Plain(0xC49A6A), (7.5f, -0.3f), (4, 3.2f), (0.5f, 4.4f));
        for (int i = 0; i < 9; i++) site.Props.Add(DesertThings.Barrel, pen.At(4 + i % 3 * 0.7f, 0, -4 - i / 3 * 0.7f), i, 1, 0x9A5A3A);
    }

    /// <summary>A black line over the clay with flags on both sides, from the place along +z and as far the other way round.</summary>
    static void SpeedRun(Site site, PropPen pen)
    {
        const float half = 440, aside = 13;
        var black = Facing.Plain(0x2A2420);
        for (float z = -half; z < half; z += 20)
        {
            Vector3 P(float x, float s) => site.Mesh.On(new(pen.At(x, 0, s).X, pen.At(x, 0, s).Z), RoadSizes.KerbHeight + 0.02f);
            site.Detail.Quad(P(-0.15f, z), P(0.15f, z), P(0.15f, z + 20), P(-0.15f, z + 20), black);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                if ((int)(z + half) % 40 == 0) site.Props.Add(DesertThings.Flag, P(side * aside, z), pen.Heading, 1, side < 0 ? 0xE8482E : 0xF2B33A);
        }
        for (int i = 0; i < 4; i++)
        {
            float z = -400 + i * 201;
            foreach (int way in (ReadOnlySpan<int>)[1, -1])
            {
                var board = pen.Moved(new(way * (aside + 5), 0, way * (i == 3 ? 390 : z))).Turned(way > 0 ? 0 : MathF.PI);
                site.Props.Add(DesertThings.PosterFrame, board.At(0, 0, 0), board.Heading, 0.62f);
                site.Props.Add(DesertThings.PosterLine, board.At(0, 2, 0), board.Heading, 0.62f, variant: site.Signs.Variant(runWords[i]));
            }
        }
    }

    static void Windpump(Site site, PropPen pen)
    {
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(x * 1.3f, 0, z * 1.3f), new(x * 0.12f, 9.6f, z * 0.12f), 0.12f, Steel);
        for (float y = 1.5f; y < 9; y += 1.8f)
            for (int i = 0; i < 4; i++)
            {
                float r = 1.3f - 0.123f * y;
                Vector3 P(int k) => new(((int[])[1, 1, -1, -1])[k % 4] * r, y, ((int[])[1, -1, -1, 1])[k % 4] * r);
                pen.Soft.Bar(P(i), P(i + 1), 0.06f, Steel);
            }
        for (int i = 0; i < 18; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 18);
            var (s2, c2) = MathF.SinCos((i + 0.62f) * MathF.Tau / 18);
            Vector3 a = new(0.5f * c, 9.7f + 0.5f * s, -0.7f), b = new(1.75f * c, 9.7f + 1.75f * s, -0.75f), d = new(1.75f * c2, 9.7f + 1.75f * s2, -0.6f), e = new(0.5f * c2, 9.7f + 0.5f * s2, -0.65f);
            pen.Soft.Quad(a, b, d, e, White);
            pen.Soft.Quad(e, d, b, a, Steel);
        }
        pen.Soft.Bar(new(0, 9.7f, -0.7f), new(0, 9.7f, 2.2f), 0.08f, Steel);
        pen.Soft.Box(0, 9.2f, 2.5f, 0.05f, 1, 1.3f, Red, bottom: true);
        pen.Lathe(3.6f, 0, 16, Facing.Plain(0x9AA09A, 0.2f), (1.9f, 0), (1.9f, 0.75f), (1.8f, 0.75f), (1.8f, 0.6f));
        pen.Soft.Lathe(3.6f, 0, 16, Facing.Plain(0x4E7A80, 0.8f), (1.8f, 0.6f), (0, 0.6f));
        for (int i = 0; i < 6; i++) new Wilds(site).Low(new(pen.At(3.6f + 3 * MathF.Cos(i), 0, 3 * MathF.Sin(i)).X, pen.At(3.6f + 3 * MathF.Cos(i), 0, 3 * MathF.Sin(i)).Z));
    }
}
