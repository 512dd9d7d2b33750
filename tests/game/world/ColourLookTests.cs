using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class ColourLookTests : WorldTest
{
    static ColourLookTests() => Catalogue.Fill();

    Choice names = null!;
    Slider strength = null!;

    /// <summary>A scene of that name with a camera, and the page on which one chooses.</summary>
    (ColourTable Table, SceneObject Page) Open(string map)
    {
        World.Begin();
        new SceneObject("Looks").Add(new CameraFilterSystem { currMap = map });
        var eye = new SceneObject("Eye");
        eye.Add(new Camera());
        PlayerLens.AddTo(eye);
        var page = new SceneObject("Page");
        page.Add(new FilterSelectionSystem(names = new(FilterInfo.None), strength = new()));
        World.Frame();
        return (eye.Get<ColourTable>()!, page);
    }

    [Fact]
    public void Every_map_offers_only_looks_that_exist()
    {
        var offered = FilterSelectionSystem.weatherFilterNamePair.Values.SelectMany(looks => looks).ToHashSet();
        Assert.Equal(ColourLooks.All.Select(look => look.Name).Append(FilterInfo.None).Order(), offered.Order());
        Assert.All(ColourLooks.All, look => Assert.True(Assets.Has<Pixels>("Filters/" + look.Name)));
    }

    [Fact]
    public void Grey_stays_nearly_grey_and_brighter_stays_brighter_in_every_look()
    {
        foreach (var look in ColourLooks.All)
            for (float grey = 0; grey < 1; grey += 0.05f)
            {
                Vector3 now = look.Of(new(grey)), next = look.Of(new(grey + 0.05f));
                Assert.True(now.X + now.Y + now.Z < next.X + next.Y + next.Z, $"{look.Name} turns over at {grey}");
                Assert.True(MathF.Max(now.X, MathF.Max(now.Y, now.Z)) - MathF.Min(now.X, MathF.Min(now.Y, now.Z)) < 0.35f, $"{look.Name} dyes {grey}");
            }
    }

    [Fact]
    public void Each_map_keeps_its_own_look()
    {
        var (dusk, page) = Open(Constants.MultiplayerSceneDay);
        Assert.False(dusk.Enabled);
        names.Index = 1;
        Assert.Equal((true, 1f, 1f), (dusk.Enabled, dusk.Share, strength.Value));
        strength.Value = 0.4f;
        page.Active = false;
        Assert.False(Open(Constants.MultiplayerSceneNight).Table.Enabled);
        var again = Open(Constants.MultiplayerSceneDay).Table;
        Assert.Equal((true, 0.4f), (again.Enabled, again.Share));
        Assert.Equal(("Ocean", 0.4f), (names.Chosen, strength.Value));
    }

    [Fact]
    public void A_camera_that_comes_later_wears_it_until_its_strength_is_gone()
    {
        var (first, _) = Open(Constants.Menu);
        names.Index = 3;
        var mirror = new SceneObject("Mirror");
        mirror.Add(new CameraColorGrading());
        World.Frame();
        var second = mirror.Get<ColourTable>()!;
        Assert.Equal((true, first.Picture), (second.Enabled, second.Picture));
        strength.Value = 0;
        Assert.False(first.Enabled || second.Enabled);
        strength.Value = 0.5f;
        names.Index = 0;
        Assert.False(first.Enabled || second.Enabled);
    }
}
