using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>What lies on the ground and on things: dark patches, marks, pictures.</summary>
sealed partial class Renderer
{
    const float BlotsSeen = 90, BlotAbove = 0.025f, FeetSeen = 16;

    /// <summary>So many metres round it a thing keeps some of the sky's light off the ground, a car more than somebody on foot; in the sun that is hardly seen.</summary>
    const float CarHalo = 0.6f, SmallHalo = 0.42f, Halo = 0.44f, Sunny = 0.7f;

    /// <summary>Half the size of the smallest picture that one can make out at a metre.</summary>
    const float LeastImprint = 0.004f;

    /// <summary>From -1 to 1 both ways, and fine enough to bend.</summary>
    readonly Shape strip = new([.. from i in Enumerable.Range(0, 7) from x in (int[])[-1, 1] select new Vertex { Position = new(x, i / 3f - 1, 0) }],
        [.. from i in Enumerable.Range(0, 6) from corner in (int[])[0, 1, 3, 0, 3, 2] select (ushort)(i * 2 + corner)]);
    readonly Brush blots = new(Shaders.BlotCorners, Shaders.Blot);
    readonly ImprintCutter cutter = new();
    readonly List<Imprint> imprints = [];
    readonly Vector4[] ink = new Vector4[Finishes.Most], coat = new Vector4[Finishes.Most], glowless = new Vector4[Finishes.Most];
    readonly List<Matrix4x4> patches = [];

    void DrawBlots(in Lens lens)
    {
        patches.Clear();
        // On a wet road one sees the mirror image of what stands there, and below a car that is its dark underside.
        float wet = 1 - 0.5f * weather.X;
        foreach (var blot in Blot.Shown)
        {
            var pose = blot.Object.DrawnPose;
            Vector3 Turned(Vector3 v) => Vector3.Transform(v * pose.Scale, pose.Rotation);
            foreach (var dab in blot.Dabs)
                patches.Add(Matrix4x4.Create(new(Turned(dab.Along), dab.Dark), new(Turned(dab.Across), dab.Axles == default ? 1 + weather.Y : 1), new(Turned(dab.Over), dab.Axles.Front),
                    new(pose.Position + Turned(dab.Middle), dab.Axles.Rear)));
            float away = Vector3.Distance(pose.Position, lens.Sight.Eye);
            if (away > BlotsSeen || !lens.Sees(pose.Position, blot.Front - blot.Back) || LeftOf(blot.Object) == 0) continue;
            var middle = pose.Position + Turned(new(0, blot.Height + BlotAbove, (blot.Front + blot.Back) / 2));
            float OnPatch(float z) => (2 * z - blot.Front - blot.Back) / (blot.Front - blot.Back);
            var (front, rear) = blot.Axles is { } axles ? (OnPatch(axles.Front), OnPatch(axles.Rear)) : default;
            // Where the shade of each foot can no longer be told, the patch takes its place.
            float dark = blot.Feet.Length > 0 ? 1 + 0.7f * Distances.Step(0.25f * FeetSeen, 0.65f * FeetSeen, away) : 1;
            patches.Add(Matrix4x4.Create(new(Turned(new(blot.Wide, 0, 0)), blot.Dark * dark * (blot.Axles is null ? wet : 1)),
                new(Turned(new(0, 0, (blot.Front - blot.Back) / 2)), blot.Wide < 0.5f ? 1 : 0), new(0, blot.Bend, 0, front), new(middle, rear)));
            if (blot.Dark > 0)
            {
                // Where people stand together close by, one would lie on the other as a pool.
                float strong = MathF.Min(Halo, blot.Dark) * wet * (blot.Axles is null ? 0.5f + 0.5f * Distances.Step(3, FeetSeen, away) : 1);
                Vector2 half = new(blot.Wide, (blot.Front - blot.Back) / 2), whole = half + new Vector2(blot.Axles is null ? SmallHalo : CarHalo);
                patches.Add(Matrix4x4.Create(new(Turned(new(whole.X, 0, 0)), strong), new(Turned(new(0, 0, whole.Y)), -1 - weather.Y), new(0, blot.Bend, 0, half.X / whole.X), new(middle, half.Y / whole.Y)));
            }
            if (away > FeetSeen) continue;
            foreach (var foot in blot.Feet)
            {
                Vector3 ankle = foot.Places[foot.Ankle], toes = foot.Places[foot.Toes], way = (toes - ankle) with { Y = 0 };
                float far = Vector3.Distance(foot.AnkleRest, foot.ToesRest),
                    lifted = MathF.Max(0, MathF.Min(ankle.Y - foot.AnkleRest.Y, toes.Y - foot.ToesRest.Y)) / far;
                if (lifted > 0.9f || way.LengthSquared() < 1e-4f) continue;
                way = Vector3.Normalize(way);
                var middleOfFoot = pose.Position + Turned(ankle with { Y = blot.Height + BlotAbove * 0.4f } + way * (0.64f * far));
                patches.Add(Matrix4x4.Create(new(Turned(new Vector3(way.Z, 0, -way.X) * (0.63f * far)), 1.6f * blot.Dark * (1 - lifted / 0.9f) * wet),
                    new(Turned(way * (1.28f * far)), 1), default, new(middleOfFoot, 0)));
            }
        }
        // They are seen from above, whichever way they turn.
        Raylib_cs.Rlgl.DisableBackfaceCulling();
        blots.Set("nearSun", near.FromWorld);
        blots.Set("sunny", look.Lamps > 1.2f ? 0 : Sunny * (1 - Clouded(look)));
        blots.Draw<Matrix4x4>(strip, CollectionsMarshal.AsSpan(patches));
        Raylib_cs.Rlgl.EnableBackfaceCulling();
    }

    void DrawMarks()
    {
        foreach (var marks in GroundMarks.Shown)
        {
            if (marks.Added == 0) continue;
            if (marks.Card is not { Lives: true } card || card.Most != marks.Most) marks.Card = card = new(marks.Most);
            card.Draw(marks, paint.Marks);
            Draws++;
        }
    }

    void DrawImprints(in Lens lens, uint seen, in Matrix4x4 onto)
    {
        if (Imprint.Shown.IsEmpty) return;
        imprints.Clear();
        foreach (var imprint in Imprint.Shown)
            if ((seen & 1u << imprint.Object.Layer) != 0) imprints.Add(imprint);
        imprints.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        var brush = paint.Imprints;
        brush.Set("lift", onto);
        brush.Set("wear", new Vector4(0, 0, 1, 1));
        brush.Set("glows", glowless);
        foreach (var imprint in imprints)
        {
            if (imprint.Picture is not { } picture) continue;
            var pose = imprint.Object.DrawnPose;
            float size = imprint.Size.Length() * pose.Scale.Length() / 2;
            if (!lens.Sees(pose.Position, size) || lens.FlatHalf is null && size < Vector3.Distance(pose.Position, lens.Sight.Eye) * LeastImprint) continue;
            var box = Matrix4x4.CreateScale(imprint.Size) * pose.ToMatrix();
            ink[0] = new(Linear(imprint.Colour.R), Linear(imprint.Colour.G), Linear(imprint.Colour.B), imprint.Colour.A / 255f);
            coat[0] = new(imprint.Coat, 0, 0, 0);
            brush.With(0, pictures.Of(picture));
            brush.Set("colours", ink);
            brush.Set("looks", coat);
            if (imprint.On.Count == 0)
            {
                Bend(brush, null);
                Lay(imprint, null, box, Matrix4x4.Identity);
            }
            foreach (var visible in imprint.On)
            {
                if (!visible.IsSeen) continue;
                Bend(brush, visible.Dents);
                Lay(imprint, visible, box, visible.Object.DrawnPose.ToMatrix());
            }
        }
    }

    void Lay(Imprint imprint, Visible? on, in Matrix4x4 box, in Matrix4x4 under)
    {
        var cut = imprint.Cuts.Find(known => known.On == on);
        if (cut is null) imprint.Cuts.Add(cut = new(on));
        var rest = under;
        if (imprint.Carrier is { } carrier && on is not null) rest = carrier.DrawnPose.ToMatrix();
        if (!Matrix4x4.Invert(rest, out var back) || !Matrix4x4.Invert(box * back, out var toBox)) return;
        // On dented metal it is cut from the folded form, or that would come through.
        var surface = on is { Dents.Count: > 0, Shape: { } whole } ? SheetMetal.Of(whole) ?? whole : on?.Shape;
        if (!cut.Fits(surface, box * back))
        {
            if (on is not null) cutter.Add(surface!.Corners, surface.Order, toBox, on.Bears, imprint.Carrier is not null);
            else
                foreach (var scenery in sceneries)
                    foreach (var piece in scenery.Pieces)
                        if (piece.Chunk.From <= 0 && piece.Chunk.Matter < Matter.Water
                            && Vector3.Distance(Vector3.Clamp(box.Translation, piece.Shape.Low, piece.Shape.High),
                            box.Translation) < imprint.Size.Length())
                            piece.Shape.Give(cutter, toBox);
            if (imprint.Carrier is not null) cutter.KeepSkin(imprint.Size * imprint.Object.DrawnPose.Scale);
            cut.Take(surface, box * back, cutter.Take());
        }
        if (cut.Piece is not { } shape) return;
        if (on is { Dents.Count: > 0 }) shape = SheetMetal.Of(shape, on.Shape) ?? shape;
        paint.Imprints.Set("ground", on is null ? box.M42 : under.M42);
        paint.Imprints.Draw(shape, under);
        Count(shape);
    }

    static float Linear(byte colour) => MathF.Pow(colour / 255f, 2.2f);
}
