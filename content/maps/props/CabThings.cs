using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What makes a car a cab.</summary>
static class CabThings
{
    public const int Yellow = 0xF4B41C;

    static readonly Facing dark = Facing.Plain(0x24262A, 0.3f), shine = Facing.Plain(0xFFF2C8, 0.3f, 0.9f);

    /// <summary>Metres up to which one reads the sign; farther off its letters would be a jumble of dots.</summary>
    public const float Readable = 15;

    static readonly Lazy<Shape> sign = new(() => Prop.ShapeOf(DrawSign)), word = new(() => Prop.ShapeOf(DrawWord));

    /// <summary>On the roof, over the road below the middle of the car.</summary>
    public static Vector3 SignPlace(CarRow car) => new(0, (float)car.Height - 0.03f, -0.1f);

    public static void AddSign(SceneObject skin, CarRow car)
    {
        var place = skin.AddChild("Sign", SignPlace(car) - new Vector3(0, CarDrive.RootHeight, 0));
        place.Add(new Visible { Shape = sign.Value });
        place.Add(new Visible { Shape = word.Value, To = Readable });
    }

    public static void DrawSign(PropPen pen)
    {
        pen.Box(0, 0, 0, 0.54f, 0.035f, 0.19f, dark);
        pen.Box(0, 0.035f, 0, 0.50f, 0.165f, 0.15f, shine, 0.94f, 0.7f);
    }

    public static void DrawWord(PropPen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // They lean as the lamp does.
            var word = Letters.Write("TAXI", (i, p) => new(new(side * (0.196f - i * 0.108f - p.X * 0.068f), 0.062f + p.Y * 0.105f, side * (0.081f - (0.027f + p.Y * 0.105f) * 0.136f)), default), 0.14f).Points;
            for (int i = 0; i < word.Count; i += 3) pen.Triangle(word[i].Position, word[i + 2].Position, word[i + 1].Position, dark);
        }
    }
}
