using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Lamps that rise out of the hood with either beam.</summary>
public sealed class CarFrontLightAnim : Component
{
    public Vector3 onEuler = new(-55, 0, -3.662f);
    public float speed = 12, angleEpsilonDeg = 0.05f;

    VHC_CarControllerV3 _carController = null!;
    Quaternion _initial, _on, _target;
    bool _initialized, _lastOnState, turns;

    protected override void OnCreated()
    {
        _carController = Object.GetAbove<VHC_CarControllerV3>()!;
        _on = Euler.ToRotation(onEuler);
        ReCaptureInitial();
        _target = _initial;
    }

    /// <summary>The lamps are closed as they stand now.</summary>
    public void ReCaptureInitial() => _initial = Object.LocalRotation;

    public void SetOnEuler(float x, float y, float z) => _on = Euler.ToRotation(onEuler = new(x, y, z));

    protected override void OnLateFrame()
    {
        bool lights = _carController.lowBeamHeadLightsOn || _carController.highBeamHeadLightsOn;
        if (!_initialized || lights != _lastOnState)
        {
            (_initialized, _lastOnState) = (true, lights);
            SetRotated(lights);
        }
        if (turns) Turn();
    }

    public void SetRotated(bool on) => (_target, turns) = (on ? _on : _initial, true);

    void Turn()
    {
        float dot = MathF.Abs(Quaternion.Dot(Object.LocalRotation, _target)),
            away = dot > 0.999999f ? 0 : 2 * MathF.Acos(MathF.Min(dot, 1)) * 180 / MathF.PI;
        turns = away > angleEpsilonDeg;
        Object.LocalRotation = turns ? Quaternion.Slerp(Object.LocalRotation, _target, 1 - MathF.Exp(-speed * Clock.Delta)) : _target;
    }
}
