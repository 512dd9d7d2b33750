using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>What polished floors and wet streets mirror: the scene once more, upside down.</summary>
sealed partial class Renderer
{
    /// <summary>Streets begin to mirror when they are this wet.</summary>
    const float LeastWet = 0.05f;
    const float GroundSought = 40, Detail = 0.5f, Elsewhere = 8;
    const int FramesBetween = 8;

    /// <summary>Height, strength, blur, and what mirrors: films (-1), polished floors (0), wet streets (1) or water (2). Nothing does while the strength is 0.</summary>
    Vector4 floor;
    float street;
    Vector3 asked;
    uint floorPicture;

    void DrawFloor(in Lens lens, int width, int height)
    {
        floor = default;
        if (!effort.Shade || lens.FlatHalf is not null) return;
        if (MirrorFloor.Shown is [.., var polished] && !(polished.IsFilm && weather.X > LeastWet)) floor = new(polished.Object.Position.Y, polished.Strength, polished.Blur, polished.IsFilm ? -1 : 0);
        else if (weather.X > LeastWet) floor = new(StreetUnder(lens.Sight.Eye), weather.X, 0.35f, 1);
        else if (ShowsWater(lens)) floor = new(WaterLevel, 1, 0.35f, 2);
        if (floor.Y <= 0 || lens.Sight.Eye.Y <= floor.X) return;

        float level = floor.X;
        Vector3 Turned(Vector3 place) => place with { Y = 2 * level - place.Y };
        var sight = lens.Sight;
        var below = new Lens(new Sight(Turned(sight.Eye), Turned(sight.At), sight.Fov), (float)width / height, lens.Near, lens.Far);
        var negative = darkRoom.NegativeOf(width / 2, height / 2, blurs: true);
        Onto(negative.Whole, negative.Width, negative.Height, below);
        Brush.Lens = lens.Mirrored(level, floor.W == 1 ? Deepest : 0);
        Rlgl.SetCullFace(0);
        var wanted = floor;
        floor = default;
        SetLight(below);
        if (wanted.W == 1) LowerCars(lens.Sight.Eye, level);
        DrawThings();
        RaiseCars();
        foreach (var part in sceneries)
        {
            part.Look(below, Detail);
            DrawScenery(part);
        }
        DrawSky(lens, upsideDown: true);
        Rlgl.EnableColorBlend();
        Blend(SourceAlpha);
        Rlgl.DisableDepthMask();
        DrawThreads(below, negative.Height);
        Rlgl.DisableBackfaceCulling();
        if (wanted.W == 0) DrawImprints(below, uint.MaxValue, lens.Mirrored(level));
        Rlgl.EnableDepthMask();
        Blend(One);
        DrawAir(below, null);
        lowered.Clear();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(1);
        floor = wanted;
        floorPicture = negative.Colours.Blurred();
    }

    bool ShowsWater(in Lens lens)
    {
        foreach (var part in sceneries)
            if (part.ShowsWater(lens)) return true;
        return false;
    }

    /// <summary>Asked for now and then; on a slope it follows softly.</summary>
    float StreetUnder(Vector3 eye)
    {
        bool follows = Vector3.Distance(eye, asked) < Elsewhere;
        if (follows && Clock.Frame % FramesBetween != 0) return street;
        asked = eye;
        foreach (var hit in Physics.RayAll(eye, -Vector3.UnitY, GroundSought))
            if (hit.Collider.Carrier is null)
                return street = follows && MathF.Abs(hit.Point.Y - street) < 1 ? float.Lerp(street, hit.Point.Y, 0.5f) : hit.Point.Y;
        return street;
    }
}
