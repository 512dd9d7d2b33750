using Quarv.Engine;

namespace Quarv;

/// <summary>Answers in place of a player, sooner or later. He is right whenever he is proud enough to send an emote.</summary>
public sealed class QuizBotController : Component
{
    int usedEmoteCount;
    float emoteUseTime;

    /// <summary>Seconds and right answers of this match.</summary>
    public float totalTime { get; private set; }
    public int totalRightCount { get; private set; }

    static CurrentGameInfo info => CurrentGameInfo.Instance!;

    public void PlayRound()
    {
        int a = Random.Shared.Next(100);
        float randomForTime = a <= 30 ? Between(1, 4) : a <= 66 ? Between(3, 9) : Between(9, 15);
        emoteUseTime = Between(2, randomForTime - 2);
        Run(PlayRoundRoutine(randomForTime));
    }

    static float Between(float from, float to) => from + (to - from) * Random.Shared.NextSingle();

    async Routine PlayRoundRoutine(float rndTime)
    {
        var round = Object.Get<StateController>()!;
        bool useEm = UseEmote();
        if (useEm)
        {
            await Wait.RealSeconds(MathF.Max(0, emoteUseTime));
            UseEmotee();
        }
        await Wait.RealSeconds(MathF.Max(0, rndTime - emoteUseTime));
        totalTime += rndTime;
        if (round.Match.IsOver) return;
        if (useEm) totalRightCount++;
        round.Match.OtherAnswers(useEm);
    }

    /// <summary>Each round and each emote make the next one less likely.</summary>
    bool UseEmote() => Random.Shared.NextSingle() * 100 >= usedEmoteCount * 12.5f + info.roundCount * 7.5f;

    void UseEmotee()
    {
        usedEmoteCount++;
        info.PlaySound(AudioSourceInfo.Usual);
        if (EmoteController.Emotes is { Count: > 0 } emotes) EmoteNetworkSerializer.showOppEmoteAct?.Invoke(emotes[Random.Shared.Next(emotes.Count)]);
    }

    public void Reset()
    {
        StopRoutines();
        (usedEmoteCount, totalTime, totalRightCount) = (0, 0, 0);
    }
}

public sealed record BotQuestionInfo(int questionIndex, int correctCount, int incorrectCount);
