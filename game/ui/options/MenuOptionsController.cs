namespace Quarv;

/// <summary>How one steers, accelerates and brakes. Each choice is stored at once.</summary>
public sealed class MenuOptionsController
{
    internal const string Steering = "SavedControl";

    /// <summary>0 for arrows, 1 for keys alone, 2 for the wheel.</summary>
    public int controllerType { get; private set; }

    /// <summary>0 slides and keeps its place, 1 springs back.</summary>
    public int gasType { get; private set; }
    public int brakeType { get; private set; }

    static Database Save => Database.Instance;

    public void StartControl()
    {
        (controllerType, gasType, brakeType) = (Stored, Save.GasType, Save.BrakeType);
        SaveController();
    }

    /// <summary>In a race the controls stay as they are.</summary>
    public void UpdateUIController(int type)
    {
        if (VHC_MobileButtons.Current is { } panel) panel.ChangeController(type);
        else Prefstore.SetInt(Steering, type);
        controllerType = Stored;
        SaveController();
    }

    public void UpdateUIGasController(int type)
    {
        gasType = type;
        SaveGasType();
    }

    public void UpdateUIBrakeController(int type)
    {
        brakeType = type;
        SaveBrakeType();
    }

    public void SaveController() => Save.ControllerType = controllerType;
    public void SaveGasType() => Save.GasType = gasType;
    public void SaveBrakeType() => Save.BrakeType = brakeType;

    static int Stored => Prefstore.GetInt(Steering, 2);
}
