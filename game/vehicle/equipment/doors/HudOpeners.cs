using Quarv.Engine;

namespace Quarv;

/// <summary>A switch for what only some cars can open.</summary>
public abstract class HudOpener : Component
{
    /// <summary>Of the car that he has now.</summary>
    public bool Opened
    {
        get => opened is not null && opened == Loader;
        set => opened = value ? Loader : null;
    }

    MaterialLoader? opened { get => field.Live(); set; }

    protected abstract string[] Cars { get; }

    /// <summary>Whether the car that he drives has it, be it his or not.</summary>
    public bool IsFitted => Loader is { } car && Cars.Contains(car.aracIsmi);

    protected static MaterialLoader? Loader =>
        (NetworkManager.Instance?.localCar ?? ThisPlayer.Car?.Object)?.Get<MaterialLoader>();

    protected void Flip(Action<MaterialLoader, bool> send)
    {
        if (!IsFitted || Loader is not { } loader) return;
        Opened = !Opened;
        send(loader, Opened);
    }
}

/// <summary>The side door of the ambulance.</summary>
public sealed class AmbulanceDoorSystem : HudOpener
{
    protected override string[] Cars { get; } = ["ambulance_transit"];
    public void DoorOpenClose() => Flip((loader, open) => loader.SendOpenClose(open));
}

/// <summary>The roof of a convertible.</summary>
public sealed class CabrioController : HudOpener
{
    protected override string[] Cars { get; } = ["s2000", "918", "miata"];
    public void CabrioOP() => Flip((loader, open) => loader.SendCabrio(open));
}
