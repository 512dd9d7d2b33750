using Quarv.Engine;

namespace Quarv;

/// <summary>The nitro button and its bar. Sliding fast fills the tank again.</summary>
public sealed class NosController : Component
{
    /// <summary>A tank this close to full is full.</summary>
    const float AlmostFull = 1;

    /// <summary>By the car's nitro level: which part of a whole turn the full bar takes, and how large its marker gets.</summary>
    static readonly float[] tempFillImageMaxAmount = [0.2f, 0.3f, 0.4f, 0.631f], animScaleVal = [0, 0.5f, 0.75f, 1];

    public float maxFillSpeed = 0.1f;

    /// <summary>Above this drift value of the first wheel, and from this speed in km/h on, it fills.</summary>
    public float constValue = 0.12f, driftSpeedControl = 80;

    public float maxNosSize, tempMaxNosSize, driftVal;
    public int nitroLevel;

    VHC_CarControllerV3? _activeCar { get => field.Live(); set; }
    VHC_Camera? _vhcCamera { get => field.Live(); set; }
    VHC_WheelCollider? vhcWheel { get => field.Live(); set; }
    float barTemp, maxScale;

    /// <summary>The wide view of the chase camera is applied.</summary>
    bool isActive;

    /// <summary>A car without the upgrade has neither button nor bar.</summary>
    public bool IsFitted => nitroLevel > 0 && _activeCar is not null;
    public bool IsOn => _activeCar is { useNos: true };

    /// <summary>Part of a whole turn that the bar takes now, and could take.</summary>
    public float Fill => barTemp;
    public float FullBar => tempFillImageMaxAmount[nitroLevel];

    /// <summary>Of the marker at the bar's end.</summary>
    public float Scale { get; private set; }

    /// <summary>0 to 1.</summary>
    public float Tank => _activeCar is { } car && tempMaxNosSize > 0 ? Math.Clamp(car.nosAmount / tempMaxNosSize, 0, 1) : 0;

    protected override void OnCreated() => VHC_SceneManager.carSpawned += GetReferences;
    protected override void OnDestroyed() => VHC_SceneManager.carSpawned -= GetReferences;

    public void GetReferences(VHC_CarControllerV3 car)
    {
        _activeCar = car;
        car.nosController = this;
        SetNosBarUI();
    }

    public void SetNosBarUI()
    {
        if (_activeCar is not { } car) return;
        vhcWheel = car.allWheelColliders.FirstOrDefault();
        nitroLevel = Math.Clamp(car.Object.Get<CarCustomizationPerformance>()?.carCurrentNitroLvl ?? 0, 0, tempFillImageMaxAmount.Length - 1);
        if (nitroLevel == 0) return;
        // A new car starts full.
        maxNosSize = tempMaxNosSize = car.nosAmount = car.maxNosSize;
        maxScale = Scale = animScaleVal[nitroLevel];
        UpdateNosBarFill(FullBar, setup: true);
    }

    public void EnableDisableNos()
    {
        if (_activeCar is not { } car || nitroLevel == 0) return;
        if (car.useNos) DisableNos();
        else if (car.nosAmount >= 0) car.useNos = true;
        else Log.Error("[NOS] Not enough nos!");
    }

    public void DisableNos()
    {
        NosCameraController(false);
        _activeCar?.useNos = false;
    }

    public void FillNos()
    {
        if (_activeCar is not { } car) return;
        car.nosAmount = car.maxNosSize;
        UpdateNosBarFill(car.nosAmount, setup: false);
    }

    public void OnNosValueDecreased(float nosAmount)
    {
        UpdateNosBarFill(nosAmount, setup: false);
        NosCameraController(true);
    }

    /// <summary>The chase views widen while nitro burns.</summary>
    public void NosCameraController(bool state)
    {
        if (!state) isActive = false;
        _vhcCamera ??= VHC_SceneManager.Instance?.activePlayerCamera;
        int view = Database.Instance.CurrentCamera;
        if (isActive || view is not (0 or 1) || _vhcCamera is not { } camera) return;
        camera.TPSMaximumFOV = (view, state) switch { (0, true) => 45, (0, false) => 27, (_, true) => 90, _ => 50 };
        isActive = state;
    }

    /// <param name="setup">The amount is the part of a turn itself.</param>
    public void UpdateNosBarFill(float currentAmount, bool setup)
    {
        float fill = setup ? currentAmount : tempMaxNosSize > 0 ? FullBar * Math.Clamp(currentAmount / tempMaxNosSize, 0, 1) : 0;
        if (fill != barTemp) Scale = 0.5f + fill * (maxScale - 0.5f) / FullBar;
        barTemp = fill;
    }

    public bool IsDrifting()
    {
        if (nitroLevel == 0 || _activeCar is not { useNos: false, direction: 1 } car || tempMaxNosSize - car.nosAmount <= AlmostFull) return false;
        driftVal = vhcWheel?.driftValue ?? 0;
        return driftVal > constValue && car.speed >= driftSpeedControl;
    }

    protected override void OnLateFrame()
    {
        if (!IsDrifting() || _activeCar is not { } car) return;
        car.nosAmount = float.Lerp(car.nosAmount, tempMaxNosSize, Math.Clamp(maxFillSpeed * Clock.Delta, 0, 1));
        UpdateNosBarFill(car.nosAmount, setup: false);
    }
}
