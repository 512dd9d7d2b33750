using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_CarControllerV3
{
    /// <summary>A synthesised engine makes its own layers; it plays instead of the clips, and the other layers stay silent.</summary>
    public IEngineVoice? engineVoice;

    readonly List<(SoundSource On, SoundSource Off, Layer Layer)> engineSources = [];
    SoundSource idleSource = null!, reversingSource = null!, windSource = null!, brakeSource = null!, scratchSource = null!;
    SoundSource? nosSource { get => field.Live(); set; }
    SoundSource? blowSource { get => field.Live(); set; }
    SoundSource? turboSource { get => field.Live(); set; }
    readonly Wind wind = new();
    float engineWait, brakeWait, scratchWait, braked;

    enum Layer { Low, Medium, High }

    void CreateAudios()
    {
        if (audioType != AudioType.Off) AddLayer(Layer.High, "High", engineClipHigh, 50);
        if (audioType == AudioType.ThreeSource) AddLayer(Layer.Medium, "Medium", engineClipMed, 50);
        if (audioType is AudioType.TwoSource or AudioType.ThreeSource) AddLayer(Layer.Low, "Low", engineClipLow, 25);
        idleSource = New("Engine Sound Idle AudioSource", 5, 25, 0, engineClipIdle, true, true);
        if (engineVoice is Source live && engineSources.Count > 0)
        {
            var first = engineSources[0].On;
            (first.Live, first.Bus) = (live, Sound.Mixer.Engines);
        }
        SkidSound.AddTo(this);
        reversingSource = New("Reverse Sound AudioSource", 1, 10, 0, VhcSettings.reversingClip, true);
        windSource = New("Wind Sound AudioSource", 1, 10, 0, VhcSettings.windClip, true, true);
        // Only the driver hears the air round his car.
        if (!externalController)
        {
            windSource.Live = wind;
            windSource.Play();
        }
        brakeSource = New("Brake Sound AudioSource", 1, 10, 0, VhcSettings.brakeClip, true);
        scratchSource = New("Scratch Sound AudioSource", 3, 15, 0, VhcSettings.scratchClip, true);
        if (useNos) CreateNosSource();
        if (useNos || useTurbo) CreateBlowSource();
        if (useTurbo) CreateTurboSource();
    }

    void AddLayer(Layer layer, string name, Clip? clip, float far)
    {
        var on = New($"Engine Sound {name} AudioSource", 5, far, 0, clip, true, true);
        var off = New($"Engine Sound {name} Off AudioSource", 5, far, 0, clip, true, true);
        if (autoCreateEngineOffSounds) off.Cutoff = 3000;
        engineSources.Add((on, off, layer));
    }

    SoundSource New(string name, float near, float far, float volume, Clip? clip, bool loops = false, bool plays = false) =>
        CarSounds.NewAudioSource(Object, name, near, far, volume, clip, loops, plays);

    SoundSource CreateNosSource() => nosSource = New("NOS Sound AudioSource", 5, 10, 1, VhcSettings.NOSClip, true);
    SoundSource CreateBlowSource() => blowSource = New("NOS Blow", 1, 10, 1, null);
    SoundSource CreateTurboSource() => turboSource = New("Turbo Sound AudioSource", 0.1f, 0.5f, 0, VhcSettings.turboClip, true, true);

    void EngineSounds()
    {
        float revs = engineRPM / maxEngineRPM, gas = Math.Clamp(_gasInput, 0, 1);
        float low = revs < 0.5f ? revs * 2 : 1 - 0.75f * revs, medium = revs < 0.5f ? 3 * revs - 0.5f : 1 - 0.5f * revs;
        float pitch = engineSources.Count == 0 ? 1
            : Lerp(engineSources[0].On.Pitch, Lerp(minEngineSoundPitch, maxEngineSoundPitch, engineRPM / 7000), Clock.Step * 50);
        idleSource.Volume = Lerp(engineRunning ? 1 : 0, 0, revs);
        idleSource.Pitch = pitch;
        foreach ((var on, var off, var layer) in engineSources)
        {
            float share = audioType == AudioType.OneSource ? 1
                : Math.Clamp(layer switch { Layer.Low => low, Layer.Medium => medium, _ => 2 * revs - 1 }, 0, 1);
            if (on.Live is not null)
            {
                FeedVoice(on, gas);
                continue;
            }
            (on.Volume, off.Volume) = (gas * share * maxEngineSoundVolume, (1 - gas) * share * maxEngineSoundVolume);
            on.Pitch = off.Pitch = pitch;
            CarSounds.KeepPlaying(on, ref engineWait);
        }
    }

    /// <summary>A live engine knows by itself how revs and gas sound. Its revs begin where an engine idles, and an electric motor stands.</summary>
    void FeedVoice(SoundSource source, float gas)
    {
        engineVoice!.Follow((engineRPM - minEngineRPM) / MathF.Max(maxEngineRPM - minEngineRPM, 1), gas);
        source.Volume = Lerp(source.Volume, engineRunning ? engineVolume : 0, Clock.Step * 6);
        CarSounds.KeepPlaying(source, ref engineWait);
    }

    /// <summary>Set by the slider of the driving panel.</summary>
    float engineVolume = Volumes.Engines;

    public void SetEngineVolume(float volume) => engineVolume = volume;

    void FrameSounds()
    {
        float level = Volumes.Street;
        wind.Speed = speed / 3.6f;
        // From 200 km/h on it is as loud as the engine.
        windSource.Volume = level * Math.Clamp(speed / 170, 0, 1) * VhcSettings.maxWindSoundVolume;
        windSource.Pitch = 0.9f + 0.1f * Random.Shared.NextSingle();
        Wheel left = FrontLeftWheelCollider.wheelCollider, right = FrontRightWheelCollider.wheelCollider;
        float braking = Math.Clamp((left.BrakeTorque + right.BrakeTorque) / (brakeTorque * 2), 0, 1) * Math.Clamp(left.Rpm / 50, 0, 1);
        // What keeps the wheels from locking lets go of them again and again, and that is still one braking.
        braked = MathF.Max(braking, braked - Clock.Delta * 4);
        Sustain(brakeSource, direction > 0 ? level * VhcSettings.maxBrakeSoundVolume * braked : 0, ref brakeWait);
        // What has gone meanwhile does not tell that it is no longer touched.
        if (scratching > 0 && (scratching = Math.Max(0, scratching - Clock.Delta * 8)) == 0) StopScratching();
        Sustain(scratchSource, level * Math.Clamp(scratching, 0, 1) * Math.Clamp(speed / 60, 0.2f, 1) * VhcSettings.maxCrashSoundVolume, ref scratchWait);
    }

    /// <summary>Holds a voice only while there is something to hear.</summary>
    static void Sustain(SoundSource source, float volume, ref float wait)
    {
        source.Volume = volume;
        if (volume > 0.01f) CarSounds.KeepPlaying(source, ref wait);
        else if (source.Playing) source.Stop();
    }

    void ReversingSound()
    {
        if (direction > 0)
        {
            if (reversingSource.Playing) reversingSource.Stop();
            reversingSource.Volume = reversingSource.Pitch = 0;
            return;
        }
        if (!reversingSource.Playing && reversingSource.Object.Shown) reversingSource.Play();
        reversingSource.Pitch = Math.Clamp(speed / EndOfFirstGear, 0, 1);
        reversingSource.Volume = Volumes.Street * reversingSource.Pitch;
    }

    void GearShiftSound()
    {
        if (CarSounds.AnyOf(VhcSettings.gearShiftingClips) is { } clip)
            CarSounds.NewAudioSource(Object, "Gear Shifting AudioSource", 0, 0.5f, Volumes.Street * VhcSettings.maxGearShiftingSoundVolume, clip,
                plays: true, removes: true);
    }

    void TurboSound()
    {
        SoundSource turbo = turboSource ?? CreateTurboSource(), blow = blowSource ?? CreateBlowSource();
        if (turboBoost >= 25 && turboBoost < turbo.Volume * 30 && !blow.Playing)
        {
            blow.Clip = CarSounds.AnyOf(VhcSettings.blowoutClip);
            blow.Play();
        }
        turbo.Volume = Lerp(turbo.Volume, turboBoost / 30, Clock.Step * 5);
        turbo.Pitch = Lerp(Math.Clamp(turbo.Pitch, 2, 3), turboBoost / 30 * 2, Clock.Step * 5);
    }
}
