using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed class BoolVariable : GlobalVariable<bool>;
public sealed class FloatVariable : GlobalVariable<float>;
public sealed class Vector3Variable : GlobalVariable<Vector3>;
public sealed class UIAnims : GlobalVariable<List<Opening>>;
public sealed class ListStringVariable : GlobalVariable<List<string>>;

public sealed class IntVariable : GlobalVariable<int>
{
    public static IntVariable CreateInstance(int def) => CreateInstance<IntVariable, int>(def);
}

public sealed class StringVariable : GlobalVariable<string>
{
    public static StringVariable CreateInstance(string def) => CreateInstance<StringVariable, string>(def);
}

/// <summary>Red, green, blue and alpha, each 0 to 1.</summary>
public sealed class ColorVariable : GlobalVariable<Vector4>
{
    public static ColorVariable CreateInstance(Vector4 def) => CreateInstance<ColorVariable, Vector4>(def);
}

public sealed class SceneobjVariable : GlobalVariable<SceneObject>
{
    public override SceneObject? Value { get => base.Value.Live(); set => base.Value = value; }
}

public sealed class BoolReference(bool usingGlobal = false) : VariableReference<bool, BoolVariable>(usingGlobal);
public sealed class ColorReference(bool usingGlobal = false) : VariableReference<Vector4, ColorVariable>(usingGlobal);
public sealed class FloatReference(bool usingGlobal = false) : VariableReference<float, FloatVariable>(usingGlobal);
public sealed class IntReference(bool usingGlobal = false) : VariableReference<int, IntVariable>(usingGlobal);
public sealed class ListStringReference(bool usingGlobal = false) : VariableReference<List<string>, ListStringVariable>(usingGlobal);
public sealed class SceneobjReference(bool usingGlobal = false) : VariableReference<SceneObject, SceneobjVariable>(usingGlobal);
public sealed class StringReference(bool usingGlobal = false) : VariableReference<string, StringVariable>(usingGlobal);
public sealed class Vector3Reference(bool usingGlobal = false) : VariableReference<Vector3, Vector3Variable>(usingGlobal);
