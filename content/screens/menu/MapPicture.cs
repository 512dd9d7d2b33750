using System.Numerics;
using Quarv.Engine;
using SkiaSharp;
using static Quarv.Content.Ink;

namespace Quarv.Content;

/// <summary>A world seen from high above, drawn from its plan: by day in its own colours, by night by the light of its streets.</summary>
static class MapPicture
{
    /// <summary>Metres from the upper to the lower edge of a part of a world.</summary>
    const float TallPart = 800;

    /// <summary>North is up, a little turned, so that it looks like a flight and not like a plan.</summary>
    public const float Turned = -14;

    /// <summary>What lies in the middle, and metres from the upper to the lower edge.</summary>
    public static (Vector2 Middle, float Tall) ViewOf(MapScene scene, WorldPlan world) => scene.Shows is { } part && world.Regions[part] is var region
        ? ((region.Low + region.High) / 2, MathF.Max(TallPart, region.High.Y - region.Low.Y)) : world.Picture;

    public static Artwork Of(MapScene scene) => new((canvas, w, h) =>
    {
        var world = scene.Plan();
        var (middle, tall) = ViewOf(scene, world);
        canvas.ClipRoundRect(new SKRoundRect(new SKRect(0, 0, w, h), h * 0.035f), antialias: true);
        canvas.Translate(w / 2f, h / 2f);
        canvas.RotateDegrees(Turned);
        canvas.Scale(h / tall, -h / tall);
        canvas.Translate(-middle.X, -middle.Y);
        new Flight(canvas, isNight: scene.Look.Lamps > 1.5f, scene.Features.HasFlag(MapFeatures.Snow) && world.IsRural, new(middle - new Vector2(tall * 1.3f), middle + new Vector2(tall * 1.3f))).Draw(world);
    }) { IsLarge = true };

    /// <param name="shown">What lies outside is not drawn in detail.</param>
    sealed class Flight(SKCanvas canvas, bool isNight, bool isWhite, Bounds shown)
    {
        SKColor Sea => isNight ? Rgb(0x0A1A36) : Rgb(0x2F7F9A);
        SKColor Ground => isNight ? Rgb(0x141A2C) : Rgb(0xC9A98A);

        public void Draw(WorldPlan world)
        {
            // Outside the borders the country goes on.
            var country = world.IsBarren ? Rgb(0xD9A878) : Snowy(Rgb(isNight ? MapInk.Green.Night : MapInk.Green.Day));
            canvas.Clear(country);
            if (!world.IsBarren) Cover(Draft.Box(shown.Low.X, shown.Low.Y, shown.High.X, shown.High.Y), country, green: true);
            foreach (var sea in world.Beyond.Sea) Fill(sea, Sea);
            var half = world.Size / 2;
            using var borders = Path(Draft.Box(-half.X, -half.Y, half.X, half.Y));
            canvas.Save();
            canvas.ClipPath(borders, antialias: true);
            canvas.DrawColor(Sea);
            foreach (var land in world.Land) Fill(land, isNight ? Rgb(0x1E3A66) : Rgb(0x7FC4CC), outline: 34);
            foreach (var land in world.Land) Fill(land, Ground);
            using var dry = SKPath.ParseSvgPathData(string.Join(' ', world.Land.Select(land => "M" + string.Join('L', land.Select(p => $"{p.X:0.#} {p.Y:0.#}")) + "z")));
            canvas.ClipPath(dry, antialias: true);
            foreach (var district in world.Districts.Reverse()) DrawDistrict(district);
            foreach (var lake in Lakes.Of(world)) Fill(lake, isNight ? Rgb(0x1E3A66) : Rgb(0xD9C79A), outline: 22);
            canvas.Restore();
            // A little wider, so that it also covers the seam at the border.
            foreach (var lake in Lakes.Of(world)) Fill(lake, Sea, outline: 10);
            foreach (var way in world.Ways.Where(way => way.Over.Level() == 0)) Road(way, WidthOf(way) + 7, isNight ? Rgb(0x0A0E1C) : Rgb(0xF3E6D2));
            foreach (var way in world.Ways.Where(way => way.Over != Over.Tunnel))
                Road(way, WidthOf(way), way.Kind.IsTrack() ? Rgb(isNight ? 0x3A3A34 : 0xC9A27A) : isNight ? GlowOf(way) : Rgb(0x5A5668));
        }

        void DrawDistrict(District district)
        {
            var ink = ((BuiltQuarter)district.Quarter).OnMap;
            var colour = ink is { } own ? Rgb(isNight ? own.Night : own.Day)
                : Mix(Rgb(district.Walls?[0] ?? 0xE8C8A8), Ground, isNight ? 0.88f : 0.45f);
            colour = Snowy(colour);
            Fill(district.Area, colour);
            if (ink?.Cover == MapCover.Strips) Strips(district, colour);
            if (ink?.Cover is null or MapCover.Trees or MapCover.Roofs) Cover(district.Area, colour, ink?.Cover == MapCover.Trees);
        }

        SKColor Snowy(SKColor colour) => isWhite ? Mix(colour, SKColors.White, 0.82f) : colour;

        /// <summary>Roofs or trees; they need not be the true ones at this height.</summary>
        void Cover(Vector2[] area, SKColor colour, bool green)
        {
            var (low, high) = (area.Aggregate(Vector2.Min), area.Aggregate(Vector2.Max));
            var dice = new Random((int)(low.X + low.Y * 7));
            using var shape = Path(area);
            canvas.Save();
            canvas.ClipPath(shape);
            using var brush = new SKPaint { IsAntialias = true };
            for (float x = low.X; x < high.X; x += 32)
                for (float y = low.Y; y < high.Y; y += 32)
                {
                    if (!shown.Contains(new(x, y))) continue;
                    float size = 15 + dice.NextSingle() * 11;
                    brush.Color = SKColors.Black.WithAlpha(50);
                    if (green)
                    {
                        canvas.DrawCircle(x + size, y + size, size * 0.55f, brush);
                        brush.Color = Mix(colour, dice.Next(2) == 0 ? SKColors.Black : Rgb(0xC8D08A), 0.22f);
                        canvas.DrawCircle(x + size - 3, y + size + 3, size * 0.5f, brush);
                        continue;
                    }
                    canvas.DrawRect(x + 6, y - 5, size, size, brush);
                    brush.Color = isNight && dice.Next(3) == 0 ? Rgb(0xFFC97A).WithAlpha(120)
                        : Mix(colour, dice.Next(3) == 0 ? Rgb(0xC4603E) : SKColors.White, isNight ? 0.06f : 0.3f);
                    canvas.DrawRect(x + 3, y + 3, size, size, brush);
                }
            canvas.Restore();
        }

        /// <summary>Crops side by side.</summary>
        void Strips(District district, SKColor colour)
        {
            var (low, high) = (district.Area.Aggregate(Vector2.Min), district.Area.Aggregate(Vector2.Max));
            using var area = Path(district.Area);
            canvas.Save();
            canvas.ClipPath(area);
            using var brush = new SKPaint { IsAntialias = true };
            SKColor[] crops = [Rgb(0xE0C84A), Rgb(0x8FA855), Rgb(0xA87A52), Rgb(0xD9BE7C)];
            for (float y = low.Y, i = 0; y < high.Y; y += 48, i++)
            {
                brush.Color = Mix(colour, crops[(int)i * 3 % 4], isNight ? 0.05f : 0.75f);
                canvas.DrawRect(low.X, y, high.X - low.X, 44, brush);
            }
            canvas.Restore();
        }

        static float WidthOf(Way way) => way.Kind switch {
            RoadKind.Motorway => 21, RoadKind.Highway or RoadKind.Avenue or RoadKind.Runway => 16, RoadKind.Street or RoadKind.Country => 10, _ => 5 };

        static SKColor GlowOf(Way way) => way.Kind is RoadKind.Motorway or RoadKind.Avenue ? Rgb(0xFFB45E) : Rgb(0xC98A56);

        void Road(Way way, float width, SKColor colour)
        {
            using var pen = new SKPaint { IsAntialias = true, Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = width,
                StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
            using var line = Path(Lines.Rounded(way.Points, way.Bend), closed: false);
            canvas.DrawPath(line, pen);
        }

        void Fill(Vector2[] area, SKColor colour, float outline = 0)
        {
            using var brush = new SKPaint { IsAntialias = true, Color = colour, Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
                StrokeWidth = outline, StrokeJoin = SKStrokeJoin.Round };
            using var shape = Path(area);
            canvas.DrawPath(shape, brush);
        }

        static SKPath Path(IEnumerable<Vector2> points, bool closed = true) =>
            SKPath.ParseSvgPathData("M" + string.Join('L', points.Select(point => $"{point.X:0.#} {point.Y:0.#}")) + (closed ? "z" : ""));
    }
}
