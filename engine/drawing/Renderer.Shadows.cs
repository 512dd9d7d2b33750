using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

sealed partial class Renderer
{
    const float FarHalf = 480, FarSlack = 150, NearHalf = 75, NearSlack = 14, MovingHalf = 24;

    /// Shadows show copies as they look from so far away.
    const float NearForm = 80, FarForm = 200;

    readonly ShadowMap near, far, moving;
    Vector3 nearCentre, farCentre;

    void ForgetShadows() => nearCentre = farCentre = new(float.MaxValue);

    /// Houses are drawn anew after some metres of travel, moving things in every picture.
    void DrawShadows(in Sight sight)
    {
        var sun = look!.Sun;
        Shape.StandOnce();
        var ahead = sight.Forward with { Y = 0 };
        ahead = ahead.LengthSquared() > 1e-4f ? Vector3.Normalize(ahead) : Vector3.UnitZ;
        Follow(far, ref farCentre, (sight.Eye + ahead * FarHalf * 0.5f) with { Y = 0 }, FarHalf, FarSlack);
        Follow(near, ref nearCentre, (sight.Eye + ahead * NearHalf * 0.75f) with { Y = 0 }, NearHalf, NearSlack);

        var focus = sight.Eye + sight.Forward * MovingHalf * 0.5f;
        moving.Draw(focus, MovingHalf, sun, () =>
        {
            foreach (var visible in Visible.Shown)
            {
                if (visible.Shadow is not { } shape) continue;
                var pose = visible.Object.DrawnPose;
                if (Vector3.Distance(pose.Position, focus) > MovingHalf * 1.4f) continue;
                if (visible.Figure is { } figure) figureDepth.Set("joints", figure.Joints);
                (visible.Figure is null ? depth : figureDepth).Draw(shape, pose.ToMatrix());
            }
        });

        void Follow(ShadowMap map, ref Vector3 drawn, Vector3 centre, float half, float slack)
        {
            if (Vector3.Distance(centre, drawn) < slack) return;
            drawn = centre;
            map.Draw(centre, half, sun, () => CastAll(centre, half * 1.5f, half > NearHalf ? FarForm : NearForm));
        }

        void CastAll(Vector3 centre, float reach, float form)
        {
            foreach (var scenery in sceneries)
            {
                leafDepth.With(0, scenery.Cutouts);
                scenery.Copies.Around(centre, reach, form);
                foreach (var batch in scenery.Copies.Batches)
                    if (batch.Part.Matter != Matter.Halo) Cast(batch.Part.Matter, brush => brush.Draw(batch.Part.Shape, batch.Copies.AsSpan(0, batch.Count)));
                foreach (var piece in scenery.Pieces)
                {
                    if (piece.Chunk.Matter == Matter.Water || piece.Chunk.From > 0 || Vector3.Cross(piece.Shape.Centre - centre, sun).Length() > piece.Shape.Radius + reach) continue;
                    Cast(piece.Chunk.Matter, brush => brush.Draw(piece.Shape));
                }
            }
        }

        void Cast(Matter matter, Action<Brush> draw)
        {
            bool leafy = matter == Matter.Leaves;
            if (leafy) Rlgl.DisableBackfaceCulling();
            draw(leafy ? leafDepth : depth);
            if (leafy) Rlgl.EnableBackfaceCulling();
        }
    }
}
