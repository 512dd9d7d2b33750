using System.Collections.Concurrent;
using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>Puts a body and its clothes together.</summary>
public static class PersonBuilder
{
    /// <param name="sewn">Keeps every piece of whoever tries on many clothes, so that only what is new is made.</param>
    public static List<FigurePart> Build(PersonForm form, Outfit outfit, FigureDetail detail,
        ConcurrentDictionary<(string, FigureDetail), Lazy<Patch>>? sewn = null)
    {
        bool cup = outfit.Carried == Carried.Cup;
        if (cup) form = new(form.Shape) { HoldsCup = true };
        var weights = new PersonWeights(form);
        var clothes = new Wardrobe(form, weights, detail.Cell);
        var head = new HeadWear(form, weights, detail.Cell);
        List<BodyPiece> pieces = [];
        void Add(string name, IEnumerable<BodyPiece> more) => pieces.AddRange(more.Select((piece, i) => piece with { Name = $"{name} {i}" }));
        bool tucked = outfit.Tucked || outfit.HasSkirt,
            high = outfit.Tucked || outfit.Top is Top.Suit or Top.None or Top.Jacket or Top.Coat or Top.Vest, hatted = outfit.Hat != Hat.None;
        bool bare = outfit.Top is Top.Tank or Top.None;
        Add((bare ? "Bare body" : "Body") + (outfit.Gloves ? " gloved" : "") + (cup ? " cup" : "") + (outfit.HasSleeves ? "" : " short"),
            Body(form, weights, detail, bare, outfit.Gloves, outfit.HasSleeves));
        bool covered = outfit.Bottom == Bottom.Trousers;
        Add($"{outfit.Top} {tucked} {outfit.HasCollar}", clothes.Tops(outfit.Top, tucked, outfit.HasCollar).SelectMany(clothes.Sleeved));
        Add($"{outfit.Bottom} {high} {outfit.Tucked}", clothes.Bottoms(outfit.Bottom, high, outfit.Tucked));
        Add($"{outfit.Top} {outfit.Bottom} waistband", clothes.Waistband(outfit));
        Add($"{outfit.Shoes} {covered}", clothes.Footwear(outfit.Shoes, covered));
        if (outfit.Hat != Hat.Helmet && outfit.Face != FaceCloth.Balaclava) Add($"{outfit.Hair} {hatted}", head.Hairs(outfit.Hair, hatted));
        Add($"{outfit.Hat}", head.Hats(outfit.Hat));
        if (outfit.Beard != Beard.None) Add($"{outfit.Beard}", head.Beards(outfit.Beard));
        Add($"{outfit.Face}", head.Covers(outfit.Face));
        Add($"{outfit.Glasses}", head.Glass(outfit.Glasses));
        if (outfit.Gloves) Add(cup ? "Gloves cup" : "Gloves", clothes.Gloves());
        if (outfit.Pack) Add($"Pack {outfit.Top}", clothes.Pack(outfit.Top));
        if (outfit.Rig) Add("Rig", clothes.Rig());
        if (outfit.Apron) Add("Apron", clothes.Apron());
        Add($"{outfit.Carried} {outfit.Top}", new Carrying(form).Things(outfit.Carried, weights, clothes.StrapOver(outfit.Top)));
        var made = Shade.Throw(Tailor.Make(pieces, detail, sewn), pieces);
        return form.Grips ? Shade.Sink(made, form) : made;
    }

    /// <summary>The same for two who wear the same shapes, whatever their colours.</summary>
    public static string NameOf(Outfit outfit) => string.Join('-', (int[])[(int)outfit.Hair, (int)outfit.Beard, (int)outfit.Top,
        (int)outfit.Bottom, (int)outfit.Shoes, (int)outfit.Hat, (int)outfit.Face, (int)outfit.Glasses, outfit.Gloves ? 1 : 0, outfit.Pack ? 1 : 0,
        outfit.Rig ? 1 : 0, (int)outfit.Carried]) + (outfit.Apron ? "-apron" : "") + (outfit.HasCollar ? "-collar" : "") + (outfit.Tucked ? "-tucked" : "");

    /// <summary>
    /// Head, hands and the rest are separate, because faces and fingers need smaller triangles. They meet under the shirt, or else round the neck.
    /// </summary>
    static IEnumerable<BodyPiece> Body(PersonForm form, PersonWeights weights, FigureDetail detail, bool bare, bool gloved, bool sleeved)
    {
        bool fingers = detail.Fine;
        // Whoever drives has the seam under his sleeve, however short it is.
        float cuff = form.Grips ? sleeved ? 0.78f : 0.34f : 0.93f;
        float size = form.Size, neck = form.Bones[PersonSkeleton.Neck].Y, wrist = form.Bones[PersonSkeleton.Arm(1, 2)].Y,
            seam = neck + (bare ? 0.030f : -0.070f) * size;
        // Where arm and hand meet each dives under the other, so that no edge is seen.
        float Dives(Vector3 p, float from, float to) => 0.0022f * size * Step(from, to, form.AlongArm(p));
        // Under trousers and skirts it lies deep, or coarse cloth would show it between the legs.
        float hip = form.Hip;
        float Sinks(Vector3 p) => MathF.Abs(p.X) > 0.22f * size ? 0 : 0.020f * size * Step(hip - 0.30f * size, hip - 0.22f * size, p.Y) * Step(hip + 0.075f * size, hip + 0.030f * size, p.Y);
        float Trunk(Vector3 p) => Join(form.Trunk(p, 0), form.Leg(p, 0), 0.02f * size);
        float Under(Vector3 p, float from, float to) => 0.0022f * size * Step(seam + from * size, seam + to * size, p.Y);
        yield return new(BodySlot.Skin, p => Both(Join(Trunk(p), form.Face(p), (0.010f + 0.025f * Step(0.030f, -0.015f, p.Z / size)) * size) + Under(p, 0.005f, -0.003f), seam - 0.005f * size - p.Y, 0.002f),
            new(-0.14f * size * form.Shape.Head, seam - 0.02f * size, -0.16f * size),
            new(0.14f * size * form.Shape.Head, form.Shape.Height + 0.02f, 0.16f * size), weights.Body, detail == FigureDetail.Close ? 0.26f
                : 0.42f) { Lit = form.LitFace, Under = form.UnderJaw };
        yield return new(BodySlot.Skin, p => Both(Trunk(p) + Sinks(p) + Under(p, -0.003f, 0.005f) + (MathF.Abs(p.X) > 0.3f * size ? Dives(p, cuff + 0.005f, cuff + 0.04f) : 0),
            MathF.Max(p.Y - seam - 0.008f * size, MathF.Abs(p.X) > 0.3f * size ? (form.AlongArm(p) - cuff - 0.04f) * form.Bones.ArmLength : -1), 0.002f),
            new(-0.62f * size, 0.03f * size, -0.25f * size), new(0.62f * size, seam + 0.03f, 0.25f * size), weights.Body, bare ? 0.6f : 0.95f)
            // The shade below a chin doesn't end where head and body meet.
            { Lit = bare ? point => point.Normal : null, Under = bare ? form.UnderJaw : null };
        if (!fingers && detail.HasFingers && !form.Grips)
        {
            yield return new(gloved ? BodySlot.Gloves : BodySlot.Skin, _ => 1, default, default, weights.Body) { Laid = () => CoarseHands.Build(form, gloved ? 0.004f : 0) };
            yield break;
        }
        yield return new(BodySlot.Skin, p =>
            Both(Join(fingers ? form.Hand(p, 0) : form.Mitten(p), form.Arm(p, 0), (form.Grips ? 0.018f : 0.006f) * size) + Dives(p, cuff + 0.035f, cuff), (cuff - form.AlongArm(p)) * form.Bones.ArmLength, 0.002f),
            new(-0.72f * size, wrist - 0.24f * size, -0.10f * size), new(0.72f * size, wrist + (form.Grips ? sleeved ? 0.13f : 0.33f : 0.06f) * size, 0.12f * size), weights.Body,
            fingers ? form.Grips ? 0.17f : 0.32f : 0.6f) { Narrow = fingers && !form.Grips ? p => form.Hand(p, 0) : null };
    }
}
