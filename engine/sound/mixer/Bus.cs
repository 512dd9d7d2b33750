namespace Quarv.Engine;

/// <summary>A group of voices with one volume: a slider of the settings, or a duck while something speaks.</summary>
public sealed class Bus
{
    internal readonly float[] Mix = new float[Mixer.Block * 2];
    Lowpass left, right;
    float volume = 1;

    public float Volume { get; set; } = 1;

    /// <summary>Fades out, then holds all voices where they are.</summary>
    public bool Paused { get; set; }
    internal bool Holds => Paused && volume < 0.001f;

    /// <summary>Hertz above which the bus falls silent: a pause menu, a tunnel, a closed window.</summary>
    public float Cutoff { get; set; } = Voice.Open;

    internal void AddTo(Span<float> mix)
    {
        float step = ((Paused ? 0 : Volume) - volume) * 0.2f / (mix.Length / 2);
        float k = Lowpass.Factor(Cutoff);
        bool open = Cutoff >= Voice.Open;
        for (int i = 0; i < mix.Length; i += 2)
        {
            volume += step;
            float l = left.Next(Mix[i], k), r = right.Next(Mix[i + 1], k);
            mix[i] += (open ? Mix[i] : l) * volume;
            mix[i + 1] += (open ? Mix[i + 1] : r) * volume;
        }
        Array.Clear(Mix);
    }
}
