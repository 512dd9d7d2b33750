using Quarv.Engine;

namespace Quarv;

/// <summary>A coupling, on a trigger: where that of a trailer meets that of a car, the two are hitched.</summary>
public sealed class VHC_TrailerAttachPoint : Component
{
    protected override void OnTriggerEntered(Collider other)
    {
        if (Object.GetAbove<VHC_TruckTrailer>() is { } trailer && other.Object.Get<VHC_TrailerAttachPoint>() is not null &&
            other.Object.GetAbove<VHC_CarControllerV3>() is { } car) trailer.AttachTrailer(car);
    }
}
