using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_Camera
{
    /// <summary>From one to the other, in km/h, the drive feels faster and faster.</summary>
    const float Calm = 55, Wild = 230, Widens = 20;
    /// <summary>The part of this that the driver sees: what frames his screen is made for little more.</summary>
    const float FromSeat = 0.25f;
    /// <summary>Seconds.</summary>
    const float Shutter = 0.011f;

    /// <summary>Metres that the car gets away for each metre a second squared; by the last ones the eye comes nearer as the view widens.</summary>
    const float Yields = 0.09f, MostYield = 0.8f, Nears = 0.3f;

    /// <summary>Degrees of a view that is not widened by nitro.</summary>
    const float Usual = 60;

    const float ReturnRate = 2.5f, LooksAside = 2.5f;

    /// <summary>Degrees that the view goes along with a road, and that it looks down at most.</summary>
    const float SteepestRoad = 25, Steepest = 85;

    /// <summary>For each degree that it has climbed round the car: the way ahead stays in the picture. Right over the car it looks down more, and only a wider lens shows both.</summary>
    const float LooksDown = 0.95f, NearBy = 0.25f, WideNearBy = 22;

    /// <summary>Metres over the middle of the car, even while it rears up.</summary>
    const float Lowest = 0.5f;

    /// <summary>How upright a car is that goes where it points.</summary>
    const float Tumbles = 0.3f;

    /// <summary>It does not go down with the car.</summary>
    const float OverWater = 1.4f;

    double dragged;

    bool wasLookingBack, cameFromFPS, staysInSeat;
    Quaternion _currentRotation = Quaternion.Identity;
    int _direction = 1;
    float _tpsTiltAngle, rushes, yielded;
    (float Way, float Slope) course;

    protected override void OnFrame()
    {
        if (cam.Object.Active != isRendering) cam.Object.Active = isRendering;
        if (!isRendering) return;
        if (playerCar is null || _playerRigid is null)
        {
            GetTarget();
            return;
        }
        float part = Part(5);
        _playerSpeed += (playerCar.speed - _playerSpeed) * part;
        if (_index > 0) _index -= 5 * Clock.Delta;
        rushes = isPhotoMode || IsLent ? 0 : Math.Clamp((_playerSpeed - Calm) / (Wild - Calm), 0, 1);
        // In the sea it would cut its box out of the spray.
        cam.Clear = cameraMode == CameraMode.FPS || playerCar.Object.Position.Y < CarRecovery.Sea + 0.5f ? null : BodyOf(playerCar);
        cam.Axles = cam.Clear is { } body ? AxlesOf(playerCar, body) : default;
        cam.Rush = rushes > 0 && cameraMode is CameraMode.TPS or CameraMode.FRONT or CameraMode.FPS ? RushOf(playerCar) : null;
        if (!isPhotoModeFov) cam.Fov += (TargetFieldOfView - cam.Fov) * part;
    }

    /// <summary>Goes on in slow motion, or the car would leave the picture; only a pause holds it.</summary>
    protected override void OnLateFrame()
    {
        if (!isRendering || IsLent || playerCar is not { Object.Shown: true } car || _playerRigid is null || Clock.Scale == 0) return;
        switch (cameraMode)
        {
            case CameraMode.TPS or CameraMode.FRONT:
                Tps(car);
                if (cameraMode == CameraMode.FRONT) StepBack(car);
                if (useOrbitInTPSCameraMode) Orbit(inSeat: false);
                break;
            case CameraMode.FPS:
                if (useOrbitInHoodCameraMode) Orbit(inSeat: true);
                TargetFieldOfView = hoodCameraFOV + FromSeat * Widened;
                Follow(_hoodCam?.Object, Euler.ToRotation(new(OrbitY, OrbitX, 0)));
                if (IsLookingBack && !wasLookingBack && !staysInSeat)
                {
                    cameFromFPS = true;
                    int chosen = Database.Instance.CurrentCamera;
                    ChangeCamera();
                    // He only looks: who leaves meanwhile sits here again next time.
                    Database.Instance.CurrentCamera = chosen;
                }
                break;
            case CameraMode.WHEEL:
                FollowWheel();
                if (Occluding(car.Object.Position)) ChangeCamera(CameraMode.TPS);
                break;
            case CameraMode.FIXED:
                if (_fixedCam is { } still) (Object.WorldPose, TargetFieldOfView) = (still.Object.WorldPose, still.FieldOfView);
                break;
            case CameraMode.CINEMATIC:
                if (_cinematicCam is { } film) (Object.WorldPose, TargetFieldOfView) = (film.pivot.WorldPose, film.targetFOV);
                if (Occluding(car.Object.Position)) ChangeCamera(CameraMode.TPS);
                break;
            case CameraMode.TOP:
                Top(car);
                break;
        }
        if (cameFromFPS && !IsLookingBack && wasLookingBack)
        {
            (cameraSwitchCount, cameFromFPS) = (1, false);
            ChangeCamera();
        }
        ConfigureNearClip();
        wasLookingBack = IsLookingBack;
    }

    float Yielding(VHC_CarControllerV3 car)
    {
        if (isPhotoMode) return yielded;
        float wanted = Math.Clamp(car.Push * Yields, -MostYield, MostYield) - Nears * MathF.Sqrt(rushes);
        return yielded += (wanted - yielded) * Part(ReturnRate);
    }

    /// <summary>From just above the road on, with its mirrors.</summary>
    public static Shelter BodyOf(VHC_CarControllerV3 car)
    {
        var pose = car.Object.DrawnPose;
        var middle = Vector3.Transform(new(0, car.Half.Y - VHC_CarControllerV3.RootHeight + 0.08f, 0), pose.Rotation);
        return new(pose with { Position = pose.Position + middle }, car.Half + new Vector3(0.2f, 0.1f, 0.25f));
    }

    static Axles AxlesOf(VHC_CarControllerV3 car, Shelter body)
    {
        const float halfTyre = 0.13f;
        Vector3 Within(SceneObject? wheel) => wheel is null ? default : body.Pose.Inward(wheel.DrawnPose).Position;
        Vector3 front = Within(car.FrontLeftWheelTransform), rear = Within(car.RearLeftWheelTransform);
        var wheel = car.RearLeftWheelCollider.wheelCollider;
        return new(MathF.Abs(rear.X) + halfTyre, rear.Y, front.Z, rear.Z, wheel.Radius * wheel.Object.WorldPose.Scale.Y);
    }

    /// <summary>None while no wheel tells where the road is. What a wet road mirrors stays readable.</summary>
    Rush? RushOf(VHC_CarControllerV3 car)
    {
        Vector3 road = default, up = default;
        int touch = 0;
        foreach (var wheel in car.allWheelColliders)
        {
            if (!wheel.wheelCollider.Grounded) continue;
            (road, up) = (road + wheel.wheelCollider.Hit.Point, up + wheel.wheelCollider.Hit.Normal);
            touch++;
        }
        if (touch == 0) return null;
        float strong = MathF.Min(0.4f + 0.6f * rushes, rushes * 4) * (1 - 0.5f * WorldPicture.Wet);
        return new(_playerRigid!.Velocity * Shutter * strong, road / touch, Vector3.Normalize(up), cam.Clear, car.attachedTrailer?.Body);
    }

    void Tps(VHC_CarControllerV3 car)
    {
        // What is framed stays framed when the car rolls back.
        if (!isPhotoModeFov && car.direction != _direction && !car.OnlyStops) (_direction, OrbitX, OrbitY) = (car.direction, 0, 0);
        var pose = car.Object.DrawnPose;
        var train = TrainOf(car);
        Turn(train?.Heading ?? pose.Rotation, turnsBack: train is null);

        float across = Vector3.Dot(_playerRigid!.Velocity, Vector3.Transform(Vector3.UnitX, pose.Rotation));
        _tpsTiltAngle = TPSTiltMultiplier * TPSTiltMaximum * Math.Clamp(-across, -1, 1) * MathF.Min(MathF.Abs(across) / 50, 1);

        var seen = TPSFreeRotation ? Object.Rotation : _currentRotation;
        // A wide view would make the car small before an empty road: the eye goes down to it.
        float narrow = train is null ? TPSMinimumFOV : MathF.Max(TPSMinimumFOV, TrainNarrow), wide = MathF.Max(TPSMaximumFOV, narrow);
        float narrower = MathF.Tan(narrow * MathF.PI / 360) / MathF.Tan(cam.Fov * MathF.PI / 360);
        float close = isPhotoModeFov ? 1 : MathF.Pow(Math.Clamp(narrower, 0.1f, 1), 0.7f);
        // Before the bumper nothing is to be seen of what the car pulls.
        var (far, tall) = cameraMode == CameraMode.FRONT && car.Object.Get<VHC_CameraConfig>() is { } alone ? (alone.distance, alone.height) : (TPSDistance, TPSHeight);
        var (behind, high) = train is { } pulled ? Over(pulled, car, close) : (car.Half.Z + MathF.Max(far - car.Half.Z, 0) * close, tall * MathF.Sqrt(close));
        var back = -Vector3.Transform(Vector3.UnitZ, seen) * (behind + Yielding(car));
        Duck(pose.Position, back);
        if (train is not null) high = Ducked(high, back.Y);
        Vector3 from = isPhotoModeFov ? MiddleOf(car) : pose.Position, eye = from + back + high * Vector3.UnitY;
        if (isPhotoMode) (eye, distance) = (from + distanceCameraPhotoMode + back, Vector3.Distance(distanceCameraPhotoMode, from));
        eye.Y = MathF.Max(eye.Y, CarRecovery.Sea + OverWater);
        // In a bend one looks where the car goes, not along what follows it.
        var looksAt = train is null ? default : Vector3.Transform(Vector3.UnitZ, pose.Rotation) * LooksAt;
        float yaw = Headings.Of(from + looksAt - eye);
        float pitch = MathF.IEEERemainder(Euler.From(_currentRotation).X, 360) + (train is null ? TPSPitchAngle * close : Headings.Down(high, behind + LooksAt));
        float roll = TPSYawAngle - Math.Clamp(_tpsTiltAngle, -TPSTiltMaximum, TPSTiltMaximum);

        bool looksBack = cameraMode == CameraMode.TPS && IsLookingBack;
        if (looksBack) (eye, yaw, pitch, roll) = (LookBack(from), course.Way + 180, -course.Slope, 0);
        if (IsLookingBack != wasLookingBack) (free, rise, beside) = (1, 0, 0);
        float over = cameraMode == CameraMode.TPS && train is null
            ? Ducked(high + OverLoad + (isPhotoModeFov ? 0 : OverRoof(car, TPSDistance, TPSHeight)), back.Y) - high : 0;
        eye.Y = MathF.Max(eye.Y, from.Y + Lowest) + over;
        float planned = eye.Y;
        // Before the bumper it does not matter what stands behind the car.
        if (cameraMode == CameraMode.TPS) eye = Freed(from, eye);
        else (free, rise, beside) = (1, 0, 0);
        if (beside > 0.01f) yaw += beside * MathF.IEEERemainder(Headings.Of(from + Vector3.Transform(Vector3.UnitZ, pose.Rotation) - eye) - yaw, 360);
        if (train is { } below) eye = OverTrailer(below, eye with { Y = float.Lerp(eye.Y, MathF.Min(eye.Y, planned), ducked) });
        pitch = MathF.Min(pitch + Headings.Down(over, TPSDistance) + rise * (LooksDown + (1 - free) * NearBy) + AsideDown * beside, Steepest);
        Object.WorldPose = Pose.Identity with { Position = eye, Rotation = Euler.ToRotation(new(pitch, yaw, roll)) };
        EaseShake();
        TargetFieldOfView = narrow + (wide - narrow) * MathF.Min(MathF.Abs(_playerSpeed) / 150, 1)
            + 5 * MathF.Sin(MathF.Max(_index, 0)) + Widened + (isPhotoModeFov ? 0 : WideNearBy * (1 - free) + AsideWide * beside);
    }

    /// <summary>Degrees by which speed widens the view. Nitro has done most of it already.</summary>
    float Widened => Widens * MathF.Sqrt(rushes) * (TPSMaximumFOV > Usual ? 0.45f : 1);

    /// <summary>Comes round to where the car goes, about the upright alone: a car that tumbles does not take the eye along.</summary>
    /// <param name="turnsBack">Looks the other way while it rolls backwards.</param>
    void Turn(Quaternion car, bool turnsBack)
    {
        var ahead = Vector3.Transform(Vector3.UnitZ, car);
        course = Vector3.Transform(Vector3.UnitY, car).Y < Tumbles ? course with { Slope = 0 }
            : (Headings.Of(ahead), Math.Clamp(-MathF.Asin(Math.Clamp(ahead.Y, -1, 1)) * 180 / MathF.PI, -SteepestRoad, SteepestRoad));
        float aside = (_direction > 0 || !turnsBack ? 0 : 180) + OrbitX, part = Part(TPSRotationDamping);
        var now = Euler.From(_currentRotation);
        float slope = MathF.IEEERemainder(now.X, 360), wanted = course.Slope * MathF.Cos(aside * MathF.PI / 180) + OrbitY;
        _currentRotation = Quaternion.Lerp(Euler.ToRotation(new(0, now.Y, 0)), Euler.ToRotation(new(0, course.Way + aside, 0)), part)
            * Euler.ToRotation(new(slope + (Math.Clamp(wanted, -SteepestRoad, maxOrbitY) - slope) * part, 0, 0));
    }

    Vector3 LookBack(Vector3 car)
    {
        (float far, float high) = cameraSwitchCount == 0 ? (nearDistance, nearHeight) : (farDistance, farHeight);
        var ahead = Vector3.Transform(Vector3.UnitZ, Euler.ToRotation(new(course.Slope, course.Way, 0)));
        return car + ahead * (TPSDistance * far) + Vector3.UnitY * Ducked(TPSHeight * high);
    }

    void Top(VHC_CarControllerV3 car)
    {
        var pose = car.Object.DrawnPose;
        float part = MathF.Min(MathF.Abs(_playerSpeed) / 100, 1), size = minimumOrtSize + (maximumOrtSize - minimumOrtSize) * part;
        _distanceOffset = maximumZDistanceOffset * part;
        (TargetFieldOfView, cam.FlatHalf) = (size, useOrthoForTopCamera ? size : null);
        Object.WorldPose = Pose.Identity with
        {
            Position = pose.Position + Vector3.Transform(Vector3.UnitZ, pose.Rotation) * _distanceOffset,
            Rotation = Euler.ToRotation(topCameraAngle),
        };
        pivot.LocalPosition = new(0, 0, -topCameraDistance);
    }

    public void Orbit(bool inSeat)
    {
        // Whoever drives on looks ahead again.
        if (!isPhotoModeFov && Clock.Time - dragged > LooksAside && _playerSpeed > 5)
            (OrbitX, OrbitY) = (OrbitX * MathF.Exp(-ReturnRate * Clock.Delta), OrbitY * MathF.Exp(-ReturnRate * Clock.Delta));
        OrbitY = Math.Clamp(OrbitY, minOrbitY, maxOrbitY);
        if (inSeat) OrbitX = Math.Clamp(OrbitX, minOrbitX, maxOrbitX);
    }

    /// <summary>Turns the view by hand, in pixels.</summary>
    public void OnDrag(Vector2 step)
    {
        if (cameraSwitchCount == 4) return;
        dragged = Clock.Time;
        OrbitX = MathF.IEEERemainder(OrbitX + step.X * orbitXSpeed * 0.02f, 360);
        OrbitY -= step.Y * orbitYSpeed * 0.02f;
    }
}

static class Headings
{
    /// <summary>Degrees clockwise from z.</summary>
    public static float Of(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;

    /// <summary>Degrees by which one looks down who stands higher than usual.</summary>
    public static float Down(float higher, float away) => MathF.Atan2(higher, away) * 180 / MathF.PI;
}
