using Quarv.Engine;

namespace Quarv;

/// <summary>Chooses a question, or waits for the one that the master chooses, and writes it.</summary>
public sealed class InGameState : State
{
    static NewQuestionSO questSo1 => NewQuestionSO.Instance!;

    /// <summary>None while the other one still has to ask.</summary>
    public Question1? question { get; private set; }

    public override void Action()
    {
        question = null;
        if (Match.IsMaster) Match.Ask(Draw());
        Run(StartRound);
    }

    /// <summary>Nothing comes twice, also in later matches, before all have been asked.</summary>
    static QuestionData Draw()
    {
        if (info.gameQuestions.Count >= questSo1.questions.Values.Sum(list => list.Count)) info.gameQuestions.Clear();
        while (true)
        {
            questSo1.GetRandomQuestion(out var category, out int index);
            if (info.gameQuestions.Add(new(category, index))) return new(category, index);
        }
    }

    async Routine StartRound()
    {
        QuestionData? asked = null;
        await Wait.Until(() => Match.HasEnded || (asked = Match.Begin(Clock.RealTime)) is not null);
        // Whoever was away too long plays no more rounds than the other one.
        if (asked is null || !questSo1.Knows(asked))
        {
            info.roundCount--;
            Instance.NextState(StateInfo.End);
            return;
        }
        info.PlaySound(new("QVSoundquestions-in", 0.5f));
        WriteQuestions(asked);
        Instance.tweenEmotesPanel.Open();
        Instance.OpenQuestion();
        Instance.NextState(StateInfo.Midgame);
    }

    void WriteQuestions(QuestionData asked)
    {
        info.gameQuestions.Add(asked);
        info.currentQData = asked;
        question = questSo1.GetQuestionByData(asked);
        info.rightAnswer = question.correctAnswer;
        List<string> answers = [.. question.wrongAnswers, question.correctAnswer];
        answers.Shuffle();
        info.shuffledAnswers.Value = answers;
    }
}
