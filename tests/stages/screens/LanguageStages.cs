/*
 * Shows the choice of a language, and replays many other stages in each further language.
 * InLanguage wraps a page: it switches the language, opens the page and takes over its steps under
 * a name of its own. All yields the pairs of language and page.
 */
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Twelve flags, and the question in the language that was chosen.</summary>
sealed class Languages : Stage
{
    public Languages() => Step("Choose one", robot =>
    {
        robot.Click(Robot.Find<Button>("Options"));
        robot.Wait();
        robot.Click(Robot.Find<Button>("Language"));
        robot.Wait();
        robot.Picture("page");
        robot.Click(Robot.Find<Button>("Japanese"));
        robot.Wait();
    });

    public override void Open() => new MainMenu().Open();
}

/// <summary>What a player sees often, in one of the other languages: <c>in-german*</c> shows all of it.</summary>
sealed class InLanguage(LanguageHandler.Language language, Stage page) : Stage
{
    /// <summary>
    /// Functions, not finished stages, so that each language gets a page of its own with its own
    /// steps.
    /// </summary>
    static readonly Func<Stage>[] pages =
    [
        () => new DailyReward(), () => new MainMenu(), () => new Modes(), () => new Garage(), () => new CarCompare(), () => new Upgrading(), () => new Store(),
        () => new Career(), () => new GameMissions(), () => new DailyQuests(), () => new SeasonPass(), () => new Friends(), () => new ClanHall(),
        () => new ListOfRooms(), () => new RoomSettings(), () => new Phone(), () => new Options(), () => new Chat(), () => new RankedResult(),
        () => new LevelWon(), () => new QuizResult(), () => new AccountCard(),
    ];

    /// <summary>
    /// Leaves out the first language. The 22 pages are repeated for each of the rest, so three
    /// languages would give 44 stages.
    /// </summary>
    public static IEnumerable<Stage> All => from language in LanguageHandler.AvailableLanguages.Skip(1) from page in pages select new InLanguage(language, page());

    public override string Name => $"in-{Called}-{page.Name}";

    string Called => language switch
    {
        LanguageHandler.Language.China => "chinese",
        LanguageHandler.Language.Endonez => "indonesian",
        _ => $"{language}".ToLowerInvariant(),
    };

    public override void Open()
    {
        Speak();
        page.Open();
        // Copied only after the page has opened, so that steps added by its Open are taken along,
        // as happens when an InLanguage is itself opened.
        foreach (var step in page.Steps)
            Step(step.Name, robot =>
            {
                // Repeated before each step, because the step before may have begun a new save.
                Speak();
                step.Work(robot);
            });
    }

    /// <summary>A save that begins anew has forgotten it.</summary>
    void Speak()
    {
        if (LanguageHandler.CurrentLanguage != language) LanguageHandler.ChangeLanguage(language);
    }
}
