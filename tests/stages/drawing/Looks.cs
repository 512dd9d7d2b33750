using Quarv.Content;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>One street in all colour looks, by day, at dusk and at night.</summary>
sealed class Looks : MapStage
{
    const float Wide = 318, High = 190;

    protected override string Scene => Constants.MultiplayerSceneDay;

    protected override void Look()
    {
        FromLane("plain", "Grand Avenue", "Grand Avenue & Mercato Street", 60);
        foreach (var light in (Look[])[Engine.Look.Day, Engine.Look.Dusk, Engine.Look.Night])
            Step(light.Name, robot =>
            {
                WorldPicture.Look = light;
                if (sheet is null) Hang();
                robot.Wait(0.1f);
                robot.Picture(light.Name);
            });
    }

    SceneObject? sheet;

    void Hang()
    {
        var eye = Scenes.FindAll<Camera>().MaxBy(camera => camera.Order)!.Object;
        sheet = new("Sheet");
        Widget[] pictures = [.. ColourLooks.All.Prepend(new(FilterInfo.None)).Select(look =>
        {
            RenderTarget target = new(426, 254);
            var place = new SceneObject(look.Name) { Position = eye.Position, Rotation = eye.Rotation };
            place.Add(new Camera { Target = target });
            place.Add(new ColourTable { Picture = look.Paint() });
            return Overlay(new Drawing(Wide, High, (painter, box) => painter.Picture(target, box)), At(0, 1, Card(Panes.Pill, Space.S, 2, Strong(look.Name))));
        })];
        sheet.Put(new Canvas(0, Middle(Grid(6, pictures))));
    }
}
