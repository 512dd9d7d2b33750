using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A rhythm of beeps, and below which share of the sensor's reach it is heard.</summary>
public sealed record SensorLevel(SoundSource AS, float rate);

/// <summary>Beeps the faster the nearer something comes to the bumper that the car moves towards.</summary>
public sealed class SensorScript : Component
{
    /// <summary>Across a bumper, as shares of its half width; walls and posts are found between them, too.</summary>
    static readonly float[] across = [-0.95f, -0.5f, 0, 0.5f, 0.95f];

    static readonly uint seen = Layers.AllBut("TransparentFX");

    public CapsuleCollider? FrontCollider { get => field.Live(); set; }
    public CapsuleCollider? BackCollider { get => field.Live(); set; }

    /// <summary>The nearest level first.</summary>
    public SensorLevel[] levels = [];

    /// <summary>Metres that count as one.</summary>
    public float maxdistance = 1;
    public float distance = 2;
    public bool mute, IsReversing;

    /// <summary>Something is within reach.</summary>
    public bool colliding;

    VHC_CarControllerV3? car { get => field.Live(); set; }

    /// <summary>The level that is heard, from 0; -1 for silence.</summary>
    public int Level { get; private set; } = -1;

    protected override void OnStarted()
    {
        string mode = ModeManager.Played;
        if (Scenes.Active.Name == Constants.Menu || (Rooms.Inside ? mode != ModeManager.Parking : mode == ModeManager.Ranked)) Object.Active = false;
        car = Object.GetAbove<VHC_CarControllerV3>();
    }

    protected override void OnFrame()
    {
        if (car is not { externalController: false } own || !Rooms.Owns(own.Object)) return;
        IsReversing = own.direction < 0;
        if ((IsReversing ? BackCollider : FrontCollider) is not { } bumper) return;
        // Whoever has parked and goes wants to hear no more of it.
        distance = own.engineRunning && !ThisPlayer.IsOut ? Nearest(own, bumper) : maxdistance;
        colliding = distance < maxdistance;
        Beep(colliding && !mute && Database.Instance.Sensor ? Array.FindIndex(levels, level => level.rate > distance / maxdistance) : -1);
    }

    float Nearest(VHC_CarControllerV3 own, CapsuleCollider bumper)
    {
        Vector3 ahead = own.Object.Forward * (IsReversing ? -1 : 1), side = own.Object.Right, face = bumper.Object.Position + ahead * bumper.Radius;
        float nearest = maxdistance;
        foreach (float share in across)
            if (Physics.Ray(face + side * (share * bumper.Height / 2), ahead + side * (share * 0.35f), out var hit, nearest,
                seen, except: own.Rigid))
                nearest = hit.Distance;
        return nearest;
    }

    void Beep(int level)
    {
        if (level == Level) return;
        if (Level >= 0) levels[Level].AS.Pause();
        if (level >= 0) levels[level].AS.Resume();
        Level = level;
    }
}

/// <summary>Finds the bumpers of the car for its sensor.</summary>
public sealed class SensorConnectorForVHC : Component
{
    public bool isInitialized;

    protected override void OnFrame() => TryInitialize();

    public void TryInitialize()
    {
        if (Object.Get<SensorScript>() is not { } sensor || Object.GetAbove<VHC_CarControllerV3>()?.Object.Find("Colliders") is not { } bumpers)
            return;
        (sensor.FrontCollider, sensor.BackCollider) = (bumpers.Find("FrontCapsule(Copy)")?.Get<CapsuleCollider>(),
            bumpers.Find("BackCapsule(Copy)")?.Get<CapsuleCollider>());
        isInitialized = sensor.FrontCollider is not null && sensor.BackCollider is not null;
        if (isInitialized) Enabled = false;
    }
}
