namespace Quarv.Engine;

/// <summary>Gives a sound card the rate that it plays at. Straight lines between the samples would add tones of their own to whatever is bright.</summary>
sealed class Resampler
{
    const int Taps = 64;

    /// <summary>Share of the frequencies that stay; the rest is room for the filter to close.</summary>
    const float Opens = 0.92f;

    readonly int up, down;                    // so many frames come out for so many that go in
    readonly float[] curves;                  // one filter for each place between two frames
    readonly float[] feed = new float[(Taps + Mixer.Block) * 2];
    int at = Mixer.Block, between;

    public Resampler(int rate)
    {
        int common = rate, rest = Source.Rate;
        while (rest > 0) (common, rest) = (rest, common % rest);
        (up, down) = (rate / common, Source.Rate / common);
        curves = new float[up * Taps];
        float open = Opens * Math.Min(1, (float)rate / Source.Rate);
        for (int place = 0; place < up; place++)
        {
            var curve = curves.AsSpan(place * Taps, Taps);
            float sum = 0;
            for (int i = 0; i < Taps; i++)
            {
                float away = i - (Taps / 2 - 1) - place / (float)up, turn = MathF.PI * open * away, part = MathF.PI * away / (Taps / 2);
                sum += curve[i] = (turn == 0 ? 1 : MathF.Sin(turn) / turn) * (0.42f + 0.5f * MathF.Cos(part) + 0.08f * MathF.Cos(2 * part));
            }
            foreach (ref float tap in curve) tap /= sum;
        }
    }

    /// <summary>Fills interleaved left and right at the card's rate.</summary>
    public void Render(Mixer mixer, Span<float> stereo)
    {
        for (int i = 0; i < stereo.Length; i += 2)
        {
            if (at >= Mixer.Block)
            {
                feed.AsSpan(Mixer.Block * 2).CopyTo(feed);
                mixer.Render(feed.AsSpan(Taps * 2));
                at -= Mixer.Block;
            }
            var heard = feed.AsSpan(at * 2, Taps * 2);
            var curve = curves.AsSpan(between * Taps, Taps);
            float left = 0, right = 0;
            for (int k = 0; k < curve.Length; k++)
            {
                left += heard[k * 2] * curve[k];
                right += heard[k * 2 + 1] * curve[k];
            }
            (stereo[i], stereo[i + 1]) = (left, right);
            between += down;
            at += between / up;
            between %= up;
        }
    }
}
