using System.Text.RegularExpressions;

namespace Quarv.Engine;

/// <summary>Shows one thing alone. The tour opens it, works its steps in order and takes a picture; by hand the steps are buttons.</summary>
public abstract partial class Stage
{
    readonly List<StageStep> steps = [];

    /// <summary>The class's name in small letters: DriveNight is "drive-night".</summary>
    public virtual string Name => WordStart().Replace(GetType().Name, "-$0").ToLowerInvariant();

    public IReadOnlyList<StageStep> Steps => steps;

    /// <summary>Records what is heard during the steps.</summary>
    public virtual bool Sounds => false;

    /// <summary>Puts the thing into the empty scene, or loads the scene that holds it.</summary>
    public abstract void Open();

    /// <summary>Something a player does. The robot works pointer and keys, so everything takes the way of real input.</summary>
    protected virtual void Step(string name, Action<Robot> work) => steps.Add(new(name, work));

    [GeneratedRegex("(?<=[a-z0-9])[A-Z]|(?<=[a-z])[0-9]+")]
    private static partial Regex WordStart();
}

public sealed record StageStep(string Name, Action<Robot> Work);
