using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

public static partial class Kit
{
    /// <summary>Marks what a later version brings.</summary>
    public static Card Soon() => Card(Panes.Pill, 13, 5, Row(7, Picture(Icons.Clock, 19, Colours.Gold), Small("Soon", Colours.Text)));

    /// <summary>The same for small things: a clock on the corner.</summary>
    public static Card LaterMark() => Card(new Pane(Colours.Night, Edge: Colours.Gold.At(0.5f)) { Corner = Corner.Round }, 4, 4,
        Picture(Icons.Clock, 17, Colours.Gold));

    /// <summary>What a player reads who touches it all the same.</summary>
    public static void NotYet(string name) =>
        Scenes.Find<Toasts>()?.Show(Icons.Clock, $"{name}: not open yet", "It comes with one of the next versions", Colours.Gold);
}
