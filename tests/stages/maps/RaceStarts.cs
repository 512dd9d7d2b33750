using System.Numerics;

namespace Quarv.Stages;

/// <summary>What those see who wait for a street race: the road on which it begins.</summary>
abstract class RaceStart(string scene) : MapStage
{
    protected override string Scene => scene;

    protected override void Look()
    {
        var spot = Quarv.StreetRace.In(Map.Layout)!.Spots[1];
        View("start", spot.Position - 9 * spot.Forward + 4.5f * Vector3.UnitY, spot.Position + 10 * spot.Forward, car: spot);
    }
}

sealed class RaceStartOcean() : RaceStart(Constants.MultiplayerSceneDay);
sealed class RaceStartBay() : RaceStart(Constants.SFDay);
sealed class RaceStartUrban() : RaceStart(Constants.UrbanCityDay);
sealed class RaceStartMetro() : RaceStart(Constants.MetroCityMedium);
sealed class RaceStartEast() : RaceStart(Constants.NewCity2);
