/*
 * Shows an emote over each player's side for four seconds of real time. The own one starts with
 * onShowQuizEmote, which needs its id in currentEmoteId beforehand, and goes to the room unless a
 * bot plays. The other one's comes as a room event or through the static showOppEmoteAct, and both
 * ways meet in ShowOpponentsEmote.
 */
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>The emotes of both players, each over his own side.</summary>
public sealed class EmoteNetworkSerializer : Component
{
    const float Seconds = 4;

    /// <summary>Shows an emote of the other one. The bot calls it.</summary>
    public static Action<string>? showOppEmoteAct { get; private set; }

    public Opening tweenMyEmote { get; } = new(false) { FromZoom = 0.2f };
    public Opening tweenOppEmote { get; } = new(false) { FromZoom = 0.2f };
    public string MyEmote { get; private set; } = "";
    public string OppEmote { get; private set; } = "";

    static CurrentGameInfo info => CurrentGameInfo.Instance!;

    public void ShowMyEmote()
    {
        MyEmote = info.currentEmoteId;
        // Until it has gone again.
        EmoteSyncer.DisableEmotes();
        if (!QuizPlayerDataSo.isBot) RoomSession.Current?.Raise(QuizEvents.Emote, MyEmote);
        // Stopped by name, so the other side keeps its own time. A new emote starts the four
        // seconds afresh, and showedEmote waits for the last one.
        StopRoutines(nameof(ShowMine));
        Run(ShowMine);
    }

    void ShowOpponentsEmote(string id)
    {
        // An unknown id changes nothing: an emote already on show keeps its text and time.
        if (!EmoteController.Emotes.Contains(id)) return;
        OppEmote = id;
        StopRoutines(nameof(ShowOthers));
        Run(ShowOthers);
    }

    async Routine ShowMine()
    {
        tweenMyEmote.Open();
        await Wait.RealSeconds(Seconds);
        tweenMyEmote.Close();
        info.showedEmote = true;
    }

    async Routine ShowOthers()
    {
        tweenOppEmote.Open();
        await Wait.RealSeconds(Seconds);
        tweenOppEmote.Close();
    }

    void OnEmote(RoomPlayer other, object?[] content)
    {
        if (content is not [string id]) return;
        info.PlaySound(AudioSourceInfo.Usual);
        ShowOpponentsEmote(id);
    }

    /// <summary>
    /// The routines run on after this, so ShowMine still sets showedEmote when its seconds are
    /// over.
    /// </summary>
    void Close()
    {
        tweenMyEmote.Close();
        tweenOppEmote.Close();
    }

    protected override void OnCreated()
    {
        showOppEmoteAct = ShowOpponentsEmote;
        RoomSession.Current?.On(QuizEvents.Emote, OnEmote);
        Object.Add(new GameEventListener { Event = info.onShowQuizEmote }).Response += ShowMyEmote;
        Object.Add(new GameEventListener { Event = info.onResetEmote }).Response += Close;
    }

    protected override void OnDestroyed() => showOppEmoteAct = null;
}
