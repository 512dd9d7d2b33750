using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What is heard in the streets: beds of sound for the kinds of places, voices where people stand, and cars that pass.</summary>
static class StreetSounds
{
    static readonly Dictionary<string, WeakReference<Task<Clip>>> fetched = [];

    public static void Build(SceneObject place, WorldLayout layout)
    {
        var sounds = place.Add(new CitySounds(layout));
        Add("city", here => (here.IsRural ? 0 : 0.35f) + here.Built * (here.Night ? 0.5f : 0.85f));
        Add("sea", here => here.Sea * 2.2f);
        Add("gulls", here => here.Night ? 0 : here.Sea * 1.6f);
        Add("birds", here => here.Night || here.Rain > 0.3f ? 0 : 0.2f * (1 - here.Bare) + here.Green * 1.2f);
        Add("crickets", here => here.Night && here.Rain < 0.1f ? 0.15f + here.Green * 1.3f : 0);
        Add("cows", here => here.Night || here.Rain > 0.3f ? 0 : here.Pasture * 1.1f);
        Add("brook", here => here.Lake * 2.4f);
        Add("leaves", here => here.IsRural ? here.Green * 0.8f : 0);
        Add("drizzle", here => here.Rain is > 0 and < 0.5f ? 1 : 0);
        Add("rain", here => here.Rain >= 0.5f ? here.Rain : 0);
        Add("rain on roof", here => here.IsInside ? here.Rain * 1.3f : 0);
        // More of it by the water and on the hills.
        sounds.Add(place.AddChild("Wind").Add(new SoundSource { Live = new Wind { Speed = 30 } }),
            here => 0.25f + here.Sea * 1.2f + here.Height / 60 + here.Bare * 0.35f);

        void Add(string name, Func<Neighbourhood, float> volume) =>
            sounds.Add(place.AddChild(name).Add(new SoundSource { Loops = true }), volume, () => Shared("place/" + name));
    }

    /// <summary>A loop that is fetched beside the game; it plays when it is there and somebody starts it.</summary>
    static SoundSource Load(SceneObject place, string name)
    {
        var source = place.Add(new SoundSource { Loops = true });
        Fetch(source, name);
        return source;
    }

    static async void Fetch(SoundSource source, string name) => source.Clip = await Shared(name);

    /// <summary>Every group and every car plays the same clip; it goes when the last of them does.</summary>
    static Task<Clip> Shared(string name)
    {
        if (fetched.TryGetValue(name, out var known) && known.TryGetTarget(out var clip)) return clip;
        clip = Assets.Load<Recording>(SoundCatalogue.Beside + name)!.Fetch();
        fetched[name] = new(clip);
        return clip;
    }

    /// <summary>Talk that one hears from a few steps away.</summary>
    public static void AddVoices(SceneObject group, int people)
    {
        var voices = Load(group.AddChild("Voices"), "place/crowd");
        (voices.Bus, voices.Near, voices.Far) = (Sound.Mixer.Ambience, 3, 38);
        group.Add(new NearbySound(voices, () => group.Get<ModelGroupController>()!.Enabled ? 0.4f + 0.1f * people : 0, () => 1));
    }

    /// <summary>The faster a car goes, the higher and louder.</summary>
    public static void AddPassing(SceneObject place, TrafficCar car)
    {
        var rolling = Load(place.AddChild("Rolling"), "car/passing");
        (rolling.Bus, rolling.Near, rolling.Far) = (Sound.Mixer.Engines, 5, 75);
        place.Add(new NearbySound(rolling, () => 0.18f + car.Speed * 0.06f, () => 0.55f + car.Speed * 0.045f));
    }
}

/// <summary>Has a voice of the mixer only while it can be heard.</summary>
sealed class NearbySound(SoundSource source, Func<float> volume, Func<float> pitch) : Component
{
    float wait = Random.Shared.NextSingle();

    protected override void OnFrame()
    {
        if (source.Playing) (source.Volume, source.Pitch) = (volume() * Volumes.Street, pitch());
        if ((wait -= Clock.Delta) > 0) return;
        wait = 0.5f;
        bool heard = volume() > 0 && Vector3.Distance(Object.Position, Sound.Ear.Place) < source.Far;
        if (heard == source.Playing) return;
        if (heard) source.Play();
        else source.Stop();
    }
}
