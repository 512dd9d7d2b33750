using Quarv.Engine;
using SkiaSharp;
using static Quarv.PassGiftType;

namespace Quarv.Content;

/// <summary>Gifts and prizes as their own shops show them.</summary>
static class GiftPictures
{
    /// <summary>It shows wraps and parts to whoever drives something else.</summary>
    const string Model = "supra";

    public static void Fill()
    {
        PassGiftManager.Horns = [.. Horns.ForSale.Select(horn => "Sounds/horn/" + horn)];
        foreach (var gift in PassSeasons.All.SelectMany(season => season.All).DistinctBy(PassSeasons.PictureOf))
            Assets.Add("Sprites/PassGifts/" + PassSeasons.PictureOf(gift), () => Of(gift.Kind, gift.Name)!);
    }

    public static Artwork? Of(PassGiftType kind, string name)
    {
        var model = CarList.Find(Model);
        int number = int.TryParse(name, out int part) ? part : -1;
        return kind switch
        {
            car => ResourceHandler.Get<Artwork>(RT.CarSpr, name),
            carbodykit => PartPictures.Kit(CarList.Find(name)),
            sticker => Decals.Sprite(name),
            jant => PartPictures.Rim(model, number),
            ring => PartPictures.Ring(model, number),
            spoiler => PartPictures.Spoiler(model, number),
            roof => PartPictures.Roof(CarList.Find(Database.StarterCar), number),
            carwrap => PartPictures.Wrap(model, number),
            horn => HornPictures.Of(number),
            garagewallpaper => Wallpapers.Sample(name),
            characteremote => Sign(DanceOf(name[(name.IndexOf('/') + 1)..])),
            allcharactersemote => Sign(DanceOf(name)),
            charactertshirt => name.Split('/') is [var who, var id] && ClothingItem.Of(who).FirstOrDefault(item => item.Id == id) is { } piece ? WardrobePictures.Of(piece) : null,
            characteranditem => CharacterCast.Find(name[..name.IndexOf('/')]) is { } who ? CharacterPictures.Of(who) : null,
            gold => Sign(Icons.Gold, 0xFFC545),
            cash => Sign(Icons.Cash, 0x3FE0A0),
            particle => Sign(Icons.Turbo),
            _ => null,
        };
    }

    static Icon DanceOf(string dance) => WardrobePanel.SignOf(CharacterEmotePriceInfo.Find(dance, false)).Sign;

    public static Artwork Sign(Icon icon, uint colour = 0xF5F7FF) => Artwork.Shared((icon, colour), (canvas, w, h) =>
    {
        float side = Math.Min(w, h) * 0.72f;
        canvas.Translate((w - side) / 2, (h - side) / 2);
        using SKPaint tint = new() { ColorFilter = SKColorFilter.CreateBlendMode(new SKColor(0xFF000000 | colour), SKBlendMode.SrcIn) };
        canvas.SaveLayer(tint);
        icon.Paint(canvas, side);
        canvas.Restore();
    });
}
