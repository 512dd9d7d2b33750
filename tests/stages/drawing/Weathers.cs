using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A street in the rain by night, in snow at dusk, and as each level of quality draws it.</summary>
sealed class Weathers : MapStage
{
    protected override string Scene => Constants.MultiplayerSceneNight;

    protected override void Look()
    {
        FromLane("dry", "Grand Avenue", "Grand Avenue & Mercato Street", 60);
        Change("rain", () => WorldPicture.Wet = 1);
        Change("snow", () => (WorldPicture.Wet, WorldPicture.Snow, WorldPicture.Look) = (0.2f, 1, Engine.Look.Dusk));
        Change("level-0", () => (WorldPicture.Wet, WorldPicture.Snow, WorldPicture.Quality) = (0, 0, 0));
        Change("level-2", () => WorldPicture.Quality = 2);
        Change("level-5", () => WorldPicture.Quality = 5);
        Step("Back", _ => WorldPicture.Quality = 4);
    }

    void Change(string name, Action change) => Step(name, robot =>
    {
        change();
        robot.Wait(0.1f);
        robot.Picture(name);
    });
}
