using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Circles the shown car: drags turn it, the wheel brings it near. The car stands in the middle of what the page leaves free.</summary>
public class MenuCamera : Component
{
    const float DegreesPerStep = 0.02f, Rest = 6, Pass = 6, Fov = 31, Lens = 0.25f;

    /// <summary>Metres that a notch of the wheel brings the car nearer.</summary>
    const float Notch = 0.6f;

    /// <summary>Part of a window's height that the free part needs for a car seen from the side.</summary>
    const float Wide = 1.2f, Tall = 0.5f;

    /// <summary>All cameras of the menu turn on together.</summary>
    static Vector2 velocity;

    static Box free = new(0, 0, 1, 1);

    const float LobbyPitch = 14;

    /// <summary>Part of the distance that is as sharp before and behind what is looked at: a whole car, or one wheel from near.</summary>
    const float Deep = 0.33f;

    readonly Camera eye = new() { Fov = Fov };
    float lastDistance = 8.6f;
    Glide x, y, zoom, distance;
    bool placed, looksAway;
    Vector3 middle;

    /// <summary>What it circles: the place of the car, or someone beside it.</summary>
    public SceneObject? target { get => field.Live(); set; }

    /// <summary>Degrees: where it begins.</summary>
    public float StartRotation { get; init; } = 208;

    /// <summary>Metres over the target that stand in the middle.</summary>
    public float RotateAmount { get; set; } = CarHeight;

    public float Yaw { get; set; }
    public float Pitch { get; set; }

    /// <summary>Metres from the target; it goes there softly.</summary>
    public float zAxis { get; set => field = Math.Clamp(value, Range.Min, Range.Max); } = 8.6f;

    /// <summary>How near and how far one may go.</summary>
    public (float Min, float Max) Range { get; set; } = (5, 11);

    /// <summary>Whether drags turn it.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>While a picture is moved on the car, the hand turns nothing else and brings nothing nearer.</summary>
    public bool IsDecalActive { get; set; }

    /// <summary>The part of the window that no panel covers, from (0, 0) at the upper left to (1, 1).</summary>
    public static Box Free { get => free; set => free = value; }

    public Sight Sight => eye.Sight;

    /// <summary>Metres from the middle of the car to what stands in the middle of the picture.</summary>
    public Vector3 Aside { get; set; }

    protected const float CarHeight = 0.62f;

    /// <summary>Goes over to somebody or something else, seen from so many metres.</summary>
    public void LookAt(SceneObject thing, float height, float away)
    {
        (target, RotateAmount, Range, looksAway) = (thing, height, (away * 0.5f, away * 1.4f), true);
        zAxis = away;
    }

    public void LookAtCar()
    {
        (target, RotateAmount, looksAway) = (GarageManager.Instance?.target, CarHeight, false);
        Preview();
    }

    /// <summary>Of a drag, in units of the interface.</summary>
    public virtual void Turn(Vector2 step)
    {
        if (Interactable && !IsDecalActive) velocity += step * new Vector2(1, DegreesPerStep);
    }

    public void Approach(float notches)
    {
        if (!IsDecalActive) zAxis -= notches * Notch;
    }

    /// <summary>From farther off and a little higher, for what stands beside the car.</summary>
    public void StepBack(float metres)
    {
        Range = (Range.Min, metres);
        (zAxis, Pitch) = (metres, 13);
    }

    /// <summary>Back to the car alone.</summary>
    public void Return()
    {
        ResetCamera();
        Preview();
    }

    public virtual void ResetCamera() => (Yaw, Pitch) = (StartRotation, 7);

    /// <summary>The view of a room before a ride: all cars at once. The way back leads to the distance of before.</summary>
    public void OTDLobbyCameraSettings()
    {
        lastDistance = zAxis;
        (Pitch, zAxis) = (LobbyPitch, Range.Max);
    }

    public void GoBack()
    {
        ResetCamera();
        zAxis = lastDistance;
    }

    protected override void OnCreated()
    {
        Object.Add(eye);
        Object.Add(new SoundEar());
        PlayerLens.AddTo(Object);
        Object.Add(new AutoDOF { delay = 3, seen = () => placed ? (distance.Value, distance.Value * Deep) : null });
        ResetCamera();
    }

    protected override void OnEnabled()
    {
        GarageManager.Instance?.currentCamera = Object;
        GarageManager.carSpawned += CarSpawned;
        placed = false;
    }

    protected override void OnDisabled()
    {
        GarageManager.carSpawned -= CarSpawned;
        ResetCamera();
    }

    /// <summary>While somebody else is looked at, the next car does not take the view.</summary>
    void CarSpawned()
    {
        if (!looksAway) Preview();
    }

    /// <summary>Long and high cars are seen from farther off, and high ones from higher up.</summary>
    protected virtual void Preview()
    {
        if (GarageManager.Instance?.currentCar?.Get<VHC_CameraConfig>() is not { } car) return;
        Range = (car.distance * 0.55f, car.Whole * 1.3f);
        (zAxis, RotateAmount) = (car.Whole, CarHeight * car.Tall * car.Tall);
    }

    protected override void OnLateFrame()
    {
        if (target is not { } pivot) return;
        float frames = Clock.RealDelta * 60;
        Yaw += velocity.X * DegreesPerStep * frames;
        Pitch = Math.Clamp(Pitch + velocity.Y * frames, 1, 40);
        velocity *= MathF.Exp(-Rest * Clock.RealDelta);
        var seen = pivot.Position + Vector3.UnitY * RotateAmount + Aside;
        middle = placed ? Vector3.Lerp(seen, middle, MathF.Exp(-Pass * Clock.RealDelta)) : seen;
        Frame();
        var turn = Euler.ToRotation(new(Pitch, Yaw, 0));
        // The picture is moved rather than turned, so that the car is seen straight wherever it stands.
        float half = distance.Value * MathF.Tan(eye.Fov * MathF.PI / 360);
        var place = middle + Vector3.Transform(new(-x.Value * half, y.Value * half, -distance.Value), turn);
        Object.Position = place with { Y = MathF.Max(place.Y, pivot.Position.Y + Lens) };
        Object.Rotation = turn;
    }

    /// <summary>Follows the free part of the window, and widens the view where it is narrow.</summary>
    void Frame()
    {
        float aspect = Canvas.Window.X / Canvas.Window.Y;
        float wanted = MathF.Max(1, MathF.Max(Wide / (Free.W * aspect), Tall / Free.H));
        Follow(ref x, (Free.Centre.X * 2 - 1) * aspect);
        Follow(ref y, Free.Centre.Y * 2 - 1);
        Follow(ref zoom, wanted);
        Follow(ref distance, zAxis);
        placed = true;
        eye.Fov = MathF.Atan(MathF.Tan(Fov * MathF.PI / 360) * zoom.Value) * 360 / MathF.PI;
    }

    void Follow(ref Glide value, float to)
    {
        if (placed) value.Follow(to, Pace.Arrive * 2, Clock.RealDelta);
        else value.Jump(to);
    }
}
