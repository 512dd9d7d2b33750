using Quarv.Engine;

namespace Quarv;

/// <summary>An answer in words, as a picture, or both.</summary>
public sealed record AnswerB(Phrase Str, Artwork? Sprite = null);

/// <summary>The first answer is the right one.</summary>
public sealed record QuestionB(Phrase QuestionStr, Artwork? QuestionSprite, params AnswerB[] Answers);

public sealed record QuestionListss(IReadOnlyList<QuestionB> Questions)
{
    public const string Asset = "Data/Questions";
}
