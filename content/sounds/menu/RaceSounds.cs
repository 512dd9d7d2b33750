using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Drums that lead up to the start of a ranked race: a beat a second for the count, a roll, and the stroke of "GO".</summary>
static class RaceSounds
{
    public const float Counted = 4;

    /// <summary>The last stroke falls on "GO", also for whoever has heard late that the count has begun.</summary>
    public static void Count(float seconds) => Sound.Play(Assets.Load<Clip>("Sounds/race/drums"), from: Counted - seconds);

    public static Tape Drums()
    {
        var tape = new Tape(Counted + 1.5f);
        for (int second = 0; second < Counted; second++)
        {
            tape.Add(second, 0.6f, 0.9f, 0, DrumKit.Kick());
            tape.Add(second + 0.5f, 0.5f, 0.35f + 0.1f * second, 0.3f, DrumKit.Tom(98));
            tape.Add(second + 0.75f, 0.5f, 0.35f + 0.1f * second, -0.3f, DrumKit.Tom(82));
        }
        const int roll = 16;
        for (int i = 0; i < roll; i++) tape.Add(Counted - 1 + i / (float)roll, 0.4f, 0.12f + 0.5f * i / roll, 0.4f * (i % 2 * 2 - 1), DrumKit.Tom(74 + 2.5f * i));
        tape.Add(Counted, 1.2f, 1, 0, DrumKit.Kick());
        tape.Add(Counted, 0.8f, 0.7f, 0, DrumKit.Snare(3));
        return tape.Through(new Room(1.1f, 0.22f).Next);
    }
}
