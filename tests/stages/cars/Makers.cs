using Quarv.Content;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>One saloon of each maker from the side, then cars of one kind by several makers, then those with the engine in the middle.</summary>
sealed class Makers : CarStage
{
    const int Columns = 4;

    public Makers()
    {
        Step("Show cars of one kind", robot =>
        {
            robot.Picture("saloons");
            Change(robot, CarList.All.Where(car => car.BodyStyle is BodyStyle.OldCoupe or BodyStyle.Pickup or BodyStyle.Notch or BodyStyle.Fastback4)
                .OrderBy(car => car.BodyStyle).DistinctBy(car => (car.BodyStyle, car.Maker)));
            robot.Picture("kinds");
        });
        Step("Show the cars with the engine in the middle", robot =>
            Change(robot, CarList.All.Where(car => car.BodyStyle is BodyStyle.Wedge or BodyStyle.Hyper or BodyStyle.TrackCar)));
    }

    static void Change(Robot robot, IEnumerable<CarRow> rows)
    {
        foreach (var old in Scenes.Active.Roots.Where(thing => thing.Get<VHC_CarControllerV3>() is not null || thing.Name == "Names").ToList()) old.Destroy();
        robot.Wait(0.1f);
        Show(rows);
        robot.Wait(0.5f);
    }

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        Show(CarList.All.Where(car => car.Year > 1990 && car.BodyStyle is BodyStyle.Saloon or BodyStyle.BigSaloon or BodyStyle.Fastback4).DistinctBy(car => car.Maker));
        Look(new(0, 0.3f, 0), 20, 0, 60, 14.6f);
    }

    static void Show(IEnumerable<CarRow> rows)
    {
        List<Widget> names = [];
        foreach (var (row, i) in rows.Take(Columns * 4).Select((row, i) => (row, i)))
        {
            var car = Park(row.Id, new((i % Columns - 1.5f) * 5.6f, 0, (i / Columns - 1.6f) * 6.2f), 90).Object;
            names.Add(Small(row.Name, Colours.Text).With(new WorldLabel(car, new(0, -1.3f, 0)) { Near = 400, Far = 800 }));
        }
        new SceneObject("Names").Put(new Canvas(0, Overlay([.. names])));
    }
}
