using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Waits for the last lesson, then shows what it paid and leads on.</summary>
sealed class SchoolEnd : Widget
{
    public SchoolEnd(TutorialManager school) => school.Ended += () => Object.Put<Widget>(new SchoolDone(school));
}

sealed class SchoolDone : Cover
{
    public SchoolDone(TutorialManager school)
    {
        bool pays = school.Reward > 0;
        this.With(new Back(GoHome));
        Contains(new Drawing(0, 0, (painter, box) => painter.Fill(box, 0, Colours.Night.At(0.1f), Colours.Night.At(0.72f))), Screen(
            Top(Column(0, Middle(Tag("Driving school", Colours.AccentText)), Say("You can drive!", TextStyles.Hero with { Size = 116 }, align: 0.5f))),
            Bottom(Column(Space.M,
                Card(Panes.Panel, Space.XL, Space.L, Row(Space.XL,
                    Column(2, Tag("Reward"), Cash(school.Reward, 46)),
                    Column(2, Tag("Experience"), Row(Space.S, Picture(Icons.Experience, 46, Colours.AccentText),
                        Title($"{(pays ? TutorialManager.levelExp + TutorialManager.bonusExp : 0)}"))),
                    Rest(),
                    Text(pays ? "The first level of the career waits for you" : "The reward was paid after your first visit", Colours.TextSoft))),
                Row(Space.M,
                    QuietButton("Main menu", Icons.Home).Named("Garage").Does(GoHome),
                    Button("Again", Icons.Restart).Does(TutorialManager.Begin),
                    Rest(),
                    ActionButton("First level", Icons.Next).Wide(360).First().Named("Next").Does(() => OpenLevel.Load("pa1")))).Wide(1180))));
    }

    static void GoHome() => LevelLoader.Instance?.GoToMainMenu();
}
