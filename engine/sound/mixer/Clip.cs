namespace Quarv.Engine;

/// <summary>A finished sound. 16 bits halve the memory of music and are far below what can be heard.</summary>
public sealed class Clip(ReadOnlyMemory<short> samples, int channels)
{
    public ReadOnlyMemory<short> Samples => samples;
    public int Channels => channels;
    public int Frames => samples.Length / channels;
    public float Seconds => Frames / (float)Source.Rate;

    /// <summary>Seconds to full volume. A loop begins within a wave: where it is played once, too, it needs a few thousandths.</summary>
    public float Rise => Math.Abs((int)samples.Span[0]) > 300 ? 0.01f : 0;

    public Source Play(bool loops = false, float fromSecond = 0)
    {
        int start = (int)(fromSecond * Source.Rate);
        return new ClipSource(this, loops, loops ? start % Frames : Math.Min(start, Frames));
    }

    sealed class ClipSource(Clip clip, bool loops, int start) : Source
    {
        int at = start * clip.Channels;

        public override int Channels => clip.Channels;

        public override int Read(Span<float> block)
        {
            int written = 0;
            while (written < block.Length)
            {
                if (at == clip.Samples.Length)
                {
                    if (!loops) break;
                    at = 0;
                }
                int count = Math.Min(block.Length - written, clip.Samples.Length - at);
                var from = clip.Samples.Span.Slice(at, count);
                var to = block.Slice(written, count);
                for (int i = 0; i < count; i++) to[i] = from[i] * (1 / 32768f);
                at += count;
                written += count;
            }
            return written / clip.Channels;
        }

        public override bool Skip(int frames)
        {
            long next = at + (long)frames * clip.Channels;
            if (next >= clip.Samples.Length && !loops) return false;
            at = (int)(next % clip.Samples.Length);
            return true;
        }
    }
}
