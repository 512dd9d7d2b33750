using Quarv.Engine;

namespace Quarv;

public class OTL
{
    public LaneTrafficLight? light { get => field.Live(); set; }
}

/// <summary>A light that all players of a room see alike.</summary>
public sealed class OTLSub : OTL
{
    public int OTLIndex = -1;
    public float OTLRemainingTime = -1;
}

public sealed class OTLGroup
{
    public List<OTLSub> OTLSubInfo = [];
}

/// <summary>What the master says of a light.</summary>
public sealed class OTLBase
{
    public int OTLIndex = -1;
    public float OTLRemainingTime = -1;
}

public sealed class OTLGroupBase
{
    public List<OTLBase> OTLBase = [];
}
