using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>A flat city that the player shares with a master and a rival, who only say what a test lets them say.</summary>
public abstract class CityGameTest : RoomMenuTest
{
    protected readonly RoomClient master, rival;

    protected CityGameTest()
    {
        master = Ride("ride", Weather.Day);
        me.Join("ride");
        Until(() => me.State == RoomState.InRoom);
        rival = table.Player("rival");
        rival.Join("ride");
        Until(() => me.Players.Count == 3);
        // The menu would follow a new master into his city.
        _ = Scenes.Load(City);
        Until(() => Scenes.Active.Name == City);
        new SceneObject("Ground").Add(new BoxCollider { Center = new(0, -0.5f, 0), Size = new(1000, 1, 1000) });
        new SceneObject("Scene").Add(new VHC_SceneManager());
        // Else its cars would have no drivers whom one can find or hear.
        AuthenticationRoomnet.listOfScenes.Add(City);
        new SceneObject("Cars").Add(new NetworkManager());
        NetworkManager.Instance!.localCr = NetworkManager.Bring(Database.StarterCar, Pose.Identity with { Position = new(0, 1, -40) });
    }

    public override void Dispose()
    {
        AuthenticationRoomnet.listOfScenes.Remove(City);
        base.Dispose();
    }

    protected void Lead()
    {
        master.Leave();
        Until(() => me.IsMaster);
    }

    protected static void Stand(Vector3 place) => ThisPlayer.Car!.StandAt(place with { Y = 0.8f }, Quaternion.Identity);
}
