using Quarv.Engine;

namespace Quarv;

/// <summary>A field that holds a value of its own, or follows a shared variable.</summary>
public abstract class VariableReference
{
    public abstract bool IsGlobal { get; }
}

public class VariableReference<VariableType, GlobalVariableType>(bool usingGlobal = false) : VariableReference
    where GlobalVariableType : GlobalVariable<VariableType>
{
    public GlobalVariableType? GlobalVariable { get => field.Live(); set; }
    public VariableType? LocalValue { get; set; }

    public override bool IsGlobal => usingGlobal;

    public virtual void OnBecameLocal() { }
    public virtual void OnBecameGlobal() { }

    public virtual VariableType? Value
    {
        get => !IsGlobal ? LocalValue : GlobalVariable is { } shared ? shared.Value : default;
        set
        {
            if (!IsGlobal) LocalValue = value;
            else if (GlobalVariable is { } shared) shared.Value = value;
            else Log.Warning("Cannot assign value to VariableReference in Global state with unset globalReference!");
        }
    }

    public static implicit operator VariableType?(VariableReference<VariableType, GlobalVariableType> reference) => reference.Value;
}
