using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

public static partial class Kit
{
    /// <summary>One line of a running order. The own line is the only coloured one.</summary>
    public static Card Rank(int? place, string name, string gap, bool own = false) =>
        Card(own ? Panes.Own with { Corner = Corner.S } : Panes.Bare, Space.S, 7, Row(Space.M,
            Say($"{place}", TextStyles.Heading, own ? Colours.Text : Colours.TextSoft).Firm().Wide(24),
            Strong(name).AsWritten().Grow(),
            Small(gap, own ? Colours.Text : Colours.TextSoft)));
}
