using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Both chests in a room of their own below the hall. The eye comes near the one that opens.</summary>
sealed class ChestView(PackVideoController video) : Widget
{
    const string Alone = "TransparentFX";
    const float Deep = -400, Apart = 0.92f, Turned = 13;

    /// <summary>Half the picture's height a metre before the eye, and its usual width for that.</summary>
    const float Half = 0.268f, Shape = 1.7f;

    static readonly Vector3 afar = new(0, 1.18f, -4.1f);

    readonly RenderTarget target = new(640, 360);
    Glide near;

    Chest? Free { get => field.Live(); set; }
    Chest? Film { get => field.Live(); set; }
    SceneObject? Room { get => field.Live(); set; }
    SceneObject? Eye { get => field.Live(); set; }

    static int Layer => Layers.Number(Alone);

    public override bool Gives => true;
    public override bool GivesHeight => true;

    /// <summary>One of them is open, or about to be.</summary>
    public bool IsBusy => video.Time is not null || video.chest.Found is not null;

    protected override void OnEnabled()
    {
        Room = new SceneObject("Chests") { Position = new(0, Deep, 0) };
        Finishes stone = new();
        stone.Set(0, new Vector3(0.010f, 0.012f, 0.022f), coat: 0.3f);
        var ground = Room.AddChild("Ground");
        ground.Layer = Layer;
        ground.Add(new Visible { Shape = Solids.Box(new(0, -0.05f, 3), new(16, 0.1f, 16), 0.01f).Add(Solids.Box(new(0, 3, 3.4f), new(16, 7, 0.1f), 0.01f)).ToShape(), Finishes = stone });
        Free = Put(-1, true);
        Film = Put(1, false);
        Lamp(new(-2.2f, 3.2f, -2.6f), new(-0.6f, 0.2f, 0), Colours.Hex(0xFFE6C4), 2.4f, 46);
        Lamp(new(2.6f, 2.6f, -2.2f), new(0.7f, 0.2f, 0), Colours.Hex(0x9DB8FF), 1.7f, 46);
        Lamp(new(0, 2.6f, 2.6f), new(0, 0.3f, 0), Colours.Hex(0xFF4F8B), 3.2f, 60);
        // On the wall behind them.
        Lamp(new(0, 0.3f, 2.4f), new(0, 1.5f, 3.4f), Colours.Hex(0x4A6BFF), 5, 120);
        Eye = Room.AddChild("Eye", afar);
        Eye.Add(new Camera { Near = 0.1f, Far = 30, Target = target, Mask = [Alone], Glow = 0.8f, Order = -5, IsOnPage = true });
    }

    Chest Put(int side, bool isFree)
    {
        var place = Room!.AddChild("Chest", new(side * Apart, 0, 0));
        place.LocalRotation = Euler.ToRotation(new(0, side * Turned, 0));
        return new(place, isFree, Alone);
    }

    void Lamp(Vector3 at, Vector3 to, Raylib_cs.Color colour, float power, float angle)
    {
        var lamp = Room!.AddChild("Lamp", at);
        lamp.LocalRotation = Euler.Along(to - at);
        lamp.Add(new Light { Colour = colour, Power = power, Reach = 8, Angle = angle });
    }

    protected override void OnFrame()
    {
        float? open = video.Time ?? (video.chest.Found is null ? null : Chest.Length);
        var gift = video.chest.Inside ?? video.chest.Found;
        Free?.Show(video.isFree ? open : null, gift);
        Film?.Show(video.isFree ? null : open, gift);
        near.Follow(IsBusy ? 1 : 0, 0.9f, Clock.RealDelta);
        var to = new Vector3((video.isFree ? -1 : 1) * Apart + 0.36f, 1.5f, -2.85f);
        Eye?.LocalPosition = Vector3.Lerp(afar, to, near.Value);
        Eye?.LocalRotation = Euler.ToRotation(new(15 + 5 * near.Value, 0, 0));
    }

    protected override void Draw(Painter painter)
    {
        var size = Box.Size * painter.Scale;
        target.Resize(Math.Max(8, (int)size.X), Math.Max(8, (int)size.Y));
        // Both are seen, however narrow the window is.
        Eye?.Get<Camera>()?.Fov = 2 * 180 / MathF.PI * MathF.Atan(MathF.Max(Half, Half * Shape / (size.X / size.Y)));
        painter.Picture(target, Box, Corner.L);
        painter.Edge(Box, Corner.L, Colours.White.At(0.14f));
    }

    protected override void OnDisabled() => Room?.Destroy();
    protected override void OnDestroyed() => target.Free();
}
