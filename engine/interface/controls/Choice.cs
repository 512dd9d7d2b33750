namespace Quarv.Engine;

/// <summary>
/// One of several options. Tabs, chips, arrow rows, drop-downs and folding lists all show one of these,
/// and it lies on their object.
/// </summary>
public sealed class Choice(params Phrase[] options) : Component
{
    public Signal<int> Changed = new();

    int index;

    public IReadOnlyList<Phrase> Options { get; private set; } = options;

    /// <summary>Tells the listeners only when it really changes.</summary>
    public int Index
    {
        get => index;
        set
        {
            if (index == value) return;
            index = value;
            Changed.Raise(value);
        }
    }

    public Phrase Chosen => index >= 0 && index < Options.Count ? Options[index] : "";

    public Choice Starts(int at)
    {
        index = at;
        return this;
    }

    public Choice Does(Action<int> action)
    {
        Changed += action;
        return this;
    }

    public void SetSilently(int value) => index = value;

    public void SetOptions(params Phrase[] now) => (Options, index) = (now, Math.Clamp(index, 0, Math.Max(0, now.Length - 1)));

    /// <summary>Goes on by some steps and begins anew at the end.</summary>
    public void Walk(int steps)
    {
        if (Options.Count > 0) Index = (index + steps + Options.Count) % Options.Count;
    }
}
