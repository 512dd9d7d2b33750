using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The parts of the menu that a season dresses. Without one they are empty.</summary>
sealed class MenuGrounds
{
    public ImageBox Profile { get; } = Ground();
    public ImageBox Garage { get; } = Ground();
    public ImageBox Workshop { get; } = Ground();
    public ImageBox Characters { get; } = Ground();
    public ImageBox Online { get; } = Ground();
    public ImageBox Region { get; } = Ground();
    public ImageBox Career { get; } = Ground();
    public ImageBox Store { get; } = Ground();
    public ImageBox Pass { get; } = Ground();

    public Picture StoreIcon { get; } = Picture(Icons.Store, 30);
    public Label StoreText { get; } = Strong("Store");
    public Bar PassBar { get; } = new(() => PassBaseInfos.level / (float)PassSeasons.Levels, Colours.White, 7);
    public Label PassDays { get; } = Small("");
    public Label PassHours { get; } = Small("");

    /// <summary>Hangs from the upper edge in the weeks of the ghosts.</summary>
    public ImageBox Halloween { get; } = new ImageBox(Seasons.Web, 420, 300).Anchored(Anchor.At(1, 0)).Hidden();

    public MultiMenuUISystem Follow(MenuTypeInfos infos) => new()
    {
        menuInfos = infos,
        onlineBg = Online, regionPanelBg = Region, profileBackground = Profile, bottomSides = [Garage, Workshop, Characters], careerImage = Career,
        storeButton = Store, storeIcon = StoreIcon, storeText = StoreText,
        passMenuButton = Pass, passProgresbar = PassBar, DayCount = PassDays, HourCount = PassHours,
        HalloweenSpecialObjects = Halloween.Object,
    };

    static ImageBox Ground() => new(null, 0, 0);
}
