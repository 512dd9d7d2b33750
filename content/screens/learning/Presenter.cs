using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Nina, who teaches to drive: seen from the chest up, before a studio of her own.</summary>
sealed class Presenter : Widget
{
    const float Deep = -400;

    /// <summary>The city is seen from below otherwise.</summary>
    const string Alone = "TransparentFX";

    readonly RenderTarget target = new(420, 460);

    SceneObject? Studio { get => field.Live(); set; }
    Animator? Moves { get => field.Live(); set; }

    protected override Vector2 Measure(Vector2 room) => new(target.Width / 2f, target.Height / 2f);

    protected override void OnEnabled()
    {
        Studio = new SceneObject("Studio") { Position = new(0, Deep, 0) };
        var nina = Assets.Load<Template>(PeopleCatalogue.Folder + PeopleCatalogue.Known("woman_2"))!.Create(Studio);
        nina.LocalRotation = Euler.ToRotation(new(0, 180, 0));
        foreach (var part in nina.All<Visible>(hiddenToo: true)) part.Object.Layer = Layers.Number(Alone);
        Moves = nina.Get<Animator>();
        var eye = Studio.AddChild("Eye", new(0, 1.5f, -1.15f));
        eye.Add(new Camera { Fov = 32, Near = 0.1f, Far = 20, Target = target, Mask = [Alone], Open = true, Glow = 0, Order = -5 });
        Shine(new(-0.9f, 2.2f, -1.4f), Colours.Hex(0xFFE2C0), 2.2f);
        Shine(new(1.2f, 1.6f, -0.6f), Colours.Hex(0x9CC4FF), 1.2f);
        Moves?.SetTrigger("Talking");
    }

    void Shine(Vector3 at, Raylib_cs.Color colour, float power) =>
        Studio!.AddChild("Lamp", at).Add(new Light { Colour = colour, Power = power, Reach = 5 });

    protected override void Draw(Painter painter)
    {
        painter.Fill(Box, Corner.M, Colours.Hex(0x3A2C66), Colours.Hex(0x151B3A));
        painter.Picture(target, Box);
        painter.Edge(Box, Corner.M, Colours.White.At(0.3f));
    }

    protected override void OnDisabled() => Studio?.Destroy();
    protected override void OnDestroyed() => target.Free();
}
