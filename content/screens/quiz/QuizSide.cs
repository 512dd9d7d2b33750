using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>One of the two desks: who stands there, how he did in this round, and all his rounds so far.</summary>
sealed class QuizSide : Widget
{
    public const int Wide = 300;

    const float FaceSide = 176;

    readonly List<bool> rounds = [];

    /// <param name="answer">In this round; none as long as nobody knows it.</param>
    public QuizSide(Func<QPlayerData?> who, Opening arrives, Opening emoteOpens, Func<string> emote, Func<bool?> answer, Func<int> most, bool isOwn,
        Opening? check = null)
    {
        var bubble = Card(Panes.Float with { Corner = Corner.Round }, 20, 20,
            new ImageBox(null, 110, 110).Always(picture => picture.Art = ResourceHandler.Get<Artwork>(RT.EmoteSpr, emote()))).With(emoteOpens);
        var sign = Live(answer, now => now is { } right ? At(1, 1, Sign(right)) : Gap());
        var face = Overlay(
            new ImageBox(null, FaceSide, FaceSide).Always(picture => picture.Art = who()?.icon),
            new Drawing(FaceSide, FaceSide, (painter, box) => painter.Edge(box, Corner.Round, answer() is { } right ? ColourOf(right)
                : Colours.White.At(0.55f), width: 6)),
            check is null ? sign : Overlay(sign).With(check));
        Contains(Column(Space.M,
            At(0.5f, 1, bubble).High(150),
            At(0.5f, 0, face),
            Desk(Column(Space.S,
                At(0.5f, 0, Heading("").AsWritten().Always(name => name.Text = who()?.nickName ?? "")),
                new Drawing(0, 16, (painter, box) => Rounds(painter, box, most()))), isOwn)).Wide(Wide).With(arrives));
    }

    public static Color ColourOf(bool right) => right ? Colours.Cash : Colours.Danger;

    public void Add(bool right) => rounds.Add(right);
    public void Clear() => rounds.Clear();

    static Card Sign(bool right) => Card(new Pane(ColourOf(right), Shadow: 16) { Corner = Corner.Round }, 12, 12, Picture(right ? Icons.Check
        : Icons.Close, 34, Colours.Night));

    /// <summary>Its front leans towards the middle, and a line of light runs along its edge.</summary>
    static Widget Desk(Widget front, bool isOwn) => Overlay(
        new Drawing(0, 0, (painter, box) =>
        {
            painter.Shadow(box.Moved(0, 12), Corner.M, 40, Colours.Black.At(0.6f));
            painter.Fill(box, Corner.M, Colours.Hex(0x35297A), Colours.Hex(0x120E30));
            var edge = isOwn ? Colours.Accent : Colours.Hex(0x6E8BFF);
            painter.Shadow(new(box.X + 10, box.Y - 2, box.W - 20, 6), 3, 16, edge.At(0.9f));
            painter.Fill(new(box.X + 6, box.Y - 2, box.W - 12, 6), 3, edge.Towards(Colours.White, 0.4f));
        }), new Overlay(Space.M, Space.M, front));

    void Rounds(Painter painter, Box box, int most)
    {
        if (most == 0) return;
        float each = box.W / most;
        for (int i = 0; i < most; i++)
            painter.Fill(new(box.X + i * each + 3, box.Y, each - 6, box.H), 4, i < rounds.Count ? ColourOf(rounds[i]) : Colours.White.At(0.16f),
                leans: true);
    }
}
