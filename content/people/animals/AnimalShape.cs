using System.Numerics;

namespace Quarv.Content;

public enum Ears { Pointed, Tipped, Hanging, Sideways }
public enum Coat { Plain, Patches, Stripes, Saddle, Wool }

/// <summary>A four-legged body. Height is at the shoulder in metres; all other lengths are shares of it.</summary>
public sealed record AnimalShape
{
    public float Height { get; init; } = 0.56f;
    public float Length { get; init; } = 0.80f;
    public float Chest { get; init; } = 0.215f;
    public float Waist { get; init; } = 0.165f;
    public float Rump { get; init; } = 0.165f;
    public float Legs { get; init; } = 1;
    public float NeckLength { get; init; } = 0.30f;
    public float NeckUp { get; init; } = 44;
    public float Neck { get; init; } = 0.135f;
    public float Skull { get; init; } = 0.150f;
    public float Muzzle { get; init; } = 0.20f;
    public float MuzzleWidth { get; init; } = 0.068f;
    public Ears Ears { get; init; } = Ears.Hanging;
    public float EarSize { get; init; } = 1;
    public float Tail { get; init; } = 0.55f;
    public float TailWidth { get; init; } = 0.045f;
    /// <summary>How steeply it leaves the back, and how much steeper its end is.</summary>
    public float TailUp { get; init; } = 8;
    public float TailBend { get; init; } = 22;
    /// <summary>From the withers to the elbows of dogs and cats.</summary>
    public float Depth { get; init; } = 0.47f;
    /// <summary>How long the hair on throat, chest and thighs is.</summary>
    public float Ruff { get; init; }
    /// <summary>How much the hairs of the coat show; what has hoofs is smooth.</summary>
    public float Shaggy => Coat == Coat.Wool ? 0.5f : !Hoofs ? 1 : 0.5f;
    public bool Hoofs { get; init; }
    public bool IsDog => !Hoofs && Muzzle >= 0.11f;
    public bool Horns { get; init; }
    public bool Udder { get; init; }
    public Coat Coat { get; init; }
    public Vector3 Colour { get; init; } = new(0.42f, 0.20f, 0.07f);
    public Vector3 Second { get; init; } = new(0.72f, 0.62f, 0.48f);
    public Vector3 Nose { get; init; } = new(0.012f);
    public Vector3? Collar { get; init; }

    /// <summary>The colour of the long hair on neck, forehead and tail.</summary>
    public Vector3? Mane { get; init; }
    public Vector3 Iris { get; init; } = new(0.060f, 0.024f, 0.009f);

    static readonly AnimalShape retriever = new() { Length = 0.72f, Chest = 0.145f, Waist = 0.145f, Rump = 0.135f, Neck = 0.115f, NeckLength = 0.31f, NeckUp = 50,
        Skull = 0.142f, Muzzle = 0.185f, MuzzleWidth = 0.064f, Legs = 1.08f, Tail = 0.58f, TailWidth = 0.052f, Ruff = 0.8f, Coat = Coat.Saddle,
        Colour = new(0.62f, 0.36f, 0.13f), Second = new(0.74f, 0.52f, 0.26f), Collar = new(0.5f, 0.03f, 0.02f) };
    static readonly AnimalShape shepherd = retriever with { Height = 0.62f, Length = 0.78f, Depth = 0.46f, Ears = Ears.Pointed, EarSize = 1.05f, Skull = 0.148f, Muzzle = 0.205f,
        MuzzleWidth = 0.056f, NeckUp = 42, NeckLength = 0.33f, Neck = 0.132f, Tail = 0.64f, TailUp = -52, TailBend = -22, TailWidth = 0.062f, Ruff = 1,
        Colour = new(0.035f, 0.026f, 0.02f), Second = new(0.46f, 0.23f, 0.08f), Collar = new(0.42f, 0.16f, 0.03f) };
    static readonly AnimalShape terrier = retriever with { Height = 0.32f, Length = 0.76f, Depth = 0.50f, Chest = 0.165f, Waist = 0.165f, Rump = 0.155f, Skull = 0.185f, Muzzle = 0.185f,
        MuzzleWidth = 0.082f, Neck = 0.130f, Legs = 1.25f, Tail = 0.38f, TailUp = 50, TailBend = 26, TailWidth = 0.048f, Ruff = 0, Coat = Coat.Patches,
        Colour = new(0.80f, 0.76f, 0.68f), Second = new(0.33f, 0.13f, 0.04f), EarSize = 1.1f, Collar = new(0.04f, 0.25f, 0.5f) };
    static readonly AnimalShape cat = new() { Height = 0.26f, Length = 0.84f, Depth = 0.50f, Chest = 0.165f, Waist = 0.185f, Rump = 0.170f, Skull = 0.185f, Muzzle = 0.095f,
        MuzzleWidth = 0.070f, Neck = 0.118f, NeckLength = 0.29f, NeckUp = 42, Ears = Ears.Pointed, EarSize = 0.95f, Legs = 1.25f, Tail = 1.0f, TailWidth = 0.054f,
        TailUp = 48, TailBend = 36, Coat = Coat.Stripes, Colour = new(0.50f, 0.20f, 0.05f), Second = new(0.80f, 0.66f, 0.48f), Nose = new(0.45f, 0.14f, 0.11f),
        Iris = new(0.26f, 0.30f, 0.05f) };

    public static readonly AnimalShape[] Dogs =
    [
        retriever, shepherd, terrier,
        retriever with { Ruff = 0, TailWidth = 0.058f, Colour = new(0.020f, 0.017f, 0.015f), Second = new(0.035f, 0.028f, 0.024f), Collar = new(0.04f, 0.22f, 0.42f) },
        terrier with { Height = 0.34f, Coat = Coat.Saddle, Colour = new(0.10f, 0.065f, 0.04f), Second = new(0.52f, 0.30f, 0.14f),
            Ears = Ears.Tipped, EarSize = 0.85f, Collar = new(0.50f, 0.32f, 0.03f) },
        shepherd with { Height = 0.52f, Length = 0.76f, Depth = 0.50f, Neck = 0.146f, Skull = 0.158f, Muzzle = 0.200f, MuzzleWidth = 0.060f, Ruff = 1.1f, Coat = Coat.Patches, Colour = new(0.74f, 0.72f, 0.68f), Second = new(0.025f, 0.022f, 0.022f), Ears = Ears.Tipped, EarSize = 0.95f,
            TailUp = -46, TailBend = 22, Collar = new(0.46f, 0.03f, 0.03f) },
        retriever with { Height = 0.44f, Coat = Coat.Patches, Colour = new(0.70f, 0.66f, 0.58f), Second = new(0.26f, 0.10f, 0.035f), EarSize = 1.35f, Tail = 0.40f,
            Collar = new(0.03f, 0.20f, 0.12f) },
    ];

    public static readonly AnimalShape[] Cats = [cat,
        cat with { Colour = new(0.72f, 0.69f, 0.64f), Second = new(0.022f, 0.02f, 0.022f), Coat = Coat.Patches, TailUp = -38, TailBend = 70 }];

    static readonly AnimalShape cow = new() {
        Height = 1.38f, Length = 1.06f, Chest = 0.25f, Waist = 0.265f, Rump = 0.215f, NeckLength = 0.36f, NeckUp = 22, Neck = 0.125f, Skull = 0.118f,
        Muzzle = 0.205f, MuzzleWidth = 0.074f, Ears = Ears.Sideways, EarSize = 1.1f, Legs = 0.90f, Tail = 0.62f, TailWidth = 0.024f, TailUp = -47, TailBend = -51, Hoofs = true,
        Horns = true, Udder = true, Coat = Coat.Patches, Colour = new(0.80f, 0.77f, 0.70f), Second = new(0.022f, 0.017f, 0.014f),
        Nose = new(0.50f, 0.24f, 0.19f) };
    public static readonly AnimalShape[] Cows = [cow,
        cow with { Height = 1.30f, Colour = new(0.78f, 0.71f, 0.60f), Second = new(0.27f, 0.095f, 0.032f) }];
    public static readonly AnimalShape Horse = new() {
        Height = 1.52f, Length = 0.98f, Chest = 0.205f, Waist = 0.195f, Rump = 0.20f, NeckLength = 0.47f, NeckUp = 50, Neck = 0.125f, Skull = 0.106f,
        Muzzle = 0.245f, MuzzleWidth = 0.054f, Ears = Ears.Pointed, EarSize = 0.95f, Legs = 0.86f, Tail = 0.60f, TailWidth = 0.050f, TailUp = -44, TailBend = -48,
        Hoofs = true, Coat = Coat.Saddle, Colour = new(0.20f, 0.075f, 0.028f), Second = new(0.34f, 0.15f, 0.06f), Nose = new(0.05f, 0.035f, 0.03f), Mane = new(0.035f, 0.02f, 0.014f) };
    public static readonly AnimalShape Goat = new() {
        Height = 0.72f, Length = 0.92f, Chest = 0.21f, Waist = 0.225f, Rump = 0.19f, NeckLength = 0.40f, NeckUp = 52, Neck = 0.11f, Skull = 0.135f,
        Muzzle = 0.175f, MuzzleWidth = 0.062f, Ears = Ears.Sideways, EarSize = 1.2f, Legs = 0.9f, Tail = 0.16f, TailWidth = 0.045f, TailUp = 18, TailBend = 20, Hoofs = true,
        Horns = true, Coat = Coat.Patches, Colour = new(0.62f, 0.50f, 0.36f), Second = new(0.08f, 0.05f, 0.035f), Nose = new(0.16f, 0.09f, 0.08f) };
    public static readonly AnimalShape Pig = new() {
        Height = 0.70f, Length = 1.32f, Chest = 0.315f, Waist = 0.335f, Rump = 0.30f, NeckLength = 0.24f, NeckUp = 10, Neck = 0.24f, Skull = 0.205f,
        Muzzle = 0.25f, MuzzleWidth = 0.115f, Ears = Ears.Pointed, EarSize = 1.1f, Legs = 1.05f, Tail = 0.22f, TailWidth = 0.03f, TailUp = 36, TailBend = 39, Hoofs = true,
        Coat = Coat.Plain, Colour = new(0.72f, 0.40f, 0.33f), Second = new(0.66f, 0.34f, 0.28f), Nose = new(0.60f, 0.27f, 0.23f) };
    public static readonly AnimalShape Sheep = new() {
        Height = 0.68f, Length = 0.94f, Chest = 0.29f, Waist = 0.31f, Rump = 0.28f, NeckLength = 0.34f, NeckUp = 42, Neck = 0.16f, Skull = 0.125f,
        Muzzle = 0.165f, MuzzleWidth = 0.070f, Ears = Ears.Sideways, Legs = 0.80f, Tail = 0.2f, TailWidth = 0.06f, TailUp = -36, TailBend = -39, Hoofs = true,
        Coat = Coat.Wool, Colour = new(0.76f, 0.70f, 0.60f), Second = new(0.035f, 0.028f, 0.025f) };
}
