using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

/// <summary>What the pickers begin with.</summary>
public sealed partial class CarCustomizationMaterial
{
    /// <summary>The colour that a part has now, chosen or its own.</summary>
    public Vector4 ColourOf(CustomColorTypes part)
    {
        var (look, tools) = (Worn, Object.Get<CarCustomizationTools>());
        bool second = (twoColor || twoKaputColor) && look.currentLunarIndex == 1;
        return part switch
        {
            CustomColorTypes.CTbody when second => Read(look.carBody2Color) ?? (twoColor ? Own(parts.carBodyColor, secondRow) : Own(kaput, hoodRow)),
            CustomColorTypes.CTbody => Read(look.carBodyColor) ?? Own(parts.carBodyColor, paintRow),
            CustomColorTypes.CTcaliber => Read(look.carCaliberColor) ?? Own(parts.carCaliberObject, 0),
            CustomColorTypes.CTjant => Read(look.carJantColor) ?? Own(parts.carJantObject, 0),
            CustomColorTypes.CTRing => Read(look.carRingColor) ?? Own(tools?.Rings.FirstOrDefault(), 0),
            CustomColorTypes.CTSpoiler => Read(look.currentTruckTrailer == 1 ? look.carSpoilerColor2 : look.carSpoilerColor)
                ?? (tools?.currentSpoilerObject is { } spoiler ? Own(spoiler, 0) : ColourOf(CustomColorTypes.CTbody)),
            CustomColorTypes.CTWindow => Read(look.carWindowColor) ?? Own(parts.carWindow, 0),
            CustomColorTypes.CTlight => Read(look.carLightColor) ?? Own(parts.carLightObject),
            CustomColorTypes.CTNeon => Read(look.carNeonColor) ?? Own(parts.neon),
            CustomColorTypes.CTExhaust => Read(look.carExhaustColor) ?? new(1, 0.6f, 0.25f, 1),
            _ => Read(look.carTireColor) ?? new(0.9f, 0.9f, 0.9f, 1),
        };
    }

    /// <summary>The second colour of a candy paint.</summary>
    public Vector4 CandyOf(CustomColorTypes part) => Read(part switch
    {
        CustomColorTypes.CTjant => Worn.carJantCandyColor, CustomColorTypes.CTSpoiler => Worn.carSpoilerCandyColor, _ => Worn.carBodyCandyColor,
    }) ?? ColourOf(part);

    /// <summary>How dark the windows are, from 0 to 1.</summary>
    public float Tint => Worn.carWindow >= 0 ? Worn.carWindow : parts.carWindow?.Get<Visible>()?.Finishes is { } glass ? Own(glass, 0).Cover : 0.5f;

    /// <summary>Whether the body shows what the factory painted.</summary>
    public bool WearsFactoryPaint => factoryPaint is not null && ShowsFactoryPaint(Worn);

    Vector4 Own(SceneObject? thing, int row) => thing?.Get<Visible>()?.Finishes is { } table ? Lacquer.FromLight(Own(table, row).Colour) : Vector4.One;

    Vector4 Own(SceneObject? lamp)
    {
        if (lamp?.Get<Light>() is not { } light) return Vector4.One;
        Color own = lights.GetValueOrDefault(light, light.Colour);
        return new Vector4(own.R, own.G, own.B, 255) / 255;
    }
}
