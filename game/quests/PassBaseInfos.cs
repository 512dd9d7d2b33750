namespace Quarv;

/// The season pass as the game server tells it.
public static class PassBaseInfos
{
    public static VXPassInfos? VxPassInfos { get; set; }
}
