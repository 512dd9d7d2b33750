using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Takes awnings, trunks and posts out of the picture while they stand between the eye and the car or walker that it follows.</summary>
public sealed class ClearSight(Copy[] copies, PropSquares squares) : Component
{
    const float Room = 0.8f, Beside = 0.22f, Near = 12, Breast = 1.2f;

    static readonly float[] looks = [0, 0.2f, 0.4f, 0.6f, 0.75f];

    readonly Dictionary<int, Matrix4x4> hidden = [];
    readonly List<int> free = [];

    protected override void OnFrame()
    {
        if (Line() is not var (from, to, room))
        {
            Show(_ => true);
            return;
        }
        Show(i => !Hangs(hidden[i], (PropKind)copies[i].Model, from, to, room));
        var (x, z) = PropSquares.Of(from);
        for (int a = x - 1; a <= x + 1; a++)
            for (int b = z - 1; b <= z + 1; b++)
                foreach (int i in squares[(a, b)])
                    if (Vector3.DistanceSquared(copies[i].Position, from) < Near * Near && !hidden.ContainsKey(i)
                        && Hangs(copies[i].Pose, (PropKind)copies[i].Model, from, to, room)) Hide(i);
    }

    /// <summary>From the eye to whom it follows, and how much room there is to be on each side.</summary>
    static (Vector3 From, Vector3 To, float Room)? Line()
    {
        if (DriverMovementSystem.instance is { isCharacter: true, isPassenger: false, Walker: { } walker, View: { Object.Shown: true,
            currentState.IsOwnEyes: false } behind })
            return (behind.Object.Position, walker.Feet + Breast * Vector3.UnitY, Beside);
        return VHC_SceneManager.Instance?.activePlayerCamera is { isRendering: true, cameraMode: CameraMode.TPS } eye
            && ThisPlayer.Car?.Object is { } car
            ? (eye.Object.Position, car.Position, Room) : null;
    }

    /// <summary>Where a copy that is out of the picture stands.</summary>
    public Matrix4x4? Hidden(int copy) => hidden.TryGetValue(copy, out var pose) ? pose : null;

    /// <summary>Others may open the same map later.</summary>
    protected override void OnDisabled() => Show(_ => true);

    void Hide(int i)
    {
        hidden[i] = copies[i].Pose;
        copies[i].Pose = Matrix4x4.CreateScale(0) * Matrix4x4.CreateTranslation(copies[i].Position);
    }

    void Show(Func<int, bool> which)
    {
        if (hidden.Count == 0) return;
        free.AddRange(hidden.Keys.Where(which));
        foreach (int i in free)
        {
            copies[i].Pose = hidden[i];
            hidden.Remove(i);
        }
        free.Clear();
    }

    static bool Hangs(in Matrix4x4 pose, PropKind kind, Vector3 eye, Vector3 car, float around)
    {
        if (kind.Veil is not var (low, high) || !Matrix4x4.Invert(pose, out var back)) return false;
        Vector3 room = new Vector3(around) / new Vector3(new Vector3(pose.M11, pose.M12, pose.M13).Length(),
            new Vector3(pose.M21, pose.M22, pose.M23).Length(), new Vector3(pose.M31, pose.M32, pose.M33).Length());
        foreach (float part in looks)
        {
            var at = Vector3.Transform(Vector3.Lerp(eye, car, part), back);
            if (Vector3.Clamp(at, low - room, high + room) == at) return true;
        }
        return false;
    }
}
