using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

public static partial class Kit
{
    /// <summary>How everything looks that a later version brings: faded, with a word on its corner.</summary>
    public static Widget Later(Widget content) => Marked(content.Faded(0.5f),
        Card(new Pane(Colours.Night, Edge: Colours.Gold.At(0.5f)) { Corner = Corner.S }, 7, 2, Soon()));

    public static Widget Soon() => Tag("Soon", Colours.Gold);

    /// <summary>What a player reads who touches it all the same.</summary>
    public static void NotYet(string name)
    {
        Cues.Heard(Cue.Error);
        Scenes.Find<Toasts>()?.Show(Icons.Clock, $"{(Phrase)name}: not open yet", "It comes with one of the next versions", Colours.Gold);
    }
}
