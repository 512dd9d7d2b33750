using Quarv.Wire;

namespace Quarv.Server;

/// <summary>What one player may still ask for. It stays when he connects anew.</summary>
sealed class RoomAllowances(RoomRules rules)
{
    public Allowance Messages { get; } = new(rules.MessagesPerSecond, rules.MessagesPerSecond * 3);
    public Allowance Bytes { get; } = new(rules.BytesPerSecond, rules.BytesPerSecond * 4);
    public Allowance Talk { get; } = new(rules.TalkPerSecond, rules.TalkPerSecond * 4);
    public Allowance Spawns { get; } = new(rules.ObjectsPerSecond, rules.ObjectsPerSecond * 20);
    public Allowance Answers { get; } = new(rules.AnswersPerSecond, rules.AnswersPerSecond * 4);

    /// <summary>Guessing a password is slow.</summary>
    public Allowance Tries { get; } = new(perSecond: 0.2, burst: 5);

    /// <summary>Everybody in a room hears of each who enters, and he gets all that the room has kept.</summary>
    public Allowance Entries { get; } = new(perSecond: 0.2, burst: 10);

    /// <summary>When he has last sent somebody out of a room that he led.</summary>
    public double SentAway { get; set; } = double.NegativeInfinity;

    /// <summary>He could ask for as much as ever.</summary>
    public bool AreFull => Messages.IsFull && Bytes.IsFull && Talk.IsFull && Spawns.IsFull && Answers.IsFull && Tries.IsFull && Entries.IsFull;
}
