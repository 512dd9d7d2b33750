using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>A player who works what a test puts into the window. No window is needed.</summary>
public abstract class InterfaceTest : WorldTest
{
    protected readonly Robot Player = new();

    protected InterfaceTest() => Player.Wait(0.1f);

    protected T Show<T>(T widget) where T : Widget
    {
        new SceneObject("Canvas").Put(new Canvas(0, widget));
        Player.Wait(0.5f);
        return widget;
    }
}
