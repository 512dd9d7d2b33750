/*
 * Turns a record of a car's look and tuning into one that can be shown, by replacing bad values
 * one by one instead of refusing the whole record. CarCustomization passes both the player's saved
 * record and another player's through Sound before it wears them. Sound copies the record, then
 * overwrites fields with checked values from small helpers, one for each kind of value. Stickers
 * are the exception: a bad one is dropped, and those that remain are normalised.
 */
using System.Numerics;

namespace Quarv;

/// <summary>Records come from other players and from old saves: what is out of range becomes stock.</summary>
public static class RecordCheck
{
    /// <summary>Metres from the middle of the car, and half the height of a decal.</summary>
    const float FarthestDecal = 8, SmallestDecal = 0.0337f, LargestDecal = 1.6594f;

    /// <summary>A record that may be shown; the given one stays as it is.</summary>
    public static CarProperty Sound(CarProperty told)
    {
        // The checks write to this copy and read from told. A field that is not assigned below
        // keeps its copied value, so a new field with a limited range needs a line of its own.
        var sound = Deep<CarProperty>.Way.Copy(told);
        sound.carBodyColor = Colour(told.carBodyColor);
        sound.carBody2Color = Colour(told.carBody2Color);
        sound.carBodyCandyColor = Colour(told.carBodyCandyColor);
        sound.carLightColor = Colour(told.carLightColor);
        sound.carCaliberColor = Colour(told.carCaliberColor);
        sound.carRingColor = Colour(told.carRingColor);
        sound.carExhaustColor = Colour(told.carExhaustColor);
        sound.carJantColor = Colour(told.carJantColor);
        sound.carJantCandyColor = Colour(told.carJantCandyColor);
        sound.carTireColor = Colour(told.carTireColor);
        sound.carSpoilerColor = Colour(told.carSpoilerColor);
        sound.carSpoilerCandyColor = Colour(told.carSpoilerCandyColor);
        sound.carSpoilerColor2 = Colour(told.carSpoilerColor2);
        sound.carWindowColor = Colour(told.carWindowColor);
        sound.carNeonColor = Colour(told.carNeonColor);
        // NaN fails both comparisons and so becomes -1 as well; 0.35 stays, 1.2 turns into -1.
        sound.carWindow = told.carWindow is >= 0 and <= 1 ? told.carWindow : -1;
        sound.matIndex = Finish(told.matIndex);
        sound.JantmatIndex = Finish(told.JantmatIndex);
        sound.SpomatIndex = Finish(told.SpomatIndex);
        // Levels are clamped instead of reset: 7 counts as 3, and -2 as 0, which is no upgrade.
        sound.carCurrentPowerLvl = Math.Clamp(told.carCurrentPowerLvl, 0, 3);
        sound.carCurrentBrakeLvl = Math.Clamp(told.carCurrentBrakeLvl, 0, 3);
        sound.carCurrentGripLvl = Math.Clamp(told.carCurrentGripLvl, 0, 3);
        sound.carCurrentNitroLvl = Math.Clamp(told.carCurrentNitroLvl, 0, 3);
        sound.currentCarRearLightColor = Part(told.currentCarRearLightColor, 3);
        // The limit is the last valid number, not the count: 42 wheel prices give 41. It must rise
        // when the price list grows, or the new wheels would show as stock.
        sound.currentCarJant = Part(told.currentCarJant, 41);
        sound.currentCarRing = Part(told.currentCarRing, 7);
        sound.currentCarHorn = Part(told.currentCarHorn, 26);
        sound.currentCarSpoiler = Part(told.currentCarSpoiler, 11);
        sound.currentCarRoof = Part(told.currentCarRoof, 17);
        sound.currentTruckTrailer = Part(told.currentTruckTrailer, 3);
        sound.currentExhaust = Part(told.currentExhaust, 3);
        sound.currentWrap = Part(told.currentWrap, 49);
        sound.carNeonIndex = Part(told.carNeonIndex, 1);
        sound.carBodyKit = Part(told.carBodyKit, 1);
        sound.carPoliceLight = Part(told.carPoliceLight, 1);
        sound.currentLunarIndex = Part(told.currentLunarIndex, 1);
        sound.carFrontSuspension = Number(told.carFrontSuspension);
        sound.carRearSuspension = Number(told.carRearSuspension);
        sound.carCamber = Number(told.carCamber);
        sound.carSpacerFront = Number(told.carSpacerFront);
        sound.carSpacerRear = Number(told.carSpacerRear);
        sound.carJantSize = Number(told.carJantSize);
        if (told.carCurrentPlateName is { } plate) sound.carCurrentPlateName = PlateLook.Sound(plate);
        // The filter comes first, so that bad stickers do not use up the allowed number and
        // Straight never meets a null.
        if (told.carCurrentSticker is { } decals)
            sound.carCurrentSticker = [.. decals.Where(IsSound).Take(WorkShopDecalPriceInfo.Most).Select(Straight)];
        // A peer may leave any list out.
        (sound.carRearLightColor, sound.carJant, sound.carRing, sound.carHorn) =
            (told.carRearLightColor ?? [], told.carJant ?? [], told.carRing ?? [], told.carHorn ?? []);
        (sound.carSpoiler, sound.carRoof, sound.trucktrailer, sound.carExhaust) =
            (told.carSpoiler ?? [], told.carRoof ?? [], told.trucktrailer ?? [], told.carExhaust ?? []);
        return sound;
    }

    /// <summary>Red, green, blue, alpha, and perhaps a finish.</summary>
    static float[]? Colour(float[]? told)
    {
        // Null means the car's own colour, so one NaN or a wrong length discards the whole colour.
        // Finite shares are only clamped: 1.2, 0.5, -0.1, 1 becomes 1, 0.5, 0, 1.
        if (told is not { Length: 4 or 5 } || !Array.TrueForAll(told, float.IsFinite)) return null;
        float[] colour = [.. told[..4].Select(share => Math.Clamp(share, 0, 1))];
        // Clamping before the cast keeps a huge float from overflowing the int. 12.7 becomes 9,
        // and Finish then turns it into 0 if the enum has no such value.
        return told.Length == 4 ? colour : [.. colour, Finish((int)Math.Clamp(told[4], -1, 9))];
    }

    static int Finish(int told) => Enum.IsDefined((Spesifications)told) ? told : 0;
    static int Part(int told, int last) => told >= 0 && told <= last ? told : -1;
    /// <summary>
    /// The bound is exclusive and works both ways: 999.5 and -250 stay, 1000 and NaN become -1.
    /// </summary>
    static float Number(float told) => float.IsFinite(told) && MathF.Abs(told) < 1000 ? told : -1;

    /// <summary>
    /// A ratio of 0 passes because Straight replaces it, and a negative one passes by its absolute
    /// value. NaN in size, ratio or position fails its comparison; the rotation needs the explicit
    /// test, as it has no limit.
    /// </summary>
    static bool IsSound(Decal? decal) => decal is not null && decal.decalName is { } key && WorkShopDecalPriceInfo.DecalPrice.ContainsKey(key)
        && decal.decalSize is >= SmallestDecal and <= LargestDecal && MathF.Abs(decal.aspectRatio) is 0 or (>= 0.01f and <= 10)
        && decal.decalPos.Length() <= FarthestDecal && float.IsFinite(decal.decalRot.LengthSquared());

    static Decal Straight(Decal decal)
    {
        var straight = Deep<Decal>.Way.Copy(decal);
        if (straight.aspectRatio == 0) straight.aspectRatio = 1;
        straight.decalScale = Vector3.One;
        straight.hitNormals = Finite(decal.hitNormals);
        // Finite must run before the clamp, which cannot be relied on to remove NaN; a broken
        // colour thus becomes white.
        straight.decalColor = Vector3.Clamp(Finite(decal.decalColor), Vector3.Zero, Vector3.One);
        return straight;
    }

    /// <summary>
    /// One NaN or infinite component spoils the sum of squares, so a single test covers all three.
    /// Components beyond about 1.8e19 overflow it and are replaced too.
    /// </summary>
    static Vector3 Finite(Vector3 told) => float.IsFinite(told.LengthSquared()) ? told : Vector3.One;
}
