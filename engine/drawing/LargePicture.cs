namespace Quarv.Engine;

/// A picture that is forgotten as soon as the graphics card has it, and fetched again if it is ever needed again.
public sealed class LargePicture(Func<Pixels> fetch)
{
    Pixels? ready;

    /// Call it beside the game, so that no frame waits for the picture.
    public void Prepare() => ready ??= fetch().Shrunk();

    internal Pixels Take() => Interlocked.Exchange(ref ready, null) ?? fetch().Shrunk();

    public static implicit operator LargePicture(Pixels picture) => new(() => picture);
}
