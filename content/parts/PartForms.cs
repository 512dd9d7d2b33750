using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Shows a part that is fitted to a car: whole from near, and thinned from farther off, as soon as that form is made.</summary>
sealed class PartForms : Component
{
    const float Middle = 15, Far = 60, Allowed = 0.025f;

    public required Visible Near { get; init; }
    public required Task<Shape> Light { get; init; }

    public static void Show(SceneObject place, Shape shape, Task<Shape> light, Finishes finishes)
    {
        var near = place.Add(new Visible { Shape = shape, Shadow = shape, Finishes = finishes, To = Far });
        place.Add(new PartForms { Near = near, Light = light });
        place.Layer = GameLayers.Cars;
    }

    /// <summary>Each patch takes the finish of its number.</summary>
    public static Shape Joined(Patch[] patches) => PatchShapes.ToShape([.. patches.Select((patch, i) => (patch, i))]);

    /// <summary>Takes some hundredths of a second, so it is done beside the game.</summary>
    public static Shape Thinned(Patch[] patches) => Joined(Simplifier.Thin(patches, patches.Sum(patch => patch.Triangles) / 5, Allowed));

    protected override void OnStarted() => Run(Lighten);

    async Routine Lighten()
    {
        await Wait.Until(() => Light.IsCompleted);
        if (!Light.IsCompletedSuccessfully) return;
        Near.To = Middle;
        Object.Add(new Visible { Shape = Light.Result, Shadow = Light.Result, Finishes = Near.Finishes, From = Middle, To = Far });
    }
}
