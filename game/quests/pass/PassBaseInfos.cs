namespace Quarv;

/// <summary>The season pass as the game server tells it.</summary>
public static class PassBaseInfos
{
    public static VXPassInfos? VxPassInfos { get; set; }
}
