using System.Diagnostics;

namespace Quarv.Engine;

/// Opens pages in the player's own browser, and letters in his mail program.
public static class WebPage
{
    /// Whether it is an address of the web or of a mailbox. The system would start programs for others.
    public static bool MayOpen(string address) => Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https" or "mailto";

    /// False for anything else.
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
