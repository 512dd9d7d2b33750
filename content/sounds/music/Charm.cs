namespace Quarv.Content;

/// <summary>What tunes that people remember have in common, as one number.</summary>
static class Charm
{
    public static float Of(List<Note> tune)
    {
        float score = 0;
        int[] leaps = tune.Zip(tune.Skip(1), (one, next) => Math.Abs(next.Pitch - one.Pitch)).ToArray();
        score += 10 * leaps.Count(leap => leap is 1 or 2) / (float)leaps.Length;      // mostly steps
        score += Math.Min(3, leaps.Count(leap => leap is >= 4 and <= 7));             // and a few clear jumps
        score -= 3 * leaps.Count(leap => leap > 9) + 1.5f * leaps.Count(leap => leap == 0);

        int top = tune.Max(note => note.Pitch), range = top - tune.Min(note => note.Pitch);
        score -= Math.Abs(range - 12) * 0.6f;
        var peaks = tune.Where(note => note.Pitch == top).ToArray();
        if (peaks.Length == 1) score += 2;
        if (peaks[0].Start >= 5 * 16) score += 3;                                     // one summit, late

        score += tune[^1].Length >= 8 ? 2 : 0;
        score -= Math.Abs(tune[^1].Pitch - tune[0].Pitch) * 0.25f;                    // leads back to where it began
        return score - Math.Abs(tune.Count - 20) * 0.2f;
    }
}
