using Quarv.Engine;

namespace Quarv;

/// <summary>Starts the lights of a shared ride: the master's at once, those of the others when he has told of his.</summary>
public sealed class OnlineTrafficRoomnetController : Component
{
    const float AsksAfter = 2, AsksAgainAfter = 8;

    protected override void OnCreated()
    {
        if (!Rooms.Inside || ModeManager.Played is ModeManager.Traffic or ModeManager.Parking or ModeManager.Ranked
            || OnlineTrafficSystemController.instance is not { trafficLight: { } lights } system) return;
        if (Rooms.IsMaster) system.SetupTL();
        else
        {
            lights.Active = false;
            Run(Ask(system, lights));
        }
    }

    /// <summary>A master who leaves before he answers has a successor: another one, or this player.</summary>
    static async Routine Ask(OnlineTrafficSystemController system, SceneObject lights)
    {
        for (float wait = AsksAfter; !lights.Active; wait = AsksAgainAfter)
        {
            await Wait.RealSeconds(wait);
            if (lights.Active) return;
            if (Rooms.Inside && !Rooms.IsMaster) system.SendConnectInfoToMaster();
            else system.SetupTL();
        }
    }
}
