using Quarv.Engine;
using static Quarv.Content.MissionSounds;

namespace Quarv.Content;

/// <summary>What one hears in a shop.</summary>
static class ShopSounds
{
    const float E6 = 1318.5f, C6 = 1046.5f, G6 = 1568, C7 = 2093;

    /// <summary>A small bell over the door, touched twice.</summary>
    public static Tape Door() => new Tape(1.6f).Add(0, 1, 0.9f, -0.1f, Bell(E6, 0.8f)).Add(0.16f, 1.3f, 0.8f, 0.1f, Bell(C6, 1));

    /// <summary>The drawer springs open, and coins fall after its ring.</summary>
    public static Tape Till()
    {
        var tape = new Tape(2.2f).Add(0, 1.6f, 1, 0, Bell(C7, 1.2f)).Add(0.02f, 1.2f, 0.5f, 0, Bell(G6, 0.9f));
        float[] coins = [C7 * 1.5f, C7 * 1.26f, C7 * 1.68f, C7 * 1.41f, C7 * 1.5f, C7 * 1.89f];
        for (int i = 0; i < coins.Length; i++) tape.Add(0.3f + i * 0.07f, 0.4f, 0.35f, (i % 3 - 1) * 0.4f, Bell(coins[i], 0.18f));
        return tape;
    }
}
