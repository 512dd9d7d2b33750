using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How clans look wherever they stand: emblem, colour, ranks.</summary>
static class ClanLook
{
    /// <summary>White before a clan has chosen one.</summary>
    public static Color ColourOf(float[] parts) => parts is [>= 0 and <= 1, >= 0 and <= 1, >= 0 and <= 1, ..]
        ? new((byte)(parts[0] * 255), (byte)(parts[1] * 255), (byte)(parts[2] * 255), (byte)255) : Colours.White;

    /// <summary>An unknown emblem is the first.</summary>
    public static Artwork? Emblem(string number) => ResourceHandler.Get<Artwork>(RT.ClanIcons, number) ?? ResourceHandler.Get<Artwork>(RT.ClanIcons, "0");

    public static ImageBox Emblem(Func<Clan> clan, float side) => new ImageBox(null, side, side).Always(emblem =>
        (emblem.Art, emblem.Tint) = (Emblem($"{clan().icon}"), ColourOf(clan().color)));

    public static Color ColourOf(int rank) => ClanChat.GetMessageColor(rank) switch
    {
        "red" => Colours.Hex(0xFF8A80), "green" => Colours.Cash, _ => Colours.Hex(0x7FDCF5),
    };

    public static Label Rank(Func<int> rank) => Tag("").Always(label => (label.Text, label.Colour) = (ClanRank.LabelOf(rank()), ColourOf(rank())));

    /// <summary>A row of a list that leads to the clan's page.</summary>
    public static Widget Row(Slot<Clan> slot) => new Button(Panes.Bare, Space.S, Space.S, Build.Row(Space.M,
            Emblem(() => slot.Item, 56),
            Column(0, Strong("").AsWritten().Always(name => name.Text = PlainText.Of(slot.Item.clanName)),
                Build.Row(Space.S, Tag("").Always(place => place.Text = slot.Item.clanLocation),
                    Small("").AsWritten().Always(motto => motto.Text = PlainText.Of(slot.Item.clanDescription)).Wide(0).Grow())).Wide(0).Grow(),
            Members(() => slot.Item),
            Say("", TextStyles.Number, align: 1).AsWritten().Always(points => points.Text = Words.Number(slot.Item.weeklyXp)).Wide(110),
            Picture(Icons.Next, 22, Colours.TextFaint)))
        .Named("ClanRow").Does(() => ClanView.ViewOtherClan(slot.Item.clanId));

    public static Widget Members(Func<Clan> clan) => Build.Row(Space.XS, Picture(Icons.Friends, 24, Colours.TextFaint),
        Small("").AsWritten().Always(members => members.Text = $"{clan().playerCount}/{clan().maxplayerCount}").Wide(64));

    /// <summary>The clan as it wants to be seen, on its own colour.</summary>
    public static Widget Poster(Clan clan, params Widget[] below)
    {
        var colour = PlayerCard.Readable(ColourOf(clan.color));
        return new Card(new Pane(colour.Towards(Colours.Night, 0.35f), colour.Towards(Colours.Night, 0.86f)) { Corner = Corner.L }, 0, 0,
            new Drawing(0, 0, (painter, box) => PlayerCard.Ground(painter, box, colour, Colours.White.At(0.25f))),
            new Overlay(Space.L, Space.L, Column(Space.M, [
                Rest(),
                Middle(new ImageBox(Emblem($"{clan.icon}"), 210, 210) { Tint = ColourOf(clan.color).Towards(Colours.White, 0.72f) }),
                Column(Space.XS, Middle(Title(PlainText.Of(clan.clanName)).AsWritten()), Middle(Tag(clan.clanLocation, Colours.White.At(0.75f)))),
                new Paragraph(PlainText.Of(clan.clanDescription), TextStyles.Body, Colours.White.At(0.9f), asWritten: true) { IsCentred = true },
                Rest(),
                clan.playerCount == 0 ? Gap() : Build.Row(Space.M, PlayerCard.Figure(Icons.Friends, $"{clan.playerCount}/{clan.maxplayerCount}", "Members"),
                    PlayerCard.Figure(Icons.Experience, (Phrase)Words.Number(clan.weeklyXp), "Points this week")),
                .. below])));
    }
}
