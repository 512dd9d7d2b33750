using System.Numerics;
using Quarv.Engine;
using Quarv.Managers;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What one sees over each car of a shared street: who drives it, and what he says. A house in between hides it.</summary>
static class NameSign
{
    const float WidestSaying = 420, EmoteSide = 130;

    /// <summary>km/h from which on the road is to be seen, and the part of the window's width in which it runs.</summary>
    const float Drives = 20, Ahead = 0.12f;

    public static void Build(SceneObject place)
    {
        if (place.Parent is not { } car || Rooms.ViewOf(car) is not { Owner: { } player } view) return;
        var (chat, emote) = (place.Add(new ChatSyncer(player)), place.Add(new EmoteSyncer()));
        var frame = Plate(player, isOwn: view.IsMine).Named("cerceve");
        var talk = Column(6, At(0.5f, 1, Emote(emote)), At(0.5f, 1, Saying(chat, player, view.IsMine)));
        var plate = Overlay(frame).Always(plate => plate.Opacity = RidesAlong(player, view.IsMine) ? 0 : 1);
        // He knows what he has said himself, so it never hides the words of others.
        place.Put(new Canvas(view.IsMine ? Depth.Names - 1 : Depth.Names, Overlay(
                Column(6, talk.Always(words => words.Moved = new(0, -Rise(words, player))), At(0.5f, 0, plate))
                    .Always(sign => sign.Opacity = StepBack(sign, view.IsMine)))
            .With(new WorldLabel(car, Over(car)) { Near = 16, Far = 110, Smallest = 0.6f, Covered = IsCovered })));
        place.Add(new NameSyncer { nameHolder = frame.Object, Talk = talk.Object });
    }

    /// <summary>What he says is seen over his friend's car then, which has a name of its own: his words bear his.</summary>
    static bool RidesAlong(RoomPlayer player, bool isOwn) => isOwn ? DriverMovementSystem.instance is { isPassenger: true }
        : DriverMovementInfoSystem.instance?.characterOnlineList.Find(info => info.Player.Actor == player.Actor)
            is { characterPassengerIsActive: true };

    /// <summary>How far the words of somebody who rides along rise, to stand over the driver's sign and over what those say who got in before him.</summary>
    static float Rise(Widget talk, RoomPlayer player)
    {
        if (DriverMovementInfoSystem.instance?.characterOnlineList is not { } all || all.Find(info => info.Player == player) is not { Carrier: > 0 and var car }) return 0;
        float below = all.Sum(info => info.carViewID == car ? TalkOf(info)?.Parent?.Box.H ?? 0 : info.Carrier == car && info.Player.Actor < player.Actor ? TalkOf(info)?.Box.H ?? 0 : 0);
        return MathF.Max(0, below - (talk.Parent!.Box.Bottom - talk.Box.Bottom));
    }

    static Widget? TalkOf(CharacterOnlineInfo info) => info.serializer?.GetBelow<NameSyncer>(hiddenToo: true)?.Talk?.Get<Widget>();

    /// <summary>While one drives, one's own sign goes, as in a room and on a page, and what hangs over the road ahead is faint.</summary>
    static float StepBack(Widget sign, bool isOwn)
    {
        if (isOwn && (Cover.IsAnyOpen || DriverMovementSystem.instance is { Walker.IsIndoors: true })) return 0;
        float speed = Math.Clamp(((ThisPlayer.Car?.speed ?? 0) - Drives) / Drives, 0, 1);
        float beside = MathF.Abs(sign.Parent!.Moved.X / Canvas.Window.X - 0.5f) / Ahead;
        return 1 - speed * (isOwn ? 1 : 0.6f * Math.Clamp(2 - beside, 0, 1));
    }

    static Vector3 Over(SceneObject car) => CarConfigs.Instance?.carList.GetValueOrDefault(car.Get<CarCustomization>()?.currentCarName ?? "")?.position ?? new(0, 1.6f, 0);

    /// <summary>By what stands fast: cars in between let a name be seen over them.</summary>
    static bool IsCovered(Vector3 eye, Vector3 point) =>
        Physics.Ray(eye, point - eye, out var hit, Vector3.Distance(eye, point)) && hit.Object.GetAbove<RigidBody>() is null;

    static Widget Emote(EmoteSyncer emote) => Live(() => emote.CurrentEmote, id => id is null ? Gap()
        : new ImageBox(ResourceHandler.Get<Artwork>(RT.EmoteSpr, id), EmoteSide, EmoteSide).Named("EmoteCanvas").With(new Opening { From = new(0, 60), FromZoom = 0.1f }));

    static Widget Saying(ChatSyncer chat, RoomPlayer player, bool isOwn) => Live(() => (chat.ChatText, chat.Writing, RidesAlong(player, isOwn)), said =>
    {
        if (said is { ChatText: "", Writing: false }) return Gap();
        bool speaks = said.ChatText != "";
        Widget words = speaks ? new Paragraph(said.ChatText, TextStyles.Body, Colours.Text, asWritten: true).Wide(MathF.Min(WidestSaying, Fonts.Width(said.ChatText, TextStyles.Body) + 4)) : Dots();
        if (said.Item3) words = Column(2, Row(Space.S, PlayerSigns.Number(player), NameSyncer.NameTexts ? Small(player.Name).AsWritten() : Gap()), words);
        return speaks ? Card(Panes.Panel with { Corner = Corner.M, Shadow = 20 }, Space.M, 10, words).Named("ChatText") : Card(Panes.Hud, Space.S, 10, words).Named("Writing");
    });

    /// <summary>They come one after another and go one after another.</summary>
    static Widget Dots() => new Drawing(46, 12, (painter, box) =>
    {
        int step = (int)(Clock.RealTime / 0.2) % 8;
        for (int i = 0; i < 3; i++)
            if (step > i && step < i + 5) painter.Fill(Box.Around(new(box.X + 7 + i * 16, box.Centre.Y), 5), Corner.Round, Colours.White);
    });

    /// <summary>Follows what the driver shows of himself, which may come after his car.</summary>
    static Widget Plate(RoomPlayer player, bool isOwn) => Live(() => (player.Get<string>("ColorInfo"), player.Get<string>("clanName"),
        player.Get<string>("badgeId"), Club: player.Get<bool>("issub"), Named: NameSyncer.NameTexts), shown =>
    {
        // He himself needs no mark.
        bool isMaster = !isOwn && Quarv.Players.IsGameMaster(player);
        var (colour, clan) = (PlayerSigns.ColourOf(player), PlainText.Of(shown.Item2));
        List<Widget> signs = [PlayerSigns.Number(player).Named("number")];
        if (clan != "") signs.AddRange([PlayerSigns.Emblem(player, 26).Named("clanIcon"), Tag(clan, Colours.TextSoft).AsWritten().Named("3dClanName")]);
        if (shown.Named) signs.Add(Strong(isMaster ? $"[GameMaster] {player.Name}" : player.Name, isMaster ? Colours.Gold : null).AsWritten().Named("3dNameText"));
        if (shown.Club) signs.Add(Picture(Icons.Crown, 22, Colours.Gold).Named("gclubicon"));
        if (PlayerSigns.Badge(player) is { } badge) signs.Add(new ImageBox(badge, 28, 28).Named("badgeIcon"));
        return Column(4,
            Card(Panes.Hud with { Edge = shown.Club ? Colours.Gold.At(0.8f) : colour.At(0.55f) }, 8, 6, Row(10, [Strips(0, colour), .. signs, Strips(2, colour)])).Named("NameHolder"),
            At(0.5f, 0, new Drawing(16, 8, (painter, box) =>
                painter.Stroke([new Vector2(box.X, box.Y), new Vector2(box.Centre.X, box.Bottom), new Vector2(box.Right, box.Y)], 3, colour, colour))));
    });

    /// <summary>His colour at both ends, as on the flank of a racing car.</summary>
    static Widget Strips(int first, Color colour) => Row(5, [.. Enumerable.Range(first, 2).Select(i =>
        new Drawing(5, 22, (painter, box) => painter.Fill(box, 1, i is 0 or 3 ? colour.At(0.5f) : colour, leans: true)).Named($"top{i}"))]);
}

/// <summary>The small signs by which players of a room are told apart. What others say of themselves counts only where it is known.</summary>
static class PlayerSigns
{
    public static Color ColourOf(RoomPlayer player) => ColourOf(player.Get<string>("ColorInfo"));
    public static Color ColourOf(string? key) => PlayerManager.pColors.TryGetValue(key ?? "", out var colour) ? colour : Colours.TextSoft;

    /// <summary>His number in his colour.</summary>
    public static Widget Number(RoomPlayer player) => Card(new Pane(ColourOf(player)) { Corner = Corner.S }, 9, 2,
        Say(player.Get<string>("ColorInfo") is { } key && PlayerManager.pColors.ContainsKey(key) ? key : "", TextStyles.Tag with { Size = 20 }, Colours.Night, 0.5f).Firm());

    public static Artwork? Badge(RoomPlayer player) => player.Get<string>("badgeId") is { Length: > 0 and < 8 } badge and not "0"
        && badge.All(char.IsAsciiDigit) ? ResourceHandler.Get<Artwork>(RT.BadgeSpr, badge) : null;

    public static Widget Emblem(RoomPlayer player, float side)
    {
        if (!int.TryParse(player.Get<string>("clanIcon"), out int icon)) icon = 0;
        return new ImageBox(ClanLook.Emblem($"{icon}"), side, side) { Tint = ClanColour(player.Get<string>("clanColor")) };
    }

    /// <summary>Some machines write a comma.</summary>
    public static Color ClanColour(string? parts)
    {
        float[] shares = [.. (parts ?? "").Split('/').Select(part =>
            float.TryParse(part.Replace(',', '.'), System.Globalization.CultureInfo.InvariantCulture, out float share) && float.IsFinite(share) ? Math.Clamp(share, 0, 1) : 1)];
        return shares.Length < 3 ? Colours.White : new Color((byte)(shares[0] * 255), (byte)(shares[1] * 255), (byte)(shares[2] * 255), (byte)255);
    }
}
