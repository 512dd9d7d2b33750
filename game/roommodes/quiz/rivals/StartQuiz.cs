using Quarv.Engine;

namespace Quarv;

/// <summary>Begins the match as soon as the scene stands. Whoever comes without another player gets a bot.</summary>
public sealed class StartQuiz : Component
{
    public Signal startQuiz = new();

    protected override void OnCreated()
    {
        if (QuizPlayerDataSo.opponentsData is null || !QuizPlayerDataSo.isBot && !Rooms.Inside) QuizPlayerDataSo.CreateBot();
        QuizPlayerDataSo.playerData ??= QPlayerData.Me;
    }

    protected override void OnStarted()
    {
        startQuiz.Raise();
        // What the other one has said while this scene was opened.
        Rooms.Paused = false;
    }
}

/// <summary>Makes the screen of the match, once for a scene.</summary>
public sealed class NetworkInitialize : SingletonBehaviour<NetworkInitialize>
{
    public string pnl { get; init; } = "UIPlayer";
    public SceneObject? panelInstance { get => field.Live(); private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Instance != this || ResourceHandler.Get<Template>(RT.UIBlueprints, pnl) is not { } panel) return;
        panelInstance = panel.Create(Object);
        panelInstance.Get<StateController>()?.InitializeMode();
    }
}
