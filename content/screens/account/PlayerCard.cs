namespace Quarv.Content;

using _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;
using Quarv.Engine;
using Raylib_cs;
using SkiaSharp;
using static Kit;
using static Quarv.Engine.Build;

/// <summary>Who a player is: his car on the colours of his clan, edged in the metal of his league, and beside it what he has reached.</summary>
static class PlayerCard
{
    const float TwoLines = 58;

    /// <summary>Until the game server has given one.</summary>
    const string NoNumber = "-------------";

    static readonly (string Key, Phrase Name, Icon Sign)[] wins = [("parkingRace", "Parking races won", Icons.Parking), ("quiz", "Quizzes won", Icons.Question)];

    static PlayerLevel? Levels => PlayerLevel.Instance;

    /// <param name="face">Around the picture, for who may change it.</param>
    /// <param name="name">In place of the plain name.</param>
    public static Widget Poster(ProfileInfos who, Func<Widget, Widget>? face = null, Widget? name = null)
    {
        var colour = ColourOf(who);
        int level = Levels?.CalculateLevel(who.totalXp) ?? 1;
        return new Card(new Pane(colour.Towards(Colours.Night, 0.35f), colour.Towards(Colours.Night, 0.86f)) { Corner = Corner.L }, 0, 0,
            new Drawing(0, 0, (painter, box) => Ground(painter, box, colour, who.League?.color ?? Colours.White.At(0.25f))),
            new Overlay(Space.L, Space.L, Column(Space.M,
                Row(Space.M,
                    (face ?? (picture => picture))(new Ring(Part(who.totalXp), 7, Colours.White, RoomWords.Face(() => who.icon, 128))),
                    Column(Space.XS, name ?? Title(who.username).AsWritten(), Chips(who), Clan(who)).Grow()),
                Live(() => Database.Instance.MutedPlayers.Contains(who.idnumber), isSilent => !isSilent ? Gap()
                    : QuietButton("Hear again", Icons.Mute).Does(() => QVRealtimeChatManager.MutePlayer(who.idnumber, false))),
                Car(who).High(0).Grow(),
                Row(Space.M,
                    CarOf(who) is not "" and var car ? Column(0, Tag("Drives most", Colours.White.At(0.7f)), Heading(CarNames.Of(car)).AsWritten()).Grow() : Rest(),
                    Column(0, Tag("Level", Colours.White.At(0.7f)), At(1, 0, Title($"{level}")))),
                Bar(Part(who.totalXp)))));
    }

    public static Line Whole(ProfileInfos who, Widget poster, params Widget[] more) =>
        Row(Space.M, poster.Wide(0).Grow(0.62f), Figures(who, more).Wide(0).Grow()).Even();

    /// <summary>What he has reached, beside the poster.</summary>
    public static Widget Figures(ProfileInfos who, params Widget[] more) => Column(Space.M,
        Row(Space.M, League(who).Wide(0).Grow(), Reputation(who.reputationPoint).Wide(0).Grow()).Even(),
        Panel(Row(Space.M, [Figure(Icons.Car, who.carCount, "Cars"), Figure(Icons.Flag, who.dragRaceWinCount, "Drag races won"),
            .. wins.Select(win => Figure(win.Sign, who.stats.GetValueOrDefault(win.Key), win.Name)), .. more]).Even()),
        Badges(who).Grow());

    public static Widget Figure(Icon sign, Phrase value, Phrase name) => Column(2,
        Row(10, Picture(sign, 30, Colours.TextSoft), Say(value, TextStyles.Number with { Size = 34 })), Small(name)).Wide(0).Grow();

    static Widget Figure(Icon sign, int value, Phrase name) => Figure(sign, (Phrase)Words.Number(value), name);

    /// <summary>Those of the clan; without one each player has a colour of his own.</summary>
    static Color ColourOf(ProfileInfos who)
    {
        if (!who.HasClanColour) return Colours.Hex(own[who.username.Sum(letter => letter) % own.Length]);
        return Readable(ClanColour(who));
    }

    /// <summary>White or black would leave nothing to read.</summary>
    public static Color Readable(Color colour) =>
        colour.Towards(Colours.Hex(0x4A6FD8), colour.R > 200 && colour.G > 200 && colour.B > 200 || colour.R + colour.G + colour.B < 90 ? 0.6f : 0);

    static readonly int[] own = [0x5B4FE0, 0xC9503A, 0x1C93A8, 0xC98222, 0x4F9142, 0xB0489C];

    static Color ClanColour(ProfileInfos who) => new((byte)(who.clanColor[0] * 255), (byte)(who.clanColor[1] * 255), (byte)(who.clanColor[2] * 255), (byte)255);

    /// <summary>Stripes like those of the road, and the metal around it.</summary>
    public static void Ground(Painter painter, Box box, Color colour, Color metal)
    {
        using (painter.Clip(box.Inset(3)))
            for (int i = 0; i < 3; i++)
            {
                float x = box.X + box.W * (0.42f + i * 0.2f), lean = box.H * 0.3f;
                painter.Stroke([new(x + lean, box.Y), new(x - lean, box.Bottom)], 70 - i * 22, Colours.White.At(0.10f), colour.At(0.02f));
            }
        painter.Edge(box, Corner.L, metal, width: 4);
    }

    static Widget Chips(ProfileInfos who) => Row(Space.S, [
        who.idnumber == "" && !who.self ? Gap() : Say(who.idnumber == "" ? NoNumber : $"#{who.idnumber}", TextStyles.Tag, Colours.White.At(0.75f)).AsWritten(),
        .. VXReputationSystem.Instance?.ReputationReference[VXReputationInfo.GetReputationInfo(who.reputationPoint).reputationType] is { } title
            ? new[] { Chip(title.ReputationText, Colours.White) } : []]);

    static Widget Clan(ProfileInfos who) => !who.hasClan || who.clanName == "" ? Gap() : new Button(Panes.Bare, 0, 0, Row(Space.S,
            new ImageBox(ClanLook.Emblem(who.clanIcon), 40, 40) { Tint = who.HasClanColour ? ClanColour(who).Towards(Colours.White, 0.25f) : Colours.White },
            Strong(who.clanName).AsWritten())) { IsBodiless = true }
        .Named("ClanName").Does(() => ClanView.ViewOtherClan(who.clanId));

    /// <summary>Who has just begun sits in one, too.</summary>
    static string CarOf(ProfileInfos who) => who is { MostUsedCar: "", self: true } ? Database.Instance.CurrentCar : who.MostUsedCar;

    /// <summary>The own one as it is painted.</summary>
    static Widget Car(ProfileInfos who) => CarOf(who) is not "" and var car
        ? Overlay(Painting("card floor", 0, 0, Floor), new ImageBox(
            CarPortrait.Of(car, who.self ? Database.Instance.CarCustomizationInfos.GetValueOrDefault(car) : null, who.idnumber), 600, 338) { Meanwhile = Icons.CarFront })
        : Middle(Picture(Icons.CarFront, 200, Colours.White.At(0.15f)));

    /// <summary>A round stand, seen from where the pictures of cars are seen from.</summary>
    static void Floor(SKCanvas canvas, int w, int h)
    {
        float scale = MathF.Min(w / 576f, h / 324f), wide = 282 * scale, deep = 62 * scale, x = w / 2f, y = h / 2f + 82 * scale, thick = 7 * scale;
        SKRect Round(float part, float down) => new(x - wide * part, y - deep * part + down, x + wide * part, y + deep * part + down);
        using SKPaint brush = new() { IsAntialias = true };
        brush.Color = SKColors.Black.WithAlpha(70);
        brush.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9 * scale);
        canvas.DrawOval(Round(1, thick * 2.4f), brush);
        brush.MaskFilter = null;
        brush.Color = new(18, 16, 34, 230);
        canvas.DrawOval(Round(1, thick), brush);
        brush.Color = SKColors.White;
        // Lit from above: brightest in the middle, where the car stands.
        using var light = SKShader.CreateRadialGradient(new(0, 0), 1, [new(176, 178, 204), new(112, 112, 146), new(66, 64, 98)], [0, 0.6f, 1], SKShaderTileMode.Clamp,
            SKMatrix.CreateScaleTranslation(wide, deep, x, y));
        brush.Shader = light;
        canvas.DrawOval(Round(1, 0), brush);
        using var rim = Ink.Pen(SKColors.White.WithAlpha(150), 1.4f * scale);
        canvas.DrawOval(Round(1, 0), rim);
    }

    static float Part(int experience)
    {
        if (Levels is not { expList: { } steps } levels || levels.CalculateLevel(experience) is not (< PlayerLevel.Highest and var level)) return 1;
        int begins = level < 2 ? 0 : steps[level - 2];
        return (experience - begins) / (float)(steps[level - 1] - begins);
    }

    static Widget League(ProfileInfos who) => Panel(
        Tag("Ranked races"),
        who.League is { } league
            ? Shown(LeagueBadges.Badge(who.rankScore, 104), Say(league.label, TextStyles.Title, league.color), $"{Words.Number(who.rankScore)} points")
            : Shown(Picture(Icons.Medal, 104, Colours.TextFaint), Title($"{Math.Min(who.totalMatch, RankSystemUI.PlacementRaces)}/{RankSystemUI.PlacementRaces}"), "Placement races driven"));

    static Widget Reputation(int points)
    {
        if (VXReputationSystem.Instance?.ReputationReference is not { } titles) return Gap();
        var (now, next) = (titles[VXReputationInfo.GetReputationInfo(points).reputationType],
            VXReputationInfo.Reputations.FirstOrDefault(title => title.minReputationPoint > points));
        return Panel(Tag("Reputation"), Shown(new ImageBox(now.ReputationDetailIcon, 104, 104), Title(now.ReputationText), next is null
            ? (Phrase)$"{Words.Number(points)} points"
            : $"{Words.Number(points)} points, {Words.Number(next.minReputationPoint - points)} to {(Phrase)titles[next.reputationType].ReputationText}"));
    }

    static Line Shown(Widget picture, Widget name, Phrase figures) => Row(Space.L, picture, Column(Space.XS, name, Small(figures)).Grow());

    static Widget Badges(ProfileInfos who) => Panel(
        Tag("Badges"),
        Rest(),
        Row(Space.S, [.. Assets.All<PlayerBadgeData>(PlayerBadgeData.Folder)
            .Select(badge => Trophy(badge, who.badges.GetValueOrDefault(badge.PlayerBadgeID), who.self).Wide(0).Grow())]).Even(),
        Rest());

    static Widget Trophy(PlayerBadgeData badge, int count, bool isOwn)
    {
        var picture = new ImageBox(badge.PlayerBadgeImage, 160, MathF.Min(160, Canvas.Window.X / 11));
        return Column(Space.XS,
            Middle(count == 0 ? picture.Faded(0.22f) : Marked(picture, count > 1 ? Build.Count(count) : Gap())),
            Middle(Strong(badge.PlayerBadgeName, count == 0 ? Colours.TextFaint : Colours.Text)),
            !isOwn ? Gap() : new Paragraph(count == 0 ? badge.PlayerBadgeReason : "Yours", TextStyles.Small,
                count == 0 ? Colours.TextFaint : Colours.TextSoft) { IsCentred = true }.High(TwoLines));
    }
}
