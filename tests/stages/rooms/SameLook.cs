namespace Quarv.Stages;

/// <summary>Two players have made their cars alike. In each of the two windows both look the same.</summary>
sealed class SameLook : TwoCars
{
    protected override string Friend => "same-look-friend";

    public override void Open()
    {
        Equip = Wear;
        base.Open();
    }

    internal static void Wear()
    {
        var save = Database.Instance;
        var records = save.CarCustomizationInfos;
        records[Database.StarterCar] = new()
        {
            carName = Database.StarterCar, carBodyColor = [0.95f, 0.75f, 0.1f, 1, 0], currentWrap = 8, currentCarJant = 12, currentCarRing = 2, currentCarSpoiler = 3,
            currentCarRoof = 7, carCurrentPlateName = "SAME-1", carFrontSuspension = 0.3f, carRearSuspension = 0.3f, carNeonIndex = 1, carNeonColor = [1, 0.2f, 0.6f, 1],
        };
        save.CarCustomizationInfos = records;
        save.Save(true);
    }
}

sealed class SameLookFriend : TwoCarsFriend
{
    public override void Open()
    {
        Equip = SameLook.Wear;
        base.Open();
    }
}
