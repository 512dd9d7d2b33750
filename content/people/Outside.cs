using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the weather asks of those who are out.</summary>
enum Outdoors { Fair, Night, Rain, Snow }

static class Outside
{
    public static Outdoors Now => WorldPicture.Snow > 0.5f ? Outdoors.Snow : WetRoads.Rain > 0.5f ? Outdoors.Rain : WorldPicture.Look.Stars > 0.5f ? Outdoors.Night : Outdoors.Fair;
}
