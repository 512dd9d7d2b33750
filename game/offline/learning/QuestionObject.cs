using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

/// <summary>The question on the screen: its answers in mixed order, and what became of them.</summary>
public sealed class QuestionObject : Component
{
    public static readonly Color DefaultColor = new(0, 0, 0, 186), CorrectAnswerColor = new(0, 255, 0, 255), WrongAnswerColor = new(255, 0, 0, 255);

    /// <summary>Another question is asked.</summary>
    public Signal Shown = new();

    int? pressed;

    public QuestionB? question { get; private set; }

    /// <summary>The place on the screen of each answer.</summary>
    public int[] mixedIndexes { get; private set; } = [];

    public bool IsAnswered => pressed is not null;

    /// <summary>None before somebody has answered.</summary>
    public bool? IsRight => pressed is { } slot ? slot == mixedIndexes[0] : null;

    public void Init(QuestionB que)
    {
        question = que;
        ResetButtons();
        mixedIndexes = MathUtils.MixedNumbers(0, que.Answers.Length);
        Shown.Raise();
    }

    public void ResetButtons() => pressed = null;

    public AnswerB AnswerAt(int slot) => question!.Answers[Array.IndexOf(mixedIndexes, slot)];

    /// <summary>The right answer lights up, whichever was chosen.</summary>
    public Color ColourOf(int slot) => !IsAnswered ? DefaultColor : slot == mixedIndexes[0] ? CorrectAnswerColor
        : slot == pressed ? WrongAnswerColor : DefaultColor;

    /// <summary>The first answer counts.</summary>
    public void Press(int slot)
    {
        if (IsAnswered || question is null) return;
        pressed = slot;
        if (slot == mixedIndexes[0]) TrueAnswered();
        else FalseAnswered();
    }

    void TrueAnswered() => TestingSystem.Instance?.OnCorrectAnswered(this);
    void FalseAnswered() => TestingSystem.Instance?.OnWrongAnswered(this);
}
