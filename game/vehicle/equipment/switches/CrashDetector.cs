using Quarv.Engine;

namespace Quarv;

/// <summary>Tells the rules when the player's car hits something; a second hit within its pause does not count.</summary>
public sealed class CrashDetector : Component
{
    public float CrashCoolDownTimer = 1;
    public bool isCrashable = true, isCrash;

    /// <summary>The drive is a lesson.</summary>
    public bool isTutorial;

    public static CrashDetector? Registered { get => field.Live(); private set; }

    protected override void OnCreated()
    {
        if (Rooms.Inside && !Rooms.Owns(Object)) Destroy();
        else if (!Rooms.Inside && Registered is not null) Object.Destroy();
        else Registered = this;
    }

    protected override void OnContactBegan(Contact contact)
    {
        if (!isCrashable || VHC_CarControllerV3.IsGround(contact) || Object.Get<VHC_CarControllerV3>()?.IsInnocent(contact.Other.Object.Tag) == true) return;
        if (isTutorial && TutorialManager.Instance is { } lesson)
        {
            lesson.TutorialFailed();
            lesson.WrongWayCrashRuleFailed("Crash");
        }
        CrashRule.instance?.Crash(MathF.Abs(contact.Speed));
        (isCrashable, isCrash) = (false, true);
        After(CrashCoolDownTimer, Crashable);
    }

    public void Crashable() => isCrashable = true;
}
