using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the workshop shows of its parts: each on the car that it would go onto.</summary>
static class PartPictures
{
    static readonly Vector3 fromBehind = new(0.42f, 0.38f, -1), fromTheSide = new(1, 0.32f, -0.62f);

    public static Artwork Rim(CarRow car, int rim) => PartPhoto.Of("rim", car, rim, () => Wheel(car, rim < 0 ? CarForms.Get(car.Id).Near[CarPiece.Wheel]
        : RimForge.Mount(Shapes.Of(car), rim).Near, -1));

    public static Artwork Ring(CarRow car, int ring) => PartPhoto.Of("ring", car, ring, () => Wheel(car, CarForms.Get(car.Id).Near[CarPiece.Wheel], ring));

    /// <param name="wheel">None on a snowmobile, which is shown itself.</param>
    static (Sight, IEnumerable<PhotoPiece>) Wheel(CarRow car, Shape? wheel, int ring)
    {
        if (wheel is null && ring < 0) return (Whole(car), Car(car));
        var shape = Shapes.Of(car);
        List<PhotoPiece> pieces = wheel is null ? [] : [new(wheel, Matrix4x4.Identity, Look(CarPiece.Wheel, car))];
        var place = CarTemplate.RingOn(shape);
        if (ring >= 0)
            pieces.Add(new(RimRings.Shape(ring), Matrix4x4.CreateScale(place.Scale) * Matrix4x4.CreateTranslation(place.Position), RimRings.Look(ring)));
        return (PartPhoto.Towards(new(shape.TyreWidth / 4, 0, 0), shape.WheelRadius * 1.08f, new(1, 0.10f, -0.36f)), pieces);
    }

    public static Artwork Spoiler(CarRow car, int spoiler) => PartPhoto.Of("spoiler", car, spoiler, () =>
    {
        var perch = Perch.Of(car.Id);
        var form = CarForms.Get(car.Id);
        Vector3 place = perch.OnRoof ? form.RoofEdge : form.Deck;
        // One looks at the wing, so the car is grey.
        List<PhotoPiece> pieces = [.. Car(car, winged: false).Select(piece => piece with { Look = [.. piece.Look.Select(Greyed)] })];
        if (form.Near[CarPiece.Wing] is { } own && spoiler == CarCustomizationTools.StockSpoiler) pieces.Add(new(own, Matrix4x4.Identity, Look(CarPiece.Wing, car)));
        else if (spoiler >= 0) pieces.Add(new(SpoilerForge.Shape(spoiler, perch), Matrix4x4.Identity, SpoilerForge.Look(spoiler, CarFinishes.Stock(CarSlot.Paint, car))));
        return (PartPhoto.Towards(place + new Vector3(0, 0.09f, 0), (float)car.Width * 0.215f, fromBehind), pieces);
    });

    static Finish Greyed(Finish finish) => finish with { Colour = Vector3.Lerp(finish.Colour, new(0.16f), 0.85f) };

    public static Artwork Roof(CarRow car, int part) => PartPhoto.Of("roof", car, part, () =>
    {
        var perch = Perch.Of(car.Id);
        var form = CarForms.Get(car.Id);
        List<PhotoPiece> pieces = [.. Car(car)];
        if (part >= 0) pieces.Add(new(RoofForge.Shape(part, perch), Matrix4x4.Identity, RoofForge.Look(part)));
        Vector3 place = new(0, form.Roof.Y + 0.12f, (perch.RoofFront + perch.RoofBack) / 2);
        return (PartPhoto.Towards(place, (float)car.Width * 0.52f, fromTheSide with { Y = 0.5f }), pieces);
    });

    /// <summary>The foil is painted first, which takes a moment.</summary>
    public static Artwork Wrap(CarRow car, int wrap) => PartPhoto.Of("wrap", car, wrap, () =>
        (Whole(car), Car(car, wrap < 0 ? null : PartMaker.Stretched(Wraps.Picture(wrap).Result, car))));

    /// <summary>The car with its wide body.</summary>
    public static Artwork Kit(CarRow car) => PartPhoto.Of("kit", car, 0, () => (Whole(car), CarForms.Get(car.Id).Near[CarPiece.Kit] is { } kit
        ? [.. Car(car), new(kit, Matrix4x4.Identity, Look(CarPiece.Kit, car))] : Car(car)));

    /// <summary>All cars get the same ones.</summary>
    public static Artwork Exhaust(CarRow car, int exhaust) => PartPhoto.Of("exhaust", car, exhaust, () =>
        (PartPhoto.Towards(new(-0.09f, 0, 0), 0.2f, new(0.9f, 0.42f, -0.85f)), [new PhotoPiece(Mufflers.Shape(exhaust), Matrix4x4.Identity, Mufflers.Look(exhaust))]));

    public static Artwork Trailer(int trailer) => PartPhoto.Of("trailer", CarList.Find("truck"), trailer, () =>
    {
        var size = TrailerSize.Semi;
        return (PartPhoto.Towards(new(0, size.Deck + 0.75f, (size.Front + size.Back) / 2), 3.3f, fromTheSide with { Z = -0.8f }), Trailers.Picture(trailer));
    });

    static Sight Whole(CarRow car)
    {
        float length = (float)car.Length, high = (float)car.Height;
        return PartPhoto.Towards(new(0, high * 0.46f - CarDrive.RootHeight, 0), MathF.Max(length * 0.30f, high * 0.62f), fromTheSide);
    }

    static IReadOnlyList<Finish> Look(CarPiece piece, CarRow car) => [.. CarRows.Of(piece, car.Id).Select(slot => CarFinishes.Stock(slot, car))];

    /// <param name="winged">With the wing that it was sold with.</param>
    static IEnumerable<PhotoPiece> Car(CarRow car, Print? foil = null, bool winged = true)
    {
        var form = CarForms.Get(car.Id);
        foreach (var piece in Enum.GetValues<CarPiece>())
        {
            if (form.Near[piece] is not { } shape || piece is CarPiece.Wheel or CarPiece.Caliper or CarPiece.Kit || piece == CarPiece.Wing && !winged) continue;
            var look = Look(piece, car);
            if (foil is not null) look = [.. look.Zip(CarRows.Of(piece, car.Id), (finish, slot) => slot == CarSlot.Paint ? finish with { Inlay = Inlay.Print } : finish)];
            yield return new(shape, Matrix4x4.Identity, look, foil);
        }
        if (form.Near[CarPiece.Wheel] is not { } rolling) yield break;
        foreach (var wheel in form.Wheels)
            yield return new(rolling, Matrix4x4.CreateRotationY(wheel.X < 0 ? MathF.PI : 0) * Matrix4x4.CreateTranslation(wheel), Look(CarPiece.Wheel, car));
    }
}
