using Quarv.Engine;

namespace Quarv;

/// <summary>Lets an animation set how wide the cinematic camera sees, and tells when the introduction of a race is over.</summary>
public sealed class VHC_FOVForCinematicCamera : Component
{
    public float FOV = 30;
    public Signal IntroductionEnded = new();

    VHC_CinematicCamera? cinematicCamera { get => field.Live(); set; }

    protected override void OnStarted() => cinematicCamera = Object.GetAbove<VHC_CinematicCamera>();

    protected override void OnFrame()
    {
        if (cinematicCamera is { } film) film.targetFOV = FOV;
    }

    public void EndAnimatonForOnlineRankedRace() => IntroductionEnded.Raise();
}
