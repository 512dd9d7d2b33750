namespace Quarv;

public static class MathUtils
{
    /// <summary>From the first up to, but without, the last.</summary>
    public static int[] Range(int from, int to) => [.. Enumerable.Range(from, to - from)];

    public static int[] MixedNumbers(int from, int to)
    {
        int[] numbers = Range(from, to);
        numbers.Shuffle();
        return numbers;
    }

    /// <summary>A remainder that is never negative.</summary>
    public static float ModePositive(float number, float mode) => (number % mode + mode) % mode;
    public static int ModePositive(int number, int mode) => (number % mode + mode) % mode;
}
