using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class HouseTests : WorldTest
{
    static Database Save => Database.Instance;

    public HouseTests()
    {
        Prefstore.Store = new();
        Content.Catalogue.Fill();
    }

    /// <summary>Money and house are one purchase.</summary>
    [Theory]
    [InlineData(1_650_000, true)]
    [InlineData(1_649_999, false)]
    public void A_house_costs_what_it_says(int cash, bool sold)
    {
        Save.Cash = cash;
        Assert.Equal(sold, CharacterHouseSystem.BuyHouse("CharacterHouseID2"));
        Assert.Equal((sold ? 0 : cash, sold), (Save.Cash, Save.CharacterHouseInfo.Contains("CharacterHouseID2")));
        Save.Cash = 2_000_000;
        Assert.Equal(!sold, CharacterHouseSystem.BuyHouse("CharacterHouseID2"));
        Assert.False(CharacterHouseSystem.BuyHouse("BurgerShop"));
        Assert.Single(Save.CharacterHouseInfo);
    }

    /// <summary>Three who come in one after the other stand side by side.</summary>
    [Theory]
    [InlineData(CharacterHouseSystem.Burger)]
    [InlineData(CharacterHouseSystem.Cafe)]
    [InlineData(CharacterHouseSystem.Day)]
    [InlineData(CharacterHouseSystem.Night)]
    public void Behind_each_door_is_room_for_three(string room)
    {
        var load = Scenes.Load(room, LoadMode.Add);
        Await(() => load.Done, () => World.Frame());
        Physics.Sync();
        var door = CHReferenceSystem.Instance!.characterPosReference.WorldPose;
        foreach (float aside in (float[])[0, 0.9f, -0.9f])
            Assert.Empty(Physics.InBox(door.Position + new Vector3(aside, 1, 0), new(0.5f, 1.2f, 0.5f), door.Rotation));
    }

    static CHSceneReference Street()
    {
        var houses = new SceneObject("Houses").Add(new CHSceneReference());
        foreach (string id in (string[])[.. CharacterHouseSystem.CharacterHouseInfoDict.Keys, CharacterHouseSystem.Burger, CharacterHouseSystem.Cafe])
            houses.refDict[id] = new(id, Pose.Identity with { Position = new(100 * houses.refDict.Count, 5, 0) }, new(), null, true);
        return houses;
    }

    [Fact]
    public void The_guests_of_each_house_are_among_themselves()
    {
        var houses = Street();
        Assert.Distinct(houses.refDict.Keys.Select(houses.RoomOf));
    }

    /// <summary>Else what the sun draws on the floor would end sharply in one and softly in the other.</summary>
    [Fact]
    public void The_windows_of_each_home_are_where_it_stands()
    {
        var (houses, street) = (Street(), WorldPicture.Look);
        var load = Scenes.Load(CharacterHouseSystem.Day, LoadMode.Add);
        Await(() => load.Done, () => World.Frame());
        var walker = Assets.Load<Template>("Character_0")!.Create().Get<ThirdPersonController>()!;
        Assert.Equal(Beyond("CharacterHouseID1"), Beyond("CharacterHouseID5"), 0.01f);
        WorldPicture.Look = street;

        float Beyond(string house)
        {
            CHReferenceSystem.Instance!.SetCharacterPosition(walker, house);
            return WorldPicture.Look.Interior!.Windows!.Value - Vector3.Dot(houses.RoomOf(house), Vector3.Normalize(WorldPicture.Look.Sun with { Y = 0 }));
        }
    }

    [Fact]
    public void On_the_map_a_guest_is_before_the_door_of_his_house()
    {
        var houses = Street();
        foreach (var house in houses.refDict.Values)
        {
            SceneObject guest = new("Guest") { Position = houses.RoomOf(house.houseID) + new Vector3(4, 0, -3) };
            var arrow = guest.AddChild("Map").Add(new MapArrow());
            World.Frame();
            Assert.True(Vector3.Distance(house.Stands.Position, arrow.Object.Position) < 0.01f, house.houseID);
            guest.Position = new(30, 0, 20);
            World.Frame();
            Assert.Equal(guest.Position, arrow.Object.Position);
        }
    }

    [Fact]
    public void A_dance_bought_in_the_street_joins_what_came_meanwhile()
    {
        Save.Gold = 2500;
        Action? yes = null;
        CarPurchasePanelInfo.Asks = (_, _, confirm, _, _, _) => yes = confirm;
        var dances = CharacterEmoteGameplayUIManager.Dances.ToList();
        CharacterEmoteGameplayUIManager.BuyEmote(dances.Find(dance => dance.Id == "Character_Dance_ID3")!);
        Assert.Null(yes);
        CharacterEmoteGameplayUIManager.BuyEmote(dances.Find(dance => dance.Id == "Character_Dance_ID1")!);
        Save.CharacterCustomizationInfos = new() { ["Character_0"] = new() { characterBuyedItems = { ["Dance"] = ["Character_Dance_ID5"] } } };
        yes!();
        yes();
        Assert.Equal(["Character_Dance_ID5", "Character_Dance_ID1"], Save.CharacterCustomizationInfos["Character_0"].characterBuyedItems["Dance"]);
        Assert.Equal(1000, Save.Gold);
        Content.PriceQuestion.Fill();
    }
}
