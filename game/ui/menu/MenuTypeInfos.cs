using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

public enum MenuTypeEnum { normal, hunderedyears, hallowen }

/// <summary>What a theme changes in the main menu. A part that it leaves empty shows nothing of its own.</summary>
public sealed class MenuTypeInfo
{
    public Artwork? onlineBg { get; set; }
    public Vector2 onlineBgSize { get; set; }
    public Artwork? regionPanelBg { get; set; }
    public Artwork? profileBackground { get; set; }
    public Artwork? bottomSidesFirst { get; set; }
    public Artwork? bottomSidesSecond { get; set; }
    public Artwork? careerImage { get; set; }
    public Artwork? storeButtonSp { get; set; }
    public Color storeColor { get; set; } = Colours.Text;
    public Artwork? passMenuButton { get; set; }
    public Vector2 passprogresBarPosition { get; set; }
    public Vector2 passprogresBarScale { get; set; } = Vector2.One;
    public Color passMenuColor { get; set; } = Colours.Text;
    public Vector2 passDayCountPosition { get; set; }
    public Vector2 passHourCountPosition { get; set; }
}

public sealed class MenuTypeInfos : DataAsset
{
    public Dictionary<MenuTypeEnum, MenuTypeInfo> menuInfos { get; init; } = [];
}
