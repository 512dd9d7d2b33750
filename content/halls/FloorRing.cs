using Quarv.Engine;
using static Quarv.Content.HallThings;

namespace Quarv.Content;

/// <summary>A line of light on the floor of the garage, round the car or round one person alone.</summary>
sealed class FloorRing : Component
{
    /// <summary>How soft the floor mirrors a room that is out of focus behind a person, and one with a car in it.</summary>
    const float Dull = 0.5f, Polished = 0.35f;

    readonly SceneObject car, person;
    MirrorFloor? floor { get => field.Live(); set; }

    public FloorRing(Hall hall)
    {
        SceneObject Ring(float radius, float wide) => hall.Put(Solids.Lathe(96, false, (radius, 0.004f), (radius + wide, 0.004f)),
            Glowing(0.9f, 0.05f, 0.2f), turn: new(0, 0, 90)).Object;
        (car, person, floor) = (Ring(3, 0.1f), Ring(0.58f, 0.035f), hall.Object.Get<MirrorFloor>());
        Surround(null);
    }

    /// <param name="who">Stands in its middle; the car does without.</param>
    public void Surround(SceneObject? who)
    {
        (car.Active, person.Active) = (who is null, who is not null);
        if (who is not null) person.LocalPosition = who.LocalPosition with { Y = 0 };
        floor?.Blur = who is null ? Polished : Dull;
    }
}
