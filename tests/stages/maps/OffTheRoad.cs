using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>What lies beside country roads, as whoever drives by sees it, in summer and under snow.</summary>
sealed class OffTheRoad : ValleyStage
{
    protected override void Look()
    {
        Step("day", _ => WorldPicture.Look = CountryLight.Day);
        Drive("farm", "Farm Road", 700, 2.6f);
        Drive("fields", "Field Road", 200, 2.6f);
        Drive("lake", "Lake Road", 240, 2.6f);
        Drive("orchard", "Orchard Road", 420, 2.6f);
        From("air", 60, -760, 60, 300, -1000);
        Step("snow", _ => WorldPicture.Snow = 1);
        Drive("snow-farm", "Farm Road", 700, 2.6f);
        Drive("snow-fields", "Field Road", 200, 2.6f);
        From("snow-air", 60, -760, 60, 300, -1000);
        Step("thaw", _ => WorldPicture.Snow = 0);
    }
}
