using System.Diagnostics;

namespace Quarv.Engine;

/// <summary>Opens pages in the player's own browser, and letters in his mail program.</summary>
public static class WebPage
{
    /// <summary>Whether it is an address of the web or of a mailbox. The system would start programs for others.</summary>
    public static bool MayOpen(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https" or "mailto";

    /// <summary>False for anything else.</summary>
    public static bool Open(string address)
    {
        if (!MayOpen(address)) return false;
        try { Process.Start(new ProcessStartInfo(new Uri(address).AbsoluteUri) { UseShellExecute = true })?.Dispose(); }
        catch (Exception error)
        {
            Log.Warning($"No browser opened: {error.Message}");
            return false;
        }
        return true;
    }
}
