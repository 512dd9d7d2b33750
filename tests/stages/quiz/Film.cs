/*
 * Checks the quiz films in three ways: played from the menu, laid out as sheets of still drawings,
 * and shown in the street at set moments. The playing and street stages wait in `UntilRead` until
 * the picture is ready; the sheets draw the scenes directly. Way 0 is the right one throughout,
 * and -1 stands for the film before any way is chosen.
 */
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Alone before the film: right twice, then wrong.</summary>
sealed class QuizFilm : Stage
{
    public QuizFilm() => Step("Watch", robot =>
    {
        robot.Click(Robot.Find<Button>("Modes"));
        robot.Wait(1);
        robot.Picture("card");
        robot.Click(Robot.Find<Button>("Film"));
        robot.Wait(1);
        UntilRead(robot);
        robot.Wait(0.2f);
        robot.Picture("before");
        robot.Click(Robot.Find<Button>("Begin"));
        var film = Scenes.Find<AnimatedTestController>()!;
        foreach (int way in new[] { 0, 0, 1 })
        {
            while (!film.QuestionInProgress) robot.Wait(0.1f);
            robot.Wait(0.4f);
            robot.Picture($"asked-{film.QuestionProgress}");
            robot.Click(Robot.Find<Button>($"Way {way}"));
            robot.Wait(2.5f);
        }
        robot.Wait(2);
    });

    /// <summary>The city takes a moment beside the game.</summary>
    internal static FilmPicture UntilRead(Robot robot)
    {
        var picture = Scenes.Find<FilmPicture>()!;
        // Sleeping gives real time to work beside the game, which game time alone would not. After
        // 3000 rounds, at least a minute of sleep, the picture is returned even if it is not
        // ready.
        for (int i = 0; i < 3000 && !picture.IsReady; i++)
        {
            robot.Wait(0.05f);
            Thread.Sleep(20);
        }
        return picture;
    }

    public override void Open() => _ = Scenes.Load(Constants.Menu);
}

/// <summary>All moments at which the films stop, and how each can end.</summary>
sealed class FilmSheets : Stage
{
    public FilmSheets()
    {
        foreach (var scene in RoadScenes.All)
            Step(scene.Ways[0].Text, robot =>
            {
                // The range gives -1, 0, 1, 2, 3: one card for the question and four for the ways,
                // so each scene needs four. `Time` counts from the stop: with a stop at 4, a crash
                // at 6 is drawn at 2.3, and a way ending at 9 without one at 3.
                var sheet = Build.Grid(3, [.. Enumerable.Range(-1, 5).Select(way => (Widget)Build.Card(Panes.Panel, 6, 6, Build.Column(2,
                    new Drawing(590, 440, (painter, box) => scene.Draw(painter, box, way < 0 ? 10 : Time(scene, way), way)),
                    Build.Small(way < 0 ? scene.Question : scene.Ways[way].Text))))]);
                var canvas = new SceneObject("Sheet").Put(new Canvas(900, new Drawing(0, 0, (painter, box) => painter.Fill(box, 0, Colours.Night)),
                    sheet));
                robot.Wait(0.5f);
                robot.Picture($"{Array.IndexOf(RoadScenes.All, scene) + 1}");
                // Takes the sheet away so that it does not lie under or over that of the next
                // step.
                canvas.Object.Destroy();
            });
    }

    /// <summary>The right way in its middle, the others after the crack.</summary>
    static float Time(RoadScene scene, int way) => scene.Ways[way].Crash is { } crash ? crash.At + 0.3f - scene.Stops
        : (scene.Ways[way].Ends - scene.Stops) * 0.6f;

    public override void Open() => _ = Scenes.Load(Constants.Menu);
}

/// <summary>The films in the street: early, where they stop, and how two ways end.</summary>
sealed class FilmStreets : Stage
{
    public FilmStreets() => Step("Look at all", robot =>
    {
        robot.Click(Robot.Find<Button>("Modes"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Film"));
        var picture = QuizFilm.UntilRead(robot);
        for (int number = 0; number < RoadScenes.All.Length; number++)
            foreach (var (name, way, time) in ((string, int, float)[])[("early", -1, 1.5f), ("stops", -1, 4), ("right", 0, 3), ("wrong", 1 + number % 3, 2.6f)])
            {
                // Starts 0.8 early because the film runs on during the wait of 0.8, so the picture
                // falls at about `time`.
                float now = time - 0.8f;
                // The delegate outlives this turn, and the loop's counter is shared by all turns,
                // so it needs its own copy.
                int film = number;
                picture.Film = () => (film, now += Clock.RealDelta, way);
                robot.Wait(0.8f);
                robot.Picture($"{number + 1}-{name}");
            }
    });

    public override void Open() => _ = Scenes.Load(Constants.Menu);
}
