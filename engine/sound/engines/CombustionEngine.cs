namespace Quarv.Engine;

/// <summary>An engine built from its beats: each cylinder puffs at its angle of the crank, pipes and silencer shape it.</summary>
public sealed class CombustionEngine : Generator, IEngineVoice
{
    const float PuffPart = 0.16f, DrawPart = 0.25f;   // of a full cycle, while a valve lets gas out or air in
    const float FarBank = 0.62f;                      // one always stands nearer to one of two exhausts
    static readonly float[] Puff = MakePuff();

    readonly EngineKind kind;
    readonly float[] angle, strength, cycleStrength;
    readonly int[] bank;
    readonly Pipe[] headers;
    readonly Knocking knocking = new();
    readonly Popping popping;
    Noise noise;
    Pipe tail;
    Resonator silencer, airbox, breath, valves, depth = Resonator.At(58, 0.8f);
    Lowpass revs, load, drift, flow;
    float cycle;

    /// <summary>Turns a minute, and the throttle from 0 to 1. The sound glides after both.</summary>
    public float Revs { get; set; }
    public float Load { get; set; }

    public CombustionEngine(EngineKind kind, uint seed = 1)
    {
        this.kind = kind;
        noise = new Noise(seed);
        popping = new Popping(kind.Pops, seed);
        int count = kind.Firing.Length;
        // Pipes of unlike lengths: the beats reach the ear a little off their time.
        angle = [.. kind.Firing.Select(degrees => degrees / 720 + (noise.Next() + 1) * kind.Uneven * 0.02f)];
        bank = kind.Bank.Length == count ? kind.Bank : new int[count];
        strength = new float[count];
        cycleStrength = new float[count];
        for (int i = 0; i < count; i++) cycleStrength[i] = strength[i] = 1 + noise.Next() * kind.Uneven;
        headers = [new Pipe(kind.PipeMetres * 0.42f, 0.45f, 2600), new Pipe(kind.PipeMetres * 0.55f, 0.45f, 2400)];
        tail = new Pipe(kind.PipeMetres, 0.5f, 1500);
        airbox = Resonator.At(260, 1.6f);
        breath = Resonator.At(900, 0.6f);
        valves = Resonator.At(2600, 0.9f);
        Revs = revs.Value = kind.Idle;
    }

    public void Follow(float revs, float gas) =>
        (Revs, Load) = (kind.Idle + (kind.Redline - kind.Idle) * Math.Clamp(revs, 0, 1.05f), MathF.Max(gas, 0.05f));

    protected override void Make(Span<float> part)
    {
        float wander = drift.Next(noise.Next(), 0.01f) * 0.12f * kind.Idle / Math.Max(revs.Value, kind.Idle);
        float high = Math.Clamp((revs.Value - kind.Idle) / (kind.Redline - kind.Idle), 0, 1), open = load.Value;
        silencer.Tune(kind.MutedTo + (kind.OpenTo - kind.MutedTo) * open * (0.45f + 0.55f * high) + 500 * high, 0.75f);
        airbox.Tune(170 + 260 * high, 1.6f);
        // Gas leaves in its own time, not in the crank's: at idle a puff fills less of the cycle and keeps its bite.
        float puffPart = PuffPart * (0.35f + 0.65f * high);
        float drive = 1 + kind.Growl * (0.6f + 0.8f * open);
        float level = kind.Level * (0.62f + 0.38f * open) * (0.75f + 0.25f * high);
        breath.Tune(800 + 1300 * high, 0.5f);
        float puffing = 0.35f + 1.2f * open * (0.3f + high), drawing = kind.Intake * open * (0.35f + 0.65f * high);
        float ticking = kind.Ticking * (0.12f + 0.16f * high);

        for (int i = 0; i < part.Length; i++)
        {
            float speed = revs.Next(Revs, 0.0008f) * (1 + wander) / (120f * Rate);
            load.Next(Load, 0.0006f);
            cycle += speed;
            if (cycle >= 1) cycle--;

            float first = 0, second = 0, intake = 0;
            for (int c = 0; c < angle.Length; c++)
            {
                float since = cycle - angle[c];
                if (since < 0) since++;
                if (since < speed) Fire(c, high);
                if (since < puffPart)
                {
                    float puff = Puff[(int)(since / puffPart * (Puff.Length - 1))] * cycleStrength[c];
                    if (bank[c] == 0) first += puff;
                    else second += puff;
                }
                else if (since is > 0.25f and < 0.25f + DrawPart) intake += Puff[(int)((since - 0.25f) / DrawPart * (Puff.Length - 1))];
            }

            float hiss = noise.Next(), gas = first + second, pop = popping.Next(open, high);
            float pulse = headers[0].Next(first) + headers[1].Next(second) * FarBank + pop;
            pulse += breath.Band(hiss) * flow.Next(gas, 0.05f) * puffing;
            pulse = tail.Next(pulse);
            pulse = depth.High(pulse);                    // small speakers only rattle below this
            float exhaust = (silencer.Low(Bend(pulse * 0.6f * drive)) + pop * 0.6f) * level;
            float air = airbox.Band(intake * 1.5f + hiss * intake) * drawing;
            float metal = valves.Band(hiss) * (0.25f + gas) * ticking;
            float clatter = kind.Knock > 0 ? knocking.Next() * kind.Knock * (1.5f - 0.6f * high) : 0;
            part[i] = exhaust + (air * 0.5f + metal + clatter + Turbine(open, high)) * 0.5f;
        }
    }

    void Fire(int cylinder, float high)
    {
        // No two burns are alike, least of all at idle.
        cycleStrength[cylinder] = strength[cylinder] * (1 + noise.Next() * (0.16f - 0.1f * high));
        if (kind.Knock > 0) knocking.Strike(0.7f + 0.3f * noise.Next());
    }

    float turbinePhase;
    Lowpass spool;

    float Turbine(float open, float high)
    {
        if (kind.Whistle == 0) return 0;
        float spin = spool.Next(open * (0.3f + 0.7f * high), 0.00006f);
        turbinePhase += (1400 + 5200 * spin) / Rate;
        if (turbinePhase >= 1) turbinePhase--;
        return Waves.QuickSine(turbinePhase) * spin * spin * kind.Whistle * 0.035f;
    }

    /// <summary>Close to a hyperbolic tangent at a fraction of its price.</summary>
    static float Bend(float x)
    {
        x = Math.Clamp(x, -3, 3);
        return x * (27 + x * x) / (27 + 9 * x * x);
    }

    /// <summary>Pressure behind an opening valve: a quick rise, a long fall, then a slight pull.</summary>
    static float[] MakePuff()
    {
        float[] puff = new float[2048];
        for (int i = 0; i < puff.Length; i++)
        {
            float x = i / (puff.Length - 1f);
            float rise = Math.Min(x / 0.1f, 1);
            puff[i] = rise * rise * (3 - 2 * rise) * MathF.Exp(-x * 5.5f) * (1 - x) * 1.5f - 0.1f * MathF.Sin(MathF.PI * x);
        }
        return puff;
    }
}
