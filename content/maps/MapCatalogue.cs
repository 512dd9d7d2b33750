using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

static class MapCatalogue
{
    public static void Fill()
    {
        GameScenes.Map(new() { SceneName = Constants.MultiplayerSceneDay, DisplayName = "Ocean City", Description = "Evening by the sea" }, scene =>
        {
            var ground = scene.Add("Ground");
            ground.LocalPosition = new Vector3(0, -1, 0);
            ground.Add(new BoxCollider { Size = new(4000, 2, 4000), Surface = GroundKind.Asphalt });
        });
    }
}
