using System.Numerics;

namespace Quarv.Engine;

/// <summary>Cars, people and whatever else may stand elsewhere in each picture.</summary>
sealed partial class Renderer
{
    /// <summary>Half the height of the picture at a metre with the driving camera; distances in which forms change are meant for it.</summary>
    const float UsualLens = 0.55f;
    /// <summary>Metres in which things appear that the camera has let go.</summary>
    const float Appears = 15;

    /// <summary>Metres beside the eye at which people are gone, and in which they come back.</summary>
    const float TooNear = 0.6f, Dissolves = 0.5f;

    const float FacesSeen = 28, FacesRead = 0.36f, LeastSharp = 0.8f, FurSeen = 2.5f, UsualHeight = 720;

    /// <summary>Metres above the ground at which the light of street lamps has almost faded.</summary>
    const float AboveLamps = 8;

    readonly List<Thing> solids = [], glass = [];
    readonly Vector4[] seenColours = new Vector4[Finishes.Most], seenLooks = new Vector4[Finishes.Most];
    bool masked;
    readonly Vector4[] arms = new Vector4[6];
    float facesSeen = FacesSeen, facesRead = FacesSeen * FacesRead;

    /// <summary>What moves stands nearest, so it is drawn first.</summary>
    public void Gather(in Lens lens, Camera camera)
    {
        FindHiding(lens.Sight.Eye, camera);
        solids.Clear();
        glass.Clear();
        uint seen = camera.Seen;
        // A long lens brings things nearer.
        float stretch = (lens.FlatHalf is null ? lens.Reading.W / UsualLens : 0) * effort.Forms;
        foreach (var visible in Visible.Shown)
        {
            visible.IsSeen = false;
            if (visible.Shape is not { } shape || (seen & 1u << visible.Object.Layer) == 0) continue;
            var pose = visible.Object.DrawnPose;
            float metres = Vector3.Distance(pose.Position, lens.Sight.Eye), away = metres * stretch;
            float left = visible.FromAfar ? Appears : camera.ReachOf(visible.Object.Layer) - metres;
            if (away < visible.From || away > visible.To || left < 0) continue;
            var matrix = pose.ToMatrix();
            var middle = Vector3.Transform(shape.Centre, matrix);
            float radius = shape.Radius * MathF.Max(pose.Scale.X, MathF.Max(pose.Scale.Y, pose.Scale.Z));
            if (!lens.Sees(middle, radius)) continue;
            float dots = 1, rest = LeftOf(visible.Object);
            if (rest == 0) continue;
            if (camera.SeesPast && visible.Figure is not null && metres < 3)
            {
                var aside = pose.Position - lens.Sight.Eye;
                dots = Math.Clamp((MathF.Sqrt(aside.X * aside.X + aside.Z * aside.Z) - TooNear) / Dissolves, 0, 1);
                if (dots == 0) continue;
            }
            visible.IsSeen = true;
            if (visible.WhenSeen is { } first)
            {
                visible.WhenSeen = null;
                first();
            }
            float cover = visible.Finishes is null ? 1 : Math.Clamp(left / Appears, 0.02f, 1);
            if (visible.Appears > 0) cover = MathF.Min(cover, Math.Clamp((away - visible.From) / visible.Appears, 0.02f, 1));
            cover = MathF.Min(cover, rest);
            (visible.Glass || cover < 1 ? glass : solids).Add(new(visible, shape, matrix, away, middle, radius, cover, dots));
        }
        solids.Sort(static (a, b) => a.Away.CompareTo(b.Away));
        glass.Sort(static (a, b) => b.Away.CompareTo(a.Away));
    }

    public void Draw(in Thing thing)
    {
        var visible = thing.Of;
        if (visible.IsWater)
        {
            paint.Copies(Matter.Water).Draw<Matrix4x4>(thing.Shape, [thing.Pose]);
            Count(thing.Shape);
            return;
        }
        var brush = visible.Finishes is null ? paint.Bare : visible.Figure is { } joined ? BrushOf(joined, thing.Away)
            : visible.Finishes.Adorned ? paint.Adorned : visible.Dents is { Count: > 0 } ? paint.Dented : HasWindows ? paint.Room : paint.Finished;
        var sheet = visible.Dents is { Count: > 0 } ? SheetMetal.Of(thing.Shape) : null;
        var shape = sheet ?? thing.Shape;
        if (lights > 0) brush.Set("shone", LightsOn(visible.Object.Layer) & LightsNear(thing.Middle, thing.Radius));
        if (visible.Finishes is { } finishes)
        {
            float cover = visible.Glass || thing.Cover < 1 ? thing.Cover : thing.Dots < 1 ? -thing.Dots : 0;
            Set(brush, finishes, new(visible.Shift, visible.Street, cover), thing.Away);
            brush.Set("ground", thing.Pose.M42 - (finishes.Sheltered ? AboveLamps : 0));
            brush.Set("buried", BuriedBy(thing.Pose.Translation));
            if (brush == paint.Dented || brush == paint.Adorned) Bend(brush, sheet is null ? null : visible.Dents);
            if (brush == paint.Adorned) Adorn(brush, finishes);
        }
        if (visible.Figure is { } figure)
        {
            brush.Set("joints", figure.Joints);
            if (brush == paint.Faces || brush == paint.Glimpsed || brush == paint.FacesInRoom)
            {
                brush.Set("head", figure.Face!.Head);
                brush.Set("look", figure.Face.Look);
                brush.Set("traits", figure.Face.Traits);
                brush.Set("iris", new Vector4(figure.Face.Iris, figure.Face.Roots));
                brush.Set("hems", figure.Face.Hems);
                for (int i = 0; i < arms.Length; i++)
                {
                    var at = figure.Face.Arms?.Invoke(i) ?? default;
                    arms[i] = new(Vector3.Transform(at.AsVector3(), thing.Pose), at.W);
                }
                brush.Set("arms", arms);
                if (brush != paint.Glimpsed)
                {
                    brush.Set("mien", figure.Face.Mien);
                    brush.Set("marked", figure.Face.Hands?.Count ?? 0);
                    if (figure.Face.Hands is { } hands)
                    {
                        brush.Set("hand", hands.Around);
                        brush.Set("marks", hands.Rows);
                    }
                }
            }
            if (brush == paint.Furs)
            {
                brush.Set("coat", new Vector4(figure.Fur!.Pattern, figure.Fur.Size, figure.Fur.Long, 0));
                brush.Set("muzzle", figure.Fur.Muzzle);
            }
        }
        brush.Draw(shape, thing.Pose);
        Count(shape);
    }

    /// <summary>Metres below the land at which that goes on over a road: there only lamps give light.</summary>
    const float Covered = 5;

    float BuriedBy(Vector3 place) => sceneries.Count == 0 ? 0 : Math.Clamp((sceneries[0].Model.Ground(new(place.X, place.Z)) - place.Y - Covered) / 0.7f, 0, 1);

    static void Bend(Brush brush, Dents? dents)
    {
        brush.Set("dented", dents?.Count ?? 0);
        if (dents is not { Count: > 0 }) return;
        brush.Set("dents", dents.Places);
        brush.Set("pushes", dents.Pushes);
    }

    void Adorn(Brush brush, Finishes finishes)
    {
        brush.Set("edges", finishes.Edges);
        if (finishes.Print is not { } print) return;
        brush.With(0, pictures.Of(print.Picture));
        brush.Set("printLow", print.Low);
        brush.Set("printSize", print.High - print.Low);
        brush.Set("printRepeats", print.Repeats ? 1f : 0);
    }

    void Set(Brush brush, Finishes finishes, Vector4 wear, float away = 0)
    {
        brush.With(0, finishes.Pictures is { } print ? pictures.Of(print) : white);
        var (colours, looks) = finishes.SeenFrom(away, seenColours, seenLooks);
        brush.Set("colours", colours);
        brush.Set("looks", looks);
        brush.Set("glows", finishes.Glows);
        brush.Set("wear", wear);
    }

    /// <summary>Some steps away a face is eyes, brows and a mouth; far away nobody can make it out. What is piebald is so from afar, too.</summary>
    Brush BrushOf(Figure figure, float away) => figure.Fur is not null && away < facesSeen * FurSeen ? paint.Furs
        : away > facesSeen || figure.Face is null ? paint.Figures : away > facesRead ? paint.Glimpsed
        : HasWindows ? paint.FacesInRoom : paint.Faces;

    /// <summary>Whether it is a room into which the sun falls.</summary>
    bool HasWindows => look.Interior?.Windows is not null;
}
