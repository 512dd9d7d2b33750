using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Finds a seat for the player in a bus.</summary>
public sealed class BusSystemMain : Component
{
    /// <summary>As one sits in them, seen from the bus; seat n is entry n - 1.</summary>
    public List<Vector3> list { get; } = [];

    /// <summary>All seats, those that are free, and those that are taken.</summary>
    public int[] gSelt = [], avaSelt = [], notAvaSelt = [];

    /// <summary>His own; -1 when he has none.</summary>
    public int mySelt = -1;

    /// <summary>Where he looks out from.</summary>
    public Vector3? MyPlace => mySelt >= 1 && mySelt <= list.Count ? list[mySelt - 1] : null;

    public required Vector3[] Seats { get; init; }

    protected override void OnStarted() => list.AddRange(Seats);

    /// <param name="avaBus">He gets in; else he leaves.</param>
    public void BusPasMain(bool avaBus)
    {
        if (DriverMovementUISystem.Instance is not { } panel) return;
        (gSelt, avaSelt, notAvaSelt) = (panel.gSelt, panel.avaSelt, panel.notAvaSelt);
        if (avaBus) InBusPas();
        else OutBusPas();
        FinishSet();
    }

    public void InBusPas()
    {
        int free = Array.Find(gSelt, avaSelt.Contains);
        if (mySelt != -1 || free == 0) return;
        (mySelt, avaSelt, notAvaSelt) = (free, [.. avaSelt.Where(seat => seat != free)], [.. notAvaSelt, free]);
    }

    public void OutBusPas()
    {
        if (notAvaSelt.Contains(mySelt)) (avaSelt, notAvaSelt) = ([.. avaSelt, mySelt], [.. notAvaSelt.Where(seat => seat != mySelt)]);
        mySelt = -1;
    }

    /// <summary>The panel remembers who sits where.</summary>
    public void FinishSet()
    {
        if (DriverMovementUISystem.Instance is { } panel) (panel.avaSelt, panel.notAvaSelt) = (avaSelt, notAvaSelt);
    }
}
