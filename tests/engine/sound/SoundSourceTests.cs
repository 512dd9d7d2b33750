using Quarv.Engine;

namespace Quarv.Tests;

public sealed class SoundSourceTests : WorldTest
{
    [Fact]
    public void A_horn_that_one_only_tries_begins_without_a_click()
    {
        short[] wave = new short[4410];
        Array.Fill(wave, (short)16000);
        new SceneObject("Horn").Add(new SoundSource()).PlayOnce(new(wave, 1));
        float[] heard = new float[2 * 1000];
        Sound.Mixer.Render(heard);
        Assert.InRange(heard.Max(), 0.4f, 0.5f);
        for (int i = 2; i < heard.Length; i += 2) Assert.Equal(heard[i - 2], heard[i], 0.02f);
    }

    [Fact]
    public void What_is_paused_at_its_very_end_does_not_begin_anew()
    {
        var crash = new SceneObject("Crash").Add(new SoundSource { Clip = new(new short[300], 1) });
        crash.Play();
        Sound.Mixer.Render(new float[2 * 2 * Mixer.Block]);
        Assert.True(crash.Playing);
        crash.Pause();
        crash.Resume();
        Sound.Mixer.Render(new float[2 * Mixer.Block]);
        Assert.False(crash.Playing);
    }
}
