using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Shows whose players one meets, and lets one choose others.</summary>
sealed class RegionPicker : Widget
{
    public RegionPicker() => Contains(new Button(Panes.Bare, Space.M, Space.S, Row(Space.M,
        Picture(Icons.Globe, 28, Colours.TextSoft),
        Small("Region", Colours.TextSoft),
        Strong("").Always(region => region.Text = NameOf(RoomnetRegionSelector.Chosen)).Grow(),
        Picture(Icons.Next, 22, Colours.TextFaint))).Named("Region").Does(Ask));

    public static string NameOf(string region) => Constants.RoomnetRegionNames.GetValueOrDefault(region, "The nearest");

    void Ask() => Dialogs.Ask("Region", "You meet the players of one region. The nearest answers fastest.",
        [QuietButton("Leave it"), .. RoomnetRegionSelector.Choices.Select(region =>
            Button(NameOf(region), region == RoomnetRegionSelector.Chosen ? Icons.Check : null).Does(() => Choose(region)))]);

    void Choose(string region)
    {
        RoomnetRegionSelector.ChangeRegion(region);
        AfterReal(0.3f, FreeRidePage.Connect);
    }
}
