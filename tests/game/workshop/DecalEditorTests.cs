using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public class DecalEditorTests : DrivingTest
{
    readonly CarCustomization body;
    readonly CarCustomizationMarketManager shop;
    readonly CarDecalController editor;

    public DecalEditorTests()
    {
        Database.Instance.CarCustomizationInfos = new() { ["308"] = new() { carName = "308" } };
        (Database.Instance.Cash, Database.Instance.Gold) = (100000, 1000);
        shop = new SceneObject("Workshop").Add(new CarCustomizationMarketManager());
        editor = new SceneObject("Decals").Add(new CarDecalController());
        Run(0.1f);
        body = car.Object.Get<CarCustomization>()!;
        shop.LoadCarProperties();
    }

    static Decal[] Saved => Database.Instance.CarCustomizationInfos["308"].carCurrentSticker ?? [];

    IEnumerable<string> OnCar => body.carDecalParent!.All<CarDecalBlueprint>().Select(decal => decal.decalTextureName);

    /// <summary>Looks at the driver's side of the car, so far from its middle.</summary>
    bool Click(float ahead = 0.2f, float up = -0.1f) => Through(ahead, up, (eye, way) => editor.ShootHitscan(eye, way, Vector3.UnitY));

    T Through<T>(float ahead, float up, Func<Vector3, Vector3, T> look)
    {
        var space = body.carDecalParent!.WorldPose;
        return look(space.Position + Vector3.Transform(new(-6, up, ahead), space.Rotation), Vector3.Transform(Vector3.UnitX, space.Rotation));
    }

    void Stick(string key)
    {
        Assert.True(editor.AssignTextureTo(key) && Click());
        editor.OnDecalSave();
        Run(0.05f);
    }

    [Fact]
    public void A_click_sticks_one_picture_upright_to_the_door_and_another_choice_drops_it()
    {
        Assert.False(Click());
        editor.AssignTextureTo("Siyah/7");
        Assert.False(Click(ahead: 9));
        Assert.True(Click());
        Assert.False(Click());
        var decal = editor.decal!.currentDecalInfo;
        Assert.InRange(decal.decalPos.X, -1, -0.7f);
        var upper = Vector3.Transform(Vector3.UnitY, Euler.ToRotation(decal.decalRot));
        Assert.True(upper.Y > 0.9f && MathF.Abs(upper.Z) < 0.1f, upper.ToString());
        editor.DecalFlipping();
        editor.DecalScaleSliderListener(-5);
        Assert.Equal(-0.01f, decal.aspectRatio);
        editor.RotateAmount(200);
        editor.DecalResetRot();
        Assert.Equal(upper.Y, Vector3.Transform(Vector3.UnitY, Euler.ToRotation(decal.decalRot)).Y, 0.001f);
        editor.ChangeColliderSize(50);
        Assert.Equal(1.65936f, decal.decalSize);
        editor.AssignTextureTo("Text/1");
        Run(0.05f);
        Assert.Empty(OnCar);
        Assert.Empty(shop.cartInfos);
    }

    [Fact]
    public void Whoever_has_switched_decals_off_sees_what_he_sticks_on()
    {
        Database.Instance.ShowDecals = false;
        Assert.True(editor.AssignTextureTo("Siyah/7") && Click());
        Run(0.05f);
        Assert.True(editor.decal!.Object.Shown);
        editor.OnDecalSave();
        Run(0.05f);
        Assert.Equal(["Siyah/7"], OnCar);
        shop.Purchase();
        Assert.Equal("Siyah/7", Assert.Single(Saved).decalName);
    }

    [Fact]
    public void A_picture_follows_the_hand_and_stays_on_the_paint()
    {
        editor.AssignTextureTo("Goriller/5");
        Click();
        void Hand(float ahead, float up) => Through(ahead, up, (eye, way) =>
        {
            editor.Swipe(eye, way);
            return editor.decal!.currentDecalInfo.decalPos;
        });
        var before = editor.decal!.currentDecalInfo.decalPos;
        Hand(0, 0);
        Hand(0.3f, 0.05f);
        var after = editor.decal.currentDecalInfo.decalPos;
        Assert.Equal(0.3f, after.Z - before.Z, 0.02f);
        Assert.Equal(0.05f, after.Y - before.Y, 0.02f);
        Hand(30, 0);
        Assert.Equal(after, editor.decal.currentDecalInfo.decalPos);
    }

    [Fact]
    public void Decals_are_paid_with_the_cart_and_each_removal_takes_its_own()
    {
        Stick("Siyah/7");
        Stick("Siyah/7");
        Stick("Goriller/2");
        Assert.Equal((15000, 200), (shop.priceCash, shop.priceGold));
        CarDecalController.RemoveDecal(1);
        Stick("Text/1");
        Assert.Equal(["Siyah/7", "Goriller/2", "Text/1"], OnCar);
        shop.Purchase();
        Run(0.05f);
        Assert.Equal((87500, 800), (Database.Instance.Cash, Database.Instance.Gold));
        Assert.Equal(["Siyah/7", "Goriller/2", "Text/1"], Saved.Select(decal => decal.decalName));
        Assert.Equal(3, OnCar.Count());
        Stick("Text/2");
        CarDecalController.RemoveDecal(0);
        Run(0.05f);
        Assert.Equal(["Goriller/2", "Text/1"], Saved.Select(decal => decal.decalName));
        Assert.Equal(["Goriller/2", "Text/1", "Text/2"], OnCar);
        shop.Purchase();
        Assert.Equal(["Goriller/2", "Text/1", "Text/2"], Saved.Select(decal => decal.decalName));
    }

    [Fact]
    public void A_decal_that_is_his_needs_no_cart_and_stays()
    {
        WorkshopItemGifter.GiftItem(WorkshopItemType.Decal, "Goriller/226");
        Stick("Siyah/7");
        Stick("Goriller/226");
        Assert.Equal("Siyah/7", Assert.Single(shop.cartInfos).specificName);
        shop.RemovePartAll();
        Run(0.05f);
        Assert.Equal("Goriller/226", Assert.Single(Saved).decalName);
        Assert.Equal(["Goriller/226"], OnCar);
    }

    [Fact]
    public void A_car_carries_ten()
    {
        for (int i = 0; i < 10; i++) Stick("Goriller/1");
        Assert.False(editor.AssignTextureTo("Goriller/1"));
        CarDecalController.RemoveDecal(4);
        Assert.True(editor.AssignTextureTo("Goriller/1"));
    }
}
