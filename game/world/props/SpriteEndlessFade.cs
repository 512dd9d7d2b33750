using Quarv.Engine;

namespace Quarv;

/// <summary>Lets a flat picture fade and come back for ever.</summary>
public sealed class SpriteEndlessFade : Component
{
    /// <summary>Of one way, and what is left of the picture then.</summary>
    const float Seconds = 1.2f, Least = 0.4f;

    byte full;

    protected override void OnStarted() => full = Object.Get<Sprite>()!.Colour.A;

    protected override void OnFrame()
    {
        var sprite = Object.Get<Sprite>()!;
        float way = (float)(Clock.Time / Seconds % 2);
        sprite.Colour = sprite.Colour with { A = (byte)(full * float.Lerp(1, Least, way > 1 ? 2 - way : way)) };
    }
}
