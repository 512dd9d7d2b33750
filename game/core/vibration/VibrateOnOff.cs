using Quarv.Engine;

namespace Quarv;

/// <summary>Lets the game rumble or not, and may show which by two pictures.</summary>
public sealed class VibrateOnOff : Component
{
    public SceneObject? VibrateImg { get => field.Live(); set; }
    public SceneObject? NoVibrateImg { get => field.Live(); set; }

    protected override void OnStarted() => Show(Database.Instance.VibrationPermission == 1);

    public void Vibrate() => Set(1);
    public void NoVibrate() => Set(0);

    void Set(int permission)
    {
        Database.Instance.VibrationPermission = permission;
        Show(permission == 1);
    }

    void Show(bool on)
    {
        VibrateImg?.Active = on;
        NoVibrateImg?.Active = !on;
    }
}
