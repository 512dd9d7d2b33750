using System.Collections;
using System.Reflection;
using Newtonsoft.Json.Linq;

namespace Quarv;

/// Copies plain records, lists and maps down to their last member. How is found out once for each type.
static class Copier<T>
{
    public static T Copy(T value) => (T)Copier.Of(typeof(T))(value!);
}

static class Copier
{
    static readonly Dictionary<Type, Func<object, object>> known = [];

    public static Func<object, object> Of(Type type)
    {
        if (known.TryGetValue(type, out var copy)) return copy;
        if (IsPlain(type)) return known[type] = value => value;
        if (typeof(JToken).IsAssignableFrom(type)) return known[type] = value => ((JToken)value).DeepClone();
        // A type may hold itself, so it must be known before its members are looked at.
        Func<object, object> later = null!;
        known[type] = value => later(value);
        later = type.IsArray ? OfArray(type) : typeof(IDictionary).IsAssignableFrom(type) ? OfMap(type) : typeof(IList).IsAssignableFrom(type) ? OfList(type) : OfRecord(type);
        return known[type] = later;
    }

    static bool IsPlain(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string) || type.IsValueType;

    static object? CopyOf(object? value) => value is null ? null : Of(value.GetType())(value);

    static Func<object, object> OfArray(Type type) => IsPlain(type.GetElementType()!)
        ? value => ((Array)value).Clone()
        : value =>
        {
            var copy = (Array)((Array)value).Clone();
            for (int i = 0; i < copy.Length; i++) copy.SetValue(CopyOf(copy.GetValue(i)), i);
            return copy;
        };

    static Func<object, object> OfMap(Type type) => value =>
    {
        var copy = (IDictionary)Activator.CreateInstance(type)!;
        foreach (DictionaryEntry entry in (IDictionary)value) copy[entry.Key] = CopyOf(entry.Value);
        return copy;
    };

    static Func<object, object> OfList(Type type) => value =>
    {
        var copy = (IList)Activator.CreateInstance(type)!;
        foreach (var item in (IList)value) copy.Add(CopyOf(item));
        return copy;
    };

    static readonly Func<object, object> shallow = typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!.CreateDelegate<Func<object, object>>();

    static Func<object, object> OfRecord(Type type)
    {
        List<FieldInfo> deep = [];
        for (var level = type; level is not null && level != typeof(object); level = level.BaseType)
            deep.AddRange(level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly).Where(field => !IsPlain(field.FieldType)));
        if (deep.Count == 0) return shallow;
        return value =>
        {
            var copy = shallow(value);
            foreach (var field in deep) field.SetValue(copy, CopyOf(field.GetValue(value)));
            return copy;
        };
    }
}
