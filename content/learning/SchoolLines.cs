using Quarv.Engine;

namespace Quarv.Content;

/// <summary>All that Nina says in the driving school. She takes less time for it than the lesson does.</summary>
static class SchoolLines
{
    public static (string Title, Phrase Text)[]
        Lessons =>
        [
            ("Hello, I'm Nina", "Before we drive: the belt. Click its red lamp in the gauge."),
            ("Speed", $"Drive over the bridge with {KeyNames.Of("W")}. From the next sign on, stay below 50."),
            ("Lanes", $"Press {KeyNames.Of("Q")}, move to the left lane. Then E, and back to the right."),
            ("Turning", "We turn right at the corner. Press E early, then brake and steer."),
            ("Traffic lights", "Wait at the line with S until the light is green."),
            ("Well done!", "You know all you need. The city is yours."),
        ];

    public static readonly (string Title, Phrase Text)[]
        Mistakes =
        [
            ("The belt", "Click the red lamp."),
            ("Too fast", "That was more than 50. Once more, gently."),
            ("The lanes", "First left, then right, each time with the indicator."),
            ("No indicator", "E tells the others that you turn right."),
            ("It was red", "Wait until the lowest lamp shines."),
            ("Ouch!", "No harm done. Once more from here."),
            ("The wrong side", "We drive on the right here."),
        ];

    public static SchoolLine[] Load(string kind, (string Title, Phrase Text)[] lines) =>
        [.. lines.Select((line, i) => new SchoolLine(line.Title, line.Text, Assets.Load<Clip>($"Sounds/school/{kind} {i}")))];
}
