using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Takes awnings, trunks and posts out of the picture while they stand between the eye and the car or walker that it follows. Beside the road it
/// takes out whole trees when only their leaves would hang into the picture.
/// </summary>
public sealed class ClearSight(Copy[] copies, PropSquares squares) : Component
{
    public const float Near = 12;

    const float Room = 0.8f, Beside = 0.22f, Breast = 1.2f, Fading = 0.2f;

    /// <summary>Metres over its foot where one looks for a trunk, and how much sooner its tree goes for each km/h.</summary>
    const float Trunk = 1.5f, Sooner = 0.3f;

    static readonly float[] looks = [0, 0.2f, 0.4f, 0.6f, 0.75f];

    /// <summary>How much of each is gone, from 0 to 1.</summary>
    readonly Dictionary<int, float> hidden = [];
    readonly List<int> changing = [];

    protected override void OnFrame()
    {
        var line = Line();
        if (line is var (from, to, room))
        {
            // Whoever pulls a trailer is seen from far behind it.
            float reach = MathF.Max(Near, Vector3.Distance(from, to));
            foreach (var square in PropSquares.Around(from, reach))
                foreach (int i in squares[square])
                    if (Vector3.DistanceSquared(copies[i].Position, from) < reach * reach && !hidden.ContainsKey(i) && (Hangs(i, from, to, room) || HangsIn(i))) hidden[i] = 0;
        }
        if (hidden.Count == 0) return;
        changing.AddRange(hidden.Keys);
        foreach (int i in changing)
        {
            float pace = HangsIn(i) ? 1 / Fading + Sooner * (ThisPlayer.Car?.speed ?? 0) : line is var (eye, car, around) && Hangs(i, eye, car, around) ? 1 / Fading : -1 / Fading;
            Leave(i, hidden[i] + pace * Clock.RealDelta);
        }
        changing.Clear();
    }

    void Leave(int i, float out_)
    {
        if (out_ > 0) hidden[i] = MathF.Min(out_, 1);
        else hidden.Remove(i);
        copies[i].Gone = (int)MathF.Round(Math.Clamp(out_, 0, 1) * Standing.AllGone);
    }

    /// <summary>From the eye to whom it follows, and how much room there is to be on each side.</summary>
    static (Vector3 From, Vector3 To, float Room)? Line()
    {
        if (DriverMovementSystem.instance is { isCharacter: true, isPassenger: false, Walker: { } walker, View: { Object.Shown: true,
            currentState.IsOwnEyes: false } behind })
            return (behind.Object.Position, walker.Feet + Breast * Vector3.UnitY, Beside);
        if (SmoothCamera.Shown is { target.Object: { } shown } circling) return (circling.Object.Position, shown.Position, Room);
        return Follower() is { playerCar.Object: { } car } eye ? (eye.Object.Position, car.Position, Room) : null;
    }

    /// <summary>The camera behind the car, while one looks through it.</summary>
    static VHC_Camera? Follower() => VHC_SceneManager.Instance?.activePlayerCamera is { isRendering: true, cameraMode: CameraMode.TPS } eye ? eye : null;

    /// <summary>Others may open the same map later.</summary>
    protected override void OnDisabled()
    {
        foreach (int i in hidden.Keys.ToArray()) Leave(i, 0);
    }

    bool HangsIn(int i)
    {
        if (copies[i].Model is not PropKind { HasCrown: true } || Follower() is not { cam.Sight: var sight }) return false;
        var at = UIPosition.ScreenToViewPoint(UIPosition.WorldToScreen(copies[i].Position + Trunk * Vector3.UnitY));
        return Vector3.DistanceSquared(copies[i].Position, sight.Eye) < Near * Near && at is { Z: < 0.5f } or { X: < 0 or > 1 };
    }

    bool Hangs(int i, Vector3 eye, Vector3 car, float around) => Hangs(copies[i].Pose, (PropKind)copies[i].Model, eye, car, around);

    /// <summary>Whoever looks from so high, as over a trailer, has the leaves themselves before him.</summary>
    static (Vector3 Low, Vector3 High)? Crown(in Matrix4x4 pose, PropKind kind, Vector3 eye)
    {
        const float above = 3.5f, trunk = 0.65f;
        float high = kind.Size.Y / trunk;
        return kind.HasCrown && eye.Y - pose.Translation.Y > above ? (new(-0.3f * high, 0.3f * high, -0.3f * high), new(0.3f * high, high, 0.3f * high)) : null;
    }

    static bool Hangs(in Matrix4x4 pose, PropKind kind, Vector3 eye, Vector3 car, float around)
    {
        if ((Crown(pose, kind, eye) ?? kind.Veil) is not var (low, high) || !Matrix4x4.Invert(pose, out var back)) return false;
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
