using Raylib_cs;

namespace Quarv.Engine;

/// One accent leads the eye. Green is cash and people who are online, amber is gold; neither decorates.
public static class Colours
{
    public static readonly Color Night = Hex(0x060A14);
    public static readonly Color Glass = Hex(0x0A1122, 0.70f);
    public static readonly Color GlassDeep = Hex(0x070C1A, 0.86f);

    public static readonly Color Accent = Hex(0xFF2F6E);
    public static readonly Color AccentDeep = Hex(0xD8155A);
    public static readonly Color AccentText = Hex(0xFF7AA2);

    public static readonly Color Text = Hex(0xF5F7FF);
    public static readonly Color TextSoft = Hex(0xB4BED6);
    public static readonly Color TextFaint = Hex(0x7C88A6);

    public static readonly Color Cash = Hex(0x3FE0A0);
    public static readonly Color Gold = Hex(0xFFC545);
    public static readonly Color Warning = Hex(0xFF9142);

    public static readonly Color White = Hex(0xFFFFFF);
    public static readonly Color Black = Hex(0x000000);
    public static readonly Color None = Hex(0x000000, 0);

    public static Color Hex(int rgb, float alpha = 1) =>
        new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb, (byte)MathF.Round(alpha * 255));

    public static Color At(this Color colour, float alpha) =>
        new(colour.R, colour.G, colour.B, (byte)MathF.Round(Math.Clamp(alpha, 0, 1) * 255));

    public static Color Towards(this Color from, Color to, float amount)
    {
        byte Mix(byte a, byte b) => (byte)MathF.Round(a + (b - a) * Math.Clamp(amount, 0, 1));
        return new(Mix(from.R, to.R), Mix(from.G, to.G), Mix(from.B, to.B), Mix(from.A, to.A));
    }
}

/// Lengths are design units: the window is always 1080 of them high.
public static class Space
{
    public const float XS = 6, S = 12, M = 18, L = 28, XL = 44;
    public const float Edge = 36;
}

public static class Corner
{
    public const float S = 8, M = 14, L = 22, Round = 999;
}

/// Seconds. Things arrive eased and leave faster than they came.
public static class Pace
{
    public const float Touch = 0.10f, Move = 0.22f, Arrive = 0.34f, Stagger = 0.04f;
}

public sealed record TextStyle(Face Face, float Size, float Tracking = 0, bool Capitals = false, bool EvenDigits = false);

public static class TextStyles
{
    public static readonly TextStyle Hero = new(Face.Headline, 150, -2, EvenDigits: true);
    public static readonly TextStyle Display = new(Face.Headline, 76, -0.5f);
    public static readonly TextStyle Title = new(Face.Headline, 46);
    public static readonly TextStyle Heading = new(Face.Headline, 31);
    public static readonly TextStyle Action = new(Face.Headline, 29, 0.4f);
    public static readonly TextStyle Strong = new(Face.Bold, 25);
    public static readonly TextStyle Body = new(Face.Text, 25);
    public static readonly TextStyle Small = new(Face.Text, 21.5f);
    public static readonly TextStyle Tag = new(Face.Bold, 19.5f, 0.9f, Capitals: true);
    public static readonly TextStyle Number = new(Face.Bold, 27, EvenDigits: true);
}

/// What an element stands on. Only what drives forward leans.
public sealed record Pane(
    Color Fill,
    Color? FillBelow = null,
    Color? Edge = null,
    float Corner = Quarv.Engine.Corner.M,
    bool Glass = false,
    bool Leans = false,
    float Shadow = 0,
    Color? Glow = null);

public static class Panes
{
    static readonly Color edge = Colours.White.At(0.11f);

    public static readonly Pane Bare = new(Colours.None);
    public static readonly Pane Panel = new(Colours.Glass, Edge: edge, Corner: Corner.L, Glass: true, Shadow: 40);
    public static readonly Pane Float = new(Colours.GlassDeep, Edge: Colours.White.At(0.16f), Corner: Corner.L, Glass: true, Shadow: 70);
    public static readonly Pane Pill = new(Colours.Glass, Edge: edge, Corner: Corner.Round, Glass: true);
    public static readonly Pane Hud = new(Colours.Glass.At(0.52f), Edge: Colours.White.At(0.14f), Corner: Corner.Round, Glass: true);
    public static readonly Pane Lit = new(Colours.White, Colours.Hex(0xD5DCEE), Corner: Corner.Round, Glow: Colours.White.At(0.35f));
    public static readonly Pane Raised = new(Colours.White.At(0.085f), Colours.White.At(0.055f), Edge: Colours.White.At(0.07f));
    public static readonly Pane Sunken = new(Colours.Black.At(0.30f), Edge: Colours.White.At(0.08f));
    public static readonly Pane Chosen = new(Colours.Accent.At(0.26f), Colours.Accent.At(0.13f), Edge: Colours.Accent);
    public static readonly Pane Accent = new(Colours.Accent, Colours.AccentDeep, Leans: true, Glow: Colours.Accent.At(0.45f));
    public static readonly Pane Light = new(Colours.White.At(0.16f), Colours.White.At(0.11f), Edge: Colours.White.At(0.18f), Leans: true);
    public static readonly Pane Line = new(Colours.White.At(0.02f), Edge: Colours.White.At(0.30f), Leans: true);
    public static readonly Pane Warning = new(Colours.Warning.At(0.20f), Colours.Warning.At(0.12f), Edge: Colours.Warning.At(0.7f), Leans: true);
}
