using Quarv.Engine;
using static Quarv.Engine.Build;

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
        scene.Add("Callers").Put(new Canvas(Depth.Talk, [new Callers(), Overlay().Named("Cards").With(new ProfileHandler())]) { KeysDrive = true });
        WalkerRig.AddTo(scene);
    }
}
