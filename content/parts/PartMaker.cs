using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Makes wheels, wraps and plates for one car, beside the game.</summary>
sealed class PartMaker(CarForm form) : IPartMaker
{
    static readonly MadeOnce<(string Car, int Rim), WheelShapes> wheels = new(wanted => RimForge.Mount(Shapes.Of(CarList.Find(wanted.Car)), wanted.Rim));

    static readonly MadeOnce<string, Pixels> plates = new(car => CarPictures.PlateOf(CarList.Find(car)));

    public Task<WheelShapes> Wheels(int rim) => rim < 0
        ? Task.FromResult(new WheelShapes(form.Near[CarPiece.Wheel]!, form.Middle[CarPiece.Wheel]!, form.SpunWheel)) : wheels[(form.Row.Id, rim)];

    public async Task<Print> Wrap(int wrap) => Stretched(await Wraps.Picture(wrap), form.Row);

    /// <summary>One painting serves all cars: it is stretched over each.</summary>
    public static Print Stretched(Pixels picture, CarRow car)
    {
        float width = (float)car.Width, length = (float)car.Length;
        Vector3 low = new(-width / 2, -CarDrive.RootHeight, -length / 2);
        return new(picture, low, low + new Vector3(width, (float)car.Height, length));
    }

    public Task<Pixels> Plate(PlateLook look) => look is { Style: 0, Image: PlateLook.Plain, Text: "" } ? plates[form.Row.Id]
        : Task.Run(() => PlatePicture.Paint(look, form.Row));

    public Task<Pixels> Decal(string key) => Decals.Picture(key);
}
