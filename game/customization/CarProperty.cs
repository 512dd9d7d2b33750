using System.Numerics;

namespace Quarv;

/// <summary>
/// How one car is painted, fitted and tuned. -1 stands for the stock part, -99 for the place that the model itself has.
/// Colours hold red, green, blue, alpha and sometimes a finish; none means the car's own.
/// </summary>
public sealed class CarProperty
{
    public string? carName;
    public float[]? carBodyColor, carBody2Color, carBodyCandyColor, carLightColor, carCaliberColor, carRingColor, carExhaustColor, carJantColor;
    public float[]? carJantCandyColor, carTireColor, carSpoilerColor, carSpoilerCandyColor, carSpoilerColor2, carWindowColor;
    public float carBodyCurrentMetallic, carBodyCurrentSmoot, carWindow = -1;
    public int matIndex, JantmatIndex, SpomatIndex;
    public Decal[]? carBuyedSticker, carCurrentSticker;
    public float carFrontSuspension = -1, carRearSuspension = -1, carCamber = -1, carSpacerFront = -1, carSpacerRear = -1, carJantSize = -1;
    public int currentCarRearLightColor = -1;
    public int[] carRearLightColor = Unbought(13);
    public string[]? carBuyedPlate;
    public string? carCurrentPlate, carCurrentPlateName;
    public int carCurrentPlateType, carCurrentPowerLvl, carCurrentBrakeLvl, carCurrentGripLvl, carCurrentNitroLvl;
    public float carCurrentFuel, carCurrentFuelTimer;
    public int carPoliceLight = -1, currentCarPlateOff = -1, currentExtOff = -1, currentCarJant = -1;
    public int[] carJant = Unbought(13);
    public int currentCarRing = -1;
    public int[] carRing = Unbought(13);
    public int currentCarHorn = -1;
    public int[] carHorn = Unbought(19);
    public int currentCarSpoiler = -1;
    public int[] carSpoiler = Unbought(13);
    public int currentCarRoof = -1;
    public int[] carRoof = Unbought(20);
    public int carNeonIndex = -1;
    public float[]? carNeonColor;
    public int currentLunarIndex = -1;
    public float carSeatSettings, carHoodHeight = -99, carHoodWeight = -99, carHoodXeight = -99, carSWHeight = -99, carSWWeight = -99;
    public float carSWJeight = -99;
    public int currentTruckTrailer = -1;
    public int[] trucktrailer = Unbought(13);
    public int currentExhaust = -1;
    public int[] carExhaust = Unbought(13);
    public int currentWrap = -1, carBodyKit = -1, winterTireYear;
    public bool winterTireEquipped;

    static int[] Unbought(int count) => [.. Enumerable.Repeat(-1, count)];
}

/// <summary>A sticker on a car: where it lies, how large it is and what it shows.</summary>
public sealed class Decal
{
    public Vector3 decalPos, decalRot, decalScale, hitNormals, decalColor;
    public float decalSize, aspectRatio;
    public string decalName = "";
}
