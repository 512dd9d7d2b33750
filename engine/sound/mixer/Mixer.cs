using System.Collections.Concurrent;

namespace Quarv.Engine;

/// <summary>Mixes all voices into stereo. It knows no sound card: a callback, a recorder or a test asks for frames.</summary>
public sealed class Mixer
{
    public const int Block = 256;
    const int MostVoices = 96;

    readonly ConcurrentQueue<Voice> arriving = new();
    readonly List<Voice> voices = new(MostVoices);
    readonly Voice?[] placed = new Voice?[MostVoices];
    readonly Limiter limiter = new();
    readonly Bus[] buses;

    public Mixer() => buses = [Music, Engines, Ambience, Effects, Notices];

    public Bus Music { get; } = new();
    public Bus Engines { get; } = new();
    public Bus Ambience { get; } = new();
    public Bus Effects { get; } = new();

    /// <summary>Buttons, news and results.</summary>
    public Bus Notices { get; } = new();
    public Listener Ear { get; private set; }

    /// <summary>Of everything together; the settings' main slider.</summary>
    public float Volume { get; set; } = 1;
    float volume = 1;

    public Voice Play(Source source, Bus bus, float volume = 1, float rise = 0) =>
        Play(new Voice(source, bus) { Volume = volume, Rise = rise });

    public Voice Play(Voice voice)
    {
        voice.Hear(Ear);
        int free = Array.FindIndex(placed, v => v is null or { Ended: true });
        if (free < 0) return voice.Refused();
        placed[free] = voice;
        arriving.Enqueue(voice);
        return voice;
    }

    /// <summary>Once a frame, on the game thread.</summary>
    public void Listen(in Listener ear)
    {
        Ear = ear;
        foreach (var voice in placed) if (voice is { Ended: false }) voice.Hear(ear);
    }

    /// <summary>Fills interleaved left and right; on the audio thread.</summary>
    public void Render(Span<float> stereo)
    {
        while (arriving.TryDequeue(out var voice)) voices.Add(voice);
        for (int start = 0; start < stereo.Length; start += Block * 2)
        {
            var part = stereo.Slice(start, Math.Min(Block * 2, stereo.Length - start));
            part.Clear();
            for (int i = voices.Count - 1; i >= 0; i--)
            {
                if (voices[i].Bus.Holds) continue;
                voices[i].Mix(part.Length / 2);
                if (!voices[i].Ended) continue;
                voices[i] = voices[^1];
                voices.RemoveAt(voices.Count - 1);
            }
            foreach (var bus in buses) bus.AddTo(part);
            volume += (Volume - volume) * 0.2f;
            foreach (ref float sample in part) sample *= volume;
            limiter.Run(part);
        }
    }
}
