using System.Globalization;
using Quarv.Engine;

namespace Quarv;

/// <summary>Log lines that name the type they come from. Those of a type are written only after it was added.</summary>
public static class GDebug
{
    const int DEFAULT_SIZE = 12;
    static readonly List<string> m_objects = [];

    public static bool IsEnabled { get; set; } = true;
    public static int FontSize { get; set; } = DEFAULT_SIZE;

    public static void Add(object obj)
    {
        if (!m_objects.Contains(NameOf(obj))) m_objects.Add(NameOf(obj));
    }

    public static void Remove(object obj) => m_objects.Remove(NameOf(obj));

    public static void Log(object obj, object? message) => Write(LogLevel.Info, $"{message}", obj);
    public static void LogWarning(object obj, object? message) => Write(LogLevel.Warning, $"{message}", obj);
    public static void LogError(object obj, object? message) => Write(LogLevel.Error, $"{message}", obj);
    public static void LogBold(object obj, object? message) => Write(LogLevel.Info, $"<b>{message}</b>", obj);
    public static void LogItalic(object obj, object? message) => Write(LogLevel.Info, $"<i>{message}</i>", obj);
    public static void LogColor(object obj, object? message, string color) => Write(LogLevel.Info, $"<color={color}>{message}</color>", obj);

    public static void Log(object? message) => Write(LogLevel.Info, $"{message}");
    public static void LogWarning(object? message) => Write(LogLevel.Warning, $"{message}");
    public static void LogError(object? message) => Write(LogLevel.Error, $"{message}");
    public static void LogBold(object? message) => Write(LogLevel.Info, $"<b>{message}</b>");
    public static void LogItalic(object? message) => Write(LogLevel.Info, $"<i>{message}</i>");
    public static void LogColor(object? message, string color) => Write(LogLevel.Info, $"<color={color}>{message}</color>");

    public static void LogFormat(string format, params object?[] args) => Pass(LogLevel.Info, format, args);
    public static void LogWarningFormat(string format, params object?[] args) => Pass(LogLevel.Warning, format, args);
    public static void LogErrorFormat(string format, params object?[] args) => Pass(LogLevel.Error, format, args);
    public static void LogException(Exception exception) => Pass(LogLevel.Exception, "{0}", exception);

    static string NameOf(object obj) => obj.GetType().FullName!;

    static void Write(LogLevel level, string line, object obj)
    {
        if (m_objects.Contains(NameOf(obj))) Write(level, $"[{NameOf(obj)}]: {line}");
    }

    static void Write(LogLevel level, string line)
    {
        if (!IsEnabled) return;
        Engine.Log.Write(level, (FontSize == DEFAULT_SIZE ? line : $"<size={FontSize}>{line}</size>") + "\n");
    }

    static void Pass(LogLevel level, string format, params object?[] args)
    {
        if (IsEnabled) Engine.Log.Write(level, string.Format(CultureInfo.InvariantCulture, format, args));
    }
}
