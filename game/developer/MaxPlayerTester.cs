using Quarv.Engine;

namespace Quarv;

/// <summary>Fills a shared ride with more cars of the player's own, to see how many a machine bears.</summary>
public static class MaxPlayerTester
{
    const float Apart = 4;

    static readonly List<SceneObject> cars = [];

    public static int Count => cars.Live().Count();

    public static void AddCar()
    {
        if (!Rooms.Inside || NetworkManager.Instance?.localCar is not { } own)
        {
            CConsole.Log("Only in a shared ride", CConsole.WarningColor);
            return;
        }
        var (mine, place) = (ThisPlayer.Car, own.WorldPose);
        string model = GameConfigs.Cars[Random.Shared.Next(GameConfigs.Cars.Count)];
        cars.Add(NetworkManager.Bring(model, place with { Position = place.Position + own.Right * (Apart * (Count + 1)) }));
        // Each further car would be taken for the one that he drives.
        VHC_SceneManager.Instance?.activePlayerVehicle = mine;
        VHC_SceneManager.Instance?.activePlayerCamera?.SetTarget(own);
        CConsole.Log($"CurrentCar {own.Name}, {Count} more");
    }

    public static void RemoveCar()
    {
        if (cars.Live().LastOrDefault() is not { } last) return;
        cars.Remove(last);
        last.Destroy();
    }
}
