namespace Quarv.Engine;

/// <summary>Draws the world smaller, and then plainer, while frames come late; larger again when there is time.</summary>
sealed class Sharpness
{
    const float Moment = 0.5f, FirstPatience = 4, MostPatience = 120;
    const float Late = 1.15f, Free = 0.95f, AtMost = 1.06f;

    /// <summary>Seconds for which frames must come late. Less is a halt, as when a street opens, and a smaller picture would not shorten it.</summary>
    const float Halt = 1.2f;

    const int LeastFrames = 5;

    /// <summary>Parts of the wished width, and what a frame costs then, roughly.</summary>
    static readonly (float Part, bool Plain, float Cost)[] steps =
        [(1, false, 1), (0.85f, false, 0.8f), (0.7f, false, 0.62f), (0.85f, true, 0.25f), (0.7f, true, 0.20f),
            (0.6f, true, 0.175f), (0.5f, true, 0.15f)];

    int now, frames;
    float waited, taken, late, patience = FirstPatience;
    bool tried;

    public float Part => steps[now].Part;
    public bool Plain => steps[now].Plain;

    /// <summary>One step away the world is drawn plainer, or no longer: what that needs is made meanwhile, and the change halts nobody.</summary>
    public bool MayTurn => steps[Math.Max(now - 1, 0)].Plain != steps[Math.Min(now + 1, steps.Length - 1)].Plain;

    /// <summary>The picture is not what was wished for.</summary>
    public bool HoldsBack => now > 0;

    /// <param name="aim">Seconds that a frame may take.</param>
    /// <param name="least">Seconds that a frame takes however little there is to draw.</param>
    public void Follow(float seconds, float aim, float least)
    {
        (frames, taken) = (frames + 1, taken + seconds);
        if (taken < Moment || frames < LeastFrames) return;
        float frame = taken / frames, each = frame / aim;
        late = each > Late ? late + taken : 0;
        (frames, waited, taken) = (0, waited + taken, 0);
        if (late > Halt)
        {
            // What was tried in vain is tried less often.
            if (tried) patience = MathF.Min(patience * 2, MostPatience);
            float affordable = steps[now].Cost / each;
            while (now < steps.Length - 1)
                if (steps[++now].Cost <= affordable) break;
            (waited, late, tried) = (0, 0, false);
        }
        // It has held: what makes frames late from now on, as another program for a moment, is none of its fault.
        else if (tried && waited > MostPatience) (patience, tried) = (FirstPatience, false);
        else if (now > 0 && waited > patience && (frame < least * AtMost || each * steps[now - 1].Cost / steps[now].Cost < Free))
        {
            now--;
            (waited, tried) = (0, true);
        }
    }
}
