using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Hangs a figure onto its object: the full form near by, a light one in the distance.</summary>
static class FigureSkin
{
    const float LightFrom = 22, LightTo = 130, ShadowTo = 16;

    public static void Build(SceneObject place, FigureForm form, Figure figure, Finishes finishes, float size, bool close = false)
    {
        var near = place.Add(new Visible { Figure = figure, Finishes = finishes, To = LightFrom });
        var light = place.Add(new Visible { Figure = figure, Finishes = finishes, From = LightFrom, To = LightTo });
        place.Add(new Blot { Wide = 0.17f * size, Front = 0.19f * size, Back = -0.15f * size, Dark = 0.5f });
        Dress(near, light, form, close);
    }

    static void Dress(Visible near, Visible light, FigureForm form, bool close)
    {
        Then(form.Light, shape => near.Shadow = light.Shape = shape);
        Then(close ? form.Close : form.Near, shape => near.Shape = shape);
    }

    /// <summary>Nobody waits for a figure that is gone before its clothes are made.</summary>
    static void Then(Task<Shape> made, Action<Shape> wear)
    {
        if (made.IsCompletedSuccessfully) wear(made.Result);
        else made.ContinueWith(done => MainThread.Post(() => wear(done.Result)), TaskScheduler.Default);
    }
}
