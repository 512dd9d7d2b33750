using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The last metres that a car has driven on its wheels.</summary>
sealed class DrivenWay
{
    /// <summary>Metres between two places; somebody has put the car elsewhere.</summary>
    const float Step = 1, Jump = 15;

    /// <summary>Enough to see what stands ahead, and to pass it.</summary>
    const int Kept = 8;

    readonly Queue<Pose> places = [];

    /// <summary>The latest.</summary>
    public Pose? Here { get; private set; }

    /// <summary>As far back as it is known.</summary>
    public Pose? Back => places.TryPeek(out var place) ? place : Here;

    public void Follow(VHC_CarControllerV3 car)
    {
        if (car.resetting) places.Clear();
        if (!car.RearLeftWheelCollider.wheelCollider.Grounded || !car.FrontRightWheelCollider.wheelCollider.Grounded) return;
        var pose = car.Object.WorldPose;
        float driven = Here is { } last ? Vector3.Distance(last.Position, pose.Position) : Step;
        if (driven < Step) return;
        if (driven > Jump) places.Clear();
        if (places.Count == Kept) places.Dequeue();
        places.Enqueue(pose);
        Here = pose;
    }
}
