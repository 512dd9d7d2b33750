using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

public static partial class Kit
{
    /// <summary>How much of the day's gold a mode has paid, for the screen that ends it.</summary>
    /// <param name="most">What it pays in a day.</param>
    public static Widget DayOfGold(PlayMode mode, int most)
    {
        DailyLimitHandler day = new() { mode = mode, goldMaxLimit = most };
        int Hours() => Math.Max(1, (int)Math.Ceiling(day.Left.TotalHours));
        return Row(Space.S, Picture(Icons.Gold, 28, Colours.Gold), Small("").Always(label => label.Text = day.IsFull
            ? (Phrase)$"Full for today, again in {Hours()} h" : $"{day.Current} of {most} today")).With(day);
    }
}
