namespace Quarv.Engine;

/// <summary>
/// Screens are written as nested calls, so children exist before their parent.
/// A widget keeps them until it gets its own object; then each of them gets one below it.
/// </summary>
public abstract partial class Widget
{
    Widget[] content;
    List<Component>? companions;

    protected Widget(params Widget[] content)
    {
        this.content = content;
        Name = GetType().Name.Split('`')[0];
    }

    /// <summary>What its object will be called.</summary>
    public string Name { get; set; }

    /// <summary>Begins with its object switched off.</summary>
    public bool StartsHidden { get; set; }

    /// <summary>The shown widgets on the objects directly below, in drawing order.</summary>
    protected internal List<Widget> Parts { get; } = [];

    public Widget? Parent => Object?.Parent?.Get<Widget>();

    /// <summary>More components for the same object.</summary>
    internal void Accompany(Component component)
    {
        if (Object is not null) Object.Add(component);
        else (companions ??= []).Add(component);
    }

    /// <summary>For widgets that are a class of their own: they write down their parts in the constructor.</summary>
    protected void Contains(params Widget[] parts) => content = parts;

    /// <summary>Puts the widget on an object and its parts below it; templates of rows and panels call this.</summary>
    public void BuildOn(SceneObject place)
    {
        place.Add(this);
        if (StartsHidden) place.Active = false;
        foreach (var companion in companions ?? []) place.Add(companion);
        foreach (var part in content) part.BuildOn(place.AddChild(part.Name));
        (content, companions) = ([], null);
    }

    /// <summary>Compares the parts with the objects as they are now. True when one came, went or changed its place.</summary>
    internal bool Gather()
    {
        var (count, changed) = (0, false);
        var places = Object.Children;
        for (int i = 0; i < places.Count; i++)
        {
            if (!places[i].Shown || places[i].Get<Widget>() is not { Enabled: true } part) continue;
            if (count == Parts.Count || Parts[count] != part)
            {
                changed = true;
                if (count == Parts.Count) Parts.Add(part);
                else Parts[count] = part;
            }
            count++;
            changed |= part.Gather();
        }
        if (count == Parts.Count) return changed;
        Parts.RemoveRange(count, Parts.Count - count);
        return true;
    }
}

public static class WidgetTree
{
    /// <summary>Gives a widget, with all that it holds, its own object below this one. Nothing wakes before the whole tree stands.</summary>
    public static T Put<T>(this SceneObject parent, T widget) where T : Widget
    {
        new Template(widget.Name, widget.BuildOn).Create(parent, place => place.Name = widget.Name);
        return widget;
    }
}
