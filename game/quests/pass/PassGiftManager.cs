using Quarv.Engine;

namespace Quarv;

/// <summary>Brings what was claimed to where it belongs. Gift and mark are one save.</summary>
public static class PassGiftManager
{
    /// <summary>In place of a thing that he has already.</summary>
    public const int GoldForThing = 50;

    /// <summary>A wrap came.</summary>
    public static Signal WrapGiftClaimed = new();

    public static PassClaim ClaimGift(PassGiftBaseInfo giftInfos, bool isGoldPass)
    {
        var gift = PassBaseInfos.RefreshGifts(giftInfos.no, isGoldPass) ?? giftInfos;
        if (PassThings.Find(gift) is not { } thing)
        {
            Log.Warning($"The season pass gives something unknown: kind {gift.GiftType}");
            return PassClaim.Unknown;
        }
        bool isHis = thing.IsHis();
        var save = Database.Instance;
        Mark(save, gift.giftId, isGoldPass);
        if (isHis) save.Gold += gift.GiftType == PassGiftType.car ? Objects.Hediye.GoldForCar : GoldForThing;
        else thing.Give();
        ServerRewards.ClaimPassGift(gift.giftId, isGoldPass);
        save.Save(true);
        if (!isHis) thing.Show?.Invoke();
        DQManager.DailyQuestSubEventInvoke(DQSub.ClaimPassGift, 1);
        PassBaseInfos.Tell();
        return isHis ? PassClaim.Paid : PassClaim.Given;
    }

    static void Mark(Database save, string giftId, bool isGold)
    {
        var all = isGold ? save.VxRedeemedGoldGifts : save.VxRedeemedNormalGifts;
        if (!all.TryGetValue(PassBaseInfos.Season, out var claimed)) all[PassBaseInfos.Season] = claimed = [];
        claimed.Add(giftId);
        if (isGold) save.VxRedeemedGoldGifts = all;
        else save.VxRedeemedNormalGifts = all;
    }

    /// <summary>One can hear a horn before it is his.</summary>
    public static void PlayHorn(string hornName)
    {
        if (int.TryParse(hornName, out int horn) && Horns.ElementAtOrDefault(horn) is { } clip) Sound.Play(Assets.Load<Clip>(clip));
    }

    /// <summary>Sounds of the workshop's horns, by number.</summary>
    public static IReadOnlyList<string> Horns { get; set; } = [];

    public static void GiveParticleGift(string particleType)
    {
        var save = Database.Instance;
        int all = particleType switch { "all" => 1, "allx2" => 2, _ => 0 };
        if (all > 0 || particleType == "break") save.CarBrakeParticle += Math.Max(all, 1);
        if (all > 0 || particleType == "power") save.CarPowerParticle += Math.Max(all, 1);
        if (all > 0 || particleType == "grip") save.CarGripParticle += Math.Max(all, 1);
        save.CarNitroParticle += all;
    }
}
