using Quarv.Engine;

namespace Quarv;

/// <summary>One value that components share by its path.</summary>
public abstract class GlobalVariable : DataAsset
{
    /// <summary>The value only ever comes from the running game.</summary>
    public bool RunTimeOnlySet { get; init; }

    public abstract object? UntypedValue { get; }
}

public abstract class GlobalVariable<T> : GlobalVariable
{
    public override object? UntypedValue => Value;

    public virtual T? Value { get; set; }

    public static implicit operator T?(GlobalVariable<T> variable) => variable.Value;

    /// <summary>A variable without a path, for whoever holds it.</summary>
    public static T1 CreateInstance<T1, T2>(T2 def) where T1 : GlobalVariable<T2>, new() => new() { Value = def };

    protected override void OnLoaded()
    {
        if (RunTimeOnlySet) Value = default;
    }
}
