using Quarv.Managers;

namespace Quarv;

/// <summary>Changes gold into cash.</summary>
public static class IAPCashProccess
{
    static readonly Dictionary<string, (int Gold, int Cash)> packs = new()
    {
        ["cash1"] = (1000, 150_000), ["cash2"] = (2250, 375_000), ["cash3"] = (3500, 650_000), ["cash4"] = (5500, 1_000_000),
    };

    public static int CashOf(string pack) => packs[pack].Cash;

    /// <returns>False when there is too little gold, or no such pack.</returns>
    public static bool CashPack(string processItem)
    {
        if (!packs.TryGetValue(processItem, out var pack) || !CarPurchasePanelInfo.CanPay(pack.Gold, true)) return false;
        Database.Instance.Gold -= pack.Gold;
        Database.Instance.Cash += pack.Cash;
        Database.Instance.Save(true);
        PlayerManager.SaveUserData();
        return true;
    }
}
