using Quarv.Content;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>The ocean city as a plan: what features find in it, drawn from the data.</summary>
abstract class PlanStage : Stage
{
    protected WorldLayout City { get; private set; } = null!;

    readonly List<(string Name, Widget Sheet)> sheets = [];

    public override void Open()
    {
        City = Lay(OceanPlan.Create());
        Draw();
        new SceneObject("Canvas").Put(new Canvas(0, [.. sheets.Select(sheet => sheet.Sheet)]));
    }

    protected static WorldLayout Lay(WorldPlan plan)
    {
        var graph = new RoadGraph(plan);
        return new(plan, graph, new Terrain(plan, graph).Height);
    }

    protected abstract void Draw();

    /// <summary>One sheet, saved under its name.</summary>
    /// <param name="part">The piece of the world that it shows; all of it without one.</param>
    /// <param name="world">Another one than the city.</param>
    protected void Sheet(string name, Action<PlanSheet> draw, Bounds? part = null, WorldLayout? world = null)
    {
        var sheet = Painting(Name + name, 10, 10, (canvas, w, h) => draw(new(canvas, w, h, world ?? City, part)));
        sheets.Add((name, sheet));
        Step(name, robot =>
        {
            foreach (var other in sheets) other.Sheet.Object.Active = other.Sheet == sheet;
            robot.Wait(0.1f);
            robot.Picture(name);
        });
    }
}
