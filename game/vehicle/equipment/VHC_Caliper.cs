using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Turns a brake caliper with the steering of its wheel.</summary>
public sealed class VHC_Caliper : Component
{
    const float SetUpAfter = 3;

    /// <summary>Their calipers do not sit in the middle of the wheel.</summary>
    static readonly string[] offCentre = ["mercedesx", "subaru_special", "ram", "newrmcar", "new24car", "newrmcar37", "newrmcar12"];

    public VHC_WheelCollider? wheelCollider { get => field.Live(); set; }

    SceneObject? _newPivot { get => field.Live(); set; }
    Quaternion _defLocalRotation;

    protected override void OnStarted()
    {
        if (wheelCollider is null)
        {
            Enabled = false;
            Log.Error("VHCWheel Collider yok");
            return;
        }
        if (!offCentre.Contains(Object.Root.Name.Replace("(Copy)", ""))) Object.LocalPosition = Object.LocalPosition with { X = 0, Z = 0 };
        Object.Layer = 0;
        Run(SetUp);
    }

    async Routine SetUp()
    {
        await Wait.RealSeconds(SetUpAfter);
        if (wheelCollider is not { } wheel) return;
        var pivot = wheel.Object.AddChild("Pivot_" + Object.Name);
        if ((Object.Name.Contains("FL") || Object.Name.Contains("FR")) && !SpecialStates.CheckNames(Object.Root.Name))
            pivot.LocalRotation = Euler.ToRotation(new(0, -30, 0));
        Object.MoveTo(pivot);
        (_newPivot, _defLocalRotation) = (pivot, pivot.LocalRotation);
    }

    protected override void OnFrame()
    {
        if (_newPivot is { } pivot && wheelCollider is { } wheel)
            pivot.LocalRotation = _defLocalRotation * Quaternion.CreateFromAxisAngle(Vector3.UnitY, wheel.wheelCollider.SteerAngle * MathF.PI / 180);
    }
}

/// <summary>Tuned cars, told by a part of their names.</summary>
public static class SpecialStates
{
    static readonly string[] spec = ["venom", "special", "s15", "lc500_tun", "sky_tun"];

    public static bool CheckNames(string carName) => spec.Any(carName.Contains);
}
