using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>What lies round a place, each from 0 to 1, and metres over the sea.</summary>
public readonly record struct Neighbourhood(float Sea, float Green, float Built, float Height, bool Night, float Rain)
{
    /// <summary>Out of town: how much pasture lies round, and how much still water; the sea counts as none.</summary>
    public float Pasture { get; init; }
    public float Lake { get; init; }
    public bool IsRural { get; init; }

    /// <summary>Where neither leaves nor people are heard, only the wind.</summary>
    public float Bare { get; init; }

    /// <summary>In a car.</summary>
    public bool IsInside { get; init; }
}

/// <summary>Lets one hear where one is: each sound of the place gets louder as there is more of what makes it.</summary>
public sealed class CitySounds(WorldLayout layout) : Component
{
    const float Far = 140, Inside = 900, Glide = 0.6f;

    sealed record Bed(SoundSource Sound, Func<Task<Clip>>? Fetch, Func<Neighbourhood, float> Volume)
    {
        public Task<Clip>? Coming { get; set; }

        /// <summary>Minutes of sound lie in memory only while they are heard.</summary>
        public bool IsReady()
        {
            if (Fetch is null) return true;
            Coming ??= Fetch();
            if (!Coming.IsCompletedSuccessfully) return false;
            Sound.Clip = Coming.Result;
            return true;
        }

        public void Rest()
        {
            Sound.Stop();
            if (Fetch is not null) (Sound.Clip, Coming) = (null, null);
        }
    }

    readonly List<Bed> beds = [];
    Neighbourhood here;
    float wait;

    /// <summary>From 0 to 1; set by whoever lets it rain.</summary>
    public float Rain { get; set; }

    /// <param name="fetch">Gives its clip beside the game, as often as it begins.</param>
    public void Add(SoundSource sound, Func<Neighbourhood, float> volume, Func<Task<Clip>>? fetch = null)
    {
        (sound.InSpace, sound.Bus, sound.Volume) = (false, Sound.Mixer.Ambience, 0);
        beds.Add(new(sound, fetch, volume));
    }

    protected override void OnFrame()
    {
        if ((wait -= Clock.RealDelta) < 0)
        {
            wait = 0.5f;
            bool inside = VHC_SceneManager.Instance?.activePlayerCamera is { } eye && eye.IsInSeatOf(eye.playerCar);
            here = Around(Sound.Ear.Place) with { IsInside = inside };
            Sound.Mixer.Ambience.Cutoff = inside ? Inside : Voice.Open;
        }
        float level = Volumes.Street;
        foreach (var bed in beds)
        {
            var sound = bed.Sound;
            float wanted = Math.Clamp(bed.Volume(here), 0, 1.5f) * level;
            sound.Volume += (wanted - sound.Volume) * Math.Min(Glide * Clock.RealDelta, 1);
            // What nobody hears needs no voice.
            if (wanted > 0.01f && !sound.Playing && bed.IsReady()) sound.Sustain();
            else if (wanted <= 0.01f && sound.Volume < 0.01f && sound.Playing) bed.Rest();
        }
    }

    protected override void OnDisabled() => Sound.Mixer.Ambience.Cutoff = Voice.Open;

    public Neighbourhood Around(Vector3 place)
    {
        const int ways = 8;
        float sea = 0, green = 0, pasture = 0, bare = 0;
        foreach (float away in (ReadOnlySpan<float>)[Far * 0.15f, Far * 0.5f, Far])
            for (int i = 0; i < ways; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / ways + away);
                var at = new Vector2(place.X + sin * away, place.Z + cos * away);
                if (layout.IsWater(at)) sea++;
                else if (layout.Plan.IsBarren) bare += layout.Plan.QuarterAt(at) is { IsOpen: true } ? 1 : 0.7f;
                else if (layout.Plan.QuarterAt(at) is var quarter && quarter is null or { IsGreen: true })
                {
                    green++;
                    if (quarter is { IsPasture: true }) pasture++;
                }
            }
        float all = 3 * ways;
        bool rural = layout.Plan.IsRural;
        return new(rural ? 0 : sea / all, green / all, (all - sea - green - bare) / all, place.Y, WorldPicture.Look.Stars > 0, Rain)
            { IsRural = rural, Pasture = rural ? pasture / all : 0, Lake = rural ? sea / all : 0, Bare = bare / all };
    }
}
