using Quarv.Engine;

namespace Quarv;

/// <summary>Lets bright things shine over their edges in the picture of the camera on its object.</summary>
public sealed class BloomController : Component
{
    internal const string Key = "Bloom";

    public static bool isRunning => Prefstore.GetInt(Key, 1) == 1;

    public static void BloomState()
    {
        Prefstore.SetInt(Key, isRunning ? 0 : 1);
        foreach (var camera in Scenes.FindAll<BloomController>(hiddenToo: true)) camera.Apply();
    }

    protected override void OnEnabled() => Apply();

    void Apply() => Object.Get<Camera>()?.Glow = isRunning ? 1 : 0;
}

/// <summary>What every camera wears that a player looks through.</summary>
public static class PlayerLens
{
    public static void AddTo(SceneObject eye)
    {
        eye.Add(new CameraColorGrading());
        eye.Add(new BloomController());
    }
}
