using Quarv.Engine;

namespace Quarv;

/// <summary>The ring before a door, in the street and inside: it asks whoever stops in it, once each time.</summary>
public sealed class CHTriggerController : Component
{
    const float Standing = 0.1f;

    /// <summary>From the street; else the way out.</summary>
    public bool isEnterHouse { get; init; } = true;
    public bool isHousePurchased;
    public string houseId { get; init; } = "";

    /// <summary>He has not stopped here since he came.</summary>
    public bool isTrigger { get; private set; } = true;

    static CHUISystem? Panel => CHUISystem.Instance;
    static CharacterHouseSystem? Houses => CharacterHouseSystem.Instance;

    /// <summary>Only the player's own person; his car has the same tag.</summary>
    static ThirdPersonController? Visitor(Collider other) => other.Object.Tag == GameTags.Player
        && other.Object.Parent?.Get<ThirdPersonController>() is { IsOwn: true } walker && DriverMovementSystem.instance?.Walker == walker
            ? walker : null;

    protected override void OnTriggerStayed(Collider other)
    {
        if (!isTrigger || Visitor(other) is not { horizontalSpeed: <= Standing, customAction: false } walker
            || MathF.Abs(walker.verticalSpeed) > Standing
            || Houses is not { IsOnTheWay: false } houses) return;
        isTrigger = false;
        if (!isEnterHouse)
        {
            Panel?.exitHouseButton = true;
            return;
        }
        CHSceneReference.Instance?.SetCurrentHouseInfo(houseId);
        if (!isHousePurchased)
        {
            Panel?.Offer(this);
            return;
        }
        houses.currentHouseName = houseId;
        Panel?.enterHouseButton = true;
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (Visitor(other) is not null) Leave();
    }

    /// <summary>Who gets into a car in the ring, his own or a friend's, is gone without leaving it.</summary>
    protected override void OnFrame()
    {
        if (!isTrigger && DriverMovementSystem.instance is not { isCharacter: true, isPassenger: false }) Leave();
    }

    void Leave()
    {
        isTrigger = true;
        if (!isEnterHouse) Panel?.exitHouseButton = false;
        else Panel?.Leave();
    }

    /// <summary>After it was bought he may enter at once.</summary>
    public void Rearm() => isTrigger = true;
}
