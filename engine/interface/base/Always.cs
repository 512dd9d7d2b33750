namespace Quarv.Engine;

/// <summary>Keeps a widget like the game's values: asked when it appears and in every frame in which it is shown.</summary>
public sealed class Always(Action update) : Component
{
    public void Update() => update();

    protected override void OnEnabled() => update();
    protected override void OnFrame() => update();
}
