using Quarv.Engine;

namespace Quarv;

/// <summary>Something that the player is busy with: an errand, a race, a lesson. Who has it asks <see cref="ThisPlayer"/>, never its class.</summary>
/// <param name="owner">When it goes, with its scene or its room, the activity is over.</param>
public sealed class Activity(Component owner)
{
    internal Component Owner => owner;

    /// <summary>Time or points count, so tyres hold as on a dry road.</summary>
    public bool IsMeasured { get; init; }

    /// <summary>He stays at this wheel: he can't get out, change the car, or steer in another way.</summary>
    public bool HoldsDriver { get; init; }

    /// <summary>The traps of the city rest meanwhile.</summary>
    public bool KeepsPoliceAway { get; init; }

    /// <summary>Where it leads now.</summary>
    public Func<SceneObject?>? Goal { get; init; }

    /// <summary>Where "Back on the road" leads, if not to the nearest free place.</summary>
    public Action? Recover { get; init; }

    /// <summary>For one that he has to give up before he is brought anywhere: with a parcel on board that would be a ride for nothing.</summary>
    public Action? GiveUp { get; init; }

    /// <summary>For one that ends with his car: he gives it up before he takes another.</summary>
    public Action? GiveUpWithCar { get; init; }
}
