using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

sealed partial class Renderer
{
    const float FarHalf = 480, FarSlack = 150, NearHalf = 75, NearSlack = 14, MovingHalf = 24;

    /// <summary>Shadows show copies as they look from so far away.</summary>
    const float NearForm = 80, FarForm = 200;

    readonly ShadowMap near = new(900), far = new(900), moving = new(60);
    readonly Brush depth = new(Shaders.Corners, Shaders.Depth), leafDepth = new(Shaders.Corners, Shaders.LeafDepth);
    readonly Brush copyDepth = new(Shaders.With(Shaders.Corners, "COPIES"), Shaders.Depth),
        leafCopyDepth = new(Shaders.With(Shaders.Corners, "COPIES"), Shaders.LeafDepth);
    readonly Brush figureDepth = new(Shaders.With(Shaders.With(Shaders.Corners, "FINISHED"), "FIGURE"), Shaders.Depth);
    Vector3 nearCentre, farCentre, shaded;

    void ForgetShadows() => nearCentre = farCentre = shaded = new(float.MaxValue);

    float LandBelow(Vector3 eye) => sceneries.Count > 0 ? sceneries[0].Model.Ground(new(eye.X, eye.Z)) : 0;

    /// <summary>
    /// Houses are drawn anew after some metres of travel, moving things once a frame, both for the camera that leads.
    /// Mirrors and maps share them, unless they look from far away.
    /// </summary>
    void DrawShadows(in Sight sight, bool leads)
    {
        if (!leads && Vector3.Distance(sight.Eye, shaded) < MovingHalf) return;
        shaded = sight.Eye;
        var ahead = sight.Forward with { Y = 0 };
        ahead = ahead.LengthSquared() > 1e-4f ? Vector3.Normalize(ahead) : Vector3.UnitZ;
        float land = LandBelow(sight.Eye);
        Follow(far, ref farCentre, (sight.Eye + ahead * FarHalf * 0.5f) with { Y = land }, FarHalf, FarSlack, FarForm);
        Follow(near, ref nearCentre, (sight.Eye + ahead * NearHalf * 0.75f) with { Y = land }, NearHalf, NearSlack, NearForm);
        DrawMoving(sight);
    }

    /// <summary>Shadows of cars, people and whatever else may stand elsewhere in each picture.</summary>
    public void DrawMoving(in Sight sight)
    {
        float half = look.Interior?.Shadows ?? MovingHalf;
        var focus = sight.Eye + sight.Forward * half * 0.5f;
        moving.Begin(focus, half, look.Sun);
        // The sun looks into the bed of a pickup, and would see out through its far side.
        Rlgl.DisableBackfaceCulling();
        foreach (var visible in Visible.Shown)
        {
            if (visible.Shadow is not { } shape) continue;
            var pose = visible.Object.DrawnPose;
            // A thing has several forms, one for each distance; all name their shadow.
            float away = Vector3.Distance(pose.Position, sight.Eye) * effort.Forms;
            if (away < visible.From || away >= visible.To || Vector3.Distance(pose.Position, focus) > half * 1.4f) continue;
            if (visible.Figure is { } figure) figureDepth.Set("joints", figure.Joints);
            (visible.Figure is null ? depth : figureDepth).Draw(shape, pose.ToMatrix());
        }
        Rlgl.EnableBackfaceCulling();
    }

    void Follow(ShadowMap map, ref Vector3 drawn, Vector3 centre, float half, float slack, float form)
    {
        if (Vector3.Distance(centre, drawn) < slack) return;
        drawn = centre;
        map.Begin(centre, half, look.Sun);
        AimThreads(map, centre, half);
        foreach (var scenery in sceneries) Cast(scenery, centre, half, form);
    }

    void Cast(SceneryDrawing scenery, Vector3 centre, float half, float form)
    {
        float reach = half * 1.5f;
        leafDepth.With(0, scenery.Cutouts);
        leafCopyDepth.With(0, scenery.Cutouts);
        // Small things would darken a few points, and trees that are not drawn throw no shadow.
        scenery.Copies.Around(centre, reach, form, half / 240, shaded, effort.Detail);
        foreach (var batch in scenery.Copies.Batches)
            if (batch.Count > 0 && batch.Part.Matter != Matter.Halo)
                DepthOf(batch.Part.Matter, copies: true).Draw<Matrix4x4>(batch.Part.Shape, batch.Copies.AsSpan(0, batch.Count));
        foreach (var piece in scenery.Pieces)
            if (piece.Chunk.Matter is not (Matter.Water or Matter.Lattice) && piece.Chunk.From <= 0 && piece.Chunk.To > half
                && Vector3.Cross(piece.Shape.Centre - centre, look.Sun).Length() < piece.Shape.Radius + reach)
                DepthOf(piece.Chunk.Matter, copies: false).Draw(piece.Shape);
        Rlgl.EnableBackfaceCulling();
    }

    Brush DepthOf(Matter matter, bool copies)
    {
        // Whatever is thin is seen from both sides.
        if (matter < Matter.Leaves) Rlgl.EnableBackfaceCulling();
        else Rlgl.DisableBackfaceCulling();
        return matter switch
        {
            Matter.Thread => copies ? threadCopyDepth : threadDepth,
            Matter.Leaves or Matter.Lattice => copies ? leafCopyDepth : leafDepth,
            _ => copies ? copyDepth : depth,
        };
    }
}
