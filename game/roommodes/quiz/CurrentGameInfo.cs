using Quarv.Engine;

namespace Quarv;

/// <summary>
/// What the screens of the quiz and of the meeting rooms tell each other: the running match, and signals. It outlives the scenes;
/// who begins a match resets it.
/// </summary>
public sealed class CurrentGameInfo : SingletonDataAsset<CurrentGameInfo>
{
    public const string Asset = "Data/CustomSO/CurrentGameInfoo";

    /// <summary>How the two answered in this round.</summary>
    public bool didIAnsweredCorrect { get; set; }
    public bool didOtherPlayerAnsweredCorrect { get; set; }

    /// <summary>The own emote has gone again.</summary>
    public bool showedEmote { get; set; }

    public int roundCount { get; set; }
    public int rightCount { get; set; }
    public int score { get; set; }
    public int roundScore { get; set; }

    /// <summary>Seconds that a round stays after its time.</summary>
    public float timesUpWaitingDuration { get; set; } = 1;

    /// <summary>Seconds of the present countdown that have passed, and those of all rounds.</summary>
    public float countdownVal { get; set; }
    public float myTotalTime { get; set; }

    public string rightAnswer { get; set; } = "";
    public string currentEmoteId { get; set; } = "";
    public ListStringVariable shuffledAnswers { get; } = new() { Value = [] };
    public QuestionData? currentQData { get; set; }

    /// <summary>Asked since the game was started.</summary>
    public HashSet<QuestionData> gameQuestions { get; } = [];

    public int totalXpReward { get; set; }
    public int totalPearlReward { get; set; }

    /// <summary>The sound that was asked for last.</summary>
    public AudioSourceInfo aSourceInfo { get; private set; } = AudioSourceInfo.Usual;

    /// <summary>The player has picked an emote.</summary>
    public GameEvent onShowQuizEmote { get; private set; } = new();
    public GameEvent onResetEmote { get; } = new();

    public GameEvent playSound { get; } = new();
    public GameEvent stopSound { get; } = new();
    public GameEvent onStopAllSounds { get; } = new();

    public GameEvent setRoundScore { get; } = new();
    public GameEvent onCorrectAnswered { get; } = new();
    public GameEvent onIncorrectAnswered { get; } = new();
    public GameEvent onStartCountdown { get; } = new();
    public GameEvent onStopCountdown { get; } = new();
    public GameEvent onTimesUp { get; } = new();

    /// <summary>The player begins or ends to wait for the other one.</summary>
    public GameEvent onWaitForPlayer { get; } = new();
    public GameEvent onEndStateStart { get; } = new();

    public void PlaySound(AudioSourceInfo sound)
    {
        aSourceInfo = sound;
        playSound.Raise();
    }

    public void StopSound(AudioSourceInfo sound)
    {
        aSourceInfo = sound;
        stopSound.Raise();
    }

    public void SetSoundInfo(AudioSourceInfo sound) => aSourceInfo = sound;

    protected override void OnLoaded() => onShowQuizEmote = Assets.Load<GameEvent>("Events/Quiz/onShowQuizEmote") ?? onShowQuizEmote;
}
