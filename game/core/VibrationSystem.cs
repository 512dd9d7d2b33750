namespace Quarv;

/// <summary>Phones shake; a desk does not.</summary>
public static class VibrationSystem
{
    public static bool HasVibration() => true;
    public static void Vibrate(long milliseconds) { }
}
