/*
 * Races whole frames of the menu in two states, for the boards, the first screen, a clan, the
 * friends, the season pass and the lottery. Each public method makes its own window, fills in the
 * data, mostly goes through Open to reach its page, and gives Race two ways that share a local
 * function. That function changes the state only if it differs or the race is about the change,
 * and then plays frames with a fixed step.
 */
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>Whole frames of the menu with a page open: full against empty.</summary>
static class PageRaces
{
    public static void Boards()
    {
        using GameWindow window = new(1280, 720, "Bench");
        Open(window, "Leaderboards");
        var handler = Scenes.Find<LeaderboardHandler>()!;
        // Points fall by 80 a place, from 9000 to 1080 for the hundredth, so the list comes in
        // order and stays above zero.
        GetLeaderboardResponse none = new(), full = new() { leaderboard = [.. Enumerable.Range(0, 100).Select(i =>
            new GetLeaderboardResponse.LeaderBoardItemModel($"{i}", $"{i % 26}", $"{9000 - i * 80}", false) { username = $"Player {i}", idnumber = $"{i}" })] };
        Race.Run("A frame of the menu with the boards open", 1, ("nobody on them", () => Show(none)), ("a hundred players", () => Show(full)));

        void Show(GetLeaderboardResponse board)
        {
            // Taken only on a change, so that repeated calls of one way measure the frame and not
            // the filling of the board.
            if (handler.Board != board) handler.Take(board, null);
            Frame(window);
        }
    }

    /// <summary>The first screen with what is on, and without.</summary>
    public static void Menu()
    {
        using GameWindow window = new(1280, 720, "Bench");
        ExternalDatabase.Instance.leaderboardCarName = "mustang";
        _ = Scenes.Load(Constants.Menu);
        // Two hundred pauses of 10 ms give at least two seconds of real time for work beside the
        // frames before anything is looked up or timed.
        for (int i = 0; i < 200; i++)
        {
            Frame(window);
            Thread.Sleep(10);
        }
        // Held from here on, so that Show can switch the parts on again without having to find
        // them while they are off.
        SceneObject[] news = [Scenes.Find<Whats>()!.Object, Scenes.Find<EventEntry>()!.Object];
        Race.Run("A frame of the first screen", 1, ("without carousel and event", () => Show(false)), ("with both", () => Show(true)));

        void Show(bool on)
        {
            foreach (var part in news)
                if (part.Active != on) part.Active = on;
            Frame(window);
        }
    }

    public static void Clan()
    {
        const int many = 50;
        using GameWindow window = new(1280, 720, "Bench");
        (ExternalDatabase.Instance.clanId, ExternalDatabase.Instance.clanRank) = ("1", ClanRank.Leader);
        Open(window, "Clan");
        var (hall, chat) = (Scenes.Find<ClanProfile>()!, Scenes.Find<ClanChat>());
        Clan empty = new() { clanId = "1", clanName = "Harbour Lights", playerCount = 1, maxplayerCount = many }, full = new()
        {
            clanId = "1", clanName = "Harbour Lights", playerCount = many, maxplayerCount = many,
            players = [.. Enumerable.Range(0, many).Select(i => new PlayerOfClan { idnumber = $"{i}", username = $"Player {i}", icon = $"{i % 26}", xp = i * 500, rank = i == 0 ? 2 : 0 })],
        };
        Race.Run("A frame of the menu with the hall of a clan open", 1, ("nobody in it", () => Show(empty)), ("fifty members and fifty lines", () => Show(full)));

        void Show(Clan clan)
        {
            // A call that changes the clan plays three frames, a repeated one only the last. The
            // first frame lets the hall follow the new clan, and the second lets the chat take in
            // its lines.
            if (hall.Shown != clan)
            {
                hall.Take(clan);
                Frame(window);
                // Looked up again after the frame, so that the lines go to the chat that is there
                // now and not to one found before the change.
                chat = Scenes.Find<ClanChat>()!;
                chat.DeleleAllMessages();
                // Walks the players of the empty clan too, which names none: the list that a new
                // Clan starts with must not be null.
                foreach (var player in clan.players)
                    chat.NewMessage(new() { playerName = player.username, rank = player.rank, message = "Who comes to the harbour tonight? The long way round the bay, as last time." });
                Frame(window);
            }
            Frame(window);
        }
    }

    /// <summary>A server tells of all friends whenever one of them changes his place.</summary>
    public static void Friends()
    {
        const int friends = 100, frames = 6;
        using GameWindow window = new(1280, 720, "Bench");
        QVClientCallbacks.friendInfos = [.. Enumerable.Range(0, friends).Select(i => new QVFriendPlayerData { idnumber = $"{i}", username = $"Player {i}", icon = $"{i % 26}" })];
        Open(window, "Friends");
        int change = 0;
        Race.Run("A tenth of a second of the menu with the friends open", 1, ("nobody moves", () => Play(moves: false)), ("one changes place", () => Play(moves: true)));

        void Play(bool moves)
        {
            // Steps of 7 share no factor with 50, so all fifty places have their turn before one
            // comes again: 7, 14, up to 49, then 56, which counts as 6.
            if (moves) Tell(change += 7);
            for (int i = 0; i < frames; i++) Frame(window);
        }

        // Half of the friends are online, numbers 0 to 49, and one of them is swapped for the
        // friend 50 further on. With moved at 57 the place is 7: friend 7 is missing, and 57 is
        // there in a quiz. No number comes twice, which ToDictionary would refuse.
        static void Tell(int moved) => QVClientCallbacks.onlineFriendsFromSocket = Enumerable.Range(0, friends / 2).ToDictionary(i => $"{(i + (i == moved % 50 ? 50 : 0)) % friends}",
            i => new PlayerStatus { state = i == moved % 50 ? PlayerState.Quiz : PlayerState.MainMenu });
    }

    /// <summary>The whole page against as many pictures of the same size, without a word or a pane.</summary>
    public static void Pass()
    {
        using GameWindow window = new(1280, 720, "Bench");
        var season = PassSeasons.Describe(0);
        // Points and an end nine days from now are set before the menu loads, so that the page
        // opens on a season under way whatever the day.
        season.playerPassInfos.currentPoints = 300;
        season.expireDate = DateTime.UtcNow.AddDays(9);
        PassBaseInfos.VxPassInfos = season;
        Open(window, "Pass");
        Scenes.Find<PassSystemController>()!.ShowPassContent();
        Frame(window);
        var page = Scenes.Find<GiftRows>()!.Object.Parent!;
        PassGiftBaseInfo[] gifts = [.. season.normalGifts, .. season.goldGifts];
        SceneObject plain = new("Plain");
        plain.Put(new Canvas(Depth.Show, Build.Screen(Build.Body(new ScrollView(true, new Rows<PassGiftBaseInfo>(() => gifts, 232, 2, 12, slot =>
            Build.Middle(new ImageBox(null, 190, 150).Always(image => image.Art = ResourceHandler.Get<Artwork>((RT)slot.Item.assetType, slot.Item.imageSprite)))) { Across = true })))));
        // Both pages are shown for at least two seconds each before the races, so that pictures
        // which load on first sight are less likely to do so under the clock.
        foreach (bool isPlain in (bool[])[true, false])
            for (int i = 0; i < 200; i++)
            {
                Show(isPlain);
                Thread.Sleep(10);
            }
        Race.Pictures("A frame of the menu with the season pass", ("sixty plain pictures in a list", () => Show(true)), ("the season", () => Show(false)));
        // Both ways count this on together, and Next adds before it picks the row. At 992 the
        // pointer is at 1092, 330; the next call makes 1000 and starts the other row at 100, 600.
        int moves = 0;
        Race.Pictures("The same while the mouse moves over them", ("sixty plain pictures in a list", () => Show(true, Next())), ("the season", () => Show(false, Next())));

        // From one gift to the next in a third of a second, from end to end of both rows.
        Vector2 Next() => new(100 + (moves += 8) % 1000, moves / 1000 % 2 == 0 ? 330 : 600);

        void Show(bool isPlain, Vector2? pointer = null)
        {
            // Exactly one of the two is active after a switch, so a frame never pays for both.
            if (plain.Active != isPlain) (plain.Active, page.Active) = (isPlain, !isPlain);
            window.Frame(new(pointer ?? new(-1, -1), false, 0, "", null, null), 1 / 60f);
        }
    }

    /// <summary>Twenty moments of a run, a quarter of a second apart.</summary>
    public static void Lottery()
    {
        using GameWindow window = new(1280, 720, "Bench");
        Open(window, "Lottery");
        var grid = Scenes.Find<RewardGridControllerAnimation>()!;
        for (int i = 0; i < 100; i++)
        {
            Frame(window);
            Thread.Sleep(10);
        }
        Race.Run("Twenty frames of the menu with the lottery", 1, ("at rest", () => Play(runs: false)), ("while the light runs", () => Play(runs: true)));

        void Play(bool runs)
        {
            if (runs) grid.StartLotteryAnimation(3, () => { });
            else grid.ResetUI();
            // Twenty steps of 0.25 s make five seconds of play in each call. Nothing waits for the
            // run to end: its callback is empty, and the next call starts or resets the grid
            // again.
            for (int i = 0; i < 20; i++) window.Frame(new(new(-1, -1), false, 0, "", null, null), 0.25f);
        }
    }

    /// <summary>
    /// Plays a second of the menu before the page opens and half a second after, so that the first
    /// frames of both stay out of the races. The menu must be loaded by then, as MainMenu is taken
    /// without a check.
    /// </summary>
    static void Open(GameWindow window, string page)
    {
        _ = Scenes.Load(Constants.Menu);
        for (int i = 0; i < 60; i++) Frame(window);
        Scenes.Find<MainMenu>()!.Open(page);
        for (int i = 0; i < 30; i++) Frame(window);
    }

    /// <summary>
    /// The pointer lies outside the window, so that it rests on no control.
    /// </summary>
    static void Frame(GameWindow window) => window.Frame(new(new(-1, -1), false, 0, "", null, null), 1 / 60f);
}
