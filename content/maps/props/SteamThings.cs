namespace Quarv.Content;

/// <summary>Covers and pipes out of which steam comes.</summary>
static class SteamThings
{
    static readonly Facing orange = Facing.Plain(0xE8622A, 0.15f, 0.15f), white = Facing.Plain(0xF2F0E8, 0.15f, 0.1f), iron = Facing.Plain(0x3A3C3E, 0.35f), hole = Facing.Plain(0x0E0F10);

    public static readonly PropKind Pipe = new("steam pipe", Prop.Parts(new Form(90, pen => Draw(pen, 14)), new Form(380, pen => Draw(pen, 7))))
        { Size = new(0.7f, 2.7f, 0.7f), Mass = 45 };

    public static readonly PropKind Cover = new("steam cover", Prop.Parts(new Form(70, pen =>
    {
        pen.Lathe(0, 0, 18, iron, (0.42f, 0.012f), (0, 0.016f));
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            pen.Lathe(0.23f * cos, 0.23f * sin, 6, hole, (0.045f, 0.019f), (0, 0.02f));
        }
    })));

    static void Draw(PropPen pen, int sides)
    {
        pen.Lathe(0, 0, sides, iron, (0.46f, 0), (0.42f, 0.16f), (0.3f, 0.2f));
        for (int i = 0; i < 5; i++) pen.Lathe(0, 0, sides, i % 2 == 0 ? orange : white, (0.29f, 0.2f + i * 0.5f), (0.29f, 0.7f + i * 0.5f));
        pen.Lathe(0, 0, sides, hole, (0.29f, 2.7f), (0, 2.6f));
    }

    public static void Build(Site site)
    {
        foreach (var place in SteamPlace.In(site.Network.Layout))
            site.Props.Add(place.IsPipe ? Pipe : Cover, place.Pose.Position, 0);
    }
}
