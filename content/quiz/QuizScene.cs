using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The studio, and what a match needs. In this order, since each finds the one before.</summary>
static class QuizScene
{
    public static void Fill()
    {
        Assets.Add("Blueprints/UIElements/UIPlayer", AddMatch);
        GameScenes.Place(new() { SceneName = Constants.Quiz, DisplayName = "Quiz", Description = "Seven questions for two" }, Build,
            _ => Task.Run(() => new ClipCache(Catalogue.CacheFolder("sounds")).Load(QuizSounds.Music)));
    }

    static void Build(Scene scene)
    {
        scene.Add("LevelLoader").Add(new LevelLoader());
        Progress.AddTo(scene);
        SoundManager.AddTo(scene);
        scene.Add("Ear").Add(new SoundEar());
        var match = scene.Add("Match").Add(new NetworkInitialize());
        var search = AddSearch(scene.Add("Lobbies"));
        search.qrm.restartQuiz += () => Scenes.Find<StateController>()?.Get<EndState>().BeginAnew();
        var start = scene.Add("Start").Add(new StartQuiz());
        start.startQuiz += scene.Add("Resolution").Add(new QuizChangeResolution()).ChangeResolution;
        start.startQuiz += () => match.panelInstance?.Get<StateController>()?.NextState();
    }

    /// <summary>The way to another player: in the menu, and in the studio after a match.</summary>
    public static QuizMatchPanelHandler AddSearch(SceneObject home)
    {
        var search = home.Add(new QuizMatchPanelHandler());
        var lobby = new QuizLobby(search);
        lobby.startSearchingWaitingPlayer += lobby.StartSearchMatching;
        lobby.OnQuizMatchSearchFailed += search.ActivateCounter;
        search.Left += lobby.Stop;
        search.Left += () => MenuMuzik.Instance?.FinishMusic();
        home.AddChild("Match panel").Put(new Canvas(Depth.Show, new MatchPanel(search)));
        var all = home.Get<QVLobbyHandler>() ?? home.Add(new QVLobbyHandler());
        all.lobbies[QVLobbyType.Quiz] = Lobbies.Place(home, lobby);
        return search;
    }

    /// <summary>Friends against each other, from the menu.</summary>
    public static void AddDuels(SceneObject home, QuizMatchPanelHandler search)
    {
        var duels = new DuelLobby();
        duels.startQuizDuel += search.StartDuelProcess_OnEvent;
        search.Left += DuelLobby.Return;
        duels.friendLeft += search.OnPlayerLeft;
        duels.Over += () => Dialogs.Ask("This duel is over", "Your friend has gone, or plays with somebody else by now. Ask for another one.",
            ActionButton("All right"));
        home.Get<QVLobbyHandler>()!.lobbies[QVLobbyType.QuizDuel] = Lobbies.Place(home, duels);
        home.AddChild("Duel").Put(new Canvas(Depth.Show, new DuelPanel(duels)));
    }

    static void AddMatch(SceneObject place)
    {
        var match = new StateController();
        var emotes = new EmoteNetworkSerializer();
        match.allAnims.AddRange([emotes.tweenMyEmote, emotes.tweenOppEmote]);
        place.Add(match);
        place.Add(emotes);
        place.Add(new QuizAbsence()).Over += wasAway => Dialogs.Ask(wasAway ? "You were away" : "The connection is lost",
            wasAway ? "The match went on without you, and ended." : "The other player can't be reached any more, so this match has no winner.",
            ActionButton("Back to the garage", Icons.Home).Does(match.Get<EndState>().ExitReturnToLobby));
        place.Put(new Canvas(Depth.Road, new QuizScreen(match, emotes)));
    }
}
