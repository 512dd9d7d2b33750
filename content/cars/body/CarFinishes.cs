using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// The material slots of a car. Each is a row of its finishes, so repainting or switching a lamp changes no shape.
static class CarFinishes
{
    public static Finishes Of(Vector3 paint, Vector3 second)
    {
        Finishes finishes = new();
        foreach (CarSlot slot in Enum.GetValues<CarSlot>()) finishes.Set((int)slot, Stock(slot, paint, second));
        return finishes;
    }

    public static Finish Stock(CarSlot slot, Vector3 paint, Vector3 second) => slot switch
    {
        CarSlot.Paint => new(paint, 1, 0.28f, 0.30f),
        CarSlot.SecondPaint => new(second, 1, 0.2f, 0.3f),
        CarSlot.Trim => new(new(0.022f), 0.10f),
        CarSlot.Gap => new(new(0.003f)),
        CarSlot.Chrome => new(new(0.80f, 0.82f, 0.85f), 1, 0.95f, 0.05f),
        CarSlot.Interior => new(new(0.075f, 0.07f, 0.068f), 0.05f),
        CarSlot.LampBowl => new(new(0.05f, 0.052f, 0.058f), 0.5f, 0.5f, 0.1f),
        CarSlot.HeadLamp => new(new(0.62f, 0.65f, 0.70f), 1, 0.5f, 0.1f, Glow: new(0.06f)),
        CarSlot.TailLamp => new(new(0.75f, 0.03f, 0.03f), 1, 0.2f, Glow: new(0.35f, 0.005f, 0.005f)),
        CarSlot.Beacon => new(new(0.01f, 0.05f, 0.6f), 1, 0.2f, Glow: new(0.01f, 0.04f, 0.5f)),
        CarSlot.Caliper => new(new(0.12f, 0.125f, 0.13f), 0.4f, 0.4f),
        CarSlot.Rim => new(new(0.34f, 0.35f, 0.37f), 0.6f, 0.7f, 0.25f),
        CarSlot.DarkRim => new(new(0.025f, 0.026f, 0.028f), 0.7f, 0.5f, 0.2f),
        CarSlot.Tyre => new(new(0.026f, 0.026f, 0.027f)),
        CarSlot.Brake => new(new(0.14f), 0.2f, 0.3f, 0.3f),
        CarSlot.Plate => new(new(0.9f), 0.5f),
        CarSlot.DarkGlass => new(new(0.010f, 0.012f, 0.014f), 1),
        CarSlot.LampGlass => new(new(0.02f), 0.9f, Cover: 0.03f),
        CarSlot.TailGlass => new(new(0.13f, 0.002f, 0.003f), 1, Cover: 0.50f),
        _ => new(new(0.006f, 0.008f, 0.009f), 1, Cover: 0.80f),
    };
}
