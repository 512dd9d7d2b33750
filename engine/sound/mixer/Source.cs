namespace Quarv.Engine;

/// <summary>Something that makes samples on the audio thread, 44,100 a second. It must not allocate or wait.</summary>
public abstract class Source
{
    public const int Rate = 44100;

    /// <summary>1, or 2 for interleaved left and right.</summary>
    public virtual int Channels => 1;

    /// <summary>Fills the block and returns how many frames it wrote; fewer than asked means the sound is over.</summary>
    public abstract int Read(Span<float> block);

    /// <summary>Called instead of Read while nobody can hear the voice.</summary>
    public virtual bool Skip(int frames) => true;
}
