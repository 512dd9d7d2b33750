using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Tells the others of a room that their player walks, and in what clothes. Its joints can be turned by hand.</summary>
public sealed class CharacterSerializer : Component
{
    const float TellsClothes = 0.5f, Quiet = 0.01f;

    /// <summary>The figure follows these: one without its head is seen through its own eyes.</summary>
    public required SceneObject characterHead { get; init; }
    public required SceneObject leftArm { get; init; }
    public required ThirdPersonController character { get; init; }

    /// <summary>For a picture that he takes of himself.</summary>
    public Vector3 leftArmRotation = new(-85, 0, 0), headRotation;

    public required SoundSource sprintSource { get; init; }
    public float tempVolume, sprintSoundTime = 1;
    RunningRoutine? sprintSound;

    RoomView? view;

    bool IsMine => view?.IsMine ?? true;

    protected override void OnCreated()
    {
        view = Rooms.ViewOf(Object);
        tempVolume = sprintSource.Volume;
        if (IsMine)
        {
            character.StartSprinting += SprintSoundEffectStart;
            character.FinishSprinting += SprintSoundEffectEnd;
        }
        view?.On(AvatarCalls.Character, (sender, _) => CharacterSyncer(sender));
        view?.On(AvatarCalls.Open, (sender, content) => CharacterOpen(sender, content));
        view?.On(AvatarCalls.Close, (sender, content) => CharacterClose(sender, content));
    }

    protected override void OnStarted()
    {
        if (IsMine) Object.Get<Dresser>()?.WearOwn();
        else Object.Tag = "Enemy";
        if (view is { IsMine: true }) After(TellsClothes, () => view.Call(AvatarCalls.Character, RoomSession.Current?.Me?.Name));
    }

    /// <summary>What the sender wears now, also for whoever comes later.</summary>
    void CharacterSyncer(RoomPlayer sender)
    {
        if (view is not { IsMine: false } || sender != view.Owner) return;
        var records = sender.Get<string>("characterCustomization") is { Length: > 0 and < 20_000 } json
            ? Utils.FromOthers<Dictionary<string, CharacterCustomizationInfo>>(json) : null;
        // Whoever wears nothing of his own is seen as his character came.
        if (records is null) Object.Get<Dresser>()?.DefaultShowCharacter();
        else if (Object.Get<CharacterCustomization>() is { } first) first.LoadCharacter(records);
        else Object.Get<QVCharacterCustomization>()?.LoadCustomizationOnline(records);
    }

    /// <param name="param">He walks; he rides with somebody.</param>
    public void SendRPCCharacterOpen(bool[] param)
    {
        if (view is { IsMine: true }) view.Call(AvatarCalls.Open, param[0], param[1]);
    }

    /// <param name="carrier">The car in which he rides.</param>
    public void SendRPCCharacterClose(bool[] param, SceneObject? carrier = null)
    {
        if (view is { IsMine: true }) view.Call(AvatarCalls.Close, param[0], param[1], (carrier is null ? null : Rooms.ViewOf(carrier))?.Id ?? 0);
    }

    void CharacterOpen(RoomPlayer sender, object?[] content)
    {
        if (sender != view!.Owner || content is not [bool walks, bool rides]) return;
        Object.Active = true;
        DriverMovementInfoSystem.instance?.AddCharacterInfo(sender, view.Id, Object, walks, rides);
    }

    void CharacterClose(RoomPlayer sender, object?[] content)
    {
        if (sender != view!.Owner || content is not [bool, bool rides, int carrier]) return;
        Object.Active = false;
        DriverMovementInfoSystem.instance?.UpdateCharacterState(view.Id, false, rides, carrier);
    }

    void SprintSoundEffectStart()
    {
        sprintSource.Volume = tempVolume;
        sprintSound?.Stop();
        sprintSource.Play();
    }

    public void SprintSoundEffectEnd()
    {
        sprintSound?.Stop();
        if (Object.Shown) sprintSound = Run(FadeSprint);
    }

    async Routine FadeSprint()
    {
        while (sprintSource.Volume > Quiet)
        {
            sprintSource.Volume -= Clock.Delta / sprintSoundTime;
            await Wait.Frame;
        }
        sprintSource.Stop();
    }
}
