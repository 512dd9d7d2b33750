using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Build;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>A new car: the daylight goes, coloured lamps sweep over the paint, and the camera cuts with the bars of the music.</summary>
sealed class Celebration : Component
{
    /// <summary>Seconds of a bar.</summary>
    const float Bar = 60f / 124 * 4;

    static readonly Color[] colours = [new(255, 45, 110, 255), new(60, 140, 255, 255), new(255, 190, 60, 255), new(120, 70, 255, 255)];

    /// <summary>When each begins, in bars, and from where it looks.</summary>
    static readonly (float Bar, float Yaw, float Pitch, float From, float To, float Turn)[] shots =
        [(0, 168, 4, 4.6f, 3.9f, 16), (1, 262, 3, 4.8f, 4.4f, -20), (2, 24, 5, 4.7f, 5.2f, 18), (3, 190, 8, 8.4f, 6.4f, 20)];

    readonly List<(Light Light, float Phase)> lamps = [];
    readonly List<Particles> confetti = [];
    float since;
    int shot;

    Hall? hall { get => field.Live(); set; }
    SceneObject? Stage { get => field.Live(); set; }
    kq_CameraOrbit? Camera { get => field.Live(); set; }

    public static CarPurchaseAnimationController AddTo(SceneObject place)
    {
        CarPurchaseAnimationController control = new() {
            animationLength = 5 * Bar, audioMusic = new() { InSpace = false, Bus = Sound.Mixer.Music } };
        place.Add(control.audioMusic!);
        place.Add(control);
        Celebration show = new() { Enabled = false };
        place.Add(show);
        control.purchaseAnimStarted += () => show.Enabled = true;
        control.purchaseAnimFinished += () => show.Enabled = false;
        place.Add(new Tune(control.audioMusic!));
        return control;
    }

    protected override void OnEnabled()
    {
        (since, shot, hall) = (0, -1, Scenes.Find<Hall>());
        hall?.Dim(0.1f);
        ShowFigure(false);
        Stage = Scenes.Active.Add("Celebration");
        Stage.Position = GarageManager.Instance?.target?.Position ?? default;
        Camera = new() { Target = Stage, Height = 0.62f, ZoomSpeed = 1.6f, AutoRotationType = CameraAutoRotationType.Left };
        var eye = Stage.AddChild("Camera");
        eye.Add(Camera);
        eye.Add(new kq_OrbitTouch());
        (Camera.Eye.Order, Camera.Eye.Fov) = (5, 38);
        for (int i = 0; i < colours.Length; i++) AddLamp(Stage, i);
        for (int i = 0; i < colours.Length; i++) AddConfetti(Stage, i);
        Stage.AddChild("Panel").Put(new Canvas(Depth.Show, new Words(eye)));
        CashGoldSlider.Instance?.AfterReal(0.8f, () => CashGoldSlider.Instance?.ChangeIsAnim(true));
    }

    protected override void OnDisabled()
    {
        hall?.Dim(1);
        ShowFigure(true);
        Stage?.Destroy();
        lamps.Clear();
        confetti.Clear();
    }

    /// <summary>The player's own would stand in the way of the cameras.</summary>
    static void ShowFigure(bool shown) => CharacterSystem.Instance?.idleParent?.Active = shown;

    void AddLamp(SceneObject stage, int i)
    {
        var lamp = stage.AddChild("Lamp");
        Light light = new() { Colour = colours[i], Power = 14, Reach = 14, Angle = 44 };
        lamp.Add(light);
        lamps.Add((light, i * MathF.Tau / colours.Length));
    }

    void AddConfetti(SceneObject stage, int i)
    {
        var place = stage.AddChild("Confetti");
        place.LocalPosition = new(0, 4.4f, 0);
        place.LocalRotation = Euler.ToRotation(new(90, 0, 0));
        Particles paper = new() { Look = ParticleLook.Leaf, Colour = colours[i], Emitting = false, Rate = 40, Life = 5, Speed = 0.8f, Spread = 50,
            SizeFrom = 0.12f, SizeTo = 0.12f, Gravity = 0.25f, Box = new(5, 5, 1.4f) };
        place.Add(paper);
        confetti.Add(paper);
    }

    protected override void OnFrame()
    {
        since += Clock.RealDelta;
        float bars = since / Bar;
        if (shot + 1 < shots.Length && bars >= shots[shot + 1].Bar) Cut(shots[++shot]);
        foreach (var (light, phase) in lamps)
        {
            float turn = phase + since * 0.9f;
            Vector3 at = new(MathF.Sin(turn) * 5, 4.2f, MathF.Cos(turn) * 5);
            light.Object.LocalPosition = at;
            light.Object.LocalRotation = Euler.Along(new Vector3(MathF.Sin(since * 1.7f + phase) * 1.2f, 0.4f,
                MathF.Cos(since * 1.3f + phase) * 1.8f) - at);
            // Each beat lights up and fades.
            light.Power = 4 + 5 * MathF.Exp(-3 * (bars * 4 % 1));
        }
    }

    void Cut((float Bar, float Yaw, float Pitch, float From, float To, float Turn) to)
    {
        if (Camera is not { } camera) return;
        camera.AutoRotationType = to.Turn > 0 ? CameraAutoRotationType.Left : CameraAutoRotationType.Right;
        camera.AutoRotationSpeed = MathF.Abs(to.Turn);
        camera.SetUp(to.Yaw, to.Pitch, to.From);
        camera.DistanceZoom = to.To;
        if (shot < shots.Length - 1) return;
        foreach (var paper in confetti)
        {
            paper.Burst(160);
            paper.Emitting = true;
        }
    }

    /// <summary>Comes after the first piece of the menu: nobody buys a car so soon.</summary>
    sealed class Tune(SoundSource music) : Component
    {
        protected override void OnStarted() => AfterReal(3, () => Run(Fetch));

        async Routine Fetch()
        {
            var piece = Assets.Load<Recording>(SoundCatalogue.Beside + "music/new car")!.Fetch();
            await Wait.Until(() => piece.IsCompleted);
            if (piece.IsCompletedSuccessfully) music.Clip = piece.Result;
        }
    }

    /// <summary>Says what the player has now. Drags turn the camera, a click on the button or a key leads on.</summary>
    sealed class Words : Cover
    {
        public Words(SceneObject eye)
        {
            Pointer hand = new() { TakesDrags = true };
            hand.Dragged += touch => eye.Get<kq_OrbitTouch>()?.Drag(touch.Step);
            var rest = Overlay();
            rest.With(hand);
            this.With(new Back(Skip));
            Contains(rest, new Drawing(0, 0, (painter, box) => painter.Fill(box with { Y = box.Bottom - 260, H = 260 }, 0, Colours.Night.At(0),
                Colours.Night.At(0.85f))),
                Screen(BottomBar(Row(Space.L,
                Column(Space.XS, Tag("Yours now", Colours.AccentText), Say(CarNames.Of(Database.Instance.CurrentCar),
                    TextStyles.Display).AsWritten())
                    .With(new Opening { From = new(-80, 0), Duration = 0.7f }),
                Rest(),
                At(1, 1, QuietButton("Go on", Icons.Next).First().Named("Skip").Does(Skip))))));
        }

        static void Skip() => GarageManager.Instance?.garageStoreManager?.carPurchasedAnim?.CameraAnimationSkip();
    }
}
