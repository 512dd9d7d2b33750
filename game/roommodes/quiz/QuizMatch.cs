using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>
/// A match as its two players tell it each other. The master of the room asks and ends each round; who plays with a bot is his own master.
/// It knows no screen, so that hundreds of matches can be played in a moment.
/// </summary>
public sealed class QuizMatch : IDisposable
{
    /// <summary>To answer, to read how the other one did, and until a silent one has lost his round.</summary>
    public const float Seconds = 15, Reading = 3, Patience = 3;

    /// <summary>More of it in the first round: the other scene may open later.</summary>
    const float Loading = 10;

    const int MostRounds = 100;

    sealed class Round(QuestionData question)
    {
        public QuestionData Question => question;
        public bool? Mine, Others;
        public bool IsOver;
    }

    readonly RoomClient? client;
    readonly int length;
    readonly List<Round> rounds = [];
    double began, answered;
    int begun;
    bool ending;

    /// <param name="client">None against a bot.</param>
    /// <param name="length">How many questions there are.</param>
    public QuizMatch(RoomClient? client, int length)
    {
        (this.client, this.length) = (client, length);
        client?.On(QuizEvents.Question, OnAsked);
        client?.On(QuizEvents.Answer, OnAnswered);
        client?.On(QuizEvents.TimesUp, OnOver);
        client?.On(QuizEvents.RoundOver, OnOver);
        client?.On(QuizEvents.Result, OnResult);
    }

    public bool IsMaster => client is null || client.IsMaster;

    /// <summary>How the other one answered in this round, as soon as he has.</summary>
    public bool? Others => Present?.Others;
    public bool HasBegun => begun > 0;

    /// <summary>Nobody is cut short: the other one may say that it is over, but one has one's own time to answer.</summary>
    public bool IsOver => Present is { IsOver: true, Mine: not null };

    /// <summary>The other one ends before the last question, and so is as good as gone.</summary>
    public bool WasBrokenOff { get; private set; }

    /// <summary>How many answers of the whole match the other one had right, and his seconds for one.</summary>
    public (int Right, int Average)? Result { get; private set; }

    /// <summary>The other one is through, and asks nothing more.</summary>
    public bool HasEnded => Result is not null && rounds.Count == begun;

    Round? Present => begun > 0 ? rounds[begun - 1] : null;

    public void Ask(QuestionData question)
    {
        if (client is null) rounds.Add(new(question));
        else client.Raise(QuizEvents.Question, (int)question.category, question.queIndex);
    }

    /// <summary>The next question. None before it is asked: who is behind finds all that happened meanwhile.</summary>
    public QuestionData? Begin(double now)
    {
        if (rounds.Count == begun) return null;
        (began, answered, ending) = (now, 0, false);
        return rounds[begun++].Question;
    }

    /// <summary>Once a round. A clock that runs out answers wrongly.</summary>
    public void Answer(bool right)
    {
        if (Present is not { Mine: null } round) return;
        round.Mine = right;
        client?.SendSelectionDataToOpponent(right);
    }

    /// <summary>A player answers each question once, so a late answer is not that to the next one. A bot may miss one.</summary>
    public void OtherAnswers(bool right)
    {
        if ((client is null ? Present : rounds.Find(asked => asked.Others is null)) is { Others: null } round) round.Others = right;
    }

    /// <summary>In every frame of a round.</summary>
    public void Watch(double now)
    {
        if (!IsMaster || ending || Present is not { IsOver: false } round) return;
        bool both = round is { Mine: not null, Others: not null };
        if (both && answered == 0) answered = now;
        ending = both ? now - answered >= Reading : now - began >= Seconds + Patience + (begun == 1 ? Loading : 0);
        if (!ending) return;
        if (client is null) round.IsOver = true;
        else if (both) client.CheckForRoundOverForAllClients(true, true, round.Mine == true);
        else client.SendTimesUpEventToAll();
    }

    public void Finish(int right, int average) => client?.Raise(QuizEvents.Result, (byte)right, (byte)Math.Clamp(average, 0, byte.MaxValue));

    public void Reset()
    {
        rounds.Clear();
        (begun, ending, Result, WasBrokenOff) = (0, false, null, false);
    }

    void OnAsked(RoomPlayer master, object?[] content)
    {
        if (content is [int category, int index] && rounds.Count < MostRounds) rounds.Add(new(new((QuestionCategory)category, index)));
    }

    void OnAnswered(RoomPlayer other, object?[] content)
    {
        if (content is [bool right, true]) OtherAnswers(right);
    }

    void OnOver(RoomPlayer master, object?[] content)
    {
        if (rounds.Count > 0) rounds[^1].IsOver = true;
    }

    /// <summary>His sum is believed as far as his answers go.</summary>
    void OnResult(RoomPlayer other, object?[] content)
    {
        if (content is not [byte right, byte average]) return;
        if (rounds.Count < length) WasBrokenOff = true;
        else Result ??= (Math.Min(right, rounds.Take(length).Count(round => round.Others == true)), average);
    }

    public void Dispose()
    {
        client?.Off(QuizEvents.Question, OnAsked);
        client?.Off(QuizEvents.Answer, OnAnswered);
        client?.Off(QuizEvents.TimesUp, OnOver);
        client?.Off(QuizEvents.RoundOver, OnOver);
        client?.Off(QuizEvents.Result, OnResult);
    }
}
