namespace Quarv.Engine;

/// <summary>Several contents of which one is shown. The others have no place in the layout.</summary>
public sealed class Pages(Func<int> chosen, params Widget[] pages) : Widget(pages)
{
    int shown = -2;

    protected override void OnCreated() => Show();
    protected override void OnFrame() => Show();

    void Show()
    {
        if (shown == chosen()) return;
        shown = chosen();
        // All are hidden before one is shown: pages may share things.
        foreach (var page in Object.Children) page.Active = false;
        if (shown >= 0 && shown < Object.Children.Count) Object.Children[shown].Active = true;
    }
}
