namespace Quarv;

/// <summary>How far the sliders of the workshop go.</summary>
public static class TuningRange
{
    public const float MostCamber = 8, SmallestRim = 0.92f;

    static readonly string[] stiff = ["bus", "truck", "ram", "newrmcar", "new24car"];

    /// <summary>Large wheels leave little room.</summary>
    public static float LargestRim(string car) => car is "raptor" or "ranger" or "mercedesx" or "380sx" ? 1.01f : 1.09f;

    public static (float Least, float Most) SpacerFront(string car) => car switch
    {
        "van" or "lambo" => (-0.003f, 0.01f),
        _ when stiff.Contains(car) => (-0.003f, 0.01f),
        "newrmcar37" or "newrmcar12" => (-0.001f, 0.01f),
        "s90s_hl" => (-0.07f, 0.03f),
        _ => (-0.02f, 0.05f),
    };

    /// <summary>Some cars have an axle that can't be widened.</summary>
    public static (float Least, float Most) SpacerRear(string car) => stiff.Contains(car) ? (0, 0) : SpacerFront(car);
}
