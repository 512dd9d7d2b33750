using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Hangs a figure onto its object: the full form near by, a light one in the distance.</summary>
sealed class FigureSkin
{
    const float MiddleFrom = 9, LightFrom = 22, LightTo = 130;

    readonly Visible near, middle, light;
    readonly Blot shade;
    readonly bool close, neverCoarse, indoors;
    FigureForm? worn;

    /// <param name="close">Finer, for whoever is looked at closely.</param>
    /// <param name="neverCoarse">Unseen near by until the fine form is made.</param>
    /// <param name="indoors">In full from wall to wall, and made before anybody comes in: coarse hands hold no cup.</param>
    public FigureSkin(SceneObject place, FigureForm form, Figure figure, Finishes finishes, float size, bool close = false, bool neverCoarse = false, bool indoors = false, Foot[]? feet = null)
    {
        (this.close, this.neverCoarse, this.indoors) = (close, neverCoarse, indoors);
        near = place.Add(new Visible { Figure = figure, Finishes = finishes, To = indoors ? LightTo : close ? LightFrom : MiddleFrom });
        middle = place.Add(new Visible { Figure = figure, Finishes = finishes, From = MiddleFrom, To = LightFrom, Enabled = !close && !indoors });
        light = place.Add(new Visible { Figure = figure, Finishes = finishes, From = LightFrom, To = LightTo, Enabled = !indoors });
        // Wider ones have corners, as under a car.
        shade = place.Add(new Blot { Wide = MathF.Min(0.24f * size, 0.49f), Front = 0.27f * size, Back = -0.24f * size, Dark = 0.42f, Enabled = false, Feet = feet ?? [] });
        Wear(form);
    }

    public Finishes Finishes => near.Finishes!;

    /// <summary>The old form stays until the new one is made.</summary>
    public void Wear(FigureForm form)
    {
        if (worn == form) return;
        worn = form;
        bool coarse = near.Shape is null;
        Then(form, form.Light, shape =>
        {
            near.Shadow = middle.Shadow = light.Shape = shape;
            shade.Enabled = true;
            // Better than nobody until the fine ones are made.
            if (!neverCoarse) near.Shape ??= shape;
            middle.Shape ??= shape;
        });
        // Most who walk about are never seen from near by.
        if (close || neverCoarse || indoors) Refine();
        else near.WhenSeen = middle.WhenSeen = Refine;

        void Refine()
        {
            near.WhenSeen = middle.WhenSeen = null;
            if (!indoors && (!close || coarse))
                Then(form, form.Middle, shape =>
                {
                    middle.Shape = shape;
                    if (coarse && !neverCoarse) near.Shape = shape;
                });
            Then(form, close ? form.Close : form.Near, shape => (near.Shape, coarse) = (shape, false));
        }
    }

    /// <summary>Nobody waits for a figure that is gone before its clothes are made.</summary>
    void Then(FigureForm form, Task<Shape> made, Action<Shape> wear)
    {
        if (made.IsCompletedSuccessfully) wear(made.Result);
        else made.ContinueWith(done => MainThread.Post(() =>
        {
            if (worn == form) wear(done.Result);
        }), TaskScheduler.Default);
    }
}
