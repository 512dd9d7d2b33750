using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>One house of the city.</summary>
/// <param name="Stands">Where one stands before its door.</param>
/// <param name="seller">Stands there while nobody has bought it.</param>
/// <param name="isFree">Open to all.</param>
public sealed class CHSceneObjectReference(string id, Pose stands, CHTriggerController ring, SceneObject? seller, bool isFree)
{
    public string houseID => id;
    public Pose Stands => stands;
    public CHTriggerController trigger => ring;
    public SceneObject? NPCObject { get => field.Live(); } = seller;
    public bool freeHouse => isFree;
}

/// <summary>The houses of the city. Sellers leave those that are sold.</summary>
public sealed class CHSceneReference : SingletonBehaviour<CHSceneReference>
{
    public Dictionary<string, CHSceneObjectReference> refDict { get; } = [];

    /// <summary>The one that he stands before, or is in.</summary>
    public string houseID { get; private set; } = "";

    /// <summary>Far outside of every city; and metres between the rooms of two houses, so that only guests of the same one meet.</summary>
    public static readonly Vector3 FarAway = new(1900, 300, 0);
    const float Apart = 60;

    /// <summary>In each game the same: houses stand in one order.</summary>
    public Vector3 RoomOf(string house) => FarAway with { Z = Apart * (1 + refDict.Keys.ToList().IndexOf(house)) };

    /// <summary>Before the house in whose room this place lies; none in the street.</summary>
    public Vector3? DoorOf(Vector3 place) => MathF.Abs(place.Y - FarAway.Y) > Apart / 2 ? null
        : refDict.Values.FirstOrDefault(house => Vector3.Distance(place, RoomOf(house.houseID)) < Apart / 2)?.Stands.Position;

    protected override void OnStarted() => Control();

    public void Control()
    {
        foreach (var house in refDict.Values)
        {
            house.trigger.isHousePurchased = CharacterHouseSystem.IsOwned(house.houseID);
            house.NPCObject?.Active = !house.trigger.isHousePurchased;
        }
    }

    public void SetCurrentHouseInfo(string house) => houseID = house;
}

/// <summary>A room behind a door: where one comes in.</summary>
public sealed class CHReferenceSystem : SingletonBehaviour<CHReferenceSystem>
{
    public required SceneObject characterPosReference { get; init; }
    public required Look Light { get; init; }

    /// <summary>False while its walls are still being painted.</summary>
    public Func<bool> IsPainted { get; init; } = static () => true;

    public void SetCharacterPosition(ThirdPersonController walker, string house)
    {
        Object.Position = CHSceneReference.Instance?.RoomOf(house) ?? CHSceneReference.FarAway;
        Physics.Sync();
        var place = characterPosReference.WorldPose;
        float heading = Euler.From(place.Rotation).Y;
        // Its windows have come along.
        float along = Vector3.Dot(Object.Position - CHSceneReference.FarAway, Vector3.Normalize(Light.Sun with { Y = 0 }));
        WorldPicture.Look = Light with { Interior = Light.Interior is { } inside ? inside with { Windows = inside.Windows + along } : null };
        walker.StandAt(Free(place, walker.Rigid), heading);
        DriverMovementSystem.instance?.View.Behind(heading);
    }

    /// <summary>Beside whoever has come in before him.</summary>
    static Vector3 Free(Pose door, RigidBody own)
    {
        foreach (var (aside, ahead) in ((float, float)[])[(0, 0), (0.9f, 0), (-0.9f, 0), (0, 1), (0.9f, 1), (-0.9f, 1)])
        {
            var place = door.Outward(Pose.Identity with { Position = new(aside, 0, ahead) }).Position;
            if (Physics.InBox(place + Vector3.UnitY, new(0.5f, 1.2f, 0.5f), door.Rotation, except: own).Count == 0) return place;
        }
        return door.Position;
    }
}
