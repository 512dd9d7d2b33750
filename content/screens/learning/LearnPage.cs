using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The driving school and the question test, for whoever wants to know the rules.</summary>
sealed class LearnPage : MenuPage
{
    public LearnPage() : base("Learn", Row(Space.L, School(), Test()).Even())
    {
    }

    static Widget School() => Panel(
        new ImageBox(ModePictures.Levels, 10, 10).Grow(),
        Title("Driving school"),
        Story("A first drive through the night with Nina beside you: belt, speed, lanes, a turn and a traffic light."),
        Gap(),
        Row(Space.M, TutorialManager.IsPaid ? Strong("Done", Colours.TextSoft) : CashTag(TutorialManager.levelCash), Rest(),
            ActionButton("Begin", Icons.Play).Wide(300).First().Named("School").Does(TutorialManager.Begin)));

    static Widget Test() => Panel(
        new ImageBox(ModePictures.Quiz, 10, 10).Grow(),
        Title("Driving test"),
        Story("Signs, right of way, lights and lanes, each with its picture. The right answer lights up after yours."),
        Gap(),
        Row(Space.M, Questions(5).Wide(0).Grow(), Questions(30).Wide(0).Grow()));

    static Button Questions(int count) => Button($"{count} questions", Icons.Question).Named($"Test{count}").Does(() => TestPage.Begin(count));
}
