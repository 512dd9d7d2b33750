namespace Quarv.Engine;

/// <summary>How a ground sounds under a rolling tyre: a dull roar, a hiss, and loose grains; and whether it can squeal.</summary>
public sealed record TyreNoise(string Name, float RoarHertz, float Roar, float Hiss, float Grains, float Squeal)
{
    public static readonly TyreNoise Asphalt = new("asphalt", 620, 1, 0.22f, 0, 1);
    public static readonly TyreNoise Concrete = new("concrete", 880, 1.1f, 0.3f, 0, 1);
    public static readonly TyreNoise Cobbles = new("cobbles", 300, 1.9f, 0.12f, 0.3f, 0.35f);
    public static readonly TyreNoise Wet = new("wet road", 560, 0.8f, 1.1f, 0.15f, 0.25f);
    public static readonly TyreNoise Gravel = new("gravel", 420, 1.1f, 0.35f, 1, 0);
    public static readonly TyreNoise Dirt = new("dirt", 290, 1.25f, 0.15f, 0.4f, 0);
    public static readonly TyreNoise Grass = new("grass", 240, 1.2f, 0.12f, 0.12f, 0);
    public static readonly TyreNoise Sand = new("sand", 330, 1, 0.45f, 0.2f, 0);
    public static readonly TyreNoise Snow = new("snow", 300, 0.9f, 0.12f, 0.5f, 0);

    public static readonly TyreNoise[] All = [Asphalt, Concrete, Cobbles, Wet, Gravel, Dirt, Grass, Sand, Snow];
}
