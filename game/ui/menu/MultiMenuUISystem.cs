using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Dresses the main menu for the season that the game server names.</summary>
public sealed class MultiMenuUISystem : Component
{
    public required MenuTypeInfos menuInfos { get; init; }
    public required ImageBox onlineBg { get; init; }
    public required ImageBox regionPanelBg { get; init; }
    public required ImageBox profileBackground { get; init; }
    public required ImageBox[] bottomSides { get; init; }
    public required ImageBox careerImage { get; init; }
    public required ImageBox storeButton { get; init; }
    public required Picture storeIcon { get; init; }
    public required Label storeText { get; init; }
    public required ImageBox passMenuButton { get; init; }
    public required Widget passProgresbar { get; init; }
    public required Label DayCount { get; init; }
    public required Label HourCount { get; init; }

    public SceneObject? HalloweenSpecialObjects { get => field.Live(); set; }

    /// <summary>The theme that was put on last.</summary>
    public MenuTypeEnum currentMenu { get; private set; }

    protected override void OnCreated()
    {
        OnUserDataReceived();
        PlayerManager.UserDataReceived += OnUserDataReceived;
    }

    protected override void OnDestroyed() => PlayerManager.UserDataReceived -= OnUserDataReceived;

    public void OnUserDataReceived() => ChangeMenu(ExternalDatabase.Instance.menuType);
    public void ActivateNormalMenu() => ChangeMenu(MenuTypeEnum.normal);
    public void Activate100yearsMenu() => ChangeMenu(MenuTypeEnum.hunderedyears);
    public void ActivateHalloweenMenu() => ChangeMenu(MenuTypeEnum.hallowen);

    public void ChangeMenu(MenuTypeEnum menuType)
    {
        if (menuType == currentMenu) return;
        currentMenu = menuType;
        if (!menuInfos.menuInfos.TryGetValue(menuType, out var look)) return;
        (onlineBg.Art, regionPanelBg.Art, profileBackground.Art) = (look.onlineBg, look.regionPanelBg, look.profileBackground);
        onlineBg.SetSize(look.onlineBgSize.X, look.onlineBgSize.Y);
        for (int i = 0; i < bottomSides.Length; i++) bottomSides[i].Art = i == 0 ? look.bottomSidesFirst : look.bottomSidesSecond;
        (careerImage.Art, storeButton.Art, passMenuButton.Art) = (look.careerImage, look.storeButtonSp, look.passMenuButton);
        storeIcon.Colour = storeText.Colour = look.storeColor;
        (passProgresbar.Moved, passProgresbar.Zoom) = (look.passprogresBarPosition, look.passprogresBarScale.X);
        DayCount.Colour = HourCount.Colour = look.passMenuColor;
        (DayCount.Moved, HourCount.Moved) = (look.passDayCountPosition, look.passHourCountPosition);
        if (HalloweenSpecialObjects is { } decoration) decoration.Active = menuType == MenuTypeEnum.hallowen;
    }
}
