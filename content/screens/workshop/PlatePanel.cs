using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Text, style and picture of the number plates; the shown car wears them while one types.</summary>
static class PlatePanel
{
    const float Width = 118, High = 44;

    static CarCustomizationTools? Car => GarageManager.Instance?.currentCar?.Get<CarCustomizationTools>();
    static PlateLook Worn => Car is { } car ? PlateLook.Of(car.carCustomization.Worn) : default;

    public static Card Make()
    {
        if (!ShownCar.Has(CarPiece.Plates)) return Panel(Heading("Number plate"), Story("Not for this car")).Named("Plate");
        var look = Worn;
        TextField text = new(Icons.Pencil, "Letters, digits, blanks", look.Text) { Limit = PlateLook.LongestText };
        text.Changed += typed =>
        {
            string sound = PlateLook.Sound(typed);
            if (sound != typed) text.Set(sound);
            Car?.PlateNameTextChanged(sound);
        };
        Choice style = new("With picture", "White", "Yellow", "Black", "Green");
        style.Starts(look.Style).Does(chosen => Car?.PlateTypeChanged(chosen));
        Switch worn = new(Car is { curPlateOff: -1 });
        worn.Changed += on => Car?.ChangedPlateOff(on ? -1 : 0);
        return Panel(Row(Heading("Number plate").Grow(), CartWords.PriceOf("CarPlate")), Setting("Number plates", worn.Named("WearsPlates")),
            text.Named("PlateText"), Setting("Kind", DropDown(style)),
            Live(() => Worn.Style == 0, pictures => new Grid(3, Space.S, [.. (pictures ? PlateLook.Backgrounds : PlateLook.Flags).Select(Card)]))).Named("Plate");
    }

    static Widget Card(string image) => new Button(Panes.Panel, 4, 4, new ImageBox(Sample(image, Worn.Style), Width, High)).Named(image)
        .Always(card => card.Pane = Worn.Image == image ? Panes.Picked : Panes.Panel).Does(() => Car?.PlateMaterialChanged(image));

    static Artwork Sample(string image, int style) => Artwork.Shared(("plate", image, style), (canvas, width, _) =>
    {
        canvas.Scale((float)width / PlatePicture.Width);
        PlatePicture.Draw(canvas, new(style, image, ""), "ABC 1");
    });
}
