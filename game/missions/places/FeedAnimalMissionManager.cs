using Quarv.Engine;

namespace Quarv;

/// <summary>Three hungry animals, drawn from those that a mission knows.</summary>
public sealed class FeedAnimalMissionManager : SingletonBehaviour<FeedAnimalMissionManager>
{
    const int Hungry = 3, Look = 1, Feed = 2;

    public required IReadOnlyList<SceneObject> missionAnimals { get; init; }

    /// <summary>So many are still hungry.</summary>
    public int feedAnimal { get; private set; }

    /// <summary>The player's car stands beside this one.</summary>
    public FeedAnimal? currentFeedAnimal { get => field.Live(); private set; }

    static DriverMissionSystem? Missions => DriverMissionSystem.Instance;

    protected override void OnEnabled()
    {
        SceneObject[] drawn = [.. missionAnimals];
        Random.Shared.Shuffle(drawn);
        feedAnimal = Math.Min(Hungry, drawn.Length);
        foreach (var animal in drawn[..feedAnimal]) animal.Active = true;
        LookForNext();
    }

    protected override void OnDisabled()
    {
        currentFeedAnimal = null;
        foreach (var animal in missionAnimals) animal.Active = false;
    }

    /// <summary>On to the nearest that is still hungry.</summary>
    void LookForNext()
    {
        Missions?.driverMissionUI.ChangeMissionInfo(Look);
        if (ThisPlayer.Position is { } car) Missions?.destination = missionAnimals.Where(animal => animal.Active)
            .MinBy(animal => System.Numerics.Vector3.DistanceSquared(animal.Position, car));
    }

    public void Reach() => Missions?.driverMissionUI.ChangeMissionInfo(Feed);
    public void Offer(FeedAnimal animal) => currentFeedAnimal = animal;

    public void Leave()
    {
        currentFeedAnimal = null;
        LookForNext();
    }

    /// <summary>He gives the animal beside him its feed.</summary>
    public void FeedAnimal()
    {
        if (currentFeedAnimal is not { } fed) return;
        currentFeedAnimal = null;
        foreach (var animal in missionAnimals)
            if (fed.Object.IsWithin(animal)) animal.Active = false;
        if (--feedAnimal > 0) LookForNext();
        else Missions?.CompletedMission();
    }
}

/// <summary>The ground round a hungry animal: whoever stops there can feed it.</summary>
public sealed class FeedAnimal : MissionZone
{
    protected override void OnTriggerEntered(Collider other)
    {
        base.OnTriggerEntered(other);
        if (ThisPlayer.Owns(other)) FeedAnimalMissionManager.Instance?.Reach();
    }

    protected override void OnStopped() => FeedAnimalMissionManager.Instance?.Offer(this);

    protected override void OnTriggerLeft(Collider other)
    {
        if (ThisPlayer.Owns(other)) FeedAnimalMissionManager.Instance?.Leave();
    }
}
