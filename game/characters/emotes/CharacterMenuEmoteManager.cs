using Quarv.Engine;

namespace Quarv;

/// <summary>Lets the figure in the menu perform.</summary>
public sealed class CharacterMenuEmoteManager(CharacterSystem roster)
{
    public void PlayCharacterDance(string danceId)
    {
        if (roster.currentCharacter?.Get<CharacterMenuDemoEmoteController>() is { } figure
            && CharacterEmotePriceInfo.Find(danceId, figure.isFemale) is { } emote) figure.PlayCharacterEmote($"{emote}");
    }

    public void ForceEndAnimation() => roster.currentCharacter?.Get<CharacterMenuDemoEmoteController>()?.FinishAnimation();
}

/// <summary>Performs once, then stands as before.</summary>
public sealed class CharacterMenuDemoEmoteController : Component
{
    public bool isFemale { get; init; }

    public void PlayCharacterEmote(string state) => Object.Get<Animator>()?.SetTrigger(state);
    public void FinishAnimation() => Object.Get<Animator>()?.SetTrigger("finish");
}
