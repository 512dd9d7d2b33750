using Newtonsoft.Json;
using Quarv.Engine;

namespace Quarv.Objects;

public enum GiftTypee { money, gold, car, grip, power, brake, moneyAndGold, allFourParts, nitro }

/// <summary>A gift. The type only says what it shows as; all its amounts count.</summary>
public sealed class Hediye
{
    public GiftTypee type { get; set; }
    public int Money { get; set; }
    public int Gold { get; set; }
    public int Power { get; set; }
    public int Grip { get; set; }
    public int Brake { get; set; }
    public int Nitro { get; set; }
    public string CarId { get; set; } = "";

    /// <summary>Gold in place of a car that he has already.</summary>
    public const int GoldForCar = 500;

    [JsonIgnore] bool HasCar => !string.IsNullOrEmpty(CarId);

    /// <summary>What this player gets: ask before it is given.</summary>
    [JsonIgnore]
    public Hediye ForPlayer
    {
        get
        {
            if (!HasCar || !Database.Instance.CarControl(CarId)) return this;
            var paid = (Hediye)MemberwiseClone();
            (paid.type, paid.CarId, paid.Gold) = (GiftTypee.gold, "", Gold + GoldForCar);
            return paid;
        }
    }

    public void Give() => Give(false);

    public void Give(bool useRate)
    {
        if (ForPlayer is var own && own != this)
        {
            own.Give(useRate);
            return;
        }
        Log.Info($"Hediye verildi  Money:{Money} Gold:{Gold}"
            + (HasCar ? $" Car:{CarId}" : $" Power:{Power} Grip:{Grip} Brake:{Brake} Nitro:{Nitro}"));
        var save = Database.Instance;
        save.Cash += Money;
        save.Gold += Gold;
        save.CarPowerParticle += Power;
        save.CarGripParticle += Grip;
        save.CarBrakeParticle += Brake;
        save.CarNitroParticle += Nitro;
        if (HasCar) InAppPurchaseProcess.GrantCars([CarId]);
    }
}
