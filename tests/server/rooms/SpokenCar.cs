using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Another player's car, which is where he says. All else he says as this game does of its own car, the model.</summary>
sealed class SpokenCar
{
    /// <summary>Bytes of place, rotation and velocity at the end of a state.</summary>
    const int Motion = 43;

    readonly RoomView car;
    byte[] rest = [];

    public SpokenCar(RoomView car, RoomView model)
    {
        this.car = car;
        model.StateArrived += (ref WireReader values, double _) => rest = values.Rest[..^Motion].ToArray();
    }

    public void Say(Vector3 place, Vector3 velocity)
    {
        if (rest.Length > 0) car.SendState(values => values.Raw(rest).Put(place).Put(Quaternion.Identity).Put(velocity));
    }
}
