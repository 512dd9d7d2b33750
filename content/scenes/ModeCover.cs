using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Hides a map until its mode is there; online that takes as long as the others need to answer.</summary>
static class ModeCover
{
    const int Order = 800;
    const float DegreesPerSecond = 300;

    public static void AddTo(Scene scene)
    {
        var cover = scene.Add("Cover");
        cover.Put(new Canvas(Order, LoadingPanel.Backdrop(), Screen(Bottom(Row(Space.M,
            new Spinner(46, Colours.Accent).Always(circle => circle.Angle += Clock.RealDelta * DegreesPerSecond),
            Heading("Almost there"))))) { Veils = true });
        scene.Add("LoadAdditive").Add(new LoadAdditive { loadingCanvas = cover });
    }
}
