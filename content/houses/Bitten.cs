using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A burger between the hands of whoever eats it.</summary>
sealed class Bitten(PersonBody eats) : Component
{
    static readonly Vector3 ahead = new(0, 0.02f, 0.075f);

    protected override void OnCreated() => Object.Add(Tableware.Burger());

    protected override void OnLateFrame()
    {
        var hands = eats.Poser.Pose.Places;
        Object.LocalPosition = (hands[PersonSkeleton.Arm(0, 2)] + hands[PersonSkeleton.Arm(1, 2)]) / 2 + ahead;
    }
}
