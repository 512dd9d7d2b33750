using System.Reflection;
using Quarv.Content;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>Every icon with its name.</summary>
sealed class Theme3 : ThemeStage
{
    const int Columns = 15;

    protected override Screen Show()
    {
        var all = typeof(Icons).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(field => (field.Name, Icon: (Icon)field.GetValue(null)!)).ToArray();
        return Screen(Body(Card(Panes.Panel, Space.L, Space.M, Column(Space.XS,
            [Row([Heading($"{all.Length} icons"), Rest(), .. new[] { 24f, 32, 48, 64 }.Select(side => Picture(Icons.Garage, side))]),
             .. all.Chunk(Columns).Select(row =>
                 Row(0, [.. row.Select(One), .. Enumerable.Repeat(0, Columns - row.Length).Select(_ => Gap().Grow())]))]))));
    }

    static Widget One((string Name, Icon Icon) item) => Column(5,
        Middle(Picture(item.Icon, 52)),
        Say(item.Name, TextStyles.Small with { Size = 19 }, Colours.TextSoft, align: 0.5f)).Wide(0).Grow();
}
