using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the learner sees over the road: his five lessons, Nina while she explains, and what went wrong.</summary>
sealed class SchoolDisplay : Widget
{
    static readonly (string Name, Icon Icon)[] lessons =
        [("Seat belt", Icons.Belt), ("Speed limit", Icons.Gauge), ("Change lanes", Icons.Road), ("Turn right", Icons.BlinkRight), ("Traffic light", Icons.Lights)];

    readonly TutorialManager school;

    public SchoolDisplay(TutorialManager school)
    {
        this.school = school;
        KeysDrive = true;
        Contains(Screen(
            TopLeft(Minimap.Beside(Live(() => (school.tutorialLevel, school.IsFinished), now => now.IsFinished ? Gap() : List(now.tutorialLevel)))),
            Top(Column(Space.M, Gap(70), Live(() => Presenter is { isStart: false } presenter ? presenter.Line : null, Mistake), Live(() => Lane, Hint))),
            Bottom(Live(() => Presenter is { isStart: true, Line: not null }, speaks => speaks ? new Lesson() : Gap()))));
        school.Learned += () => Sound.Play(Assets.Load<Clip>("Sounds/level/kept"));
        school.Explained += () =>
        {
            if (school.tutorialLevel == 0) Scenes.Find<DrivingPanel>()?.AskForBelt();
        };
    }

    static TutorialAudioManager? Presenter => TutorialAudioManager.Instance;

    /// <summary>-1 to the left, 1 back to the right; 0 outside of that lesson.</summary>
    int Lane => school.tutorialLevel != 2 || Presenter is { isStart: true } ? 0 : school.leftDoubleRule || TutorialDoubleLaneTrigger.IsPassed ? 1 : -1;

    static Widget List(int level) => Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
        [Tag("Driving school"), .. lessons.Take(level + 1).Select((lesson, i) => (Widget)Row(Space.M,
            Picture(i < level ? Icons.Check : lesson.Icon, 28, i < level ? Colours.Cash : Colours.Text),
            Strong(lesson.Name, i < level ? Colours.TextSoft : Colours.Text)))])).Wide(300);

    static Widget Mistake(SchoolLine? line) => line is null ? Gap() : Card(Panes.Float, Space.L, Space.M, Row(Space.M,
        Picture(Icons.Warning, 34, Colours.Warning), Column(2, Strong(line.Title), Text(line.Text))));

    static Widget Hint(int way) => way == 0 ? Gap() : Middle(Card(Panes.Pill, Space.L, Space.S, Row(Space.M,
        way < 0 ? Picture(Icons.BlinkLeft, 40, Colours.Cash) : Gap(), Strong(way < 0 ? "Q, then to the left lane" : "E, then back to the right"),
        way > 0 ? Picture(Icons.BlinkRight, 40, Colours.Cash) : Gap())));
}

/// <summary>She speaks, and what she says is written beside her as she says it.</summary>
sealed class Lesson : Widget
{
    readonly Label title = Title("");
    readonly Paragraph text = Story("", Colours.Text);

    public Lesson() => Contains(Card(Panes.Panel, Space.M, Space.M, Row(Space.L, new Presenter(), Column(Space.S, Gap(20), title, text.High(110)).Grow())).Wide(960));

    protected override void OnFrame()
    {
        if (TutorialAudioManager.Instance is not { Line: { } line } presenter) return;
        int shown = (int)MathF.Ceiling(presenter.Said * (line.Title.Length + line.Text.Length));
        title.Text = Part(line.Title, shown);
        text.Text = Part(line.Text, shown - line.Title.Length);
    }

    static string Part(string said, int letters) => said[..Math.Clamp(letters, 0, said.Length)];
}
