using Quarv.Engine;

namespace Quarv;

/// <summary>A desk does not shake: one hears a soft, very low hum for as long, and never two at once.</summary>
public static class VibrationSystem
{
    static Voice? hum;

    public static bool HasVibration() => true;

    /// <summary>Not where others drive, and not for those who have switched it off.</summary>
    public static void Vibrate(long milliseconds)
    {
        if (Database.Instance.VibrationPermission != 1 || Rooms.Inside) return;
        Cancel();
        hum = Sound.Mixer.Play(new Hum(milliseconds / 1000f), Sound.Mixer.Effects);
    }

    public static void Cancel()
    {
        hum?.Stop();
        hum = null;
    }
}
