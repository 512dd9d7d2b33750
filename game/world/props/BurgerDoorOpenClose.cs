using Quarv.Engine;

namespace Quarv;

/// <summary>Two leaves of a shop's door that slide apart.</summary>
public sealed class BurgerDoorOpenClose : Component
{
    const float Seconds = 0.7f;

    /// <summary>The right one first; each stands shut.</summary>
    public required SceneObject[] leaves { get; init; }

    /// <summary>Metres that each leaf slides.</summary>
    public required float wide { get; init; }

    public bool doorIsOpen { get; private set; }
    float open;

    public void ChangeState() => Play(!doorIsOpen);

    public void Play(bool opens) => doorIsOpen = opens;

    protected override void OnFrame()
    {
        if (open == (doorIsOpen ? 1 : 0)) return;
        open = Math.Clamp(open + (doorIsOpen ? Clock.Delta : -Clock.Delta) / Seconds, 0, 1);
        float eased = open * open * (3 - 2 * open);
        for (int i = 0; i < leaves.Length; i++)
            leaves[i].LocalPosition = leaves[i].LocalPosition with { X = (i == 0 ? 1 : -1) * (wide / 2 + wide * eased) };
    }
}

/// <summary>Opens a door for whoever comes near, on wheels or on foot, and shuts it behind the last one.</summary>
public sealed class BurgerDoorCollider : Component
{
    readonly List<Collider> near = [];

    BurgerDoorOpenClose Door => field ??= Object.GetAbove<BurgerDoorOpenClose>()!;

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Trigger) return;
        near.Add(other);
        if (near.Count == 1) Door.Play(true);
    }

    protected override void OnTriggerLeft(Collider other) => Leave(guest => guest == other);

    /// <summary>Whoever gets into his car there is gone without having left.</summary>
    protected override void OnFrame() => Leave(static guest => guest.Live() is not { Object.Shown: true });

    void Leave(Predicate<Collider> gone)
    {
        if (near.RemoveAll(gone) > 0 && near.Count == 0) Door.Play(false);
    }
}
