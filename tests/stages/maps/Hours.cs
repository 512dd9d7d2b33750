using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>One place of the city by day, at dusk and at night: sky, haze, water.</summary>
sealed class Hours : MapStage
{
    protected override string Scene => Constants.MultiplayerSceneDay;

    protected override void Look()
    {
        foreach (var look in (Look[])[Engine.Look.Day, Engine.Look.Dusk, Engine.Look.Night])
        {
            Step(look.Name, _ => WorldPicture.Look = look);
            View($"{look.Name}-air", new(-430, 210, -1060), new(60, -40, 0));
            View($"{look.Name}-beach", new(-430, 7, -700), new(-560, 14, -775));
            FromLane($"{look.Name}-street", "Grand Avenue", "Grand Avenue & Mercato Street", 60);
        }
    }
}
