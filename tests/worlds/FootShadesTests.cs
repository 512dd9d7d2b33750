using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class FootShadesTests : WorldTest
{
    [Theory, InlineData(0, true), InlineData(1, false)]
    public void What_is_put_away_in_snow_leaves_no_shade_behind(float snow, bool isSeen)
    {
        WorldPicture.Snow = snow;
        World.Begin();
        Copy[] copies = [new(StreetThings.Cafe, Matrix4x4.Identity, Vector3.One), new(PortThings.Sunshade, Matrix4x4.CreateTranslation(6, 0, 0), Vector3.One)];
        new SceneObject("Eye") { Position = new(0, 2, -5) }.Add(new Camera());
        new SceneObject("World").Add(new FootShades(copies, new(copies)));
        World.Frame(0.02f);
        Assert.Equal(isSeen, Scenes.Find<Blot>()!.Dabs.Length > 0);
    }

    public override void Dispose()
    {
        WorldPicture.Snow = 0;
        base.Dispose();
    }
}
