using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Lets game code turn an arm and the neck of a person, also while he stands still, and take his head off the picture.</summary>
sealed class BodyJoints(PersonBody body, SceneObject head, SceneObject leftArm) : Component
{
    public SceneObject Head => head;
    public SceneObject LeftArm => leftArm;

    protected override void OnLateFrame()
    {
        var pose = body.Poser.Pose;
        if (leftArm.LocalRotation != Quaternion.Identity || head.Parent!.LocalRotation != Quaternion.Identity)
        {
            Turn(pose, PersonSkeleton.Neck, head.Parent!.LocalRotation, PersonSkeleton.Head);
            Turn(pose, PersonSkeleton.Arm(0, 0), leftArm.LocalRotation, PersonSkeleton.Arm(0, 1), PersonSkeleton.Arm(0, 2), PersonSkeleton.Arm(0,
                3));
            pose.Finish();
        }
        if (!head.Active) Hide(pose);
    }

    /// <summary>Against the hanging arm, with all that hangs on it.</summary>
    static void Turn(JointPose pose, int joint, Quaternion turn, params ReadOnlySpan<int> below)
    {
        if (turn == Quaternion.Identity) return;
        pose.Turn(joint, turn);
        foreach (int next in below) pose.Turn(next, Quaternion.Identity);
    }

    /// <summary>For an eye that sits in it.</summary>
    public static void Hide(JointPose pose)
    {
        var neck = pose.Places[PersonSkeleton.Neck];
        foreach (int joint in (ReadOnlySpan<int>)[PersonSkeleton.Neck, PersonSkeleton.Head])
            (pose.Rows[joint * 3], pose.Rows[joint * 3 + 1], pose.Rows[joint * 3 + 2]) = (new(0, 0, 0, neck.X), new(0, 0, 0, neck.Y), new(0, 0,
                0, neck.Z));
    }
}
