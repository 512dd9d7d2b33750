using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Plays a quiz as a game does, without a screen: sometimes too late, and right as often as not.</summary>
public sealed class Contestant(RoomClient client, int seed, int rounds = 7, bool knows = true) : IDisposable
{
    const double Introduction = 3, Between = 4;

    readonly Random dice = new(seed);
    readonly QuizMatch match = new(client, rounds);
    double next = Introduction, answers;
    int played;
    bool asked, answering;

    public int Right { get; private set; }

    /// <summary>What the other one has told of himself.</summary>
    public (int Right, int Average)? Other => match.Result;

    /// <summary>In every frame.</summary>
    public void Play(double now)
    {
        if (now < next || played > rounds) return;
        if (played == rounds)
        {
            played++;
            match.Finish(Right, 5);
            return;
        }
        if (!asked && match.IsMaster) match.Ask(new(QuestionCategory.Motor, dice.Next(20)));
        asked = true;
        if (!answering)
        {
            if (match.Begin(now) is null) return;
            (answering, answers) = (true, now + Math.Min(dice.NextDouble() * 18, QuizMatch.Seconds));
        }
        if (now >= answers && !match.IsOver)
        {
            bool right = knows && answers - now < 1 && dice.Next(2) == 0;
            if (right && answers < double.MaxValue) Right++;
            match.Answer(right);
            answers = double.MaxValue;
        }
        match.Watch(now);
        if (!match.IsOver) return;
        (played, next, asked, answering) = (played + 1, now + Between, false, false);
    }

    public void Dispose() => match.Dispose();
}
