using Quarv.Engine;
using Tesmar.SceneLoader;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Lies over every scene that is being left or opened: a picture, where it goes, a tip, and how far it is.</summary>
static class LoadingPanel
{
    const float DegreesPerSecond = 300;

    public static void AddTo(Scene scene, kq_SceneLoaderInfo info)
    {
        kq_SceneLoader? loader = null;
        Label name = Say("", TextStyles.Display), what = Text("", Colours.TextSoft), percent = Say("0", TextStyles.Title), tip = Text("");
        var circle = new Spinner(46, Colours.White);
        var bar = new Bar(() => loader!.lerpValue, Colours.White, 8) { IsExact = true };
        var picture = Backdrop();
        var root = new Curtain(picture, Foot(name, what, Row(Space.S, circle, Row(2, percent, Text("%"))), bar, Tip(tip)));
        bool between = info.DisplayName == "";
        Widget[] layers = between ? [root.Hidden()] : [root.Hidden(), Arrived(info)];

        loader = new kq_SceneLoader
        {
            BackgroundAudio = Assets.Load<Clip>("Sounds/menu/waiting"), RootUI = root, BackgroundImage = picture, FadeImageCanvas = layers.ElementAtOrDefault(1), IsBetween = between,
            LoadBarSlider = bar, LoadingCircle = circle,
            SceneNameText = name, DescriptionText = what, ProgressText = percent, TipText = tip,
        };
        scene.Add("Loading").Put(new Canvas(Depth.Loading, layers).With(loader));
    }

    /// <summary>The same as it was at the end of the way, until the scene behind it is drawn.</summary>
    public static Widget Arrived(kq_SceneLoaderInfo info) => new Curtain(Backdrop(),
        Foot(Say(info.Title, TextStyles.Display), Text(info.Description, Colours.TextSoft),
            Row(Space.S, new Spinner(46, Colours.White).Always(circle => circle.Angle += Clock.RealDelta * DegreesPerSecond),
                Row(2, Say("100", TextStyles.Title), Text("%"))),
            new Bar(() => 1, Colours.White, 8) { Grows = false }, Tip(Text("Almost there")), slides: false));

    static Widget Foot(Label name, Label what, Widget how, Widget bar, Widget tip, bool slides = true) => Screen(new Pin(0.5f, 1, Column(Space.M,
        Row(Column(Space.XS, name, what).Grow(), how), bar, tip), fillsX: true) { Slides = slides });

    static Widget Tip(Label text) => Row(Space.S, Picture(Icons.Star, 24, Colours.Gold), text);

    /// <summary>The picture that was drawn for this way, darker below, where words stand on it.</summary>
    public static Widget Backdrop() => Overlay(
        Card(new Pane(Colours.Night), 0, 0, new ImageBox(null, 0, 0).With(new LoadingScreenUIManager())),
        new Drawing(0, 0, Shade));

    static void Shade(Painter painter, Box box) =>
        painter.Fill(new(box.X, box.Y + box.H * 0.5f, box.W, box.H * 0.5f), 0, Colours.Night.At(0), Colours.Night.At(0.92f));
}
