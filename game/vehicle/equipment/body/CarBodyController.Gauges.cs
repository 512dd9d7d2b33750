using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class CarBodyController
{
    /// <summary>How strongly dials shine: with the lights on, as on one car with weak lamps, and without lights.</summary>
    const float Lit = 1, Weak = 0.5f, Dark = 0.23f, Full = 1.7f;

    /// <summary>What is left of it while the engine is off.</summary>
    const float Off = 0.43f;

    /// <summary>The dials: whose material they are, and which.</summary>
    public Visible? gauges { get => field.Live(); set; }
    public int gaugeRow;

    float shown = -1;

    public bool LightState() => m_R is { } car && (car.lowBeamHeadLightsOn || car.highBeamHeadLightsOn);

    public void ChangeMaterial()
    {
        float shine = ColorChange(LightState()) * (m_R is { engineRunning: true } ? 1 : Off);
        if (shine == shown || gauges?.Finishes is not { } finishes) return;
        finishes.Glow(gaugeRow, new Vector3((shown = shine) * Full));
    }

    public float ColorChange(bool lights) => !lights ? Dark : _carName == "300c" ? Weak : Lit;
}

/// <summary>On the needles of a car's own gauges.</summary>
public abstract class DashNeedle : Component
{
    /// <summary>Their needles were made at full height.</summary>
    static readonly string[] sCar = ["m4", "m4_special", "escalade", "chiron", "divo", "voiture", "cls", "cadillac"];

    public bool carBool;

    protected override void OnCreated()
    {
        carBool = sCar.Contains(Database.Instance.CurrentCar);
        if (!carBool) Object.LocalScale *= new Vector3(1, 2, 1);
    }
}

/// <summary>How many units turn the needle by a degree.</summary>
public sealed class DashBaglantiRPM : DashNeedle
{
    public float RPMGostergeHassasiyet = 50;
}

public sealed class DashBaglantiKMH : DashNeedle
{
    public float KMHGostergeHassasiyet = 50;
}
