namespace Quarv.Engine;

/// <summary>All four tyres of one car: rolling by speed and ground, squealing or scraping by slip.</summary>
public sealed class Tyres(uint seed = 3) : Generator
{
    const float TopSpeed = 60;
    Noise noise = new(seed);
    Resonator roar = Resonator.At(600, 0.7f), hiss = Resonator.At(3600, 0.5f), scrape = Resonator.At(750, 0.8f);
    Resonator pebble = Resonator.At(2700, 1.1f), cobble = Resonator.At(1000, 1.2f);
    Lowpass speed, slip, roarLevel, hissLevel, grainLevel, flutter, stick;
    readonly Squeal squeal = new(seed + 1);
    float small, big;

    /// <summary>Metres a second.</summary>
    public float Speed { get; set; }

    /// <summary>0 grips, 1 slides fully.</summary>
    public float Slip { get; set; }
    public TyreNoise Ground { get; set; } = TyreNoise.Asphalt;

    protected override void Make(Span<float> part)
    {
        var ground = Ground;
        float pace = Math.Clamp(speed.Value / TopSpeed, 0, 1.2f);
        roar.Tune(ground.RoarHertz * (0.55f + 0.6f * pace), 0.7f);
        hiss.Tune(2600 + 2200 * pace, 0.5f);
        scrape.Tune(500 + 500 * pace, 0.8f);
        float rolling = MathF.Pow(pace, 1.3f), stones = ground.Grains * (0.0004f + 0.006f * pace);

        for (int i = 0; i < part.Length; i++)
        {
            speed.Next(Speed, 0.0008f);
            float sliding = slip.Next(Math.Clamp(Slip, 0, 1), 0.0012f);
            float white = noise.Next();
            float sum = roar.Band(white) * roarLevel.Next(ground.Roar, 0.0005f) * rolling * 1.5f
                + hiss.Band(white) * hissLevel.Next(ground.Hiss, 0.0005f) * rolling * 0.45f;

            float chance = noise.Next() * 0.5f + 0.5f;
            if (chance < stones) small = noise.Next();
            else if (chance > 1 - stones * 0.4f) big = noise.Next();
            small = small * 0.85f + Fading.Least;
            big = big * 0.95f + Fading.Least;
            sum += (pebble.Band(small) * 1.6f + cobble.Band(big)) * grainLevel.Next(ground.Grains, 0.0005f) * MathF.Sqrt(pace) * 2.2f;

            float wobble = 1 + flutter.Next(white, 0.002f) * 6;
            sum += scrape.Band(white) * sliding * wobble * Math.Min(pace * 6, 1) * (1 - 0.7f * ground.Squeal) * 1.1f;
            sum += squeal.Next(sliding, pace) * stick.Next(ground.Squeal, 0.0005f);
            part[i] = sum * 0.25f;
        }
    }
}
