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
        Contains(WinView.Shade(), Result("Driving school", Colours.AccentText, "You can drive!", Colours.Text,
            Story("The first level of the career waits for you"),
            pays ? Earned(new(Cash: school.Reward, Experience: TutorialManager.levelExp + TutorialManager.bonusExp)) : Story("The reward was paid after your first visit"),
            Row(Space.M,
                QuietButton("Main menu", Icons.Home).Named("Garage").Does(GoHome),
                Button("Again", Icons.Restart).Does(TutorialManager.Begin),
                Rest(),
                ActionButton("First level", Icons.Next).First().Named("Next").Does(() => OpenLevel.Load("pa1")))));
    }

    static void GoHome() => LevelLoader.Instance?.GoToMainMenu();
}
