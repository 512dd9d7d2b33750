using Quarv.Engine;

namespace Quarv;

/// The manager of a playing scene.
public sealed partial class LevelLoader : SingletonBehaviour<LevelLoader>
{
    public TripGear? tG { get => field.Live(); set; }
    public VHC_UIDashboardButton? rUDB { get => field.Live(); set; }
    public SceneObject? activeCar { get => field.Live(); set; }
}
