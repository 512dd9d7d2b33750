using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>A level on a plain, with two bays ahead of the start.</summary>
public abstract class LevelTest : DrivingTest
{
    protected readonly StartPointScript level = new();
    protected static Database Save => Database.Instance;

    protected LevelTest()
    {
        car.Object.DestroyNow();
        Save.Defaults();
    }

    /// <summary>Other tests open cities for a free drive.</summary>
    public override void Dispose()
    {
        LevelLaunch.FreeDrive();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    protected VHC_CarControllerV3 Car => level.bus!;

    protected void Begin(string id, Action<SceneObject>? set = null)
    {
        LevelLaunch.Level(id);
        SceneObject root = new(id);
        set?.Invoke(root);
        root.AddChild("StartPoint").Add(level);
        Run(1.1f);
    }

    protected static BusStopScript Stop(SceneObject root, float ahead)
    {
        var place = root.AddChild("Stop lot");
        place.LocalPosition = new(0, 0, ahead);
        var area = place.AddChild("Area");
        area.LocalRotation = Euler.ToRotation(new(0, -90, 0));
        area.Add(new BoxCollider { Center = new(0, 0.7f, 0), Size = new(2.6f, 1, 1.2f), Trigger = true });
        return place.Add(new BusStopScript { area = area.Add(new BusStopAreaScript()) });
    }

    protected void Park(float ahead, float heading = 0, float beside = 0)
    {
        Car.Rigid.Teleport(new(beside, VHC_CarControllerV3.RootHeight, ahead), Euler.ToRotation(new(0, heading, 0)));
        Run(1);
    }
}
