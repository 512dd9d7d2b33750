using Quarv.Engine;

namespace Quarv;

public class OTL
{
    public LaneTrafficLight? light { get => field.Live(); set; }
}

/// A light that all players of a room see alike.
public sealed class OTLSub : OTL
{
    public int OTLIndex = -1;
    public float OTLRemainingTime = -1;
}

public sealed class OTLGroup
{
    public List<OTLSub> OTLSubInfo = [];
}

/// What the master says of a light.
public sealed class OTLBase
{
    public int OTLIndex = -1;
    public float OTLRemainingTime = -1;
}

public sealed class OTLGroupBase
{
    public List<OTLBase> OTLBase = [];
}
