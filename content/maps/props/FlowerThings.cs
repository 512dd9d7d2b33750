using Quarv.Engine;

namespace Quarv.Content;

static class FlowerThings
{
    static readonly Facing Blossom = Facing.Plain(0xFFFFFF).Tinted, Green = Facing.Plain(0x4C6B34);

    /// <summary>A round bush, covered with blossoms of the copy's colour.</summary>
    public static readonly PropKind Bush = new("flower bush", Prop.Parts(
        new Form(45, pen =>
        {
            pen.Lathe(0, 0, 7, Green, (0.5f, -0.1f), (0.82f, 0.26f), (0.62f, 0.56f), (0, 0.74f));
            for (int i = 0; i < 26; i++)
            {
                float away = 0.155f * MathF.Sqrt(i) + 0.03f, high = 0.7f - 0.6f * away * away;
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                pen.Box(away * cos, high, away * sin, 0.2f, 0.12f, 0.2f, Blossom, 0.6f, 0.6f);
            }
        }),
        new Form(260, pen =>
        {
            pen.Lathe(0, 0, 5, Green, (0.5f, -0.1f), (0.82f, 0.26f));
            pen.Lathe(0, 0, 5, Blossom, (0.82f, 0.26f), (0.62f, 0.62f), (0, 0.8f));
        }))) { Size = new(0.9f, 0.6f, 0.9f), Mass = 12 };
}
