using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_CarControllerV3
{
    public VHC_TruckTrailer? attachedTrailer { get => field.Live(); set; }

    /// <summary>Somebody has stood it somewhere.</summary>
    public Signal Stood = new();

    /// <summary>The pedal that took it backwards into a lake only brakes where it stands now, until its driver lets go.</summary>
    bool brakesOn;

    /// <summary>At once, its trailer with it.</summary>
    public void Stop()
    {
        Rigid.Stop();
        attachedTrailer?.rigid.Stop();
    }

    /// <summary>Stands the car somewhere at rest and whole, its trailer straight behind it: the coupling would throw whatever is moved alone.</summary>
    public void StandAt(Vector3 position, Quaternion rotation)
    {
        Stood.Raise();
        if (!externalController && (PedalsSwap || !AutomaticGear))
        {
            EndGearChange();
            (direction, currentGear, brakesOn) = (1, 0, true);
        }
        Damage.Mend();
        Stop();
        Rigid.Teleport(position, rotation);
        if (attachedTrailer is not { joint.Rest: { } behind } trailer) return;
        var place = new Pose(position, rotation, Vector3.One).Outward(behind);
        trailer.rigid.Teleport(place.Position, place.Rotation);
    }
}
