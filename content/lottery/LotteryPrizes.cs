using static Quarv.LotteryRewardType;

namespace Quarv.Content;

/// <summary>All that the lottery gives, and what its shop asks for it. By this list tiles of other shops show that a thing can be won.</summary>
static class LotteryPrizes
{
    /// <summary>Weight of a thing, which comes once.</summary>
    const float Thing = 1.5f;

    public static readonly IReadOnlyList<RewardDataAsset> All = Numbered(
        new("Cash_2000", Cash, "Cash", 22, 2000),
        new("Wrap_32", Wrap, "Dragon wrap", Thing, 1, 1),
        new("Gold_10", Gold, "Gold", 14, 10),
        new("Jeton_5", Jeton, "Tokens", 14, 5),

        new("JantRing_7", JantRing, "Gold studs for rims", Thing, 1, 1),
        new("Cash_5000", Cash, "Cash", 12, 5000),
        new("AllParticle_1", AllParticle, "Upgrade parts", 10),
        new("Character_Body_ID11", PilotXCustomization, "Bram's Hawaii shirt", Thing, 1, 1),

        new("Gold_30", Gold, "Gold", 6, 30),
        new("Horn_8", Horn, "Ahooga horn", Thing, 1, 1),
        new("Cash_15000", Cash, "Cash", 3, 15_000),
        new("beton_38", GarageWallpaper, "Wall of dunes", Thing, 1, 1),
        new("Jeton_15", Jeton, "Tokens", 6, 15),
        new("Goriller/71", LotteryRewardType.Decal, "Shark sticker", Thing, 1, 1),
        new("Gold_100", Gold, "Gold", 1, 100),

        new("newrmcar21", Car, "Zaffiro Perla Nera", 0.1f, 1, 1));

    public static readonly IReadOnlyList<LotteryStoreItem> ForTokens =
    [
        new("newrmcar21", 1500, 1), new("Wrap_32", 150, 1), new("Character_Body_ID11", 120, 1), new("Goriller/71", 100, 1),
        new("beton_38", 100, 1), new("Horn_8", 80, 1), new("JantRing_7", 60, 1), new("AllParticle_1", 60),
    ];

    static RewardDataAsset[] Numbered(params RewardDataAsset[] prizes) => [.. prizes.Select((prize, i) => prize with { index = i })];

    public static void Fill() => (LotteryController.rewards, StoreController.availableItems) = (All, ForTokens);
}
