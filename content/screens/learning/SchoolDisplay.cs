using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the learner sees over the road: his five lessons, Nina while she explains, and what went wrong.</summary>
sealed class SchoolDisplay : Widget
{
    static readonly (string Name, string Task, Icon Icon)[] lessons =
    [
        ("Seat belt", "Click its red lamp", Icons.Belt), ("Speed limit", "Stay below 50", Icons.Gauge), ("Change lanes", "Left, and right again", Icons.Road),
        ("Turn right", "E first, then brake and steer", Icons.BlinkRight), ("Traffic light", "Wait at the line for green", Icons.Lights),
    ];

    enum Step { None, Belt, Engine, Left, Right }

    readonly TutorialManager school;

    public SchoolDisplay(TutorialManager school)
    {
        this.school = school;
        KeysDrive = true;
        Contains(Screen(
            TopLeft(Minimap.Beside(Live(() => (school.tutorialLevel, school.IsFinished, school.isSpeedControl), now => now.IsFinished ? Gap() : List(now.tutorialLevel, now.isSpeedControl)))),
            Top(Column(Space.M, Gap(70), Live(() => Presenter is { isStart: false } presenter ? presenter.Line : null, Mistake), Live(() => Wanted, Hint))),
            Bottom(Live(() => Presenter is { isStart: true, Line: not null }, speaks => speaks ? new Lesson() : Gap()))));
        school.Learned += () => Sound.Play(Assets.Load<Clip>("Sounds/level/kept"));
        school.Explained += () =>
        {
            if (school.tutorialLevel == 0) Scenes.Find<DrivingPanel>()?.AskForBelt();
        };
    }

    static TutorialAudioManager? Presenter => TutorialAudioManager.Instance;

    /// <summary>The key that he needs next, if any.</summary>
    Step Wanted => Presenter is { isStart: true } || school.IsFinished ? Step.None : school is { tutorialLevel: > 0, carControl.engineRunning: false } ? Step.Engine
        : school.tutorialLevel == 0 ? Step.Belt : school.tutorialLevel != 2 ? Step.None : school.IsLeft ? Step.Right : Step.Left;

    /// <param name="isLimited">He has passed the sign of the second lesson.</param>
    static Widget List(int level, bool isLimited) => Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
        [Tag("Driving school"), .. lessons.Take(level + 1).Select((lesson, i) => (Widget)Row(Space.M,
            Picture(i < level ? Icons.Check : lesson.Icon, 28, i < level ? Colours.Cash : Colours.Text),
            i < level ? Strong(lesson.Name, Colours.TextSoft) : Column(0, Strong(lesson.Name), Small(i == 1 && !isLimited ? "Below 50 from the next sign" : lesson.Task))))])).Wide(330);

    static Widget Mistake(SchoolLine? line) => line is null ? Gap() : Card(Panes.Float, Space.L, Space.M, Row(Space.M,
        Picture(Icons.Warning, 34, Colours.Warning), Column(2, Strong(line.Title), Text(line.Text))));

    static Widget Hint(Step wanted) => wanted switch
    {
        Step.Belt => Hint(Icons.Belt, "Click the red lamp."),
        Step.Engine => Hint(Icons.Engine, "I starts the engine"),
        Step.Left => Hint(Icons.BlinkLeft, $"{KeyNames.Of("Q")}, then to the left lane"),
        Step.Right => Hint(Icons.BlinkRight, "E, then back to the right"),
        _ => Gap(),
    };

    static Widget Hint(Icon icon, Phrase what) =>
        Middle(Card(Panes.Pill, Space.L, Space.S, Row(Space.M, Picture(icon, 40, Colours.Cash), Strong(what))));
}

/// <summary>She speaks, and what she says is written beside her as she says it.</summary>
sealed class Lesson : Widget
{
    readonly Label title = Title("").AsWritten();
    readonly Paragraph text = new("", TextStyles.Body, Colours.Text, asWritten: true);

    public Lesson() => Contains(Card(Panes.Panel, Space.M, Space.M, Row(Space.L, new Presenter(), Column(Space.S, Gap(20), title, text.High(110)).Grow())).Wide(960));

    protected override void OnFrame()
    {
        if (TutorialAudioManager.Instance is not { Line: { } line } presenter) return;
        // Half a sentence has no translation of its own.
        var (head, body) = (Words.Say(line.Title), line.Text.Said);
        int shown = (int)MathF.Ceiling(presenter.Said * (head.Length + body.Length));
        title.Text = Part(head, shown);
        text.Text = Part(body, shown - head.Length);
    }

    static string Part(string said, int letters) => said[..Math.Clamp(letters, 0, said.Length)];
}
