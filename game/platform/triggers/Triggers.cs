using Quarv.Engine;

namespace Quarv;

/// <summary>Between two moments, in UTC.</summary>
public sealed class TriggerByDateTime : TriggerBehaviour
{
    /// <summary>Where the time begins.</summary>
    public int BeforeYear = 2018, BeforeMonth = 6, BeforeDay = 9, BeforeHour = 12, BeforeMinute, BeforeSecond;

    /// <summary>Where it ends.</summary>
    public int AfterYear = 2018, AfterMonth = 6, AfterDay = 9, AfterHour = 12, AfterMinute, AfterSecond;

    public override void Trigger()
    {
        var now = DateTime.UtcNow;
        if (now > new DateTime(BeforeYear, BeforeMonth, BeforeDay, BeforeHour, BeforeMinute, BeforeSecond)
            && now < new DateTime(AfterYear, AfterMonth, AfterDay, AfterHour, AfterMinute, AfterSecond)) OnTriggered.Raise();
    }
}

/// <summary>Now and then.</summary>
public sealed class TriggerByPossibility : TriggerBehaviour
{
    public float TriggerPossibility { get; init; } = 1;

    public override void Trigger()
    {
        if (Random.Shared.NextSingle() < TriggerPossibility) OnTriggered.Raise();
    }
}

/// <summary>Once for an account, on whatever machine.</summary>
public sealed class TriggerOnceLifetime : TriggerBehaviour
{
    const string Mark = "OnceLifetime";

    public required string Key { get; init; }
    public bool TriggeredBefore { get; private set; }

    public override void Trigger()
    {
        if (Key == "") Log.Error("TriggerOnceLifetime Key Empty !!!");
        string[] marks = Database.Instance.StoredCustomParams;
        if (TriggeredBefore = marks.Contains(Mark + Key)) return;
        OnTriggered.Raise();
        Database.Instance.StoredCustomParams = [.. marks, Mark + Key];
    }
}

/// <summary>After a while.</summary>
public sealed class TriggerOverTime : TriggerBehaviour
{
    public float Seconds { get; init; } = 3;
    public bool RealTime { get; init; } = true;
    public bool Canceled { get; private set; }

    public override void Trigger() => Run(Wait);

    /// <summary>The next one that ends says nothing.</summary>
    public void Cancel() => Canceled = true;

    async Routine Wait()
    {
        await (RealTime ? Engine.Wait.RealSeconds(Seconds) : Engine.Wait.Seconds(Seconds));
        if (!Canceled) OnTriggered.Raise();
        Canceled = false;
    }
}

/// <summary>By turns one and the other.</summary>
public sealed class TriggerFlipFlop : TriggerBehaviour
{
    public Signal OnFlip = new(), OnFlop = new();

    public bool IsFlip { get; private set; } = true;

    public override void Trigger()
    {
        var turn = IsFlip ? OnFlip : OnFlop;
        IsFlip = !IsFlip;
        turn.Raise();
    }
}

/// <summary>If a setting has this value.</summary>
public sealed class TriggerIfEqual : TriggerBehaviour
{
    public required string Key { get; init; }
    public string Value { get; init; } = "";

    public override void Trigger()
    {
        if (Prefstore.GetString(Key) == Value) OnTriggered.Raise();
    }
}

/// <summary>By the kind of machine: one here.</summary>
public sealed class TriggerByPlatform : Component
{
    public Signal onIos = new(), onAndroid = new();

    public void Trigger() => onAndroid.Raise();
}

public sealed class TriggerOnEnable : Component
{
    public Signal OnTriggered = new();

    protected override void OnEnabled() => OnTriggered.Raise();
}

public sealed class TriggerOnStart : Component
{
    public Signal OnTriggered = new();

    protected override void OnStarted() => OnTriggered.Raise();
}

public sealed class TriggerOnDisable : Component
{
    public Signal OnTriggered = new();

    protected override void OnDisabled() => OnTriggered.Raise();
}
