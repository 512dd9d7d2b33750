using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class PlaceCatalogueTests : WorldTest
{
    static PlaceCatalogueTests() => Catalogue.Fill();

    [Theory]
    [InlineData(ModeType.OfflineFree, true)]
    [InlineData(ModeType.Online, true)]
    [InlineData(ModeType.Offline, false)]
    public void What_happens_at_a_place_stands_there_in_its_modes_only(ModeType mode, bool washes)
    {
        var before = ModeManager.type;
        try
        {
            ModeManager.type = mode;
            PlaceCatalogue.Build(new("World"), new SceneObject("Map").Add(new WorldMap(Worlds.Ocean)));
            Assert.Equal(washes, Scenes.Find<CarWashController>() is not null);
        }
        finally { ModeManager.type = before; }
    }
}
