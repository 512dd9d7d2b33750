using System.Numerics;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>Puts a body and its clothes together.</summary>
public static class PersonBuilder
{
    public static List<FigurePart> Build(PersonForm form, Outfit outfit, FigureDetail detail)
    {
        var weights = new PersonWeights(form);
        var clothes = new Wardrobe(form, weights);
        var head = new HeadWear(form, weights);
        var pieces = new List<BodyPiece>(Body(form, weights, detail));
        pieces.AddRange(clothes.Tops(outfit.Top, outfit.Bottom is Bottom.Skirt or Bottom.LongSkirt));
        pieces.AddRange(clothes.Bottoms(outfit.Bottom));
        pieces.AddRange(clothes.Footwear(outfit.Shoes));
        if (outfit.Hat != Hat.Helmet && outfit.Face != FaceCloth.Balaclava) pieces.AddRange(head.Hairs(outfit.Hair, outfit.Hat != Hat.None));
        pieces.AddRange(head.Hats(outfit.Hat));
        if (outfit.Beard != Beard.None) pieces.Add(head.Beards(outfit.Beard));
        pieces.AddRange(head.Covers(outfit.Face));
        pieces.AddRange(head.Glass(outfit.Glasses));
        if (outfit.Gloves) pieces.AddRange(clothes.Gloves());
        if (outfit.Pack) pieces.AddRange(clothes.Pack());
        if (outfit.Rig) pieces.AddRange(clothes.Rig());
        return Tailor.Make(pieces, detail);
    }

    /// <summary>
    /// Head, hands and the rest are separate, because faces and fingers need smaller triangles. They overlap a little, so no seam shows.
    /// </summary>
    static IEnumerable<BodyPiece> Body(PersonForm form, PersonWeights weights, FigureDetail detail)
    {
        bool fingers = detail.Fine;
        float size = form.Size, neck = form.Bones[PersonSkeleton.Neck].Y, wrist = form.Bones[PersonSkeleton.Arm(1, 2)].Y;
        float Trunk(Vector3 p) => Join(form.Trunk(p, 0), form.Leg(p, 0), 0.02f * size);
        yield return new(BodySlot.Skin, p => Both(Join(Trunk(p), form.Face(p), 0.018f * size), neck - 0.075f * size - p.Y, 0.002f),
            new(-0.14f * size * form.Shape.Head, neck - 0.09f * size, -0.16f * size),
            new(0.14f * size * form.Shape.Head, form.Shape.Height + 0.02f, 0.16f * size), weights.Body, detail == FigureDetail.Close ? 0.26f
                : 0.42f);
        yield return new(BodySlot.Skin, p => Both(Trunk(p),
            MathF.Max(p.Y - neck + 0.062f * size, MathF.Abs(p.X) > 0.3f * size ? (form.AlongArm(p) - 0.97f) * 0.54f * size : -1), 0.002f),
            new(-0.62f * size, 0.03f * size, -0.25f * size), new(0.62f * size, neck + 0.03f, 0.25f * size), weights.Body, 0.95f);
        yield return new(BodySlot.Skin, p =>
            Both(Join(fingers ? form.Hand(p, 0) : form.Mitten(p), form.Arm(p, 0), 0.006f * size), (0.93f - form.AlongArm(p)) * 0.54f * size, 0.002f),
            new(-0.72f * size, wrist - 0.24f * size, -0.10f * size), new(0.72f * size, wrist + 0.06f * size, 0.12f * size), weights.Body,
            fingers ? 0.36f : 0.6f);
    }
}
