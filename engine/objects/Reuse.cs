using System.Reflection;

namespace Quarv.Engine;

interface IRenewable
{
    void Settle();
    void Renew(SceneObject tree);
}

/// <summary>For objects that are used again and again, such as the rows of a list: each user adds his listeners, and none may stay behind.</summary>
public static class Reuse
{
    static readonly Dictionary<Type, FieldInfo[]> signals = [];

    /// <summary>The listeners that a tree has now are its own and last.</summary>
    public static void Settle(SceneObject tree) => ForEach(tree, static signal => signal.Settle());

    /// <summary>Drops the listeners that others added since.</summary>
    public static void Renew(SceneObject tree) => ForEach(tree, signal => signal.Renew(tree));

    static void ForEach(SceneObject tree, Action<IRenewable> act)
    {
        foreach (var component in tree.All<Component>(hiddenToo: true))
            foreach (var field in SignalsOf(component.GetType()))
                if (field.GetValue(component) is IRenewable signal)
                    act(signal);
    }

    static FieldInfo[] SignalsOf(Type type) => signals.TryGetValue(type, out var known) ? known
        : signals[type] = [.. type.GetFields().Where(field => !field.IsStatic && field.FieldType.IsAssignableTo(typeof(IRenewable)))];
}
