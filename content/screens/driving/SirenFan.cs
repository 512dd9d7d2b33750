using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;

namespace Quarv.Content;

/// <summary>Opens the car's sirens above the switches. Cars without any don't show it.</summary>
sealed class SirenFan : Widget
{
    static readonly Icon[] icons = [Icons.Siren, Icons.Siren, Icons.Siren, Icons.Siren, Icons.LightBar];

    public static IEnumerable<KeyboardKey> Keys => Enumerable.Range(1, icons.Length).Select(KeyOf);

    readonly SirenBoxOpenClose box = new();
    readonly SirenBox fan = new([.. Enumerable.Range(1, icons.Length).Select(id => new SirenButton(id, icons[id - 1]))]);

    public SirenFan()
    {
        Contains(CarSwitch(Icons.Siren, () => box.IsOpen, box.OpenClose).Named("Sirens").Keyed("Sirens", "J"), fan.Hidden());
        this.With(box).With(new HotKey(KeyboardKey.J, box.OpenClose));
    }

    public static KeyboardKey KeyOf(int id) => KeyboardKey.Zero + id;

    /// <summary>Whoever presses a number hears its siren.</summary>
    public void Open()
    {
        if (Object.Active && !box.IsOpen) box.OpenClose();
    }

    public bool IsOpen => box.IsOpen && Object.Active;

    protected override void OnCreated() => box.Sirenbox = fan.Object;

    protected override Vector2 Measure(Vector2 room) => new(62, 62);
}

/// <summary>Its buttons stand in an arc over the one that opens them.</summary>
sealed class SirenBox(SirenButton[] buttons) : Widget([.. buttons])
{
    const float Apart = 70, Up = 236, Bent = 8, Left = 94;

    protected override void OnEnabled() => buttons[^1].Object.Active = SirenBoxOpenClose.HasLightBarSwitch;

    protected override void Arrange(Box box)
    {
        int shown = SirenBoxOpenClose.HasLightBarSwitch ? buttons.Length : buttons.Length - 1;
        for (int i = 0; i < buttons.Length; i++)
        {
            float across = i - (shown - 1) / 2f;
            buttons[i].Place(Box.Around(box.Centre + new Vector2(across * Apart - Left, -Up + across * across * Bent), 30));
        }
    }
}

sealed class SirenButton : Widget
{
    readonly Siren siren;
    readonly Icon icon;
    readonly string number;
    plOnOff? lamp { get => field.Live(); set; }

    public SirenButton(int id, Icon icon)
    {
        (this.icon, siren, number, Name) = (icon, new() { id = id }, $"{id}", $"Siren {id}");
        Touch = new() { Keys = [SirenFan.KeyOf(id)] };
        Touch.WentDown += siren.PointerDown;
        Touch.WentUp += siren.PointerUp;
        this.With(new Pointer()).With(Touch).With(siren);
        if (id != Siren.LightBar) return;
        this.With(lamp = new());
        Touch.WentDown += lamp.colorChanger;
    }

    protected override void OnEnabled() => lamp?.colorChanger();

    public TouchButton Touch { get; }

    protected override void Draw(Painter painter)
    {
        bool lit = siren.IsLit;
        using var pushed = painter.Zoom(Box.Centre, 1 - 0.1f * Touch.input);
        painter.On(lit ? Panes.Lit : Panes.Hud, Box);
        painter.Icon(icon, new Box(Box.X + 16, Box.Y + 7, 29, 29), lamp?.plonofbut ?? (lit ? Colours.Night : Colours.Text));
        painter.TextIn(new(Box.X, Box.Bottom - 25, Box.W, 20), number, TextStyles.Small with { Size = 21 },
            lit ? Colours.Night : Colours.TextSoft, 0.5f);
    }
}
