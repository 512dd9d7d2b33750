namespace Quarv;

/// The player's account on this machine.
public static class ServisKontrol
{
    /// Another account than the saved one has just signed in.
    public static bool newAccountLogin { get; set; }

    public static bool SignedInAnyNetwork => false;
}
