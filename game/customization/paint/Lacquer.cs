using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The finishes of the workshop, by the numbers that records hold.</summary>
public enum Spesifications { Normal, Mat, Crome, Candy, Carbon }

/// <summary>How metallic and how glossy a paint is, as the game's rules count it.</summary>
public readonly record struct Gloss(float Metallic, float Glossiness)
{
    /// <summary>Second colours, hoods and kits shine a little less than a body.</summary>
    public static readonly Gloss Stock = new(0.1f, 0.97f), SecondZone = new(0.4f, 0.882f), Mat = new(0.218f, 0.32f), Crome = new(1, 1);
}

/// <summary>Turns colours and finishes of a record into the look of a surface.</summary>
public static class Lacquer
{
    /// <summary>What a candy paint turns into when no second colour was chosen.</summary>
    const float EdgeShare = 0.30f;

    /// <summary>Records hold colours as screens show them, surfaces as light.</summary>
    public static Vector3 ToLight(Vector4 colour) => new(Light(colour.X), Light(colour.Y), Light(colour.Z));

    public static Vector4 FromLight(Vector3 light, float alpha = 1) =>
        new(MathF.Pow(light.X, 1 / 2.2f), MathF.Pow(light.Y, 1 / 2.2f), MathF.Pow(light.Z, 1 / 2.2f), alpha);

    static float Light(float shown) => MathF.Pow(Math.Clamp(shown, 0, 1), 2.2f);

    /// <param name="stock">Keeps what a finish doesn't change, and is the normal one.</param>
    public static Finish Coated(this Finish stock, Spesifications finish, Vector4 colour, Vector4? candy = null)
    {
        var light = ToLight(colour);
        return finish switch
        {
            Spesifications.Mat => Coated(stock, light, Gloss.Mat),
            Spesifications.Crome => Coated(stock, light, Gloss.Crome),
            Spesifications.Candy => stock with
            {
                Colour = light, Coat = 1, Metal = 0.62f, Blur = 0.16f, Edge = candy is { } edge ? ToLight(edge) : light * EdgeShare,
            },
            Spesifications.Carbon => stock with { Colour = light, Coat = 1, Metal = 0, Inlay = Inlay.Weave },
            _ => stock with { Colour = light },
        };
    }

    /// <summary>The one place where metallic and glossy become coat, mirror and blur.</summary>
    static Finish Coated(Finish stock, Vector3 light, Gloss gloss)
    {
        float coat = Math.Clamp((gloss.Glossiness - 0.5f) / 0.4f, 0, 1), most = MathF.Max(light.X, MathF.Max(light.Y, light.Z)),
            least = MathF.Min(light.X, MathF.Min(light.Y, light.Z)), strong = most < 0.02f ? 0 : 1 - least / most;
        return stock with
        {
            // Black chrome still mirrors, none is lost in white, and strong colours stay what they are.
            Colour = Vector3.Lerp(light, new(0.60f), gloss.Metallic * (0.35f - 0.28f * strong)), Coat = coat * (1 - gloss.Metallic * 0.75f), Metal = gloss.Metallic,
            Blur = 0.3f * (1 - gloss.Metallic) + (1 - gloss.Glossiness) * 0.6f,
        };
    }
}
