using Quarv.Engine;

namespace Quarv.Tests;

public class RenderingTests : WorldTest
{
    [Theory]
    [InlineData(3, 256)]
    [InlineData(4, 1024)]
    public void A_camera_picture_follows_the_quality(int quality, int side)
    {
        Database.Instance.QualityLevel = 5 - quality;
        var target = new RenderTarget(8, 8);
        new SceneObject("Map").Add(new RenderTextureQualityManager { renderTexture = target });
        Database.Instance.QualityLevel = quality;
        LevelLoader.qualityChangedButton.Raise();
        Assert.Equal((side, side), (target.Width, target.Height));
    }

    [Fact]
    public void A_picture_runs_over_its_object_and_begins_again()
    {
        var sign = new SceneObject("Sign");
        var visible = sign.Add(new Visible());
        sign.Add(new PanMaterial { Pan = new(0.5f, 0) });
        World.Run(1);
        Assert.Equal(0.5f, visible.Shift.X, 2);
        World.Run(1);
        Assert.Equal(0, MathF.Round(visible.Shift.X, 2) % 1);
    }

    [Fact]
    public void The_showroom_changes_its_lights_when_a_car_is_bought()
    {
        var scripts = new SceneObject("Scripts");
        var celebration = scripts.Add<AracSatinAnim>();
        scripts.Add<ScriptManager>().AddObject("AracSatinAnim", celebration);
        var hall = new SceneObject("Hall");
        hall.Add<AllCarsReflection>();
        var before = hall.Get<ReflectionProbe>()!.Texture;
        celebration.AnimationStarted.Raise();
        Assert.NotNull(before);
        Assert.NotEqual(before, hall.Get<ReflectionProbe>()!.Texture);
    }
}
