using Quarv.Engine;
using static Quarv.Engine.Colours;

namespace Quarv.Content;

/// <summary>
/// The look of every screen: dark glass over the world, one accent that leads the eye, large type.
/// What drives forward leans like the headline letters: headlines, word buttons, progress. All else stands upright.
/// </summary>
static class Theme
{
    public static void Apply()
    {
        SetColours();
        SetSizes();
        SetType();
        SetPanes();
        MenuCues.Apply();
        (Signs.Back, Signs.Next, Signs.Up, Signs.Down, Signs.Check) = (Icons.Back, Icons.Next, Icons.Up, Icons.Down, Icons.Check);
    }

    /// <summary>
    /// The accent marks the one way forward, and news that waits to be seen or claimed. What is chosen has a white edge
    /// with a tick, progress is white. Green is cash and people who are online, amber is gold; neither decorates.
    /// </summary>
    static void SetColours()
    {
        Night = Hex(0x060A14);
        Glass = Hex(0x0A1122, 0.70f);
        GlassDeep = Hex(0x070C1A, 0.86f);

        Colours.Accent = Hex(0xFF2F6E);
        AccentDeep = Hex(0xD8155A);
        AccentText = Hex(0xFF7AA2);

        Text = Hex(0xF5F7FF);
        TextSoft = Hex(0xBEC8DF);
        TextFaint = Hex(0x9DA8C4);

        Cash = Hex(0x3FE0A0);
        Gold = Hex(0xFFC545);
        Warning = Hex(0xFF9142);
        Danger = Hex(0xFF4B4B);
    }

    /// <summary>Inside a group XS or S, between groups M, around a panel's content L.</summary>
    static void SetSizes()
    {
        (Space.XS, Space.S, Space.M, Space.L, Space.XL, Space.Edge) = (6, 12, 18, 28, 44, 36);
        (Corner.S, Corner.M, Corner.L) = (8, 14, 22);
        (Pace.Touch, Pace.Move, Pace.Arrive, Pace.Stagger) = (0.10f, 0.22f, 0.34f, 0.04f);
    }

    /// <summary>Two sizes in a panel, three at most.</summary>
    static void SetType()
    {
        TextStyles.Hero = new(Face.Headline, 150, -2);
        TextStyles.Display = new(Face.Headline, 76, -0.5f);
        TextStyles.Title = new(Face.Headline, 46);
        TextStyles.Heading = new(Face.Headline, 31);
        TextStyles.Action = new(Face.Headline, 29, 0.4f);
        TextStyles.Number = new(Face.Bold, 27, EvenDigits: true);
        TextStyles.Strong = new(Face.Bold, 25);
        TextStyles.Body = new(Face.Text, 25);
        TextStyles.Small = new(Face.Text, 21.5f);
        TextStyles.Tag = new(Face.Bold, 21, 0.6f, Capitals: true);
    }

    static void SetPanes()
    {
        var edge = White.At(0.11f);
        Panes.Panel = new(Glass, Edge: edge, Glass: true, Shadow: 40) { Corner = Corner.L };
        Panes.Pill = new(Glass, Edge: edge, Glass: true) { Corner = Corner.Round };
        Panes.Hud = new(Glass.At(0.80f), Edge: White.At(0.14f), Glass: true) { Corner = Corner.Round };
        Panes.Float = new(GlassDeep, Edge: White.At(0.16f), Glass: true, Shadow: 70) { Corner = Corner.L };
        Panes.Raised = new(White.At(0.085f), White.At(0.055f), Edge: White.At(0.07f));
        Panes.Sunken = new(Black.At(0.30f), Edge: White.At(0.08f));
        Panes.Chosen = new(White.At(0.17f), White.At(0.11f), Edge: White) { Ticked = true };
        Panes.Tried = Panes.Raised with { Edge = White };
        Panes.Gilded = new(Gold.At(0.10f), Gold.At(0.03f), Edge: Gold.At(0.75f));
        Panes.Picked = Panes.Panel with { Fill = Hex(0x3A4666, 0.82f), Edge = White, Ticked = true };
        Panes.Own = new(White.At(0.17f), White.At(0.11f), Edge: White.At(0.45f));
        Panes.Ready = new(Colours.Accent.At(0.26f), Colours.Accent.At(0.13f), Edge: Colours.Accent);
        Panes.Lit = new(White, Hex(0xD5DCEE), Glow: White.At(0.35f)) { Corner = Corner.Round };
        Panes.Accent = new(Colours.Accent, AccentDeep, Leans: true, Glow: Colours.Accent.At(0.45f));
        Panes.Light = new(White.At(0.16f), White.At(0.11f), Edge: White.At(0.18f), Leans: true);
        Panes.Line = new(White.At(0.02f), Edge: White.At(0.30f), Leans: true);
        Panes.Warning = new(Warning.At(0.20f), Warning.At(0.12f), Edge: Warning.At(0.7f), Leans: true);
    }
}
