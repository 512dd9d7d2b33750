using System.Numerics;
using Quarv.Engine;
using static Quarv.Content.HallThings;

namespace Quarv.Content;

/// <summary>A line of light on the floor of the garage, round the car or round one person alone.</summary>
sealed class FloorRing : Component
{
    /// <summary>How soft the floor mirrors a room that is out of focus behind a person, and one with a car in it.</summary>
    const float Dull = 0.5f, Polished = 0.35f;

    /// <summary>Degrees from which the camera looks at first.</summary>
    const float Seen = 208;

    readonly SceneObject car, person;
    readonly Light key, edge;
    readonly float strong;
    MirrorFloor? floor { get => field.Live(); set; }

    public FloorRing(Hall hall)
    {
        SceneObject Ring(float radius, float wide) => hall.Put(Solids.Lathe(96, false, (radius, 0.004f), (radius + wide, 0.004f)),
            Glowing(0.9f, 0.05f, 0.2f), turn: new(0, 0, 90)).Object;
        (car, person, floor) = (Ring(3, 0.1f), Ring(0.58f, 0.035f), hall.Object.Get<MirrorFloor>());
        strong = floor?.Strength ?? 0;
        // A warm light on the face, and a cool one from behind that draws hair and shoulders off the dark room.
        (key, edge) = (hall.AddLamp(default, default, new(255, 206, 160, 255), 0.45f, 50, 7), hall.AddLamp(default, default, new(90, 160, 255, 255), 1.5f, 60, 6));
        Surround(null);
    }

    /// <param name="who">Stands in its middle; the car does without.</param>
    public void Surround(SceneObject? who)
    {
        (car.Active, person.Active) = (who is null, who is not null);
        key.Object.Active = edge.Object.Active = who is not null;
        if (who is not null)
        {
            person.LocalPosition = who.LocalPosition with { Y = 0 };
            Shine(key, new(-2.5f, 2.1f, -0.9f));
            Shine(edge, new(1.5f, 1.9f, 1.1f));
        }
        floor?.Blur = who is null ? Polished : Dull;
        // Legs mirrored below the cards of the page would be a pale smear.
        floor?.Strength = who is null ? strong : 0.4f * strong;
    }

    /// <param name="from">As the eye sees it when the page opens: to the right, up, and behind him.</param>
    void Shine(Light lamp, Vector3 from)
    {
        var at = person.LocalPosition + Vector3.Transform(from, Euler.ToRotation(new(0, Seen, 0)));
        var way = person.LocalPosition + new Vector3(0, 1.25f, 0) - at;
        float flat = new Vector2(way.X, way.Z).Length();
        var turn = new Vector3(-MathF.Atan2(way.Y, flat), MathF.Atan2(way.X, way.Z), 0) * (180 / MathF.PI);
        (lamp.Object.LocalPosition, lamp.Object.LocalRotation) = (at, Euler.ToRotation(turn));
    }
}
