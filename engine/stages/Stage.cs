using System.Text.RegularExpressions;

namespace Quarv.Engine;

/// Shows one thing alone. The tour opens it, works its steps in order and takes a picture; by hand the steps are buttons.
public abstract partial class Stage
{
    readonly List<StageStep> steps = [];

    /// The class's name in small letters: DriveNight is "drive-night".
    public string Name => WordStart().Replace(GetType().Name, "-$0").ToLowerInvariant();

    public IReadOnlyList<StageStep> Steps => steps;

    /// Records what is heard during the steps.
    public virtual bool Sounds => false;

    /// Puts the thing into the empty scene, or loads the scene that holds it.
    public abstract void Open();

    /// Something a player does. The robot works pointer and keys, so everything takes the way of real input.
    protected void Step(string name, Action<Robot> work) => steps.Add(new(name, work));

    [GeneratedRegex("(?<=[a-z0-9])[A-Z]|(?<=[a-z])[0-9]+")]
    private static partial Regex WordStart();
}

public sealed record StageStep(string Name, Action<Robot> Work);
