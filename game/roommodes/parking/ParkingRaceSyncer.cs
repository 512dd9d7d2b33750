using Quarv.Wire;

namespace Quarv;

/// <summary>What a car of the parking race says of its driver's race. Who he is the room knows, so names in a message don't count.</summary>
public sealed class ParkingRaceSyncer : CarVoice
{
    static ParkRaceStartPointScript? Race => ParkRaceStartPointScript.activeScript;

    protected override void OnCreated()
    {
        base.OnCreated();
        view.On(CarCalls.StartTimer, (sender, content) =>
        {
            if (content is [string, int[] levels]) Race?.OtherIngame(sender, levels);
        });
        view.On(CarCalls.NameIcon, (sender, content) =>
        {
            if (content is [string icon, string]) Race?.ParkingRaceGameDatas.SyncPlayerDatas(icon, sender);
        });
        view.On(CarCalls.ConnectScene, (_, _) => Race?.ConnectScene());
        view.On(CarCalls.BusStops, (_, content) =>
        {
            if (content is [int level, int score]) Race?.ChangeOtherPlayerBusStops(level, score);
        });
    }
}
