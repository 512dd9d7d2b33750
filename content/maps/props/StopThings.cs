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
        Sea = Facing.Plain(0x2F6F8E, 0, 0.5f), Land = Facing.Plain(0x49705A, 0, 0.5f), Paper = Facing.Plain(0xF8F4E8, 0, 0.5f);

    /// <summary>By night the lamp in the roof shines on it.</summary>
    static readonly Facing Seat = Facing.Plain(0xB07C4C, 0.1f, 0.4f);

    static readonly int[] skies = [0xF0A070, 0x8FC4D8, 0xF2C88A, 0xD98C94, 0xA8CFB0];

    /// <summary>One for each picture on its poster.</summary>
    public static readonly PropKind[] All = [.. Enum.GetValues<Advert>().Select(Shelter)];

    public static bool IsShelter(Engine.Model model) => model is PropKind kind && kind.Name == All[0].Name;

    /// <summary>A roof over a bench, open towards +z. Its poster has the copy's colour, and the variant picks who had it printed.</summary>
    static PropKind Shelter(Advert advert) => new("bus shelter", Prop.Parts(new Form(60, pen =>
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
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Poster(pen.Moved(new(-Half - 0.02f, 0, 0)).Turned(side * MathF.PI / 2), advert);
    }), new Form(260, pen =>
    {
        Frame(pen);
        pen.Box(0.3f, 0.42f, -0.4f, 2.4f, 0.06f, 0.4f, Seat, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            pen.Moved(new(-Half - 0.02f, 0, 0)).Turned(side * MathF.PI / 2).Board(0, 0.46f, -0.07f, 1.1f, 1.6f, Sky);
    }))) { Size = new(4, 2.5f, 1.5f), Free = new(9.5f, 2.5f, 4.2f), Mass = 400, Veil = (new(-2, 0, -0.75f), new(2, 2.5f, 0.75f)), Lamp = new(new(0, 2.2f, 0), new(0.4f, 0.38f,
        0.33f), 3, Halo: false) };

    /// <summary>Whether it stands before this awning, or so near that from the road one would cover the other.</summary>
    public static bool IsBefore(Engine.Copy shelter, Engine.Copy awning)
    {
        const float beside = 2.5f, behind = 5, level = 4;
        Vector3 away = awning.Position - shelter.Position, along = new(shelter.Pose.M11, 0, shelter.Pose.M13), forward = new(shelter.Pose.M31, 0, shelter.Pose.M33);
        return MathF.Abs(away.Y) < level && MathF.Abs(Vector3.Dot(away, forward)) < behind
            && MathF.Abs(Vector3.Dot(away, along)) < Half + beside + new Vector3(awning.Pose.M11, awning.Pose.M12, awning.Pose.M13).Length() / 2;
    }

    /// <summary>Each place has another poster, for a shop of the town and with what that sells.</summary>
    public static void AddShelter(this Site site, Vector3 foot, float heading)
    {
        int number = (int)MathF.Abs(foot.X * 3 + foot.Z * 7);
        var (shop, advert) = site.Signs.Advertisers[number % site.Signs.Advertisers.Count];
        site.Props.Add(All[(int)advert], foot, heading, 1, skies[number % skies.Length], shop);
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

    /// <summary>A picture, and below it a name.</summary>
    static void Poster(PropPen pen, Advert advert)
    {
        const float front = -0.065f, low = 0.46f, layer = 0.004f;
        pen.Board(0, low, front, 1.14f, 1.6f, Paper);
        pen.Board(0, low + 0.36f, front - layer, 1.06f, 1.2f, Sky);
        pen.Board(0, low + 0.05f, front - layer, 1.06f, 0.27f, Facing.Picture(CellRow.Sign, 0, Color.White, 1));
        new PosterPen(pen, low + 0.96f, front - 2 * layer).Draw(advert);
    }
}
