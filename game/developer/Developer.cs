namespace Quarv;

/// <summary>Whether whoever plays builds the game, too. For all others nothing exists that gives things, wipes a save or looks into it.</summary>
public static class Developer
{
    public static bool IsOn { get; set; }

    /// <summary>Begins the names of the commands that open panels.</summary>
    public static string Prefix => Setting("QUARV_CONSOLE_CODE", "804261qk");

    /// <summary>Opens what gives and takes.</summary>
    public static string Code => Setting("QUARV_PANEL_CODE", "408261Qx_panel");

    static string Setting(string name, string usual) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : usual;
}
