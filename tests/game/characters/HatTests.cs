using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class HatTests
{
    public static TheoryData<string, float, float> Details => new()
    {
        { "near", FigureDetail.Near.Cell, FigureDetail.Near.Error },
        { "across the street", FigureDetail.Middle.Cell, FigureDetail.Middle.Error },
        { "in a crowd", FigureDetail.Light.Cell, FigureDetail.Light.Error },
        { "far away", FigureDetail.Far.Cell, FigureDetail.Far.Error },
    };

    [Theory]
    [MemberData(nameof(Details))]
    public void No_hair_comes_through_a_hat(string seen, float cell, float error)
    {
        FigureDetail detail = new(cell, error);
        foreach (var shape in (PersonShape[])[PersonShape.Man, PersonShape.Woman, PersonShape.Child])
        {
            PersonForm form = new(shape);
            HeadWear wear = new(form, new(form), cell);
            Vector3[] Made(IEnumerable<BodyPiece> pieces) =>
                [.. Tailor.Make([.. pieces], detail).SelectMany(part => part.Patch.Points).Select(point => (point.Position - form.HeadMiddle) / form.HeadSize)];
            var hats = Enum.GetValues<Hat>().Where(hat => hat is not (Hat.None or Hat.Helmet)).Select(hat => (Kind: hat, Cloth: Made(wear.Hats(hat)))).ToArray();
            foreach (var style in Enum.GetValues<Hair>())
            {
                var hair = Made(wear.Hairs(style, underHat: true)).Distinct().Where(point => point.Y - 0.16f * point.Z > 0.01f).ToArray();
                foreach (var (kind, cloth) in hats)
                    Assert.False(hair.Any(point => IsOutside(point, kind, cloth)), $"{style} hair under {kind} on {shape.Height} m, {seen}");
            }
        }
    }

    /// <summary>Above the edge of a cap or the brim of a hat, with nothing over it.</summary>
    static bool IsOutside(Vector3 point, Hat kind, Vector3[] cloth)
    {
        bool above = kind is Hat.Cap or Hat.Beanie ? point.Y - 0.16f * point.Z > 0.046f : Meets(cloth, point, -Vector3.UnitY);
        return above && !Meets(cloth, point, Vector3.Normalize(point with { Y = 0 }) + 0.8f * Vector3.UnitY);
    }

    static bool Meets(Vector3[] cloth, Vector3 from, Vector3 way)
    {
        for (int i = 0; i < cloth.Length; i += 3)
        {
            Vector3 ab = cloth[i + 1] - cloth[i], ac = cloth[i + 2] - cloth[i], to = from - cloth[i], across = Vector3.Cross(way, ac), along = Vector3.Cross(to, ab);
            float size = Vector3.Dot(ab, across), u = Vector3.Dot(to, across) / size, v = Vector3.Dot(way, along) / size;
            if (u >= 0 && v >= 0 && u + v <= 1 && Vector3.Dot(ac, along) / size > 0) return true;
        }
        return false;
    }
}
