using Quarv.Engine;

namespace Quarv;

/// <summary>Begins and ends the dances of whoever is on foot.</summary>
public sealed class CharacterEmoteListeners : SingletonBehaviour<CharacterEmoteListeners>
{
    /// <summary>He sets off, and dances no more.</summary>
    public static Signal ForceEndedAnimationAction = new();

    /// <summary>Whether the dances are shown.</summary>
    public bool dancePanel { get; private set; }

    static DriverMovementSystem? System => DriverMovementSystem.instance;

    CharacterEmoteController? chemoteController => System?.character?.Get<CharacterEmoteController>();

    protected override void OnCreated()
    {
        base.OnCreated();
        ForceEndedAnimationAction += ForceEndAnimation;
    }

    protected override void OnDestroyed()
    {
        ForceEndedAnimationAction -= ForceEndAnimation;
        base.OnDestroyed();
    }

    public void DancePanelTogle() => dancePanel = !dancePanel && System is { isCharacter: true, isPassenger: false };
    public void Close() => dancePanel = false;

    /// <summary>Not while he crouches or goes somewhere.</summary>
    public void SendCharacterEmote(int emote)
    {
        if (System is not { isCharacter: true, isPassenger: false, Walker: { isCrouching: false, IsSwimming: false, customAction: false } walker }
            || walker.input.LengthSquared() > 0.01f || chemoteController is not { } dancer) return;
        if (CharacterEmotePriceInfo.Find(CharacterEmotePriceInfo.Key + emote, dancer.isFemale) is not { } move) return;
        // He dances for who looks on.
        if (!walker.isStrafing) walker.Facing = System.View.Yaw + 150;
        dancer.Perform(move);
    }

    public void ForceEndAnimation() => chemoteController?.FinishAnimation();
}
