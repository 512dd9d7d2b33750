using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Lies over every scene that is being left or opened: a picture, where it goes, a tip, and how far it is.</summary>
static class LoadingPanel
{
    /// <summary>Above questions and all other panels.</summary>
    const int Order = 900;

    public static void AddTo(Scene scene)
    {
        kq_SceneLoader? loader = null;
        Label name = Say("", TextStyles.Display), what = Text("", Colours.TextSoft), percent = Say("0", TextStyles.Title), tip = Text("");
        var circle = new Spinner(46, Colours.Accent);
        var bar = Bar(() => loader!.lerpValue, thick: 8);
        var picture = Backdrop();
        var root = new Cover(picture, Screen(BottomBar(Column(Space.M,
            Row(Column(Space.XS, name, what).Grow(), Row(Space.S, circle, Row(2, percent, Text("%")))),
            bar,
            Row(Space.S, Picture(Icons.Star, 24, Colours.Gold), tip)))));
        var dark = new Drawing(0, 0, (painter, box) => painter.Fill(box, 0, Colours.Night));

        loader = new kq_SceneLoader
        {
            BackgroundAudio = Assets.Load<Clip>("Sounds/menu/waiting"), RootUI = root, BackgroundImage = picture, FadeImageCanvas = dark,
            LoadBarSlider = bar, LoadingCircle = circle,
            SceneNameText = name, DescriptionText = what, ProgressText = percent, TipText = tip,
        };
        scene.Add("Loading").Put(new Canvas(Order, root.Hidden(), dark).With(loader));
    }

    /// <summary>The picture that was drawn for this way, darker below, where words stand on it.</summary>
    public static Widget Backdrop() => Overlay(
        Card(new Pane(Colours.Night), 0, 0, new ImageBox(null, 0, 0).With(new LoadingScreenUIManager())),
        new Drawing(0, 0, Shade));

    static void Shade(Painter painter, Box box) =>
        painter.Fill(new(box.X, box.Y + box.H * 0.5f, box.W, box.H * 0.5f), 0, Colours.Night.At(0), Colours.Night.At(0.92f));
}
