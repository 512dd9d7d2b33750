using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One kind of work on the car: its panel is built whenever the player comes to it, or takes something back.</summary>
/// <param name="View">Where the camera goes.</param>
sealed record Shelf(string Name, Icon Icon, WorkShopCameraType View, Func<Widget> Build)
{
    /// <summary>The panel itself shows what went back.</summary>
    public bool KeepsUp { get; init; }

    /// <summary>The one car that it is for; without any, all.</summary>
    public string? OnlyFor { get; init; }
}

/// <summary>What the workshop offers, in the order of its bar: one line and one file for each.</summary>
static class WorkshopShelves
{
    public static readonly IReadOnlyList<Shelf> All =
    [
        new("Paint", Icons.Paint, WorkShopCameraType.Paint, PaintPanel.Make) { KeepsUp = true },
        new("Upgrades", Icons.Turbo, WorkShopCameraType.Upgrade, UpgradePanel.Make),
        new("Rims", Icons.Rim, WorkShopCameraType.Jant, RimShelf.Make) { KeepsUp = true },
        new("Spoilers", Icons.Spoiler, WorkShopCameraType.Spoiler, SpoilerShelf.Make) { KeepsUp = true },
        new("Roof", Icons.Parcel, WorkShopCameraType.HoodScope, RoofShelf.Make) { KeepsUp = true },
        new("Exhaust", Icons.Exhaust, WorkShopCameraType.Exhaust, ExhaustShelf.Make) { KeepsUp = true },
        new("Horn", Icons.Horn, WorkShopCameraType.Default, HornShelf.Make) { KeepsUp = true },
        new("Wraps", Icons.Wrap, WorkShopCameraType.Wrap, WrapShelf.Make) { KeepsUp = true },
        new("Decals", Icons.Decal, WorkShopCameraType.RightWrap, DecalShelf.Make) { KeepsUp = true },
        new("Stance", Icons.Suspension, WorkShopCameraType.Tune, TuningPanel.Make),
        new("Plate", Icons.Plate, WorkShopCameraType.Plate, PlatePanel.Make),
        new("Extras", Icons.LightBar, WorkShopCameraType.Default, ExtrasPanel.Make),
        new("Trailers", Icons.Trailer, WorkShopCameraType.Default, TrailerShelf.Make) { KeepsUp = true, OnlyFor = "truck" },
    ];
}
