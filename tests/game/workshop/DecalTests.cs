using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class DecalTests : DrivingTest
{
    [Fact]
    public void Every_design_has_its_price()
    {
        var all = WorkShopDecalPriceInfo.DecalPrice;
        Assert.Equal((412, 220), (all.Count, all.Values.Count(design => design.isGold)));
        foreach (var (key, price, gold) in ((string, int, bool)[])[("Goriller/1", 0, true), ("Goriller/2", 200, true), ("Goriller/29", 10000, false),
            ("Goriller/63", 10000, true), ("Siyah/98", 0, false), ("Siyah/146", 10000, true), ("Text/34", 10500, true)])
            Assert.Equal(new(key, price, gold), all[key]);
        Assert.DoesNotContain(all.Keys, key => key is "Goriller/233" or "Siyah/0" or "Text/01" or "goriller/1");
    }

    [Fact]
    public void Every_design_has_a_picture_of_its_own()
    {
        var pictures = WorkShopDecalPriceInfo.DecalPrice.Keys.AsParallel().Select(key => Pixels.Paint(48, 48, canvas => Decals.Draw(canvas, key, 48)).Rgba).ToList();
        Assert.All(pictures, picture => Assert.InRange(picture.Where((_, i) => i % 4 == 3).Count(cover => cover > 128), 100, 48 * 48));
        Assert.Equal(412, pictures.Select(Convert.ToBase64String).Distinct().Count());
    }

    [Fact]
    public void Decals_of_others_are_ten_of_ours_at_most_and_lie_on_the_car()
    {
        Decal[] told =
        [
            new() { decalName = "Goriller/999", decalSize = 0.2f }, Some("Siyah/3", decal => decal.decalSize = 9), Some("Siyah/3", decal => decal.decalPos = new(0, 40, 0)),
            Some("Siyah/3", decal => decal.aspectRatio = float.NaN), Some("Siyah/3", decal => decal.decalRot = new(float.PositiveInfinity, 0, 0)), null!,
            .. Enumerable.Range(1, 14).Select(i => Some($"Text/{i}", decal => (decal.aspectRatio, decal.decalScale, decal.decalColor) = (0, new(90), new(7)))),
        ];
        var sound = RecordCheck.Sound(new() { carCurrentSticker = told }).carCurrentSticker!;
        Assert.Equal([.. Enumerable.Range(1, 10).Select(i => $"Text/{i}")], sound.Select(decal => decal.decalName));
        Assert.All(sound, decal => Assert.Equal((1f, Vector3.One, Vector3.One), (decal.aspectRatio, decal.decalScale, decal.decalColor)));
    }

    [Fact]
    public void A_place_is_stored_as_x_y_z_and_older_ones_are_read()
    {
        string json = Some("Text/1", decal => decal.decalPos = new(1, -2, 0.5f)).ToJson();
        Assert.Contains("""
            "decalPos":{"x":1.0,"y":-2.0,"z":0.5}
            """, json);
        foreach (string text in (string[])[json, json.Replace("\"x\"", "\"X\"").Replace("\"y\"", "\"Y\"").Replace("\"z\"", "\"Z\"")])
            Assert.Equal(new(1, -2, 0.5f), Utils.FromJson<Decal>(text)!.decalPos);
    }

    [Fact]
    public void A_car_shows_its_own_decals_once_and_keeps_those_that_stay()
    {
        Run(0.1f);
        var parts = car.Object.Get<CarCustomization>()!;
        Decal[] three = [Some("Goriller/1"), Some("Siyah/5"), Some("Siyah/5", decal => decal.decalPos = Vector3.UnitZ)];
        void Wear(params Decal[] decals) => parts.Change(worn => worn.carCurrentSticker = decals);
        Wear(three);
        Wear(three);
        var (first, last) = (Shown()[0], Shown()[2]);
        Wear(three[0], new(), three[2]);
        Assert.Equal([first, last], Shown());
        Assert.Equal([0, 2], Shown().Select(decal => decal.decalCount));
        Database.Instance.ShowDecals = false;
        Assert.All(Shown(), decal => Assert.False(decal.Object.Shown));
        Database.Instance.ShowDecals = true;
        Run(0.1f);
        Assert.Equal(2, parts.carDecalParent!.All<CarDecalBlueprint>().Count());

        IReadOnlyList<CarDecalBlueprint> Shown() => [.. parts.carDecalHandler!.decalList];
    }

    static Decal Some(string name, Action<Decal>? set = null)
    {
        Decal decal = new() { decalName = name, decalSize = 0.2f, aspectRatio = 1, decalScale = Vector3.One, decalColor = Vector3.One };
        set?.Invoke(decal);
        return decal;
    }
}
