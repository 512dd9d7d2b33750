namespace Quarv.Engine;

/// <summary>Where clips are made, off the audio thread. On a looping tape, what runs past the end goes on at the start.</summary>
public sealed class Tape(float seconds, bool loops = false)
{
    readonly float[] left = new float[(int)(seconds * Source.Rate)], right = new float[(int)(seconds * Source.Rate)];

    public int Frames => left.Length;
    public float Seconds => seconds;

    /// <summary>Adds a sound made by a function of its own time in seconds.</summary>
    public Tape Add(float start, float length, float level, float pan, Func<float, float> wave)
    {
        float angle = (pan + 1) * MathF.PI / 4, l = level * MathF.Cos(angle), r = level * MathF.Sin(angle);
        int first = (int)(start * Source.Rate), count = (int)(length * Source.Rate), soften = Math.Min(64, count / 4);
        for (int i = 0; i < count; i++)
        {
            int at = first + i;
            if (at >= Frames)
            {
                if (!loops) break;
                at %= Frames;
            }
            float sample = wave(i / (float)Source.Rate);
            if (i >= count - soften) sample *= (count - i) / (float)soften;
            left[at] += sample * l;
            right[at] += sample * r;
        }
        return this;
    }

    /// <summary>Adds an endless sound; on a looping tape its end is blended into its beginning.</summary>
    public Tape Lay(float level, Func<float, (float Left, float Right)> bed, float blend = 2)
    {
        int overlap = loops ? (int)(Math.Min(blend, seconds / 3) * Source.Rate) : 0;
        for (int i = 0; i < Frames + overlap; i++)
        {
            var (l, r) = bed(i / (float)Source.Rate);
            float part = i < overlap ? i / (float)overlap : i >= Frames ? 1 - (i - Frames) / (float)overlap : 1;
            // Noise adds by power, not by height: a straight blend would sag in the middle.
            part = MathF.Sin(part * MathF.PI / 2) * level;
            left[i % Frames] += l * part;
            right[i % Frames] += r * part;
        }
        return this;
    }

    /// <summary>Runs the tape through an effect. A looping tape first plays its last seconds, so that echoes cross the seam.</summary>
    public Tape Through(Func<float, float, (float Left, float Right)> effect)
    {
        const int tail = 6 * Source.Rate;
        for (int i = loops ? Math.Max(0, Frames - tail) : Frames; i < Frames; i++) effect(left[i], right[i]);
        for (int i = 0; i < Frames; i++) (left[i], right[i]) = effect(left[i], right[i]);
        return this;
    }

    /// <summary>Turns the tape up and down frame by frame.</summary>
    public Tape Ride(Func<float> volume)
    {
        for (int i = 0; i < Frames; i++)
        {
            float now = volume();
            left[i] *= now;
            right[i] *= now;
        }
        return this;
    }

    public Tape AddTape(Tape other, float level)
    {
        for (int i = 0; i < Math.Min(Frames, other.Frames); i++)
        {
            left[i] += other.left[i] * level;
            right[i] += other.right[i] * level;
        }
        return this;
    }

    public float Loudness => Quarv.Engine.Loudness.Of(left, right);

    /// <summary>Brings the sound to its loudness and packs it; peaks above the ceiling are bent, not cut.</summary>
    public Clip ToClip(float loudness, bool stereo = false)
    {
        float gain = MathF.Pow(10, (loudness - Loudness) / 20);
        int channels = stereo ? 2 : 1;
        short[] samples = new short[Frames * channels];
        for (int i = 0; i < samples.Length; i++)
        {
            float sample = !stereo ? (left[i] + right[i]) * 0.5f : i % 2 == 0 ? left[i / 2] : right[i / 2];
            samples[i] = (short)(Bend(sample * gain) * 32767);
        }
        return new Clip(samples, channels);
    }

    static float Bend(float x)
    {
        const float straight = 0.7f, room = 0.28f;
        float over = Math.Abs(x) - straight;
        return over <= 0 ? x : Math.Sign(x) * (straight + room * MathF.Tanh(over / room));
    }
}
