using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class PaintTests : DrivingTest
{
    static readonly float[] red = [1, 0, 0, 1, 0];

    readonly CarCustomization parts;
    readonly CarCustomizationMaterial paint;

    public PaintTests()
    {
        Run(0.1f);
        (parts, paint) = (car.Object.Get<CarCustomization>()!, car.Object.Get<CarCustomizationMaterial>()!);
    }

    Finish Body => parts.carBodyColor!.Get<Visible>()!.Finishes!.Of(paint.paintRow);

    [Theory]
    [InlineData(1, 0, 0.218f, false)]
    [InlineData(2, 0.25f, 1, false)]
    [InlineData(3, 1, 0.62f, true)]
    [InlineData(4, 1, 0, false)]
    public void Each_finish_looks_different_and_goes_back(int finish, float coat, float metal, bool edged)
    {
        var before = Body;
        paint.ChangeMaterialProp(finish);
        Assert.Equal((coat, metal, edged), (Body.Coat, Body.Metal, Body.Edge is not null));
        Assert.Equal(finish == 4, Body.Inlay == Inlay.Weave);
        paint.Default_FinishColor();
        Assert.Equal(before, Body);
    }

    [Fact]
    public void The_paint_shop_has_room_for_its_words_in_every_language()
    {
        new SceneObject("Workshop").Add(new CarCustomizationMarketManager());
        Run(0.1f);
        new SceneObject("Page").Put(new Canvas(0, Build.At(0, 0, PaintPanel.Make().Sized(480, 900))));
        Run(0.1f);
        var groups = Scenes.FindAll<Choice>().Single();
        for (int group = 0; group < groups.Options.Count; group++)
        {
            groups.Index = group;
            Run(0.1f);
            var parts = Scenes.FindAll<Choice>().Find(other => other != groups);
            for (int part = 0; part < (parts?.Options.Count ?? 1); part++)
            {
                parts?.Index = part;
                Assert.Empty(Readers.Cut());
            }
        }
    }

    [Theory]
    [InlineData(2, 0, true), InlineData(3, 0, false), InlineData(3, 4, true)]
    public void A_spoiler_of_carbon_is_sold_no_carbon_finish(int spoiler, int paid, bool isOffered)
    {
        parts.currentCarProperty.SpomatIndex = paid;
        new SceneObject("Workshop").Add(new CarCustomizationMarketManager());
        Run(0.1f);
        parts.Change(worn => worn.currentCarSpoiler = spoiler);
        new SceneObject("Page").Put(new Canvas(0, PaintPanel.Make()));
        Run(0.1f);
        Scenes.FindAll<Choice>().Single().Index = 4;
        Run(0.1f);
        Assert.Contains(Scenes.FindAll<Button>(), button => button.Object.Name == "Candy");
        Assert.Equal(isOffered, Scenes.FindAll<Button>().Exists(button => button.Object.Name == "Carbon"));
    }

    [Theory]
    [InlineData(4, false), InlineData(1, true)]
    public void A_spoiler_of_carbon_that_comes_back_leaves_the_carbon_finish_of_another_in_the_shop(int finish, bool stays)
    {
        parts.Keep(record => (record.currentCarSpoiler, record.carSpoiler) = (3, [3]));
        var shop = new SceneObject("Workshop").Add(new CarCustomizationMarketManager());
        Run(0.1f);
        car.Object.Get<CarCustomizationTools>()!.ChangedCarSpoiler(2);
        paint.ChangeSpoilerMaterialProp(finish);
        shop.AddCart("SpoilerFinishColor");
        shop.RemoveCart("CarSpoiler", shop.FindCartByName("CarSpoiler")!);
        Assert.Equal((3, stays ? finish : 0, stays), (parts.Worn.currentCarSpoiler, parts.Worn.SpomatIndex, shop.FindCart("SpoilerFinishColor")));
    }

    [Fact]
    public void What_is_tried_on_goes_back_and_is_never_saved()
    {
        var (before, saved) = (Body, Database.Instance.LocalKayitVersiyon);
        Finish Rim() => parts.carJantObject!.Get<Visible>()!.Finishes!.Of(0);
        var rim = Rim();
        paint.ChangedColor(new(0, 1, 0, 1));
        paint.ChangedJantColor(new(0, 0, 1, 1));
        paint.ChangedNeonIndex(1);
        Assert.Equal((1f, 1f, true), (Body.Colour.Y, Rim().Colour.Z, parts.neon!.Active));
        paint.Default_Color();
        paint.Default_JantColor();
        paint.ChangedNeonIndex(0);
        Assert.Equal((before, rim, false), (Body, Rim(), parts.neon!.Active));
        Assert.Equal(saved, Database.Instance.LocalKayitVersiyon);
    }

    [Fact]
    public void A_spoiler_has_its_own_colour_again_when_another_is_not_bought()
    {
        var tools = car.Object.Get<CarCustomizationTools>()!;
        parts.Change(worn => worn.currentCarSpoiler = 3);
        Finish Spoiler() => tools.currentSpoilerObject!.Get<Visible>()!.Finishes!.Of(0);
        var own = Spoiler();
        paint.ChangedSpoilerColor(new(0, 1, 0, 1));
        paint.ChangeSpoilerMaterialProp(1);
        Assert.NotEqual(own, Spoiler());
        paint.Default_SpoilerColor();
        paint.Default_SpoilerFinishColor();
        Assert.Equal(own, Spoiler());
    }

    [Fact]
    public void The_name_on_the_tail_is_bright_on_dark_paint_and_dark_on_pale_paint()
    {
        var row = CarList.All.First(row => Faces.Of(row).TailPanel is null);
        var finishes = CarFinishes.Of(CarPiece.Body, row);
        var rows = CarRows.Of(CarPiece.Body, row.Id);
        int paint = Array.IndexOf(rows, CarSlot.Paint), letter = Array.IndexOf(rows, CarSlot.Letter);
        foreach (float tone in (float[])[0.01f, 0.8f])
        {
            finishes.Paint(paint, new(tone));
            Assert.True(MathF.Abs(finishes.Of(letter).Colour.X - tone) > 0.5f);
        }
    }

    [Theory]
    [InlineData("gtr"), InlineData("van")]
    public void What_the_factory_painted_comes_off_and_comes_back_when_a_colour_is_not_bought(string id)
    {
        var painted = Assets.Load<Template>(id)!.Create(null, place => place.LocalPosition = new(20, 1, 0)).Get<CarCustomizationMaterial>()!;
        Run(0.1f);
        Assert.True(painted.WearsFactoryPaint);
        painted.ChangedColor(new(0, 1, 0, 1));
        Assert.False(painted.WearsFactoryPaint);
        painted.Default_Color();
        Assert.True(painted.WearsFactoryPaint);
        foreach (bool on in (bool[])[false, true])
        {
            painted.WearFactoryPaint(on);
            Assert.Equal(on, painted.WearsFactoryPaint);
        }
    }

    [Fact]
    public void A_finish_that_is_paid_for_stays_when_another_is_tried_and_the_factorys_paint_comes_off()
    {
        var van = Assets.Load<Template>("van")!.Create(null, place => place.LocalPosition = new(20, 1, 0)).Get<CarCustomization>()!;
        Run(0.1f);
        van.Keep(record => record.matIndex = (int)Spesifications.Crome);
        var painted = van.Object.Get<CarCustomizationMaterial>()!;
        painted.ChangeMaterialProp((int)Spesifications.Normal);
        painted.WearFactoryPaint(false);
        painted.Default_FinishColor();
        Assert.Equal((int)Spesifications.Crome, painted.matIndex);
    }

    [Fact]
    public void The_calipers_of_all_six_wheels_of_a_truck_take_the_colour()
    {
        var truck = Assets.Load<Template>("truck")!.Create(null, place => place.LocalPosition = new(20, 1, 0)).Get<CarCustomization>()!;
        Run(0.1f);
        truck.Change(worn => worn.carCaliberColor = [0, 1, 0, 1]);
        Assert.Equal(Enumerable.Repeat(Vector3.UnitY, 6), truck.Object.All<VHC_Caliper>(hiddenToo: true).Select(caliper => caliper.Object.Get<Visible>()!.Finishes!.Of(0).Colour));
    }

    [Fact]
    public void Each_lens_of_the_rear_lights_looks_different_from_the_cars_own()
    {
        var lamps = parts.carRearLightObject!.Get<Visible>()!.Finishes!;
        HashSet<(Vector3, Vector3)> seen = [];
        for (int lens = -1; lens < 4; lens++)
        {
            parts.Change(worn => worn.currentCarRearLightColor = lens);
            Assert.True(seen.Add((lamps.Of(0).Colour, lamps.Of(1).Colour)));
        }
    }

    [Fact]
    public void Another_players_car_shows_his_colours_and_leaves_ones_own_save()
    {
        string saved = Database.Instance.CarCustomizationInfos.ToJson();
        car.externalController = true;
        parts.LoadOnline(new() { carBodyColor = red, currentCarRearLightColor = 2, carNeonIndex = 1 });
        paint.SetLunar(1);
        paint.ChangedRearLightColor(-1);
        paint.ChangedNeonIndex(0);
        Assert.Equal(1, Body.Colour.X);
        Assert.Equal(saved, Database.Instance.CarCustomizationInfos.ToJson());
    }

    [Fact]
    public void Who_has_painted_nothing_drives_a_colour_by_his_number_and_others_see_it()
    {
        var save = Database.Instance;
        HashSet<Vector3> seen = [];
        foreach (string number in (string[])["471102300", "471102301", "471102302"])
        {
            save.IdNumber = number;
            parts.LoadInfo();
            Assert.True(seen.Add(Body.Colour));
            Assert.InRange(Vector3.Distance(Body.Colour, SeenByOthers()), 0, 0.001f);
        }
        Assert.Null(save.CarCustomizationInfos["308"].carBodyColor);

        save.CarCustomizationInfos = new() { ["308"] = new() { carName = "308", carBodyColor = red } };
        parts.CarSpawned();
        Assert.Equal((Vector3.UnitX, Vector3.UnitX), (Body.Colour, SeenByOthers()));

        Vector3 SeenByOthers()
        {
            var look = Utils.FromOthers<VxPlayerData>((string)VxPlayerData.Card()["data"]!)!.carProperty!;
            var other = Assets.Load<Template>("308")!.Create(null, place =>
            {
                place.LocalPosition = new(20, 1, 0);
                place.Get<VHC_CarControllerV3>()!.externalController = true;
            });
            other.Get<CarCustomization>()!.LoadOnline(look);
            var colour = other.Get<CarCustomization>()!.carBodyColor!.Get<Visible>()!.Finishes!.Of(paint.paintRow).Colour;
            other.Destroy();
            return colour;
        }
    }

    [Fact]
    public void Nonsense_in_a_record_is_stock()
    {
        var sound = RecordCheck.Sound(new()
        {
            carBodyColor = [float.NaN, 0, 0, 1, 0], carJantColor = [1, 0], carNeonColor = [9, -3, 0.5f, 1], carLightColor = [1, 1, 1, 1, 77],
            matIndex = 12, currentCarHorn = 900, carSpoiler = null!, carCurrentPlateName = "<b>ğ\n1", carWindow = float.PositiveInfinity, carCamber = float.NaN,
        });
        Assert.Equal((null, null, 0, -1, -1f, -1f),
            (sound.carBodyColor, sound.carJantColor, sound.matIndex, sound.currentCarHorn, sound.carWindow, sound.carCamber));
        Assert.Equal(("B1", 0), (sound.carCurrentPlateName, sound.carSpoiler.Length));
        Assert.Equal([1, 0, 0.5f, 1], sound.carNeonColor!);
        Assert.Equal([1, 1, 1, 1, 0], sound.carLightColor!);
    }

    [Theory]
    [InlineData(50)]
    [InlineData(-2)]
    public void A_list_of_cars_shows_one_without_a_wrap_that_the_game_does_not_have(int wrap) =>
        Assert.Same(CarPortrait.Of("golf", new()), CarPortrait.Of("golf", new() { currentWrap = wrap }));

    [Fact]
    public void The_workshop_has_a_price_for_every_part()
    {
        Assert.Equal((47, 42, 8, 27, 50, 12, 18, 4), (CarCustomizationInfos.CarCustomizationInfo.Count,
            CarCustomizationInfos.CarCustomizationsJantPrice.Count, CarCustomizationInfos.CarCustomizationsRingPrice.Count,
            CarCustomizationInfos.CarCustomizationsHornPrice.Count,
            CarCustomizationInfos.CarCustomizationsWrapPrice.Count, CarCustomizationInfos.CarCustomizationsSpoilerPrice.Count,
            CarCustomizationInfos.CarCustomizationsRoofPrice.Count, CarCustomizationInfos.CarCustomizationsExhaustPrice.Count));
        Assert.Equal(new PartPrice(120, true), CarCustomizationInfos.CarCustomizationsJantPrice[10]);
    }
}
