using System.Numerics;

namespace Quarv.Stages;

class EldergateDay : OceanCity
{
    protected override string Scene => "EldergateDay";
}

sealed class EldergateNight : EldergateDay
{
    protected override string Scene => "EldergateNight";
}
