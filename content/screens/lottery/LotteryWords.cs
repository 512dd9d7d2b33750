using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>How prizes are called and shown.</summary>
static class LotteryWords
{
    public static Phrase NameOf(RewardDataAsset prize) => prize.rewardType switch
    {
        LotteryRewardType.Cash => (Phrase)$"{prize.quantity:N0} cash",
        LotteryRewardType.Gold => $"{prize.quantity:N0} gold",
        LotteryRewardType.Jeton => $"{prize.quantity:N0} tokens",
        _ => prize.description,
    };

    public static bool IsThing(RewardDataAsset prize) => prize.maxEarningCount > 0;

    /// <summary>Three sounds for three ranks.</summary>
    public static int RankOf(RewardDataAsset prize) => prize.rewardType == LotteryRewardType.Car ? 2 : prize.propability <= 3 ? 1 : 0;

    public static void Cheer(int rank) => Sound.Play(Assets.Load<Clip>($"Sounds/lottery/prize {rank}"));

    public static Phrase WhereOf(RewardDataAsset prize) => prize.rewardType switch
    {
        LotteryRewardType.Cash or LotteryRewardType.Gold => "It is on your account",
        LotteryRewardType.Jeton => "Spend them in the token shop",
        LotteryRewardType.Car => "It stands in your garage",
        LotteryRewardType.AllParticle => "One for each part of your car, in the workshop",
        LotteryRewardType.GarageWallpaper => "It costs nothing now: in your garage, under walls",
        LotteryRewardType.PilotXCustomization => "It costs nothing now: in the wardrobe",
        _ => "It costs nothing now: in the workshop, for every car",
    };

    static Artwork? ArtOf(RewardDataAsset prize)
    {
        string name = prize.rewardName, number = name[(name.IndexOf('_') + 1)..];
        return prize.rewardType switch
        {
            LotteryRewardType.Cash => GiftPictures.Of(PassGiftType.cash, ""),
            LotteryRewardType.Gold => GiftPictures.Of(PassGiftType.gold, ""),
            LotteryRewardType.Jeton => GiftPictures.Sign(Icons.Token, 0xFF7AA2),
            LotteryRewardType.Decal => GiftPictures.Of(PassGiftType.sticker, name),
            LotteryRewardType.JantRing => GiftPictures.Of(PassGiftType.ring, number),
            LotteryRewardType.Wrap => GiftPictures.Of(PassGiftType.carwrap, number),
            LotteryRewardType.Horn => GiftPictures.Of(PassGiftType.horn, number),
            LotteryRewardType.GarageWallpaper => GiftPictures.Of(PassGiftType.garagewallpaper, name),
            LotteryRewardType.Car => GiftPictures.Of(PassGiftType.car, name),
            LotteryRewardType.PilotXCustomization => CharacterManager.customizationCharacterNames.Concat(QVCharacterCustomizationManager.Characters)
                .SelectMany(ClothingItem.Of).FirstOrDefault(item => item.Id == name) is { } piece ? WardrobePictures.Of(piece) : null,
            _ => GiftPictures.Of(PassGiftType.particle, ""),
        };
    }

    /// <summary>As large as its place allows.</summary>
    public static Widget Picture(RewardDataAsset prize) => new Fitted(ArtOf(prize), prize.rewardType switch
    {
        LotteryRewardType.Car or LotteryRewardType.Wrap => 16 / 9f,
        LotteryRewardType.PilotXCustomization => 1.43f,
        LotteryRewardType.GarageWallpaper => 1.3f,
        _ => 1,
    });

    /// <param name="shape">Width for each unit of height.</param>
    sealed class Fitted : Widget
    {
        readonly float shape;

        public Fitted(Artwork? art, float shape) : base(new ImageBox(art, 0, 0) { Meanwhile = Icons.Gift }) => this.shape = shape;

        protected override Vector2 Measure(Vector2 room) => Vector2.Zero;

        protected override void Arrange(Box box)
        {
            float high = MathF.Min(box.H, box.W / shape);
            foreach (var part in Parts) part.Place(box.Middle(high * shape, high));
        }
    }
}
