namespace Quarv.Engine;

/// <summary>What Escape does while this is shown. The one that was shown last comes first.</summary>
public sealed class Back(Action step) : Component
{
    static readonly List<Back> steps = [];

    /// <summary>It keeps the place of the last, whatever is shown after it.</summary>
    public bool IsLast { get; init; }

    internal static void Step()
    {
        if (steps.Count > 0) steps[^1].Go();
    }

    void Go() => step();

    protected override void OnEnabled() => steps.Insert(IsLast ? steps.Count : steps.Count(step => !step.IsLast), this);
    protected override void OnDisabled() => steps.Remove(this);
}
