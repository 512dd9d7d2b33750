using Quarv.Engine;

namespace Quarv;

/// <summary>A camera of the car that looks back. The driving panel shows its picture the other way round.</summary>
public sealed class VHC_Mirror : Component
{
    static readonly string[] without = ["0-MENU", "tutorial"];

    public Camera cam = null!;
    public VHC_CarControllerV3 carController = null!;

    protected override void OnCreated()
    {
        (cam, carController) = (Object.Get<Camera>()!, Object.GetAbove<VHC_CarControllerV3>()!);
        if (CameraFilterSystem.Instance is not null) Object.Add(new CameraColorGrading());
    }

    protected override void OnStarted()
    {
        if (without.Contains(Scenes.Active.Name)) Object.Active = false;
    }

    protected override void OnFrame()
    {
        if (cam.Enabled != carController.canControl) cam.Enabled = carController.canControl;
    }
}
