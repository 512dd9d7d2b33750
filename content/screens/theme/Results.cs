using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

public static partial class Kit
{
    public const float ResultWidth = 1180;

    /// <summary>
    /// How every mode ends: what it was and how it went above; below, a table at the left, what it pays at the right,
    /// and the ways on, of which the main one stands last.
    /// </summary>
    /// <param name="colour">The mode's own.</param>
    /// <param name="pays">Lines of <see cref="Earned"/>, or why there is nothing.</param>
    public static Screen Result(Phrase mode, Color colour, Phrase heading, Color tone, Widget table, Widget pays, Widget ways) => Screen(
        Top(Column(0, Middle(Tag(mode, colour)), Say(heading, TextStyles.Hero with { Size = 104 }, tone, 0.5f))),
        Bottom(Column(Space.M,
            Card(Panes.Panel, Space.L, Space.L, Row(Space.XL, table.Wide(580), Rest(), pays.Wide(440))),
            ways).Wide(ResultWidth)));
}
