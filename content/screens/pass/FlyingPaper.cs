using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Coloured paper that flies up from a place and sinks. Nothing else moves for it.</summary>
sealed class FlyingPaper : Widget
{
    const float Seconds = 2.4f, Fall = 150;

    readonly record struct Paper(Vector2 Speed, float Turn, float Side, int Colour);

    Paper[] papers = [];
    Vector2 from;
    double began = double.NegativeInfinity;

    public void Throw(Vector2 place, int count)
    {
        var dice = new Random(count);
        papers = [.. Enumerable.Range(0, count).Select(i =>
        {
            float way = dice.NextSingle() * MathF.Tau, speed = (0.25f + 0.75f * dice.NextSingle()) * (count > 100 ? 1700 : 900);
            return new Paper(new(MathF.Sin(way) * speed, -MathF.Abs(MathF.Cos(way)) * speed - 180), dice.NextSingle() * 9, 8 + dice.NextSingle() * 9, i % 4);
        })];
        (from, began) = (place, Clock.RealTime);
    }

    protected override void Draw(Painter painter)
    {
        float since = (float)(Clock.RealTime - began);
        if (since >= Seconds) return;
        var season = PassPage.ColourOf(PassBaseInfos.Theme);
        Color[] colours = [season, season.Towards(Colours.White, 0.55f), Colours.Gold, Colours.White];
        foreach (var paper in papers)
        {
            // The air holds it, then it sinks.
            float gone = (1 - MathF.Exp(-2.2f * since)) / 2.2f;
            var at = from + paper.Speed * gone + new Vector2(MathF.Sin(since * 4 + paper.Turn) * 14, Fall * since * since);
            float seen = MathF.Abs(MathF.Cos(since * 6 + paper.Turn));
            painter.Fill(new(at.X, at.Y, paper.Side, 2 + paper.Side * seen), 2, colours[paper.Colour].At(Math.Clamp((Seconds - since) * 1.6f, 0, 1)));
        }
    }
}
