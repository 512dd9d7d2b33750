using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Leads the camera of the workshop to the part that is worked on.</summary>
public sealed class AtolyeCamAnimations : SingletonBehaviour<AtolyeCamAnimations>
{
    const float Seconds = 2, QuarterSeconds = 1.2f, angle = 90, CarHeight = 0.62f, TrailerView = 17;

    static readonly Dictionary<WorkShopCameraType, WorkShopCameraTypeInfo> workShopCameraAnimInfo = new()
    {
        [WorkShopCameraType.Default] = new(212, 6, 0.9f),
        [WorkShopCameraType.Paint] = new(222, 9, 0.85f),
        [WorkShopCameraType.Wrap] = new(240, 7),
        [WorkShopCameraType.Tune] = new(236, 3, 0.85f, Height: 0.5f),
        [WorkShopCameraType.Upgrade] = new(200, 12, 0.85f, 0.3f),
        [WorkShopCameraType.BodyColor] = new(222, 9, 0.85f),
        [WorkShopCameraType.JantColor] = new(248, 3, 0.5f, 0.6f, 0.4f),
        [WorkShopCameraType.CaliperColor] = new(256, 3, 0.42f, 0.62f, 0.36f),
        [WorkShopCameraType.LightColor] = new(198, 4, 0.6f, 0.7f, 0.6f),
        [WorkShopCameraType.RightWrap] = new(90, 5, 0.95f),
        [WorkShopCameraType.LeftWrap] = new(270, 5, 0.95f),
        [WorkShopCameraType.FrontWrap] = new(180, 30, 0.85f, 0.3f),
        [WorkShopCameraType.BackWrap] = new(0, 14, 0.8f, -0.3f),
        [WorkShopCameraType.Plate] = new(16, 5, 0.6f, -0.8f, 0.6f),
        [WorkShopCameraType.Jant] = new(244, 3, 0.6f, 0.4f, 0.42f),
        [WorkShopCameraType.Neon] = new(232, 3, 0.85f, 0, 0.35f),
        [WorkShopCameraType.WindowTint] = new(250, 14, 0.65f, 0, 1),
        [WorkShopCameraType.TireColor] = new(318, 6, 0.9f, -0.4f, 0.5f),
        [WorkShopCameraType.HoodScope] = new(216, 20, 0.75f, 0.1f, 1),
        [WorkShopCameraType.Spoiler] = new(328, 16, 0.65f, -0.7f, 0.9f),
        [WorkShopCameraType.RearLightColor] = new(20, 5, 0.6f, -0.8f, 0.7f),
        [WorkShopCameraType.Exhaust] = new(18, 3, 0.45f, -0.9f, 0.35f),
        [WorkShopCameraType.RingColor] = new(252, 2, 0.42f, 0.62f, 0.36f),
    };

    /// <summary>Also while its hall is still dark: the first shelf can be opened before.</summary>
    AtolyeCamera camera => field ??= Object.Get<AtolyeCamera>()!;

    RunningRoutine animTicker, quarter;

    /// <summary>Where the camera is, or is on its way to.</summary>
    (float Yaw, float Pitch) Aim => animTicker.Running ? aim : (camera.Yaw, camera.Pitch);
    (float Yaw, float Pitch) aim;

    public WorkShopCameraType currentCameraType { get; private set; }

    /// <summary>How often the workshop was opened. The first time the camera sweeps around the car.</summary>
    public int Count { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        camera.Views = this;
    }

    public void ChangeCameraTransform(int cameraType) => ChangeCameraTransform((WorkShopCameraType)cameraType);

    public void ChangeCameraTransform(WorkShopCameraType view)
    {
        currentCameraType = view;
        var (yaw, pitch, away, along, height) = workShopCameraAnimInfo[view];
        float whole = Whole, heading = Heading;
        camera.Range = AtolyeCamera.Usual with { Max = MathF.Max(AtolyeCamera.Usual.Max, whole) };
        var forward = Vector3.Transform(Vector3.UnitZ, Euler.ToRotation(new(0, heading, 0)));
        if (view == WorkShopCameraType.Exhaust && GarageManager.Instance?.currentCar?.Get<CarBodyController>() is { HasHighPipes: true, exOne: var pipe })
            Glide(Seconds, heading + yaw, pitch, whole * away, forward * pipe.Z, pipe.Y);
        else Glide(Seconds, heading + yaw, pitch, MathF.Max(whole * away, 2.8f), forward * along * whole * 0.25f,
            height < CarHeight ? height : height + CarHeight * (Tall * Tall - 1));
    }

    /// <summary>The truck with all that it pulls.</summary>
    public void ShowTrailer()
    {
        var back = Vector3.Transform(-Vector3.UnitZ, Euler.ToRotation(new(0, Heading, 0)));
        camera.Range = camera.Range with { Max = TrailerView };
        Glide(Seconds, Heading + 216, 9, TrailerView, back * 3, 1.2f);
    }

    static float Heading => GarageManager.Instance?.workshopTarget is { } stand ? Euler.From(stand.Rotation).Y : 0;

    /// <summary>A quarter turn around the whole car, from where the camera stands.</summary>
    public void PlayAnimNext() => MoveCamera(-angle);
    public void PlayAnimPrev() => MoveCamera(angle);

    /// <summary>One at a time: another one would begin on the way, and the camera would end askew.</summary>
    void MoveCamera(float turn)
    {
        if (quarter.Running) return;
        Glide(QuarterSeconds, Aim.Yaw + turn, Aim.Pitch, MathF.Max(camera.zAxis, Whole * 0.85f), default, CarHeight * Tall * Tall);
        quarter = animTicker;
    }

    static VHC_CameraConfig? Car => GarageManager.Instance?.currentCar?.Get<VHC_CameraConfig>();

    static float Whole => Car?.Whole ?? 7;
    static float Tall => Car?.Tall ?? 1;

    public void PlayStartAnim()
    {
        if (Count++ == 0) camera.Yaw = Heading + 90;
        ChangeCameraTransform(WorkShopCameraType.Default);
    }

    /// <summary>Back to where the whole car is seen.</summary>
    public void PlayAnimOrigin() => ChangeCameraTransform(WorkShopCameraType.Default);

    public void Stop() => animTicker.Stop();

    void Glide(float seconds, float yaw, float pitch, float away, Vector3 aside, float height)
    {
        animTicker.Stop();
        aim = (camera.Yaw + Short(yaw - camera.Yaw), pitch);
        animTicker = Run(Move(seconds, aim.Yaw, pitch, away, aside, height));
    }

    static float Short(float turn) => turn - 360 * MathF.Round(turn / 360);

    async Routine Move(float seconds, float yaw, float pitch, float away, Vector3 aside, float height)
    {
        var (fromYaw, fromPitch, fromAside, fromHeight, fromAway) = (camera.Yaw, camera.Pitch, camera.Aside, camera.RotateAmount, camera.zAxis);
        for (float time = 0; time < seconds;)
        {
            time += Clock.RealDelta;
            float part = Math.Clamp(time / seconds, 0, 1);
            part *= part * (3 - 2 * part);
            (camera.Yaw, camera.Pitch) = (float.Lerp(fromYaw, yaw, part), float.Lerp(fromPitch, pitch, part));
            (camera.Aside, camera.RotateAmount) = (Vector3.Lerp(fromAside, aside, part), float.Lerp(fromHeight, height, part));
            camera.zAxis = float.Lerp(fromAway, away, part);
            await Wait.Frame;
        }
    }
}
