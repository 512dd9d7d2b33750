using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A burger between the hands of whoever eats it.</summary>
sealed class Bitten(PersonBody eats) : Component
{
    protected override void OnCreated() => Object.Add(Tableware.Burger());

    protected override void OnLateFrame()
    {
        Object.LocalPosition = (Between(0) + Between(1)) / 2;

        // Where fingers and thumb close.
        Vector3 Between(int side)
        {
            int hand = PersonSkeleton.Arm(side, 2);
            var way = PersonSkeleton.ArmWay with { X = PersonSkeleton.ArmWay.X * (side == 0 ? -1 : 1) };
            return eats.Poser.Pose.Places[hand] + Vector3.Transform(way * PersonSkeleton.Held.Y * eats.Poser.Bones.HandSize, eats.Poser.Pose.Turns[hand]);
        }
    }
}
