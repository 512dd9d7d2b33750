using Quarv.Engine;

namespace Quarv;

/// <summary>What others show in the top bar of the menu.</summary>
public sealed class UIInfoHandler : SingletonBehaviour<UIInfoHandler>
{
    /// <summary>Says that the player could not be signed in.</summary>
    public SceneObject? CouldntLogin { get => field.Live(); set; }

    /// <summary>The panels of developers.</summary>
    public SceneObject? Cheat { get => field.Live(); set; }
    public SceneObject? Debugg { get => field.Live(); set; }
    public SceneObject? Server { get => field.Live(); set; }
}
