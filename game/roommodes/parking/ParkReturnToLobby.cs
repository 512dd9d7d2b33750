using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>After a race: one more against the same rival when both want it, or the way to the menu.</summary>
public sealed class ParkReturnToLobby : Component
{
    /// <summary>Both have agreed, and the race is built anew.</summary>
    public Signal Restarts = new();

    /// <summary>The player has asked; the rival has; he has said no.</summary>
    public bool HasAsked { get; private set; }
    public bool IsAsked { get; private set; }
    public bool IsRefused { get; private set; }

    bool isAgreed;

    static RoomClient Room => RoomSession.Instance.Client;

    /// <summary>The rival is still there.</summary>
    public static bool MayAsk => Rooms.Inside && Room.Players.Count > 1;

    static bool IsOver => ParkinRaceGameDatas.activescript is { Phase: ParkingPhase.Over };

    protected override void OnCreated()
    {
        Room.On(ParkingEvents.RematchAsked, (_, _) =>
        {
            IsAsked = true;
            if (HasAsked) Agree();
        });
        Room.On(ParkingEvents.RematchAnswer, (_, content) => Hear(content is [true]));
        Room.On(ParkingEvents.Emote, (sender, content) =>
        {
            if (sender != Room.Me && content.Length == 0) (IsAsked, isAgreed) = (false, false);
        });
        Room.On(ParkingEvents.Rematch, (_, _) =>
        {
            if (IsOver) Restarts.Raise();
        });
        Room.PlayerLeft += _ => (HasAsked, IsAsked) = (false, false);
    }

    public void ResetGameRequest()
    {
        if (HasAsked || !MayAsk) return;
        (HasAsked, IsRefused) = (true, false);
        Room.Raise(ParkingEvents.RematchAsked);
        if (IsAsked) Agree();
    }

    public void CancelGameRequest()
    {
        HasAsked = false;
        Room.Raise(ParkingEvents.Emote);
    }

    public void ReplyRequestRematch(bool value)
    {
        Room.Raise(ParkingEvents.RematchAnswer, value);
        IsAsked = value;
        if (value) Agree();
    }

    void Hear(bool accepted)
    {
        if (!HasAsked) return;
        if (accepted) Agree();
        else (HasAsked, IsRefused) = (false, true);
    }

    /// <summary>The master goes first, so that nothing of the new race comes to the old one.</summary>
    void Agree()
    {
        if (isAgreed || !IsOver) return;
        isAgreed = true;
        if (!Rooms.IsMaster) return;
        Room.Raise(ParkingEvents.Rematch);
        Restarts.Raise();
    }

    public void OnClick_ReturnToMainMenu() => Scenes.Find<ReturnToLobby>()?.OnClick_ReturnToLobby();
}
