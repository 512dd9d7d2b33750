namespace Quarv;

/// The player's account on this machine.
public static class ServisKontrol
{
    public static bool SignedInAnyNetwork => false;
}
