using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class CharacterTests
{
    [Fact]
    public void Costumes_stand_beside_their_wearers_and_a_gained_character_is_chosen()
    {
        Assert.Equal((4, 4, 5, 5, -1), (CharacterManager.GetCharacterIndexByName("Character_4"),
            CharacterManager.GetCharacterIndexByName("Character_5"),
            CharacterManager.GetCharacterIndexByName("Character_8"), CharacterManager.GetCharacterIndexByName("Character_9"),
            CharacterManager.GetCharacterIndexByName("Nobody")));
        Assert.Equal(("Character_5", "Character_6", ""), (CharacterManager.GetCharacterNameByIndex(4), CharacterManager.GetCharacterNameByIndex(5),
            CharacterManager.GetCharacterNameByIndex(13)));
        var record = CharacterManager.AddNewCharacterInfo(new("Character_0", ["Character_0"]), "Character_7")!;
        record = CharacterManager.AddNewCharacterInfo(record, "Character_0")!;
        Assert.Equal(("Character_0", 2), (record.currentCharacter, record.buyedCharacters.Length));
    }

    [Theory]
    [InlineData("Character_Dance_ID12", false, CharacterEmotesEnum.lockingHiphop)]
    [InlineData("Character_Dance_ID12", true, CharacterEmotesEnum.macarena)]
    [InlineData("Character_Dance_ID5", true, CharacterEmotesEnum.punchingBag)]
    [InlineData("Character_Dance_IDx", false, null)]
    public void Women_and_men_dance_differently(string id, bool isFemale, CharacterEmotesEnum? emote) =>
        Assert.Equal(emote, CharacterEmotePriceInfo.Find(id, isFemale));

    [Fact]
    public void Every_piece_is_worn_somewhere_and_every_dance_is_a_move()
    {
        Assert.Equal((101, 92, 99, 92), (CharacterManager.characterCustomizationPrice["Character_10"].Count,
            CharacterManager.characterMaterialList["Character_10"].Count,
            QVCharacterCustomizationInfo.QvCharacterCustomizationPrices.Count,
                QVCharacterCustomizationInfo.QVCharacterCustomizationMaterialNames.Count));
        foreach (var character in CharacterCast.All)
            foreach (var item in ClothingItem.Of(character.Id))
                if (item.Slot == ClothesStore.Dance)
                    Assert.Contains($"{CharacterEmotePriceInfo.Find(item.Id, CharacterEmotePriceInfo.femaleCharacters.Contains(character.Id))}",
                        Dances.All.Keys);
                else if (!item.IsDefault) Assert.NotEqual(character.Person, Clothes.Dress(character.Person, [item.Id]));
    }
}

/// <summary>The roster and the wardrobe as a player uses them.</summary>
public sealed class WardrobeTests : InterfaceTest
{
    public WardrobeTests()
    {
        Catalogue.Fill();
        Save.CharacterInfo = new("Character_12", ["Character_0", "Character_12"]);
        (Save.Gold, Save.Cash) = (600, 30_000);
        _ = Scenes.Load(Constants.Menu);
        Player.Wait(1);
        Click("Characters");
    }

    static Database Save => Database.Instance;
    static CharacterSystem Roster => CharacterSystem.Instance!;
    static IReadOnlyDictionary<string, string> Worn => Roster.currentCharacter!.Get<Dresser>()!.Worn;
    static Dictionary<string, string> Saved => Save.CharacterCustomizationInfos.GetValueOrDefault("Character_12")?.characterCurrentItems ?? [];

    void Click(string button)
    {
        Robot.Find<Button>(button).Press();
        Player.Wait(0.5f);
    }

    static void Try(string id) => Roster.Store.Try(Roster.Store.Items.First(item => item.Id == id));

    [Fact]
    public void What_is_bought_stays_and_what_is_not_paid_comes_off_at_the_door()
    {
        Try("Character12_Hair_ID3");
        Try("Character12_Shirts_ID2");
        Try("Character12_Body_ID1"); // takes the shirt off, and out of the cart
        Assert.Equal(new Price(250, 25_000), Roster.Store.Total);
        Roster.Store.Confirm();
        Click("Buy");
        Assert.Equal((350, 5_000), (Save.Gold, Save.Cash));
        Assert.Equal(["Body", "Hair"], Saved.Keys.Order());
        Try("Character12_Hair_ID1");
        Try("Character12_Eyes_ID3");
        int number = Save.LocalKayitVersiyon;
        Click("Back");
        Assert.Equal(("Character12_Hair_ID3", false, number), (Worn["Hair"], Worn.ContainsKey("Eyes"), Save.LocalKayitVersiyon));
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text.Key == "Your clothes are as they were");
    }

    [Fact]
    public void A_shirt_that_was_won_can_be_taken_home()
    {
        Save.CharacterInfo = new("Character_11", ["Character_0", "Character_11"]);
        Save.LotteryEarnedData = new() { ownedRewards = [new() { rewardName = "Character_Body_ID11", earnedCount = 1 }] };
        Roster.LoadCharacterInfo();
        Player.Wait(0.5f);
        Try("Character_Body_ID11");
        Player.Wait(0.1f);
        Click("Buy clothes");
        Click("Buy");
        Click("Back");
        Assert.Equal(("Character_Body_ID11", 600), (Save.CharacterCustomizationInfos["Character_11"].characterCurrentItems.GetValueOrDefault("Body"), Save.Gold));
    }

    [Fact]
    public void Nobody_pays_for_clothes_of_a_character_who_has_gone()
    {
        (Save.Gold, Save.Cash, Save.CharacterCustomizationInfos) = (600, 30_000, []);
        Try("Character12_Hair_ID3");
        Roster.Store.Confirm();
        Player.Wait(0.1f);
        var yes = Robot.Find<Button>("Buy");
        Roster.SpawnCharacter("Character_0");
        yes.Press();
        Assert.Equal((600, 30_000), (Save.Gold, Save.Cash));
    }

    [Fact]
    public void The_clothes_of_another_save_that_comes_during_a_visit_stay_on()
    {
        Save.CharacterCustomizationInfos = new() { ["Character_12"] = new() {
            characterBuyedItems = { ["Hair"] = ["Character12_Hair_ID3"] }, characterCurrentItems = { ["Hair"] = "Character12_Hair_ID3" } } };
        Roster.LoadCharacterInfo();
        Assert.Equal(("Character12_Hair_ID3", "Character12_Hair_ID3"), (Saved.GetValueOrDefault("Hair"), Worn.GetValueOrDefault("Hair")));
    }

    [Fact]
    public void Who_plays_a_character_that_the_game_lacks_stands_there_as_the_first_one()
    {
        Save.CharacterInfo = new("Character_99", ["Character_0", "Character_99"]);
        Roster.LoadCharacterInfo();
        Assert.Equal("Character_0", Roster.currentCharacterName);
    }

    [Fact]
    public void Gifts_that_come_during_a_visit_stay()
    {
        Try("Character12_Hair_ID3");
        Save.CharacterCustomizationInfos = new() { ["Character_10"] = new() { characterBuyedItems = { ["Dance"] = ["Character_Dance_ID3"] } } };
        Roster.Store.Confirm();
        Click("Buy");
        Assert.Equal(["Character_10", "Character_12"], Save.CharacterCustomizationInfos.Keys.Order());
    }

    [Fact]
    public void One_leafs_through_all_and_leaves_as_the_one_he_chose()
    {
        Click("Next");
        Assert.Equal(("Character_13", false), (Roster.currentCharacterName, Roster.IsOwned));
        Roster.SelectCharacterButton(3);
        Assert.Equal("Character_0", Roster.currentCharacterName);
        Player.Wait(0.2f);
        Click("Select");
        Click("Previous");
        Assert.Equal("Character_15", Roster.currentCharacterName);
        Roster.BuyConfirmButton(); // he has too little gold for this one
        Roster.SelectCostumeCharacter("Character_4");
        Assert.Equal("Character_5", Roster.Needs);
        Roster.CharacterUISystem(false);
        Assert.Equal(("Character_0", "Character_0", 600), (Roster.currentCharacterName, Save.CharacterInfo.currentCharacter, Save.Gold));
    }

    [Theory, InlineData(Bottom.Skirt), InlineData(Bottom.LongSkirt)]
    public void A_skirt_covers_the_hips(Bottom kind)
    {
        foreach (var shape in CharacterCast.All.Select(character => character.Person.Shape).Concat(Cast.All.Select(person => person.Shape)).Where(shape => shape.Bust > 0 || shape.Height < 1.5f))
        {
            PersonForm form = new(shape);
            var skirt = new Wardrobe(form, new(form), FigureDetail.Near.Cell).Bottoms(kind).Single();
            for (float up = -0.15f; up < 0.07f; up += 0.02f)
                for (int degrees = 0; degrees < 360; degrees += 15)
                {
                    var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
                    Vector3 At(float far) => new(sin * far, form.Hip + up * form.Size, cos * far);
                    float skin = 0.3f;
                    while (skin > 0 && MathF.Min(form.Torso(At(skin), 0), form.Leg(At(skin), 0)) > 0) skin -= 0.002f;
                    Assert.True(skirt.Field(At(skin)) < -0.001f, $"{shape.Height} m, {up} over the hip, {degrees} degrees");
                }
        }
    }

    [Fact]
    public void A_driver_has_every_finger_round_the_rim_and_off_the_spokes()
    {
        foreach (float along in (ReadOnlySpan<float>)[0.0315f, 0.0108f, -0.0100f, -0.0295f])
            foreach (int degrees in (ReadOnlySpan<int>)[60, 90, 120, 150])
            {
                // From the palm over the far side to the inner one: skin touches the rim, but doesn't sink in.
                float Off(float over) => GripHand.At(GripHand.AtRim(degrees, along, over));
                Assert.True(Off(0.005f) < 0 && Off(-0.001f) > 0, $"finger at {along} m, {degrees} degrees");
            }
        for (int turned = -480; turned <= 480; turned++)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                foreach (int spoke in (ReadOnlySpan<int>)[90, 180, 270])
                    Assert.True(MathF.Abs(MathF.IEEERemainder(Moves.HandOnWheel(side, turned) - spoke - turned, 360)) > 18.9f, $"hand {side}, turned {turned}");
    }

    /// <summary>From afar all is coarse, and children are small.</summary>
    [Fact]
    public void No_skin_shows_between_the_legs_of_trousers()
    {
        foreach (var person in Cast.All.Where(person => person.Shape.Height < 1.5f))
        {
            PersonForm form = new(person.Shape);
            var skin = PersonBuilder.Build(form, person.Outfit with { Bottom = Bottom.Leggings }, FigureDetail.Light).Where(part => part.Slot == BodySlot.Skin);
            Assert.DoesNotContain(skin.SelectMany(part => part.Patch.Points), point => MathF.Abs(point.Position.X) < 0.1f * form.Size
                && point.Position.Y < form.Hip - 0.04f * form.Size && point.Position.Y > form.Hip - 0.2f * form.Size);
        }
    }
}
