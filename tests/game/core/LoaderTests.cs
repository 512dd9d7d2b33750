using Quarv.Engine;
using Raylib_cs;
using SkiaSharp;

namespace Quarv.Tests;

public sealed class LoaderTests : WorldTest
{
    static readonly Artwork night = new((_, _, _) => { });

    static ImageBox Picture() => new(null, 10, 10);

    [Fact]
    public void A_picture_comes_with_its_object_and_goes_with_it()
    {
        Assets.Add("Sprites/Common/night", () => night);
        Assets.Add("Sprites/AvatarSprites/12", () => night);
        var place = new SceneObject("Tile");
        var image = place.Add(Picture());
        var loader = place.Add(new AssetLoader {
            assetType = RT.CommonSpr, assetInfo = new ImageAssetInfo { assetName = "night", imgColor = Colours.Hex(0x112233) } });
        Assert.Equal((night, Colours.Hex(0x112233), true), (image.Art, image.Tint, loader.allFinished));
        place.Active = false;
        Assert.Equal((null, Color.Black), (image.Art, image.Tint));
        loader.assetInfo = new AssetInfo { assetName = "11" };
        loader.assetType = RT.IconSpr;
        place.Active = true;
        Assert.Equal((night, Color.White), (image.Art, image.Tint));
    }

    [Fact]
    public void A_part_of_a_model_is_found_by_its_name()
    {
        Shape wing = new([], []), door = new([], []);
        Assets.Add("Meshes/gt", model =>
        {
            model.AddChild("wing").Add(new Visible { Shape = wing });
            model.AddChild("door").Add(new Visible { Shape = door });
        });
        var place = new SceneObject("Part");
        var seen = place.Add(new Visible());
        place.Add(new AssetLoader { assetType = RT.Meshes, assetInfo = new SubMeshAssetInfo { assetName = "gt", subMeshName = "door" } });
        Assert.Same(door, seen.Shape);
    }

    [Fact]
    public void A_car_is_dressed_slot_by_slot_from_its_folders()
    {
        List<string> asked = [];
        foreach (string? path in new[] { "Cars/gt/Normal renkler/0", "Cars/gt/army/a", "Cars/Shared/Wheels/s", "Cars/Shared/t" })
            Assets.Add(path, () =>
            {
                asked.Add(path);
                return new Finish(default);
            });
        var car = new SceneObject("gt(Copy)");
        car.Add(new MaterialLoader());
        var body = car.AddChild("Body");
        body.Add(new Visible());
        var loader = body.Add(new MaterialAssetLoader
        {
            materialInfos =
            [
                new() { matType = CarMatAssetType.Normal, assetName = "0" },
                new() { matType = CarMatAssetType.Army, assetName = "a" },
                new SharedMaterialAssetInfo { assetName = "s", sharedMatType = CarMatAssetType.Wheels },
                new SharedMaterialAssetInfo { assetName = "t" },
                new() { matType = CarMatAssetType.TrafficCarsMat, assetName = "t" },
            ],
        });
        Assert.Equal(["Cars/gt/Normal renkler/0"], asked);
        World.Frame();
        Assert.Equal(["Cars/gt/Normal renkler/0", "Cars/gt/army/a", "Cars/Shared/Wheels/s", "Cars/Shared/t"], asked);
        Assert.Null(loader.materials[4]);
        Assert.True(MaterialAssetLoader.AllFinished);
    }

    [Fact]
    public void A_picture_sent_as_text_is_shown_and_anything_else_is_refused()
    {
        using var bitmap = new SKBitmap(3, 2);
        var image = Picture();
        var remote = new SceneObject("Remote").Add(new GetRemoteSprite { image = image, base64 = "no picture" });
        remote.Convert();
        Assert.Null(image.Art);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        remote.base64 = Convert.ToBase64String(png.ToArray());
        remote.Convert();
        Assert.NotNull(image.Art);
    }
}
