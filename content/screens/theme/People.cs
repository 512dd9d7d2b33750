using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>A player's picture: a drawing on a sky of its own, with a dot for those who are online.</summary>
public sealed class Avatar(float side) : Widget
{
    static readonly (int, int)[] skies = [(0x6B5BFF, 0x2A1E8C), (0xFF7A59, 0x8E2450), (0x21B8C7, 0x0F4A7A), (0xFFB347, 0xA3422A),
        (0x8BC34A, 0x1E6B52), (0xE267C8, 0x5B2A86)];

    int sky;

    public string Player { set => sky = value.Sum(letter => letter) % skies.Length; }
    public Icon Face { get; set; } = Icons.Person;
    public bool Online { get; set; }

    protected override Vector2 Measure(Vector2 room) => new(side, side);

    protected override void Draw(Painter painter)
    {
        var (above, below) = skies[sky];
        painter.Fill(Box, Corner.Round, Colours.Hex(above), Colours.Hex(below));
        painter.Icon(Face, Box.Middle(side * 0.6f, side * 0.6f), Colours.White);
        if (!Online) return;
        var dot = Box.Centre + new Vector2(side * 0.36f);
        painter.Fill(Box.Around(dot, 10), Corner.Round, Colours.Night);
        painter.Fill(Box.Around(dot, 7), Corner.Round, Colours.Cash);
    }
}

/// <summary>A player's league in the colour of its metal.</summary>
public sealed class League : Card
{
    readonly Label label = Tag("");

    public League(string name = "") : base(Panes.Bare, 11, 4)
    {
        Contains(label);
        Rank = name;
    }

    public string Rank
    {
        get;
        set
        {
            if (field == value) return;
            label.Text = field = value;
            label.Colour = Leagues.ColourOf(value);
            Pane = new(label.Colour.At(0.14f)) { Corner = Corner.S };
        }
    } = null!;
}

public static partial class Kit
{
    public static Avatar Avatar(string name, Icon face, float side = 64, bool online = false) =>
        new(side) { Player = name, Face = face, Online = online };

    /// <summary>What a player says, over the car.</summary>
    public static Card Speech(string text) => Card(Panes.Panel with { Corner = Corner.M, Shadow = 20 }, Space.M, 10, Text(text).AsWritten());

    /// <summary>What a player says, in the chat.</summary>
    /// <param name="colour">His own, by which his car and his name are told apart.</param>
    /// <param name="number">By which he is found again.</param>
    public static Overlay Bubble(string name, string text, bool own = false, Color? colour = null, bool isClub = false, string number = "") => At(own ? 1 : 0, 0,
        Card(own ? new Pane(Colours.White.At(0.22f)) : Panes.Raised, Space.M, 10, own ? Said(text, isClub) : Column(0,
            Row(Space.XS, Small(name, colour).AsWritten(), number == "" ? Gap() : Small($"#{number}", Colours.TextFaint).AsWritten(),
                isClub ? Picture(Icons.Crown, 20, Colours.Gold).Named("vipicon") : Gap()),
            Said(text, isClub))));

    static Paragraph Said(string text, bool isClub) => new(text, TextStyles.Body, isClub ? Colours.Gold : Colours.Text, asWritten: true);

    /// <summary>The name over another player's car.</summary>
    public static Line NamePlate(string name, string clan, Color? colour = null) => Column(4,
        At(0.5f, 0, Card(Panes.Hud, Space.M, 6,
            clan == "" ? Strong(name, colour).AsWritten() : Row(10, Tag(clan, Colours.AccentText).AsWritten(), Strong(name, colour).AsWritten()))),
        At(0.5f, 0, new Drawing(16, 8, (painter, box) =>
            painter.Stroke([new Vector2(box.X, box.Y), new Vector2(box.Centre.X, box.Bottom), new Vector2(box.Right, box.Y)], 3,
                Colours.White.At(0.7f), Colours.White.At(0.7f)))));
}
