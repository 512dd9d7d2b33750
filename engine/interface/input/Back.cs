namespace Quarv.Engine;

/// <summary>What Escape does while this is shown. The one that was shown last comes first.</summary>
public sealed class Back(Action step) : Component
{
    static readonly List<Back> steps = [];

    internal static void Step()
    {
        if (steps.Count > 0) steps[^1].Go();
    }

    void Go() => step();

    protected override void OnEnabled() => steps.Add(this);
    protected override void OnDisabled() => steps.Remove(this);
}
