using System.Linq.Expressions;
using System.Reflection;

namespace Quarv;

/// <summary>A class with fields. There are hundreds of car records with sixty fields each, so its code is compiled for the type.</summary>
sealed class DeepRecord<T> : Deep<T?> where T : class
{
    const BindingFlags All = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ParameterExpression one = Expression.Parameter(typeof(T)), other = Expression.Parameter(typeof(T));

    readonly Func<T, T> copy;
    readonly Func<T, T, bool> alike;

    public DeepRecord()
    {
        List<FieldInfo> fields = [];
        for (var level = typeof(T); level is not null && level != typeof(object); level = level.BaseType) fields.AddRange(level.GetFields(All));
        alike = Expression.Lambda<Func<T, T, bool>>(fields.Select(Same)
            .Aggregate((Expression)Expression.Constant(true), Expression.AndAlso), one, other).Compile();

        // What copies itself comes with the shallow copy.
        var clone = Expression.Assign(other,
            Expression.Convert(Expression.Call(one,
            typeof(object).GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!), typeof(T)));
        var deeper = fields.Where(field => !IsPlain(field))
            .Select(field => Expression.Assign(Expression.Field(other, field), Ask(field, nameof(Copy), Expression.Field(one, field))));
        copy = Expression.Lambda<Func<T, T>>(Expression.Block([other], [clone, .. deeper, other]), one).Compile();
    }

    public override T? Copy(T? value) => value is null ? null : copy(value);
    public override bool Alike(T? one, T? other) => one is null || other is null ? one == other : alike(one, other);

    static bool IsPlain(FieldInfo field) => field.FieldType == typeof(string) || field.FieldType.IsValueType;

    static Expression Same(FieldInfo field)
    {
        var (left, right) = (Expression.Field(one, field), Expression.Field(other, field));
        return field.FieldType == typeof(string) || field.FieldType.IsPrimitive ? Expression.Equal(left, right)
            : Ask(field, nameof(Alike), left, right);
    }

    static Expression Ask(FieldInfo field, string method, params Expression[] values)
    {
        var way = typeof(Deep<>).MakeGenericType(field.FieldType);
        return Expression.Call(Expression.Field(null, way, nameof(Deep<T>.Way)), way.GetMethod(method)!, values);
    }
}
