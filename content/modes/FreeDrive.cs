using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A city for oneself.</summary>
sealed class FreeDrive : RideMode
{
    public override string Scene => "Gameplay";

    public override void Build(Scene scene)
    {
        RideSum.Begin();
        Gameplay.AddDriving(scene);
        scene.Add("Player").Add(new PlayerSpawner());
        scene.Add("Callers").Put(new Canvas(Depth.Talk, new Callers()) { KeysDrive = true });
        WalkerRig.AddTo(scene);
    }
}
