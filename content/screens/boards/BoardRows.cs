using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the lines of all boards are made of.</summary>
static class BoardRows
{
    public const float High = 66;

    public static readonly Color[] Metals = [Colours.Hex(0xFFC545), Colours.Hex(0xC9D3E6), Colours.Hex(0xE0A27A)];

    /// <summary>Only the own one stands on glass: a hundred of them would cost more than all else on the page.</summary>
    public static Card Row(Widget place, Widget face, Widget name, Widget points, Func<bool> isOwn) => new Card(Panes.Bare, 0, 0,
        new Overlay(Space.M, 8, Build.Row(Space.M, place, face, name, points)), Divider().Anchored(new(new(0, 1), new(1, 1), new(0, 0))))
        .Always(row => row.Pane = isOwn() ? Panes.Own : Panes.Bare);

    /// <summary>A medal for the first three.</summary>
    public static Widget Place(Func<int> place) => new Overlay(0, 0,
        At(0, 0.5f, Picture(Icons.Medal, 40).Always(medal =>
        {
            int at = place();
            medal.Opacity = at <= Metals.Length ? 1 : 0;
            medal.Colour = Metals[Math.Clamp(at - 1, 0, Metals.Length - 1)];
        })),
        At(0, 0.5f, Say("", TextStyles.Number, Colours.TextSoft).AsWritten().Always(number => number.Text = place() is > 3 and var at ? $"{at}" : ""))).Wide(84);

    public static Widget Name(Func<string> name) => Strong("").AsWritten().Always(label => label.Text = name()).Wide(0).Grow();
    public static Widget Points(Func<int> points) => Say("", TextStyles.Number, align: 1).AsWritten().Always(label => label.Text = Words.Number(points())).Wide(170);
}
