using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_CarControllerV3
{
    public VHC_TruckTrailer? attachedTrailer { get => field.Live(); set; }
}
