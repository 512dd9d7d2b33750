using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>A page of the menu, over the blurred scene. The top bar stays above it and holds the way back.</summary>
public class MenuPage : Cover
{
    public const float TitleHeight = 66;

    public MenuPage(string title, Widget content) : this(title, Overlay().Named(BlurBackground.bgChild), content) => this.With(new BlurBackground());

    /// <param name="ground">Lies behind everything.</param>
    protected MenuPage(string title, Widget ground, Widget content) : base(ground, Screen(TopBar(Gap().High(TitleHeight)), Body(content)))
    {
        Title = title;
        this.With(new Back(Close));
    }

    public string Title { get; }

    /// <summary>The page that the player looks at.</summary>
    public static MenuPage? Top => MenuRotationController.Instance?.openObjects.LastOrDefault()?.Get<MenuPage>();

    /// <summary>Whether the way back is open.</summary>
    public virtual bool MayClose => true;

    /// <summary>The page below it comes back, and this one leaves the memory.</summary>
    public virtual void Close()
    {
        if (!MayClose) return;
        Cues.Heard(Cue.Back);
        MenuRotationController.Instance?.CloseObject(Object);
        if (Scenes.Find<BlueprintEvents>() is { } events) events.RemoveObject(Object);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Cues.Heard(Cue.Open);
        MenuRotationController.Instance?.OpenObject(Object);
    }
}
