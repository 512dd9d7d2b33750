using Newtonsoft.Json.Linq;

namespace Quarv;

/// <summary>Copies plain records, lists and maps down to their last member, and compares them so. How is worked out once for each type.</summary>
abstract class Deep<T> : IDeep
{
    public static readonly Deep<T> Way = (Deep<T>)DeepWays.For(typeof(T));

    public abstract T Copy(T value);
    public abstract bool Alike(T one, T other);

    object? IDeep.Copy(object value) => Copy((T)value);
    bool IDeep.Alike(object one, object other) => Alike((T)one, (T)other);
}

interface IDeep
{
    object? Copy(object value);
    bool Alike(object one, object other);
}

static class DeepWays
{
    static readonly Dictionary<Type, IDeep> known = [];

    public static IDeep For(Type type) => known.TryGetValue(type, out var way) ? way : known[type] = Make(type);

    static IDeep Make(Type type)
    {
        if (type == typeof(object)) return new DeepAnything();
        if (type == typeof(string) || type.IsValueType) return Of(typeof(DeepPlain<>), type);
        if (typeof(JToken).IsAssignableFrom(type)) return Of(typeof(DeepToken<>), type);
        if (type.IsArray) return Of(typeof(DeepArray<>), type.GetElementType()!);
        if (Above(type, typeof(Dictionary<,>)) is [var key, var value]) return Of(typeof(DeepMap<,,>), type, key, value);
        if (Above(type, typeof(List<>)) is [var item]) return Of(typeof(DeepList<,>), type, item);
        return Of(typeof(DeepRecord<>), type);
    }

    static IDeep Of(Type way, params Type[] types) => (IDeep)Activator.CreateInstance(way.MakeGenericType(types))!;

    static Type[]? Above(Type? type, Type wanted)
    {
        for (; type is not null; type = type.BaseType)
            if (type.IsGenericType && type.GetGenericTypeDefinition() == wanted) return type.GetGenericArguments();
        return null;
    }
}

sealed class DeepPlain<T> : Deep<T>
{
    public override T Copy(T value) => value;
    public override bool Alike(T one, T other) => EqualityComparer<T>.Default.Equals(one, other);
}

sealed class DeepToken<T> : Deep<T?> where T : JToken
{
    public override T? Copy(T? value) => (T?)value?.DeepClone();
    public override bool Alike(T? one, T? other) => JToken.DeepEquals(one, other);
}

/// <summary>A member that may hold a value of any type.</summary>
sealed class DeepAnything : Deep<object?>
{
    public override object? Copy(object? value) => value is null ? null : DeepWays.For(value.GetType()).Copy(value);
    public override bool Alike(object? one, object? other) => one is null || other is null ? one == other
        : one.GetType() == other.GetType() && DeepWays.For(one.GetType()).Alike(one, other);
}

sealed class DeepArray<T> : Deep<T[]?>
{
    static readonly bool isPlain = Deep<T>.Way is DeepPlain<T>;

    public override T[]? Copy(T[]? value) => value is null ? null : isPlain ? [.. value] : Array.ConvertAll(value, Deep<T>.Way.Copy);

    public override bool Alike(T[]? one, T[]? other)
    {
        if (one is null || other is null || one.Length != other.Length) return one == other;
        if (isPlain) return one.AsSpan().SequenceEqual(other, null);
        for (int i = 0; i < one.Length; i++)
            if (!Deep<T>.Way.Alike(one[i], other[i])) return false;
        return true;
    }
}

sealed class DeepList<TList, T> : Deep<TList?> where TList : List<T>, new()
{
    public override TList? Copy(TList? value)
    {
        if (value is null) return null;
        TList copy = new();
        copy.EnsureCapacity(value.Count);
        foreach (var item in value) copy.Add(Deep<T>.Way.Copy(item));
        return copy;
    }

    public override bool Alike(TList? one, TList? other)
    {
        if (one is null || other is null || one.Count != other.Count) return one == other;
        for (int i = 0; i < one.Count; i++)
            if (!Deep<T>.Way.Alike(one[i], other[i])) return false;
        return true;
    }
}

sealed class DeepMap<TMap, TKey, T> : Deep<TMap?> where TMap : Dictionary<TKey, T>, new() where TKey : notnull
{
    public override TMap? Copy(TMap? value)
    {
        if (value is null) return null;
        TMap copy = new();
        copy.EnsureCapacity(value.Count);
        foreach (var (key, item) in value) copy.Add(key, Deep<T>.Way.Copy(item));
        return copy;
    }

    public override bool Alike(TMap? one, TMap? other)
    {
        if (one is null || other is null || one.Count != other.Count) return one == other;
        foreach (var (key, item) in one)
            if (!other.TryGetValue(key, out var same) || !Deep<T>.Way.Alike(item, same)) return false;
        return true;
    }
}
