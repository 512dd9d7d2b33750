namespace Quarv.Engine;

/// <summary>The half of a voice that runs on the audio thread.</summary>
public sealed partial class Voice
{
    const int Lead = 3;                       // samples kept from the last block for the curve between samples
    const float HighestPitch = 4;
    const float Inaudible = 0.0003f;

    readonly int channels = source.Channels;
    readonly float[] feed = new float[(int)((Mixer.Block * HighestPitch + Lead + 2) * source.Channels)];
    Lowpass left, leftAgain, right, rightAgain;
    int held = Lead;                          // samples in the feed that are still to be heard, the lead among them
    double position;                          // between feed samples, 0 to 1
    float gainLeft, gainRight, pitch = 1, risen, fade = 1;
    bool started;
    double passed;

    /// <summary>Seconds of the source that are over, heard or not.</summary>
    public float Passed => (float)(passed / Source.Rate);

    internal void Mix(int frames)
    {
        float angle = (Math.Clamp(spacePan, -1, 1) + 1) * MathF.PI / 4;
        float loud = Volume * spaceGain * MathF.Sqrt(2);
        float wantLeft = loud * MathF.Cos(angle), wantRight = loud * MathF.Sin(angle);
        float wantPitch = Math.Clamp(Pitch * spacePitch, 0.05f, HighestPitch - 0.1f);
        if (!started)
        {
            (gainLeft, gainRight, pitch, started) = (wantLeft, wantRight, wantPitch, true);
            risen = Rise > 0 ? 0 : 1;
        }

        float fadeStep = stopping ? -1 / (fadeSeconds * Source.Rate) : 0, riseStep = risen < 1 ? 1 / (Rise * Source.Rate) : 0;
        if (gainLeft + gainRight + wantLeft + wantRight < Inaudible)
        {
            fade += fadeStep * frames;
            passed += (int)(frames * wantPitch);
            Ended = fade <= 0 || !source.Skip((int)(frames * wantPitch));
            return;
        }

        // A sixth of the way each block is about 35 ms: fast enough for play, too slow for clicks.
        const float glide = 1 / 6f;
        float leftStep = (wantLeft - gainLeft) * glide / frames, rightStep = (wantRight - gainRight) * glide / frames;
        double pitchStep = (wantPitch - pitch) * glide / frames;
        int needed = Math.Max((int)(position + frames * (pitch + pitchStep * frames / 2)) + 1 + Lead - held, 0);
        int got = source.Read(feed.AsSpan(held * channels, needed * channels));
        // What ends within a wave dies away, or it would click.
        for (int i = (held + got) * channels; i < (held + needed) * channels; i++) feed[i] = feed[i - channels] * 0.98f;
        held += needed;

        float dull = Lowpass.Factor(Math.Min(Cutoff, spaceCutoff));
        float[] mix = Bus.Mix;
        double at = position;
        for (int i = 0; i < frames; i++)
        {
            int n = (int)at;
            float t = (float)(at - n), l, r;
            if (channels == 1) l = r = Between(n, 1, 0, t);
            else (l, r) = (Between(n, 2, 0, t), Between(n, 2, 1, t));

            gainLeft += leftStep;
            gainRight += rightStep;
            fade = Math.Max(fade + fadeStep, 0);
            risen = Math.Min(risen + riseStep, 1);
            float part = fade * risen;
            l = leftAgain.Next(left.Next(l, dull), dull);
            r = channels == 1 ? l : rightAgain.Next(right.Next(r, dull), dull);
            mix[i * 2] += l * gainLeft * part;
            mix[i * 2 + 1] += r * gainRight * part;
            pitch += (float)pitchStep;
            at += pitch;
        }

        int used = Math.Min((int)at, held - Lead);
        position = at - used;
        passed += used;
        held -= used;
        feed.AsSpan(used * channels, held * channels).CopyTo(feed);
        Ended = got == 0 && needed > 0 || fade <= 0;
    }

    /// <summary>A smooth curve through four neighbours; a straight line would dull and roughen shifted sounds.</summary>
    float Between(int n, int stride, int side, float t)
    {
        int i = n * stride + side;
        float a = feed[i], b = feed[i + stride], c = feed[i + 2 * stride], d = feed[i + 3 * stride];
        float slope = (c - a) * 0.5f, bend = a - 2.5f * b + 2 * c - 0.5f * d, twist = (d - a) * 0.5f + (b - c) * 1.5f;
        return ((twist * t + bend) * t + slope) * t + b;
    }
}
