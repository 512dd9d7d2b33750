using Quarv.Engine;

namespace Quarv.Content;

static class DataCatalogue
{
    public static void Fill()
    {
        DrivingData.Fill();
        Surroundings.Fill();
        Assets.Add("Events/SocketServerConnected", () => new GameEvent());
    }
}
