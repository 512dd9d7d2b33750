using System.Reflection;
using System.Runtime.CompilerServices;
using Quarv.Engine;

namespace Quarv.Tests;

public class ReferenceTests
{
    const BindingFlags Any = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static IEnumerable<Type> GameTypes =>
        new[] { "Quarv.Game", "Quarv.Content" }.SelectMany(floor => Assembly.Load(floor).GetTypes())
            .Where(type => !type.IsDefined(typeof(CompilerGeneratedAttribute)));

    /// <summary>A field that may be none may also hold something destroyed, so it has to ask.</summary>
    [Fact]
    public void Every_nullable_reference_to_an_engine_object_asks_whether_it_lives()
    {
        NullabilityInfoContext nullability = new();
        string[] careless = [..
            from type in GameTypes
            from field in type.GetFields(Any)
            where field.FieldType.IsAssignableTo(typeof(EngineObject))
            where nullability.Create(field).ReadState == NullabilityState.Nullable && !AsksLife(type, field)
            select $"{type.Name}.{field.Name}"];
        Assert.True(careless.Length == 0, "Write '{ get => field.Live(); set; }' for " + string.Join(", ", careless));
    }

    /// <summary>A plain event would go on calling what was destroyed.</summary>
    [Fact]
    public void Events_are_signals() => Assert.Empty(GameTypes.SelectMany(type => type.GetEvents(Any)));

    static bool AsksLife(Type type, FieldInfo field)
    {
        if (!field.Name.StartsWith('<')) return false;
        var getter = type.GetMethod("get_" + field.Name[1..field.Name.IndexOf('>')], Any)!;
        byte[] code = getter.GetMethodBody()!.GetILAsByteArray()!;
        for (int at = 0; at + 5 <= code.Length; at++)
            if (IsCall(code, at) && getter.Module.ResolveMethod(BitConverter.ToInt32(code, at + 1), type.GetGenericArguments(),
                [])!.Name == nameof(Life.Live))
                return true;
        return false;
    }

    // The same byte also occurs within other tokens; those of methods begin in three ways.
    static bool IsCall(byte[] code, int at)
    {
        const byte call = 0x28;
        return code[at] == call && code[at + 4] is (0x06 or 0x0A or 0x2B);
    }
}
