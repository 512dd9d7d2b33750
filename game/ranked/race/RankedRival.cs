using Quarv.Engine;

namespace Quarv;

/// <summary>Who races against the player, and how both sides agree on start and end.</summary>
public abstract class RankedRival : Component
{
    /// <summary>None before he is here.</summary>
    public OnlineRankedRacePlayerInGameInfo? Info { get; protected set; }

    public VHC_CarControllerV3? Car { get => field.Live(); protected set; }

    /// <summary>Seconds for which the player waits for him.</summary>
    public virtual float Patience => float.MaxValue;

    /// <summary>Seconds for which the word to start was on its way to the player.</summary>
    public virtual float Late => 0;

    protected static OnlineRankedRaceSystem Race => OnlineRankedRaceSystem.Instance!;
    protected static OnlineRankedRaceUIController Show => OnlineRankedRaceUIController.Instance!;

    /// <summary>The player has seen the film.</summary>
    public abstract void Ready();

    /// <summary>The count begins, and "GO".</summary>
    public virtual void Counted() { }
    public virtual void Go() { }

    /// <summary>The player is over the line, or his clock has run out.</summary>
    public abstract void Arrive();
    public abstract void TimeOut();

    /// <summary>Tells the server who has won. False when it doesn't know it yet.</summary>
    public abstract Task<bool> Report(bool hasWon);
}
