using System.Numerics;
using static System.MathF;

namespace Quarv.Content;

/// <summary>How people sit on the ground, lie in the sun and swim.</summary>
static class RestMoves
{
    static readonly Vector3 aside = new(0.9f, -0.7f, -0.3f), behind = new(0.3f, 0, -1);

    /// <summary>From the hips as one stands down to the hips as one sits on the ground, in leg lengths.</summary>
    const float Down = -0.985f;

    static readonly FootPlace up = new(new(0.03f, 0, 0.58f), 0, 10), out_ = new(new(0.05f, 0.01f, 0.95f), -62, 14);

    /// <summary>Flat on the ground behind, fingers outwards.</summary>
    static readonly HandPlace props = new(new(0.26f, -0.80f, -0.50f), behind, 0.05f, new(-70, 0, 0));

    public static readonly Func<float, float, Stance>[] OnRug = [Hugs, Leans, Crosses, OneUp];

    /// <summary>Knees up, arms round them.</summary>
    public static Stance Hugs(float time, float character) => Sits(time, character, 12) with
    {
        LeftFoot = up, RightFoot = up with { At = up.At + new Vector3(0.01f, 0, 0.03f) },
        Left = new(new(-0.20f, -0.50f, 0.72f), aside, 0.5f), Right = new(new(-0.26f, -0.44f, 0.74f), aside, 0.5f),
    };

    /// <summary>Legs stretched out, weight on the hands.</summary>
    static Stance Leans(float time, float character) => Sits(time, character, -16) with
    {
        LeftFoot = out_, RightFoot = character % 2 < 1 ? out_ : up with { At = new(0.05f, 0, 0.66f) }, Left = props, Right = props,
    };

    static Stance Crosses(float time, float character) => Sits(time, character, 6) with
    {
        LeftFoot = new(new(-0.16f, 0.02f, 0.34f), 30, -40, 112), RightFoot = new(new(-0.12f, 0.02f, 0.24f), 30, -40, 112),
        Left = new(new(0.14f, -0.66f, 0.46f), aside, 0.4f), Right = new(new(0.12f, -0.64f, 0.48f), aside, 0.4f),
    };

    static Stance OneUp(float time, float character) => Sits(time, character, -4) with
    {
        LeftFoot = up, RightFoot = out_ with { At = new(0.10f, 0.01f, 0.90f) }, Left = new(new(-0.02f, -0.34f, 0.78f), aside, 0.4f), Right = props with { At = new(0.34f, -0.86f, -0.30f) },
    };

    /// <summary>On a lounger: back against its raised part, or upright to look at the sea.</summary>
    public static Stance Sunbathes(float time, float character, float leg)
    {
        const float high = 0.40f, ankle = 0.08f;
        FootPlace straight = new(new(0.02f, (high - ankle + 0.05f) / leg, 0.92f), -58, 14), bent = new(new(0.04f, (high - ankle + 0.04f) / leg, 0.58f), 0, 10);
        HandPlace beside = new(new(0.16f, -0.90f, 0.22f), new(0.6f, 0, -1), 0.2f), onBelly = new(new(-0.26f, -0.70f, 0.34f), aside, 0.3f), underHead = new(new(-0.10f, 0.36f, -0.10f), new(1, 0.3f, 0.2f), 0.3f),
            onKnee = new(new(-0.10f, -0.42f, 0.74f), aside, 0.4f), overEyes = new(new(-0.10f, 0.40f, 0.30f), new(1, 0.1f, -0.2f), 0.05f, new(0, 0, 12)), props = new(new(0.20f, -0.80f, -0.42f), behind, 0.05f);
        int way = (int)(character * 5) % 6;
        bool isUp = way is 2 or 3 or 4;
        Stance lies = new()
        {
            Hips = new(0, Down + high / leg, 0), HipsTurn = new(isUp ? -10 : -44, 0, 0), Back = new((isUp ? 12 : -2) + Sin(time * 1.5f + character), 0, 0), Head = new(isUp ? 0 : 16, 16 * Sin(time * 0.2f + character), 0),
            LeftFoot = straight, RightFoot = straight, Left = beside, Right = beside,
        };
        return way switch
        {
            0 => lies with { LeftFoot = bent, Left = onBelly },
            1 => lies with { Left = underHead, Right = underHead },
            2 => lies with { LeftFoot = bent, RightFoot = bent, Left = onKnee, Right = onKnee },
            3 => lies with { RightFoot = bent, Right = overEyes, Left = props },
            4 => lies with { Back = new(-8, 0, 0), Left = props, Right = props },
            _ => lies with { RightFoot = bent, Right = underHead, Left = onBelly },
        };
    }

    /// <summary>Stands in the water, arms out over it, and splashes.</summary>
    public static Stance Wades(float time, float character)
    {
        float sway = Sin(time * 1.8f + character), splash = MathF.Max(0, Sin(time * 2.6f + character * 2));
        HandPlace Over(float up, float ahead) => new(new(0.42f, -0.48f + up, ahead), new(0.6f, -0.6f, -0.6f), 0.1f, new(0, -50, 0));
        bool waves = character % 3 < 1;
        return new()
        {
            Hips = new(0.03f * sway, -0.03f, 0), Back = new(6, 8 * sway, 3 * sway), Head = new(-4, 10 * sway, 0), Left = Over(0.05f * sway, 0.42f),
            Right = waves ? new(new(0.34f + 0.10f * sway, 0.70f, 0.12f), new(1, 0.1f, -0.2f), 0.05f) : Over(0.42f * splash, 0.50f),
            LeftFoot = new(new(0.08f, 0, 0), 0, 14), RightFoot = new(new(0.08f, 0, 0), 0, 14),
        };
    }

    static Stance Sits(float time, float character, float leans)
    {
        float breath = Sin(time * 1.6f + character), looks = Sin(time * 0.35f + character * 2);
        return new()
        {
            Hips = new(0, Down, 0), HipsTurn = new(leans * 0.6f, 0, 0), Back = new(leans * 0.7f + 0.8f * breath, 4 * looks, 0), Head = new(2 - leans * 0.6f, 20 * looks, 3 * looks),
        };
    }
}
