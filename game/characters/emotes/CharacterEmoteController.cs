using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Lets a walking person perform, and the copies of him in other games with him.</summary>
public sealed class CharacterEmoteController : Component
{
    RoomView? view;

    public required bool isFemale { get; init; }
    public bool IsPerforming { get; private set; }

    protected override void OnCreated()
    {
        view = Rooms.ViewOf(Object);
        view?.On(AvatarCalls.Emote, (sender, content) => RPCPlayCharacterEmote(sender, content));
        view?.On(AvatarCalls.EndEmote, (sender, _) => RPCForceEndAnimation(sender));
    }

    /// <summary>Here and before the eyes of all others.</summary>
    public void Perform(CharacterEmotesEnum emote)
    {
        Play(emote);
        if (view is { IsMine: true }) view.Call(AvatarCalls.Emote, $"{emote}");
    }

    public void FinishAnimation()
    {
        if (!IsPerforming) return;
        Play(null);
        if (view is { IsMine: true }) view.Call(AvatarCalls.EndEmote);
    }

    void Play(CharacterEmotesEnum? emote)
    {
        IsPerforming = emote is not null;
        Object.Get<Animator>()?.SetTrigger(emote is { } move ? $"{move}" : "finish");
    }

    /// <summary>Only what this game knows, and only from whose person it is.</summary>
    void RPCPlayCharacterEmote(RoomPlayer sender, object?[] content)
    {
        if (sender == view!.Owner && !view.IsMine && content is [string name] && Enum.TryParse(name, out CharacterEmotesEnum emote)
            && $"{emote}" == name)
            Play(emote);
    }

    void RPCForceEndAnimation(RoomPlayer sender)
    {
        if (sender == view!.Owner && !view.IsMine) Play(null);
    }
}
