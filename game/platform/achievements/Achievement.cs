using Quarv.Engine;

namespace Quarv.Objects;

/// <summary>Something worth telling that a player can reach.</summary>
public sealed class Achievement(string name, string id, Phrase title, Phrase description)
{
    /// <summary>By which the code finds it.</summary>
    public string Name => name;

    /// <summary>Under which it is kept.</summary>
    public string GooglePlayId => id;

    public Phrase Title => title;

    /// <summary>One line that says what to do.</summary>
    public Phrase Description => description;
    public Artwork? Image { get; init; }

    /// <summary>The same before it is reached.</summary>
    public Artwork? Unreached { get; init; }

    /// <summary>How often it has to be done, for those that are counted one by one.</summary>
    public int Steps { get; init; } = 1;

    /// <summary>A whole number up to the highest.</summary>
    public float CurrentValue { get; internal set; }
    public float MaxValue => 100;

    public bool IsCompleted => CurrentValue >= MaxValue;
    public double Percent => CurrentValue / MaxValue * 100;

    /// <summary>Takes over what was reached in earlier runs.</summary>
    public void Initialize(float reached) => CurrentValue = MathF.Max(CurrentValue, MathF.Truncate(reached));
}
