namespace Quarv;

/// <summary>A stretch of a film in seconds, and what stands on its button.</summary>
public sealed record AnimatedContent(string content, float startTime, float endTime);

/// <summary>A film that stops, the true way on, and three others that end badly.</summary>
public sealed record AnimatedQuestion(AnimatedContent question, AnimatedContent correctAnswer, params AnimatedContent[] wrongAnswers)
{
    /// <summary>0 is the right one.</summary>
    public AnimatedContent Way(int index) => index == 0 ? correctAnswer : wrongAnswers[index - 1];
}
