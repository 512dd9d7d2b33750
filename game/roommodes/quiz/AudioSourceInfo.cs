using Quarv.Engine;

namespace Quarv;

/// <summary>A sound that somebody wants to hear: one of "Audios/", or a clip of his own.</summary>
public sealed record AudioSourceInfo(string sound, float volume = 1, bool loop = false, float spatialBlend = 0, float maxDistance = 0,
    float minDistance = 0)
{
    public static readonly AudioSourceInfo Usual = new("QVSoundemoji");

    public Clip? clip { get; init; }
    public bool IsMusic { get; init; }

    public AudioSourceInfo(Clip clip, float volume = 1, bool loop = false) : this("", volume, loop) => this.clip = clip;

    public void SetGivenAudioSourcesInfos(SoundSource source)
    {
        (source.Loops, source.InSpace) = (loop, spatialBlend > 0);
        (source.Bus, source.Volume) = IsMusic ? (Sound.Mixer.Music, volume * Volumes.Music) : (Sound.Mixer.Notices, volume);
        if (minDistance > 0) source.Near = minDistance;
        if (maxDistance > 0) source.Far = maxDistance;
        source.Clip = clip ?? ResourceHandler.Get<Clip>(RT.Audio, sound);
    }
}

/// <summary>A clip and its name, as a list of sounds holds them.</summary>
public sealed record SoundData(string name, Clip clip);

public sealed class SoundItem : FlexibleItems<SoundData>;
public sealed class SoundTypeable : TypeableCollectionHolder<List<SoundItem>>;

public sealed class FlexiblesData : DataAsset
{
    public SoundTypeable sounds { get; } = new() { type = ItemType.sound, item = [] };
}
