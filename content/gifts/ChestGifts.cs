using Quarv.Objects;

namespace Quarv.Content;

/// <summary>What lies in the chests: a hundred gifts with the same chance, so that common things are there several times.</summary>
static class ChestGifts
{
    const int Dearest = 50_000;

    /// <param name="size">The film chest holds about twice as much.</param>
    public static IReadOnlyList<Hediye> Of(int size)
    {
        List<Hediye> gifts = [];
        for (int i = 0; i < 54; i++) gifts.Add(new() { type = GiftTypee.money, Money = size * (500 + i * i % 16 * 100) });
        for (int i = 0; i < 20; i++) gifts.Add(new() { type = GiftTypee.gold, Gold = size * (5 + i * 7 % 16) });
        for (int i = 0; i < 25; i++) gifts.Add((i % 5) switch
        {
            0 => new() { type = GiftTypee.power, Power = size },
            1 => new() { type = GiftTypee.grip, Grip = size },
            2 => new() { type = GiftTypee.brake, Brake = size },
            3 => new() { type = GiftTypee.nitro, Nitro = size },
            // A part, and the cash to have it built in.
            _ => new() { type = i % 2 == 0 ? GiftTypee.power : GiftTypee.nitro, Power = i % 2 == 0 ? size : 0, Nitro = i % 2 == 0 ? 0 : size, Money = 500 * size },
        });
        if (Cars() is { Length: > 0 } cars) gifts.Add(new() { type = GiftTypee.car, CarId = cars[Random.Shared.Next(cars.Length)] });
        return gifts;
    }

    /// <summary>One that he doesn't have yet, if there is any.</summary>
    static string[] Cars()
    {
        string[] cheap = [.. GameConfigs.Cars.Where(car => CarIsSpecial.Of(car) is null && CarInfoUIManager.PriceOf(car) is (< Dearest, false))];
        string[] missing = [.. cheap.Where(car => !Database.Instance.CarControl(car))];
        return missing.Length > 0 ? missing : cheap;
    }
}
