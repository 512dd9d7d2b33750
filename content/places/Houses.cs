/*
 * Sets a trigger ring before the door of each house and shop of an online map that has the Houses
 * feature. Build first adds the shared house components, then Add makes ring, marks and, where
 * there is something to buy, a seller, and enters them in the scene reference under the place's
 * id. DoorRing then swaps the two circles as the purchase state changes. DoorOf also serves
 * LockedDoors, so both use the same spots.
 */
using System.Numerics;
using Quarv.Engine;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>Homes that wait for a buyer, and shops that are open to all: a ring before each door.</summary>
sealed class Houses : CityPlace
{
    const float BeforeDoor = 1.5f, Radius = 1.3f, Beside = 1.7f;

    static readonly Color sale = Colours.Hex(0xFFC545), open = Colours.Hex(0x6FE39A);

    /// <summary>Guests need neighbours.</summary>
    public override ModeType[] Modes => [ModeType.Online];

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Features.HasFlag(MapFeatures.Houses)) return;
        var home = root.AddChild("Houses");
        home.Add(new CharacterHouseSystem());
        home.Add(new CHUISystem());
        var houses = home.Add(new CHSceneReference());
        foreach (var place in map.Places("House")) Add(home, houses, map, place);
    }

    static void Add(SceneObject home, CHSceneReference houses, WorldMap map, Place place)
    {
        // A place without an entry among the house infos has nothing to sell: it is free and gets
        // no seller.
        bool free = !CharacterHouseSystem.CharacterHouseInfoDict.ContainsKey(place.Id);
        var stands = DoorOf(map, place);
        var ring = home.AddChild(place.Id);
        ring.WorldPose = stands;
        // 2.34 wide, so it stays within the drawn circle of 2.6 except at its corners.
        ring.Add(new BoxCollider { Center = new(0, 1, 0), Size = new(Radius * 1.8f, 2.4f, Radius * 1.8f), Trigger = true });
        // The ids are compared letter by letter, so they must match the map's spelling; any other
        // id counts as a house.
        ring.Add(new MapMark(place.Id switch { "BurgerShop" => MissionType.burger, "CaffeeShop" => MissionType.cafe, _ => MissionType.house }));
        var trigger = ring.Add(new CHTriggerController { houseId = place.Id });
        var (forSale, yours) = (ring.AddChild("For sale"), ring.AddChild("Open"));
        MissionMarks.Circle(forSale, sale, Radius);
        MissionMarks.Circle(yours, open, Radius);
        ring.Add(new DoorRing(trigger, forSale, yours));
        SceneObject? seller = null;
        if (!free)
        {
            seller = home.AddChild("Seller");
            // A step of 1.7 to the side clears the ring's radius of 1.3. The height is taken again
            // there, as the ground may differ from that at the door.
            seller.WorldPose = stands with { Position = OnPavement(map, stands.Position + Vector3.Transform(-Vector3.UnitX, stands.Rotation) * Beside) };
            seller.Add(new DriverMissionNPCLoader { loaderName = PeopleCatalogue.Known("woman_5") });
        }
        // Filed by id, so a second place with the same id would replace the first.
        houses.refDict[place.Id] = new(place.Id, stands, trigger, seller, free);
    }

    /// <summary>Whoever comes out looks at the street.</summary>
    public static Pose DoorOf(WorldMap map, Place place)
    {
        var middle = map.OnGround(place.Position);
        // Points from the nearest road to the house, level. With no road near, +Z stands in.
        var inwards = map.NearestRoad(middle) is { } road ? Vector3.Normalize((middle - road.Position) with { Y = 0 }) : Vector3.UnitZ;
        return new(OnPavement(map, middle + inwards * (Premises.Front - BeforeDoor)), Euler.Along(-inwards), Vector3.One);
    }

    /// <summary>
    /// Drops the height it is given and takes the ground's, raised by the kerb.
    /// </summary>
    static Vector3 OnPavement(WorldMap map, Vector3 at) => map.OnGround(new(at.X, at.Z)) + Vector3.UnitY * RoadSizes.KerbHeight;

    /// <summary>Its colour tells whether one may go in.</summary>
    sealed class DoorRing(CHTriggerController trigger, SceneObject forSale, SceneObject yours) : Component
    {
        protected override void OnFrame()
        {
            // Writes only on a change. The second test is needed for when both circles are on: the
            // open one may already be right while the other still shows.
            if (yours.Active == trigger.isHousePurchased && forSale.Active != trigger.isHousePurchased) return;
            (forSale.Active, yours.Active) = (!trigger.isHousePurchased, trigger.isHousePurchased);
        }
    }
}
