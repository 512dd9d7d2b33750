using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class TrafficCar
{
    const float Touch = 0.8f, Rest = 4, Reach = 9;

    /// <summary>What is left of the place it was thrown to, until it is back on its lane.</summary>
    readonly record struct Drift(Vector3 Away, Quaternion Turn, float From)
    {
        const float Over = 16;

        public (Vector3, Quaternion) Add(Vector3 place, Quaternion rotation, float along)
        {
            float left = 1 - (along - From) / Over;
            if (left <= 0 || Turn == default) return (place, rotation);
            left = left * left * (3 - 2 * left);
            return (place + Away * left, Quaternion.Slerp(Quaternion.Identity, Turn, left) * rotation);
        }
    }

    Drift drift;
    float rested;

    /// <summary>Nobody steers it: it was hit, and obeys physics alone.</summary>
    public bool Loose { get; private set; }

    CarDamage? damage;

    protected override void OnContactBegan(Contact contact)
    {
        if (!VHC_CarControllerV3.IsGround(contact)) (damage ??= new(Object)).Hit(contact);
        if (Loose || contact.Other.Body is not { } other) return;
        if (other.Object.Get<TrafficCar>() is { Loose: false } && contact.Speed < Touch) return;
        route.Leave();
        Hold(true);
    }

    void Hold(bool loose)
    {
        (Loose, rested, Speed) = (loose, 0, loose ? 0 : Speed);
        body.Weightless = !loose;
        foreach (var foot in Feet) foot.Enabled = loose;
    }

    /// <summary>Goes on after a while, if it stands on its wheels and near its way.</summary>
    void Recover()
    {
        rested = body.Velocity.Length() < 0.3f ? rested + Clock.Step : 0;
        if (rested < Rest) return;
        rested = Rest - 1;
        if (Object.Up.Y < 0.94f || TrafficWays.Instance?.Nearest(Object.Position, Object.Forward, Reach) is not { } found) return;
        var place = Object.Position;
        var turned = Object.Rotation;
        route.Begin(found.Way, found.Along);
        route.Extend(30);
        Hold(false);
        drift = default;
        var (position, rotation) = Pose();
        drift = new(place - position, turned * Quaternion.Conjugate(rotation), route.Along);
    }
}
