using Quarv.Engine;

namespace Quarv;

/// <summary>The tyres of one car, rolling and sliding: the wheel that slides most is heard.</summary>
public sealed class SkidSound : Component
{
    const string Name = "Skid Sound AudioSource";
    const float LeastSlip = 0.1f, LeastLevel = 0.05f, WalkingPace = 3.6f;

    readonly Tyres tyres = new();
    SoundSource source = null!;
    VHC_CarControllerV3 car = null!;
    float level, wait;

    public static void AddTo(VHC_CarControllerV3 car)
    {
        var source = CarSounds.NewAudioSource(car.Object, Name, 5, 50, 0, null, true);
        source.Object.Add(new SkidSound { source = source, car = car });
    }

    protected override void OnEnabled() => source.Live = tyres;

    protected override void OnStep()
    {
        var loudest = car.allWheelColliders[0];
        foreach (var wheel in car.allWheelColliders)
            if (wheel._totalSlip > loudest._totalSlip)
                loudest = wheel;
        bool moves = car.speed > WalkingPace;
        float wanted = moves && loudest._totalSlip > LeastSlip ? Math.Clamp(loudest._totalSlip - LeastSlip, 0, 1) : 0;
        level += (wanted - level) * Math.Clamp(Clock.Step * 5, 0, 1);
        if (!moves && level <= LeastLevel)
        {
            if (source.Playing) source.Stop();
            return;
        }
        if (loudest.wheelCollider.Grounded) tyres.Ground = loudest.Ground.Heard;
        (tyres.Speed, tyres.Slip) = (car.speed / 3.6f, level);
        source.Pitch = 1 - 0.2f * level;
        if (source.Playing) return;
        source.Volume = Volumes.Street;
        CarSounds.KeepPlaying(source, ref wait);
    }
}
