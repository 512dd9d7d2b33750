using Quarv.Engine;

namespace Quarv.Tests;

public sealed class ResamplerTests
{
    [Theory]
    [InlineData(48000)]
    [InlineData(96000)]
    [InlineData(32000)]
    public void A_bright_tone_brings_no_other_tones_along_on_any_sound_card(int rate)
    {
        const float hertz = 9000;
        Mixer mixer = new();
        mixer.Play(new Tone(hertz), mixer.Effects);
        float[] heard = new float[rate];
        new Resampler(rate).Render(mixer, heard);
        // What is left of it without the tone itself.
        double sine = 0, cosine = 0, all = 0;
        int from = rate / 5, count = rate / 5;
        for (int i = 0; i < count; i++)
        {
            double turn = Math.Tau * hertz * i / rate, sample = heard[(from + i) * 2];
            (sine, cosine, all) = (sine + sample * Math.Sin(turn), cosine + sample * Math.Cos(turn), all + sample * sample);
        }
        double tone = (sine * sine + cosine * cosine) * 2 / count;
        Assert.Equal(Tone.Loud * Tone.Loud / 2, tone / count, 0.01);
        Assert.True(all - tone < all * 1e-6, $"{10 * Math.Log10((all - tone) / all):0} dB");
    }

    sealed class Tone(float hertz) : Source
    {
        public const float Loud = 0.25f;
        int at;

        public override int Read(Span<float> block)
        {
            foreach (ref float sample in block) sample = (float)(Loud * Math.Sin(Math.Tau * hertz * at++ / Rate));
            return block.Length;
        }
    }
}
