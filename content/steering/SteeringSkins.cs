/*
 * Registers a drawn picture for each wheel and pedal on sale, and draws a wheel while it turns.
 * Fill and PedalOf meet only in the path, so Fill has to run before its pictures are asked for.
 * TurningWheel goes without those paths: it lays lit and dusky pictures for four sides over a
 * plain one, so that turning changes only angles and tints.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The pictures of all wheels and pedals that are for sale.</summary>
static class SteeringSkins
{
    public const string Wheel = "Sprites/SteeringUI/WheelsUI/wheel", Gas = "Sprites/SteeringUI/GassFrenUI/gaz", Brake = "Sprites/SteeringUI/GassFrenUI/fren";

    public static readonly Vector2 GasSize = new(104, 212), BrakeSize = new(124, 156);

    /// <summary>None for the standard look.</summary>
    public static Artwork? PedalOf(string id, bool isBrake) => GameConfigs.GetSteeringID(id) < 0 ? null : Assets.Load<Artwork>((isBrake ? Brake : Gas) + id);

    public static void Fill()
    {
        for (int i = 0; i < SteeringWheels.All.Count; i++)
        {
            // One index serves both lists, so there must be at least as many pedals as wheels.
            var (wheel, pedal) = (SteeringWheels.All[i], SteeringPedals.All[i]);
            Add($"{Wheel}{i + 1}", _ => wheel());
            // Gas and brake share one function, which is told only height over width: about 2.04
            // at GasSize, 1.26 at BrakeSize.
            Add($"{Gas}{i + 1}", pedal);
            Add($"{Brake}{i + 1}", pedal);
        }
    }

    /// <param name="pieces">For something so much higher than wide.</param>
    static void Add(string path, Func<float, Piece[]> pieces) =>
        Assets.Add(path, () => new Artwork((canvas, w, h) => new Relief(pieces((float)h / w), w, h).AtRest(canvas)) { IsLarge = true });
}

/// <summary>A wheel that turns under a lamp that stays where it is.</summary>
sealed class TurningWheel
{
    static readonly Vector2[] sides = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];

    readonly Lock working = new();
    readonly Func<Piece[]> pieces;
    readonly Artwork plain;
    readonly Artwork[] lights, darks;
    (int Side, Relief Relief)? last;

    public TurningWheel(string id)
    {
        // The standard look has a negative number and no entry here, so its id throws.
        pieces = SteeringWheels.All[GameConfigs.GetSteeringID(id)];
        plain = new((canvas, w, _) => Of(w).Plain(canvas)) { IsLarge = true };
        lights = [.. sides.Select(side => new Artwork((canvas, w, _) => Of(w).Light(canvas, side)) { IsLarge = true })];
        darks = [.. sides.Select(side => new Artwork((canvas, w, _) => Of(w).Dusk(canvas, side)) { IsLarge = true })];
    }

    Relief Of(int side)
    {
        lock (working)
        {
            // The nine pictures of one size share this relief; another size replaces it. The lock
            // keeps test, change and return together.
            if (last?.Side != side) last = (side, new(pieces(), side, side));
            return last.Value.Relief;
        }
    }

    public void Draw(Painter painter, Box box, float degrees)
    {
        painter.Moving(plain, box.Centre, box.Size, degrees: degrees);
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        // Where the lamp stands as the wheel sees it.
        Vector2 lamp = new(-Relief.Lamp.X * cos - Relief.Lamp.Y * sin, Relief.Lamp.X * sin - Relief.Lamp.Y * cos);
        for (int i = 0; i < sides.Length; i++)
        {
            float falls = Vector2.Dot(lamp, sides[i]);
            // Opposite sides get opposite signs, so at most two of the four are drawn.
            if (falls < 0.02f) continue;
            painter.Moving(darks[i], box.Centre, box.Size, degrees: degrees, tint: Colours.White.At(falls));
            painter.Moving(lights[i], box.Centre, box.Size, degrees: degrees, tint: Colours.White.At(falls));
        }
    }
}
