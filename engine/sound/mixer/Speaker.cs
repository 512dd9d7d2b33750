using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Connects one mixer to the sound card. Without a card it stays silent and the game goes on.</summary>
public static unsafe class Speaker
{
    static Mixer? mixer;
    static AudioStream stream;
    static Resampler? resampler;
    static readonly float[] nothing = new float[Source.Rate / 5];

    /// <summary>Gets what is played into nothing, for recordings.</summary>
    public static Action<ReadOnlySpan<float>>? Heard { get; set; }

    public static bool Open(Mixer source)
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return false;
        int rate = RateOfCard();
        (mixer, resampler) = (source, rate == Source.Rate ? null : new(rate));
        stream = Raylib.LoadAudioStream((uint)rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Ask);
        Raylib.PlayAudioStream(stream);
        return true;
    }

    /// <summary>Every sound that is loaded gets it, and nothing else tells it.</summary>
    static int RateOfCard()
    {
        short* silence = stackalloc short[64];
        var sound = Raylib.LoadSoundFromWave(new() { SampleCount = 64, SampleRate = Source.Rate, SampleSize = 16, Channels = 1, Data = silence });
        int rate = (int)sound.Stream.SampleRate;
        Raylib.UnloadSound(sound);
        return rate > 0 ? rate : Source.Rate;
    }

    /// <summary>Once a frame. Without a card the game's clock plays into nothing, so that sounds still come to an end.</summary>
    public static void Pass(Mixer source, float seconds)
    {
        if (mixer is not null) return;
        int frames = Math.Min((int)(seconds * Source.Rate), nothing.Length / 2);
        var played = nothing.AsSpan(0, frames * 2);
        source.Render(played);
        Heard?.Invoke(played);
    }

    public static void Close()
    {
        if (mixer is null) return;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
        mixer = null;
    }

    // The stub must stay bare: work done in the method that native code calls can end the process during a collection.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ask(void* buffer, uint frames) => Fill(buffer, frames);

    [MethodImpl(MethodImplOptions.NoInlining)]
    static void Fill(void* buffer, uint frames)
    {
        var stereo = new Span<float>(buffer, (int)frames * 2);
        if (mixer is not { } source) stereo.Clear();
        else if (resampler is { } made) made.Render(source, stereo);
        else source.Render(stereo);
    }
}
