namespace Quarv;

public static class AppVersion
{
    public static string Text { get; set; } = typeof(AppVersion).Assembly.GetName().Version?.ToString(3) ?? "";

    /// <summary>Version 1.2.3 counts as 123; 0 when it cannot be read.</summary>
    public static int Number => int.TryParse(Text.Replace(".", ""), out int number) ? number : 0;
}
