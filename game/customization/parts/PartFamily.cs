namespace Quarv;

/// <summary>Kinds of parts, as the workshop counts them.</summary>
public enum ToolTypes { Jant, Horn, Spoiler, Roof, Exhaust, BodyKit, Ring, Wrap }

/// <summary>Parts of which one is fitted and any number owned: where a record keeps both, and what the cart calls them.</summary>
/// <param name="Free">Owned by everybody.</param>
/// <param name="Quest">Told when another one is fitted.</param>
/// <param name="Colour">What the cart calls their colour, which each next one takes over.</param>
public sealed record PartFamily(ToolTypes Kind, string CartKey, PartFamily.Number Fitted, PartFamily.Numbers Owned, int Free = -1, string? Quest = null,
    string? Colour = null)
{
    public delegate ref int Number(CarProperty record);
    public delegate ref int[] Numbers(CarProperty record);

    public static readonly PartFamily
        Rims = new(ToolTypes.Jant, "CarJant", record => ref record.currentCarJant, record => ref record.carJant, 4, DQSub.ChangeRims),
        Rings = new(ToolTypes.Ring, "CarRing", record => ref record.currentCarRing, record => ref record.carRing, 5, DQSub.ChangeRims, "CarRingColor"),
        Horns = new(ToolTypes.Horn, "CarHorn", record => ref record.currentCarHorn, record => ref record.carHorn, 11),
        Spoilers = new(ToolTypes.Spoiler, "CarSpoiler", record => ref record.currentCarSpoiler, record => ref record.carSpoiler, 1, DQSub.FitSpoiler),
        Roofs = new(ToolTypes.Roof, "CarRoof", record => ref record.currentCarRoof, record => ref record.carRoof),
        Exhausts = new(ToolTypes.Exhaust, "CarExhaust", record => ref record.currentExhaust, record => ref record.carExhaust, Colour: "CarExhaustColor");

    public bool IsOwned(CarProperty record, int part) => part == -1 || part == Free || Owned(record).Contains(part);

    /// <summary>Given or won: his on every car.</summary>
    public bool IsGift(int part) => WorkshopItemGifter.CheckIfExistsJantButton(Kind, $"{part}") || WorkshopPrice.IsFree(CartKey, part);

    /// <summary>The owned parts and one more.</summary>
    public int[] With(CarProperty record, int part) => Owned(record).Contains(part) ? [.. Owned(record)] : [.. Owned(record), part];
}
