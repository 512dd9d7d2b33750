using Quarv.Engine;

namespace Quarv;

/// <summary>Tells who enters and leaves its zone.</summary>
public sealed class ColliderTrigger : Component
{
    public Signal enter = new(), exit = new();

    /// <summary>Only what is tagged so counts; everything when empty.</summary>
    public string tag = "";

    bool Counts(Collider other) => Enabled && (tag.Length == 0 || other.Object.Tag == tag);

    protected override void OnTriggerEntered(Collider other)
    {
        if (Counts(other)) enter.Raise();
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (Counts(other)) exit.Raise();
    }
}
