using System.Diagnostics;

namespace Quarv.Engine;

/// Opens pages in the player's own browser.
public static class WebPage
{
    /// False for anything but a web address.
    public static bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https")) return false;
        try { Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose(); }
        catch (Exception error)
        {
            Log.Warning($"No browser opened: {error.Message}");
            return false;
        }
        return true;
    }
}
