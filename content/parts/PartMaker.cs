using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Makes wheels, wraps and plates for one car, beside the game.</summary>
sealed class PartMaker(CarForm form) : IPartMaker
{
    static readonly MadeOnce<(string Car, int Rim), WheelShapes> wheels = new(wanted => RimForge.Mount(Shapes.Of(CarList.Find(wanted.Car)), wanted.Rim));

    public Task<WheelShapes> Wheels(int rim) => rim < 0
        ? Task.FromResult(new WheelShapes(form.Near[CarPiece.Wheel]!, form.Middle[CarPiece.Wheel]!)) : wheels[(form.Row.Id, rim)];

    /// <summary>One painting serves all cars: it is stretched over each.</summary>
    public async Task<Print> Wrap(int wrap)
    {
        var picture = await Wraps.Picture(wrap);
        float width = (float)form.Row.Width, length = (float)form.Row.Length;
        Vector3 low = new(-width / 2, -CarDrive.RootHeight, -length / 2);
        return new(picture, low, low + new Vector3(width, (float)form.Row.Height, length));
    }

    public Task<Pixels> Plate(PlateLook look) => look is { Style: 0, Image: PlateLook.Plain, Text: "" } ? Task.FromResult(CarPictures.Plates) : Task.Run(() => PlatePicture.Paint(look, form.Row));
}
