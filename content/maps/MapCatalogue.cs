using Quarv.Engine;
using Tesmar.SceneLoader;

namespace Quarv.Content;

static class MapCatalogue
{
    public static void Fill()
    {
        MapMaker.Define(new() { SceneName = Constants.MultiplayerSceneDay, DisplayName = "Ocean City", Description = "Evening by the sea" }, "ocean", OceanPlan.Create, Look.Dusk);
        MapMaker.Define(new() { SceneName = Constants.MultiplayerSceneNight, DisplayName = "Ocean City", Description = "Night by the sea" }, "ocean", OceanPlan.Create, Look.Night);
        MapMaker.Define(new() { SceneName = "EldergateDay", DisplayName = "Eldergate", Description = "The walled town by day" }, "eldergate", EldergatePlan.Create, EldergateLight.Day);
        MapMaker.Define(new() { SceneName = "EldergateNight", DisplayName = "Eldergate", Description = "Lamplight on old stones" }, "eldergate", EldergatePlan.Create, EldergateLight.Night);
    }
}
