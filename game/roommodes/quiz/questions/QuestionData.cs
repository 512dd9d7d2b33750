namespace Quarv;

public enum QuestionCategory { Ilkyardim, Motor }

/// <summary>Where a question stands, the same for both players.</summary>
public sealed record QuestionData(QuestionCategory category, int queIndex);
