namespace Quarv.Engine;

/// <summary>A source that never ends. It makes short pieces, so that what is set once for each piece never moves in audible steps.</summary>
public abstract class Generator : Source
{
    const int Piece = 32;

    protected abstract void Make(Span<float> part);

    public sealed override int Read(Span<float> block)
    {
        int piece = Piece * Channels;
        for (int start = 0; start < block.Length; start += piece) Make(block.Slice(start, Math.Min(piece, block.Length - start)));
        return block.Length / Channels;
    }
}
