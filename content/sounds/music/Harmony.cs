namespace Quarv.Content;

/// <summary>Steps of the mood's scale, turned into notes. Step 7 is step 0 an octave higher.</summary>
public sealed class Harmony(Mood mood)
{
    public int Pitch(int step)
    {
        int octave = (int)MathF.Floor(step / 7f);
        return mood.Home + octave * 12 + mood.Scale[step - octave * 7];
    }

    /// <summary>Every chord lies within the same octave, so that shared notes stay and the others move a step.</summary>
    public int[] Chord(int root, int lowest)
    {
        int[] steps = mood.Colour < 4 ? [0, 2, 4] : [NinthIsSoft(root) ? 8 : 0, 2, 4, 6];
        return [.. steps.Select(step => Lift(Pitch(root + step), lowest)).Order()];
    }

    /// <summary>Whether a long note of the tune may rest here: only on notes that the chord really sounds.</summary>
    public bool Holds(int root, int step) => Chord(root, 0).Contains(Lift(Pitch(step), 0));

    bool NinthIsSoft(int root) => Pitch(root + 1) - Pitch(root) == 2;

    static int Lift(int pitch, int lowest) => lowest + ((pitch - lowest) % 12 + 12) % 12;

    public static float Hertz(int pitch) => 440 * MathF.Pow(2, (pitch - 69) / 12f);
}
