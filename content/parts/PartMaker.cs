using System.Collections.Concurrent;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Makes wheels, wraps and plates for one car, beside the game.</summary>
sealed class PartMaker(CarForm form) : IPartMaker
{
    static readonly ConcurrentDictionary<(string Car, int Rim), WeakReference<Task<WheelShapes>>> wheels = new();

    /// <summary>Kept as long as a car wears them.</summary>
    public Task<WheelShapes> Wheels(int rim)
    {
        if (rim < 0) return Task.FromResult(new WheelShapes(form.Near[CarPiece.Wheel]!, form.Middle[CarPiece.Wheel]!));
        var key = (form.Row.Id, rim);
        if (wheels.TryGetValue(key, out var known) && known.TryGetTarget(out var made)) return made;
        made = Workshop.Run(() => RimForge.Mount(Shapes.Of(form.Row), rim));
        wheels[key] = new(made);
        return made;
    }

    /// <summary>One painting serves all cars: it is stretched over each.</summary>
    public async Task<Print> Wrap(int wrap)
    {
        var picture = await Wraps.Picture(wrap);
        float width = (float)form.Row.Width, length = (float)form.Row.Length;
        Vector3 low = new(-width / 2, -CarDrive.RootHeight, -length / 2);
        return new(picture, low, low + new Vector3(width, (float)form.Row.Height, length));
    }

    public Task<Pixels> Plate(PlateLook look) => look is { Style: 0, Image: PlateLook.Plain, Text: "" } ? Task.FromResult(CarPictures.Plates) : Workshop.Run(() => PlatePicture.Paint(look, form.Row));
}
