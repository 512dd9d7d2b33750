using Quarv.Engine;

namespace Quarv;

/// <summary>The driving panel: hands what is pressed on it to the player's car in every frame.</summary>
public sealed partial class VHC_MobileButtons : Component
{
    const string MainMenu = "0-ASIL MENU";

    /// <summary>They come with a light bar.</summary>
    public static readonly IReadOnlyList<string> sirenCars = ["police_mustang", "fire_merso", "ambulance_transit"],
        trackScenes = ["offroad_desert", "OffroadTrack_02", "OffroadTrack_01"];

    /// <summary>The panel that is shown.</summary>
    public static VHC_MobileButtons? Current { get => field.Live(); private set; }

    public TouchButton? gasButton { get => field.Live(); set; }
    public TouchButton? gradialGasButton { get => field.Live(); set; }
    public TouchButton? brakeButton { get => field.Live(); set; }
    public TouchButton? gradialBrakeButton { get => field.Live(); set; }
    public TouchButton? leftButton { get => field.Live(); set; }
    public TouchButton? rightButton { get => field.Live(); set; }
    public VHC_UISteeringWheelController? steeringWheel { get => field.Live(); set; }
    public TouchButton? handbrakeButton { get => field.Live(); set; }
    public TouchButton? NOSButton { get => field.Live(); set; }
    public SceneObject? drag { get => field.Live(); set; }
    public SceneObject? gearButton { get => field.Live(); set; }
    public SceneObject? sirenObj { get => field.Live(); set; }

    public int SavedControl = 3;
    public float gasInput, brakeInput, leftInput, rightInput, steeringWheelInput, handbrakeInput, gyroInput;
    public float NOSInput = 1;
    int fedAt = -1;

    static VHC_Settings Settings => VHC_Settings.Instance;

    protected override void OnEnabled() => Current = this;

    protected override void OnStarted()
    {
        CarSirenControl();
        if (Settings.controllerType != VHC_Settings.ControllerType.Mobile)
        {
            HideAll();
            return;
        }
        state = !Rooms.Inside;
        if (!Rooms.Inside)
        {
            Settings.dontUseSkidmarks = trackScenes.Contains(Scenes.Active.Name);
            Settings.dontUseAnyParticleEffects = false;
        }
        SavedControl = Prefstore.GetInt("SavedControl", 3);
        Log.Info($"Saved Controls are = {SavedControl}");
        ChangeController(SavedControl);
    }

    void HideAll()
    {
        foreach (var control in (ReadOnlySpan<Component?>)[gasButton, gradialGasButton, gradialBrakeButton, leftButton, rightButton,
            brakeButton, steeringWheel, handbrakeButton, NOSButton])
            if (control is not null) control.Object.Active = false;
        foreach (var place in (ReadOnlySpan<SceneObject?>)[drag, gearButton])
            if (place is not null) place.Active = false;
        Enabled = false;
    }

    public void ChangeController(int index)
    {
        if (ThisPlayer.IsHeldInCar)
        {
            Log.Info("Yarış esnasında kontrol değiştirilemez!");
            return;
        }
        if (index is < 0 or > 2) return;
        Settings.mobileController = (VHC_Settings.MobileController)index;
        Prefstore.SetInt("SavedControl", index);
        Log.Info($"Saved Controls are set to -> {index}");
    }

    /// <summary>Once a frame; the car asks for it first, so that it never drives with the inputs of the last frame.</summary>
    public void FeedInputs()
    {
        if (fedAt == Clock.Frame || !Enabled) return;
        fedAt = Clock.Frame;
        ShowScheme();
        foreach (var button in (ReadOnlySpan<TouchButton?>)[gasButton, gradialGasButton, brakeButton, gradialBrakeButton, leftButton, rightButton, handbrakeButton, NOSButton])
            button?.Follow();
        steeringWheel?.Follow();
        (gasInput, brakeInput) = (GetInput(gasButton) + GetInput(gradialGasButton), GetInput(brakeButton) + GetInput(gradialBrakeButton));
        (leftInput, rightInput, handbrakeInput) = (GetInput(leftButton), GetInput(rightButton), GetInput(handbrakeButton));
        NOSInput = Math.Clamp(GetInput(NOSButton) * 2.5f, 1, 2.5f);
        if (brakeInput > 0.1f) gradialGasButton?.Release();
        if (steeringWheel is { } wheel) steeringWheelInput = wheel.input;
        if (ThisPlayer.Car is not { } car) return;
        (car.gasInput, car.brakeInput, car.handbrakeInput, car.boostInput) = (gasInput, brakeInput, handbrakeInput, NOSInput);
        car.steerInput = gyroInput + steeringWheelInput + (rightInput - leftInput);
        // In a ride with others each car sounds its own horn.
        if (state || !Rooms.Inside && car.Object != activeCar) HornSetUp();
    }

    protected override void OnFrame() => FeedInputs();

    static void Show(Component? control, bool shown)
    {
        if (control is not null && control.Object.Active != shown) control.Object.Active = shown;
    }

    void ShowScheme()
    {
        var scheme = Settings.mobileController;
        // There is no tilt to read on a desk; the scheme steers by keys alone.
        gyroInput = scheme != VHC_Settings.MobileController.Gyro ? 0 : VHC_UISteeringWheelController.Turned(gyroInput,
            Math.Clamp(DrivingKeys.Axis(Settings.horizontalInput) * 0.5f * Settings.gyroSensitivity, -1, 1), ThisPlayer.Car?.speed ?? 0, Clock.FrameDelta);
        bool arranges = UIPropertiesSystem.IsOpen;
        Show(steeringWheel, arranges || scheme == VHC_Settings.MobileController.SteeringWheel);
        Show(leftButton, arranges || scheme == VHC_Settings.MobileController.TouchScreen);
        Show(rightButton, arranges || scheme == VHC_Settings.MobileController.TouchScreen);
    }

    public static float GetInput(TouchButton? button) => button?.input ?? 0;

    public void ChangeCamera()
    {
        if (!RacingManager.IsCounting && PhotoModeSystem.Instance is not { isPhotoMode: true }) VHC_SceneManager.Instance?.activePlayerCamera?.ChangeCamera();
    }

    public void CarSirenControl()
    {
        if (Scenes.Active.Name == MainMenu)
        {
            // A car that is only tried has what it comes with.
            sirenObj?.Active = sirenCars.Contains(GarageManager.Instance?.SelectedCar ?? "");
            return;
        }
        mostUsedCar.mostUsedCarCounterIncrement();
        if (sirenObj is not { } panel) return;
        string car = Database.Instance.CurrentCar;
        panel.Active = sirenCars.Contains(car) || Database.Instance.CarCustomizationInfos.GetValueOrDefault(car) is { carPoliceLight: >= 0 };
    }
}
