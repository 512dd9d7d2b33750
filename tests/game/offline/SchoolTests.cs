using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using IndicatorsOn = Quarv.VHC_CarControllerV3.IndicatorsOn;

namespace Quarv.Tests;

/// <summary>A car is led through the lessons, without a presenter who holds it up.</summary>
public sealed class SchoolTests : DrivingTest
{
    static readonly Course way = Worlds.Ocean.Courses.Through(Worlds.Ocean.Plan.Tutorial!)!;

    readonly TutorialManager school;

    public SchoolTests()
    {
        car.Object.DestroyNow();
        Database.Instance.Defaults();
        new SceneObject("Map").Add(new WorldMap(Worlds.Ocean));
        new SceneObject("Levels").Add(new PlayerLevel { expList = [1000] });
        TutorialManager.Choose();
        var place = new SceneObject("School");
        place.Add(new TutorialTurnRule { Enabled = false });
        place.Add(new TutorialWrongWayControl());
        school = place.Add(new TutorialManager { Steps = Worlds.Ocean.Tutorial!, Furnish = SchoolThings.Build });
        Run(0.2f);
        Learner.Rigid.Weightless = true;
    }

    public override void Dispose()
    {
        LevelLaunch.FreeDrive();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    VHC_CarControllerV3 Learner => school.carControl!;

    void Reach(int lesson)
    {
        while (school.tutorialLevel < lesson) school.Pass();
        Run(1.2f);
    }

    /// <summary>From one mark of the way to another, so many metres left of the first lane.</summary>
    void Drive(float from, float to, float kmh, Func<float, float>? left = null)
    {
        for (float at = from; at < to; at += kmh / 3.6f * Clock.Step)
        {
            var pose = way.At(at);
            Learner.Rigid.Teleport(pose.Position + Vector3.UnitY * 0.5f - Vector3.Transform(Vector3.UnitX, pose.Rotation) * (left?.Invoke(at) ?? 0), pose.Rotation);
            Learner.Rigid.Velocity = pose.Forward * kmh / 3.6f;
            World.Frame(Clock.Step);
        }
    }

    float Along(TutorialZone zone)
    {
        var place = school.Steps.SelectMany(step => step.Zones).First(mark => mark.Zone == zone).Pose.Position;
        return Enumerable.Range(0, (int)way.Length).MinBy(at => Vector3.Distance(way.At(at).Position, place));
    }

    [Theory]
    [InlineData(40, 2), InlineData(70, 1)]
    public void Whoever_keeps_the_limit_goes_on_to_the_lanes(float kmh, int lesson)
    {
        Reach(1);
        Drive(35, Along(TutorialZone.EndOfLimit) + 5, kmh);
        Assert.Equal(lesson, school.tutorialLevel);
    }

    [Theory]
    [InlineData(true, 3), InlineData(false, 2)]
    public void Both_changes_of_lane_want_the_indicator(bool shows, int lesson)
    {
        Reach(2);
        float start = Along(TutorialZone.EndOfLimit) + 25, wide = RoadSizes.Lane(RoadKind.Avenue);
        Learner.indicatorsOn = shows ? IndicatorsOn.Left : IndicatorsOn.Off;
        Drive(start, start + 45, 40, at => Math.Clamp((at - start - 10) / 20, 0, 1) * wide);
        Learner.indicatorsOn = shows ? IndicatorsOn.Right : IndicatorsOn.Off;
        Drive(start + 45, start + 90, 40, at => Math.Clamp((start + 75 - at) / 20, 0, 1) * wide);
        Assert.Equal(lesson, school.tutorialLevel);
    }

    [Fact]
    public void Whoever_is_put_back_is_sent_to_the_left_lane_again()
    {
        Reach(2);
        float start = Along(TutorialZone.EndOfLimit) + 25;
        Assert.False(school.IsLeft);
        Drive(start, start + 45, 40, at => Math.Clamp((at - start - 10) / 20, 0, 1) * RoadSizes.Lane(RoadKind.Avenue));
        Assert.True(school.IsLeft);
        school.BeginAgain();
        Assert.False(school.IsLeft);
    }

    [Theory]
    [InlineData(IndicatorsOn.Right, 15, 50, 4), InlineData(IndicatorsOn.Right, 5, 75, 4), InlineData(IndicatorsOn.Off, 15, 50, 3), InlineData(IndicatorsOn.Left, 15, 50, 3)]
    public void A_careful_turn_counts_if_it_was_announced(IndicatorsOn shown, float kmh, float until, int lesson)
    {
        Reach(3);
        float end = Along(TutorialZone.AfterTurn);
        Learner.indicatorsOn = shown;
        Drive(end - 90, end - until, kmh);
        Learner.indicatorsOn = IndicatorsOn.Off;
        Drive(end - until, end + 4, kmh);
        Assert.Equal(lesson, school.tutorialLevel);
    }

    [Fact]
    public void A_red_light_sends_back_and_a_green_one_ends_the_school_which_pays_once()
    {
        Reach(4);
        float enter = Along(TutorialZone.BeforeLight), exit = Along(TutorialZone.AfterLight);
        Drive(enter - 5, exit + 4, 60);
        Assert.Equal(4, school.tutorialLevel);
        Run(1.5f);
        Drive(enter - 5, enter + 4, 30);
        Run(7);
        Drive(exit - 4, exit + 4, 30);
        Assert.Equal(5, school.tutorialLevel);
        int cash = Database.Instance.Cash;
        Run(2.5f);
        Assert.Equal((true, cash + TutorialManager.levelCash, true), (school.IsFinished, Database.Instance.Cash, TutorialManager.IsPaid));
    }

    [Fact]
    public void A_mistake_that_two_have_seen_counts_once()
    {
        Reach(1);
        int told = 0;
        school.Failed += () => told++;
        school.TutorialFailed();
        school.WrongWayCrashRuleFailed("Crash");
        school.TutorialFailed();
        Assert.Equal(1, told);
    }
}

public sealed class QuestionTests : WorldTest
{
    readonly TestingSystem test = new() { ShowCorrectAnswerSeconds = 0, ShowWrongAnswerSeconds = 0 };
    readonly QuestionObject question = new();

    public QuestionTests()
    {
        var place = new SceneObject("Test");
        place.Add(test);
        test.CurrentQuestion = place.Add(question);
        test.OnCorrect += test.Next;
        test.OnWrong += test.Next;
    }

    static QuestionListss Of(int count) =>
        new([.. Enumerable.Range(0, count).Select(i => new QuestionB($"{i}", null, new AnswerB("yes"), new AnswerB("no"), new AnswerB("never")))]);

    [Theory]
    [InlineData(5, 40, 5), InlineData(50, 40, 40), InlineData(5, 0, 0)]
    public void Each_question_is_asked_once(int wanted, int there, int asked)
    {
        test.QuestionL = Of(there);
        HashSet<QuestionB> seen = [];
        int completed = 0, short5 = 0;
        test.OnCompleted += () => completed++;
        test.OnCompleted5 += () => short5++;
        test.StartTest(wanted);
        while (test.IsRunning)
        {
            Assert.True(seen.Add(question.question!));
            question.Press(seen.Count % 3);
            question.Press(0);
            World.Run(0.1f);
        }
        Assert.Equal((asked, asked > 0 ? 1 : 0, asked == 5 ? 1 : 0), (seen.Count, completed, short5));
    }

    [Fact]
    public void The_right_answer_lights_up_beside_a_wrong_one()
    {
        test.QuestionL = Of(1);
        test.StartTest(1);
        int right = question.mixedIndexes[0], wrong = question.mixedIndexes[1], other = question.mixedIndexes[2];
        question.Press(wrong);
        Assert.Equal((QuestionObject.CorrectAnswerColor, QuestionObject.WrongAnswerColor, QuestionObject.DefaultColor),
            (question.ColourOf(right), question.ColourOf(wrong), question.ColourOf(other)));
    }
}

public sealed class ClassicTests : WorldTest
{
    [Theory]
    [InlineData("st3", true, "st4"), InlineData("ta3", true, "ta4"), InlineData("ta3", false, null)]
    public void A_classic_level_opens_the_next_one_and_nothing_of_the_career(string id, bool isClassic, string? opened)
    {
        Database.Instance.OpenLevels = ["1", "3", "1", "1", "1"];
        Database.Instance.Levels = ["FunMap1"];
        LevelLaunch.Level(id, isClassic);
        var (series, number) = LevelSeries.Playing(id)!.Value;
        series.Pass(number);
        Assert.Equal(opened is null ? ["FunMap1"] : ["FunMap1", opened], Database.Instance.Levels);
        Assert.Equal(isClassic ? "3" : "4", Database.Instance.OpenLevels[1]);
        LevelLaunch.FreeDrive();
    }
}
