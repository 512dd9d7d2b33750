using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One hears what one clicks.</summary>
static class HornShelf
{
    static readonly FamilyShelf horns = new(PartFamily.Horns, "Factory horn", [.. Horns.ForSale.Select(name => char.ToUpperInvariant(name[0]) + name[1..])],
        (car, n) =>
        {
            car.ChangedCarHorn(n);
            car.SoundHorn();
        });

    public static Widget Make() => ShownCar.Shelf((car, _) =>
        PartShelf.Of("Horns", horns.For(car, (part, n) => part with { Picture = HornPictures.Of(n), Icon = Icons.Horn })));
}
