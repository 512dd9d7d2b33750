using Quarv.Engine;

namespace Quarv;

/// <summary>Water on the window before the driver. Whoever follows the car looks through no glass.</summary>
public sealed class RealisticRainDrop : Component
{
    const string Key = "RainDrops";
    const float Comes = 0.5f, Dries = 0.18f, Spray = 0.6f, Fast = 130;

    readonly WetGlass lens = new() { Enabled = false };

    float speed;

    /// <summary>Whether the player wants to see any.</summary>
    public static bool IsWanted
    {
        get => Prefstore.GetInt(Key, 1) == 1;
        set => Prefstore.SetInt(Key, value ? 1 : 0);
    }

    static VHC_Camera? View => VHC_SceneManager.Instance?.activePlayerCamera;

    /// <summary>Rain or slush, and of slush only what the wheels throw up.</summary>
    float Wanted => MathF.Max(RainController.Instance?.Falls ?? 0, WetRoads.Slush * Spray * speed);

    protected override void OnCreated() => Object.Add(lens);
    protected override void OnDisabled() => lens.Enabled = false;

    protected override void OnFrame()
    {
        speed = View is { } view ? Math.Clamp(MathF.Abs(view._playerSpeed) / Fast, 0, 1) : 0;
        bool looks = View is { cameraMode: CameraMode.FPS };
        float wanted = looks ? Wanted : 0;
        lens.Amount = looks ? lens.Amount + Math.Clamp(wanted - lens.Amount, -Dries * Clock.Delta, Comes * Clock.Delta) : 0;
        lens.Enabled = lens.Amount > 0.01f;
        if (!lens.Enabled) return;
        lens.Flow(speed, Clock.Delta);
    }
}
