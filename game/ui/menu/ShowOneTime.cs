using Quarv.Engine;

namespace Quarv;

/// <summary>Shows its object only the first time on this machine.</summary>
public sealed class ShowOneTime : Component
{
    public required string UniqueId { get; init; }

    protected override void OnStarted()
    {
        string key = "1Time_Class_" + UniqueId;
        if (Prefstore.GetInt(key, 0) == 0) Prefstore.SetInt(key, 1);
        else Object.Active = false;
    }
}
