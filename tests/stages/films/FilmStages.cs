/*
 * Registers one step per film from a list of car, city and road films, then one that closes an
 * advertisement with Escape and fails if it pays.
 */
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Each film at three moments, and what one reads who closes it early.</summary>
sealed class RewardFilm : Stage
{
    public override bool Sounds => true;

    public RewardFilm()
    {
        // The list holds functions, so a film is made only when its step runs.
        foreach (var (name, film) in Films()) Step(name, robot => Show(robot, name, film()));
        Step("Close it early", robot =>
        {
            // The reward callback throws, so a payout after an early close fails the step.
            AdnexoManager.instance!.ShowAdWithDelegate(() => throw new InvalidOperationException("It has paid."));
            robot.Wait(1);
            robot.Press(Raylib_cs.KeyboardKey.Escape);
            robot.Wait(0.3f);
        });
    }

    /// <summary>
    /// DistinctBy keeps the first scene of each title, and only then are scenes without a city
    /// dropped.
    /// </summary>
    static IEnumerable<(string, Func<ShortFilm>)> Films() =>
    [
        ("car", () => CarFilm.Of(CarList.All[31])), ("old car", () => CarFilm.Of(CarList.All[5])),
        .. MapCatalogue.Scenes.DistinctBy(map => map.Title).Where(map => map.Features.HasFlag(MapFeatures.City)).Select(map => (map.Title, (Func<ShortFilm>)(() => CityFilm.Of(map)))),
        .. RoadFilms.All.Select(film => (film.Title.Key, (Func<ShortFilm>)(() => film))),
    ];

    static void Show(Robot robot, string name, ShortFilm film)
    {
        FilmScreen.Show(Scenes.Find<AdnexoManager>()!.Object, film, true, _ => { });
        // The waits add up: pictures come at 1.3, 2.7 and 4.5 s, but are named after the single
        // wait.
        foreach (float wait in (ReadOnlySpan<float>)[1.3f, 1.4f, 1.8f])
        {
            robot.Wait(wait);
            robot.Picture($"{name.Replace(' ', '-')}-{wait}");
        }
        robot.Wait(1);
    }

    public override void Open() => Boot.Start();
}
