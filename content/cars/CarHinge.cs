using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Doors, roofs and lamps that "isOpen" moves from where they stand to another pose, and back.</summary>
static class CarHinge
{
    /// <summary>The open pose is told in the space of the closed one.</summary>
    public static AnimatorController To(Pose open, float seconds) => new("Open", moved => new Motion(moved, open, seconds));

    sealed class Motion(SceneObject moved, Pose open, float seconds) : Animation
    {
        readonly Pose closed = moved.LocalPose;
        float share, wanted;

        public override void Set(string parameter, float value)
        {
            if (parameter != "isOpen") return;
            // Others may have put it back meanwhile.
            if (moved.LocalPose == closed) share = 0;
            wanted = value;
        }

        /// <summary>"Open" and "Close" are there at once, for what was moved while nobody saw it.</summary>
        public override void Trigger(string name)
        {
            wanted = name == "Open" ? 1 : 0;
            Show(wanted);
        }

        public override void Step(float passed)
        {
            if (share != wanted) Show(wanted > share ? MathF.Min(share + passed / seconds, wanted) : MathF.Max(share - passed / seconds, wanted));
        }

        void Show(float now)
        {
            share = now;
            float eased = share * share * (3 - 2 * share);
            Pose part = new(open.Position * eased, Quaternion.Slerp(Quaternion.Identity, open.Rotation, eased),
                Vector3.Lerp(Vector3.One, open.Scale, eased));
            moved.LocalPose = closed.Outward(part);
        }
    }
}
