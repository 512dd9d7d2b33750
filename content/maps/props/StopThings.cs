using System.Numerics;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Where one waits for buses and trams.</summary>
static class StopThings
{
    const float Half = 1.9f, Deep = 0.7f, Tall = 2.4f;

    static readonly Facing Iron = Facing.Plain(0x2F3B42, 0.1f), Glass = Facing.Plain(0xA9BFC6, 0.7f),
        White = Facing.Plain(0xF2F0E8), Ink = Facing.Plain(0x3A4248), Light = Facing.Plain(0xFFF0D0, 0, 3),
        Sky = Facing.Plain(0xFFFFFF, 0, 0.5f).Tinted, Sun = Facing.Plain(0xF6D27A, 0, 0.5f),
        Sea = Facing.Plain(0x2F6F8E, 0, 0.5f), Land = Facing.Plain(0x49705A, 0, 0.5f),
        Sail = Facing.Plain(0xF8F4E8, 0, 0.5f), Red = Facing.Plain(0xD8502E, 0, 0.5f);

    /// <summary>By night the lamp in the roof shines on it.</summary>
    static readonly Facing Seat = Facing.Plain(0xB07C4C, 0.1f, 0.4f);

    static readonly int[] skies = [0xF0A070, 0x8FC4D8, 0xF2C88A, 0xD98C94, 0xA8CFB0];

    /// <summary>A roof over a bench, open towards +z. Its poster has the copy's colour, and the variant picks who had it printed.</summary>
    public static readonly PropKind Shelter = new("bus shelter", Prop.Parts(new Form(60, pen =>
    {
        Frame(pen);
        foreach (float y in (ReadOnlySpan<float>)[0.26f, 2.2f]) pen.Box(0, y, -Deep - 0.02f, 2 * Half, 0.05f, 0.06f, Iron, bottom: true);
        foreach (float x in (ReadOnlySpan<float>)[-0.63f, 0.63f]) pen.Box(x, 0.3f, -Deep - 0.02f, 0.05f, 1.9f, 0.06f, Iron);
        for (int i = 0; i < 4; i++) pen.Box(0.3f, 0.44f, -0.54f + i * 0.11f, 2.4f, 0.035f, 0.09f, Seat, bottom: true);
        foreach (float x in (ReadOnlySpan<float>)[-0.7f, 0.3f, 1.3f]) pen.Box(x, 0, -0.4f, 0.05f, 0.44f, 0.34f, Iron);
        // When it comes, and where it goes.
        var back = pen.Turned(MathF.PI);
        pen.Box(1.25f, 1.1f, -Deep, 0.5f, 0.7f, 0.04f, Ink, bottom: true);
        pen.Box(0, 1.2f, -Deep, 0.96f, 0.6f, 0.04f, Ink, bottom: true);
        back.Board(-1.25f, 1.13f, Deep - 0.026f, 0.44f, 0.64f, White);
        for (int i = 0; i < 8; i++) back.Board(-1.25f, 1.18f + i * 0.06f, Deep - 0.036f, 0.36f, 0.022f, Ink);
        back.Board(-1.25f, 1.69f, Deep - 0.036f, 0.36f, 0.05f, Sea);
        back.Board(0, 1.23f, Deep - 0.026f, 0.9f, 0.54f, White);
        foreach (var (x, y, wide, high, line) in (ReadOnlySpan<(float, float, float, float, Facing)>)[
            (0, 1.42f, 0.8f, 0.03f, Sea), (-0.14f, 1.3f, 0.03f, 0.4f, Sun), (0.2f, 1.3f, 0.03f, 0.15f, Land), (0.02f, 1.3f, 0.36f, 0.03f, Land)])
            back.Board(x, y, Deep - 0.031f, wide, high, line);
        for (int i = 0; i < 6; i++) back.Board(-0.35f + i * 0.14f, 1.405f, Deep - 0.036f, 0.06f, 0.06f, Ink, round: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Poster(pen.Moved(new(-Half - 0.02f, 0, 0)).Turned(side * MathF.PI / 2));
    }), new Form(260, pen =>
    {
        Frame(pen);
        pen.Box(0.3f, 0.42f, -0.4f, 2.4f, 0.06f, 0.4f, Seat, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            pen.Moved(new(-Half - 0.02f, 0, 0)).Turned(side * MathF.PI / 2).Board(0, 0.46f, -0.07f, 1.1f, 1.6f, Sky);
    }))) { Size = new(4, 2.5f, 1.5f), Free = new(9.5f, 2.5f, 3.1f), Mass = 400, Veil = (new(-2, 0, -0.75f), new(2, 2.5f, 0.75f)), Lamp = new(new(0, 2.2f, 0), new(0.4f, 0.38f,
        0.33f), 3, Halo: false) };

    public static readonly PropKind[] All = [Shelter];

    /// <summary>Each place has another poster, for a shop of the town.</summary>
    public static void AddShelter(this Site site, Vector3 foot, float heading)
    {
        int number = (int)MathF.Abs(foot.X * 3 + foot.Z * 7);
        site.Props.Add(Shelter, foot, heading, 1, skies[number % skies.Length], -1 - number % site.Signs.Shops);
    }

    static void Frame(PropPen pen)
    {
        foreach (float x in (ReadOnlySpan<float>)[-Half, Half])
            foreach (float z in (ReadOnlySpan<float>)[-Deep, Deep]) pen.Bar(new(x, 0, z), new(x, Tall, z), 0.08f, Iron);
        pen.Box(0, Tall, 0, 4.2f, 0.1f, 1.8f, Iron, bottom: true);
        pen.Box(0, Tall + 0.1f, 0, 4.1f, 0.07f, 1.7f, Iron, 0.97f, 0.7f);
        pen.Box(0, Tall - 0.04f, 0, 3.4f, 0.04f, 0.2f, Light, bottom: true);
        // Only its stripes tell that there is glass.
        foreach (float y in (ReadOnlySpan<float>)[0.8f, 1.52f]) pen.Box(0, y, -Deep - 0.02f, 2 * Half - 0.1f, 0.07f, 0.015f, Glass, bottom: true);
        // Down to the ground: under it one would see the feet of the bench alone.
        pen.Box(-Half - 0.02f, 0, 0, 0.12f, 2.16f, 1.3f, Iron);
    }

    /// <summary>A bay on a fine evening, and below it a name.</summary>
    static void Poster(PropPen pen)
    {
        const float front = -0.065f, low = 0.46f;
        int layer = 0;
        void Sheet(float x, float y, float wide, float high, Facing s, bool round = false) =>
            pen.Board(x, low + y, front - 0.004f * layer++, wide, high, s, round);
        Sheet(0, 0, 1.14f, 1.6f, Sail);
        Sheet(0, 0.36f, 1.06f, 1.2f, Sky);
        Sheet(0.26f, 1.02f, 0.36f, 0.36f, Sun, round: true);
        float hills = front - 0.004f * layer++;
        foreach (var (from, peak, to, high) in (ReadOnlySpan<(float, float, float, float)>)[(-0.53f, -0.3f, 0.1f, 0.36f),
            (-0.1f, 0.25f, 0.53f, 0.22f)])
            pen.Triangle(new(from, low + 0.8f, hills), new(to, low + 0.8f, hills), new(peak, low + 0.8f + high, hills), Land);
        Sheet(0, 0.36f, 1.06f, 0.46f, Sea);
        float boat = front - 0.004f * layer++;
        pen.Triangle(new(-0.26f, low + 0.58f, boat), new(-0.04f, low + 0.58f, boat), new(-0.06f, low + 1.02f, boat), Sail);
        pen.Triangle(new(-0.01f, low + 0.58f, boat), new(0.14f, low + 0.58f, boat), new(-0.02f, low + 0.94f, boat), Red);
        Sheet(-0.06f, 0.5f, 0.44f, 0.07f, Red);
        Sheet(0, 0.05f, 1.06f, 0.27f, Facing.Picture(CellRow.Sign, 0, Color.White, 1));
    }
}
