using Quarv.Engine;

namespace Quarv;

/// <summary>Decides whether a car talks to a room, and tells the scene which one is the player's.</summary>
public sealed class VHC_Roomnet_Controller : Component
{
    RunningRoutine? way;

    static readonly string[] modesOfTheirOwn = [ModeManager.Parking, ModeManager.Ranked, OBRManager.Mode];

    /// <summary>Driving alone in a city that others could share.</summary>
    public static bool IsGamePlayActive() => !Rooms.Inside && AuthenticationRoomnet.InOneOfTheRealtimeMaps();

    /// <summary>Where the player's car comes, errands may be offered, and the map follows it.</summary>
    protected override void OnEnabled()
    {
        if (Object.Get<VHC_CarControllerV3>() is not { externalController: false } || !Rooms.Owns(Object)) return;
        DriverMissionSystem.Instance?.MissionSystemActive();
        if (IsGamePlayActive()) MiniMapCamera.Instance?.CreateMinimapIcon(Object);
        SetMeth();
    }

    /// <summary>Leads this car to the target of the map for as long as it is the player's.</summary>
    public void SetMeth()
    {
        way?.Stop();
        if (DGraph.Instance is { } graph) way = Run(graph.Navigate(Object));
    }

    protected override void OnDisabled() => way?.Stop();

    protected override void OnCreated()
    {
        if (Object.Get<VHC_RoomnetNetwork>() is not { } sync) return;
        sync.Enabled = Rooms.Inside && Scenes.Active.Name != Constants.Menu;
        if (sync.Enabled && Rooms.Owns(Object) && !sync.DrivesItself && !modesOfTheirOwn.Contains(ModeManager.Played))
            NetworkManager.Instance?.localCr = Object;
    }
}
