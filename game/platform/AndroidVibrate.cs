namespace Quarv;

/// <summary>A desktop machine does not shake: the calls end here.</summary>
public static class AndroidVibrate
{
    public static void Vibrate(long milliseconds) { }
    public static void Vibrate(long[] pattern, int repeat) { }
    public static void Vibrate() { }
    public static void Cancel() { }
    public static bool HasVibration() => true;
    public static bool isAndroid() => true;
}
