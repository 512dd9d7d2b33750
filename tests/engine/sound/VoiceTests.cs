using Quarv.Engine;

namespace Quarv.Tests;

public sealed class VoiceTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(0.7f)]
    [InlineData(1.3f)]
    public void No_sample_is_lost_between_two_blocks(float pitch)
    {
        Mixer mixer = new();
        mixer.Play(new Voice(new Slope(), mixer.Effects) { Pitch = pitch });
        float[] heard = new float[2 * 7350];
        for (int start = 0; start < heard.Length; start += 2 * 735) mixer.Render(heard.AsSpan(start, 2 * 735));
        for (int i = 2 * 500; i < heard.Length; i += 2) Assert.Equal(pitch, (heard[i] - heard[i - 2]) / Slope.Step, 0.02f);
    }

    [Fact]
    public void A_clip_that_is_cut_out_of_a_wave_does_not_click()
    {
        short[] wave = new short[4410];
        Array.Fill(wave, (short)16000);
        Clip clip = new(wave, 1);
        Mixer mixer = new();
        var voice = mixer.Play(clip.Play(), mixer.Effects, rise: clip.Rise);
        float[] heard = new float[2 * 6000];
        mixer.Render(heard);
        Assert.True(voice.Ended);
        Assert.InRange(heard.Max(), 0.45f, 0.5f);
        for (int i = 2; i < heard.Length; i += 2) Assert.Equal(heard[i - 2], heard[i], 0.02f);
    }

    /// <summary>Rises by the same step from sample to sample.</summary>
    sealed class Slope : Source
    {
        public const float Step = 1e-5f;
        int at;

        public override int Read(Span<float> block)
        {
            foreach (ref float sample in block) sample = at++ * Step;
            return block.Length;
        }
    }
}
