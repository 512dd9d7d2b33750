using Quarv.Engine;

namespace Quarv;

/// Tells who enters and leaves its zone.
public sealed class ColliderTrigger : Component
{
    public Signal enter = new(), exit = new();

    /// Only what is tagged so counts; everything when empty.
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
