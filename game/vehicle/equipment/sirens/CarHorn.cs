namespace Quarv;

/// <summary>The horn of the player's car, heard by everybody who is near it.</summary>
public static class CarHorn
{
    static CarVoice? Others => Rooms.Inside ? NetworkManager.Instance?.localCar?.Get<CarVoice>() : null;

    public static void Press(VHC_MobileButtons panel)
    {
        if (Others is { } syncer) syncer.SendHornPlayRpc();
        else panel.HornPlay();
    }

    public static void Release(VHC_MobileButtons panel)
    {
        if (Others is { } syncer) syncer.SendHornStopRpc();
        else panel.HornStop();
    }
}
