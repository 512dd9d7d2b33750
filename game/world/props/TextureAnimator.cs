using Quarv.Engine;

namespace Quarv;

/// <summary>Shows one picture after the other on a screen.</summary>
public sealed class TextureAnimator : Component
{
    /// <summary>Pictures a second.</summary>
    public float speed = 1;
    public IReadOnlyList<Pixels> textures = [];

    float frameTime;

    protected override void OnFrame()
    {
        if (textures.Count == 0) return;
        frameTime += Clock.Delta * speed;
        Object.Get<Sprite>()!.Picture = textures[(int)MathF.Abs(frameTime) % textures.Count];
    }
}
