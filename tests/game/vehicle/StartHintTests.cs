using Quarv.Engine;

namespace Quarv.Tests;

public sealed class StartHintTests : DrivingTest
{
    readonly SceneObject words;

    public StartHintTests() => words = new("Hint") { Active = false };

    void Sit() => new SceneObject("Display").Add(new StartEngineHint { hintObj = words });

    [Fact]
    public void Who_sits_in_a_silent_car_is_told_after_five_seconds_how_to_start_it()
    {
        Sit();
        Run(7);
        Assert.False(words.Active);
        car.KillEngine();
        Run(4.5f);
        Assert.False(words.Active);
        Run(1);
        Assert.True(words.Active);
        car.StartEngine();
        Run(1.5f);
        Assert.False(words.Active);
    }

    [Fact]
    public void Only_the_drivers_own_hand_counts_as_starting_it()
    {
        Database.Instance.GooglePlayId = $"{Guid.NewGuid()}";
        float Done() => AchievementManager.Instance.Reached(PlatformIds.ColdStart);
        Start();
        Run(3);
        Assert.Equal(0, Done());
        car.KillOrStartEngine();
        car.KillOrStartEngine();
        Run(3);
        Assert.True(Done() > 0);
    }

    [Theory]
    [InlineData("offlineGameplay", "rl12", false)]
    [InlineData("onlineGameplay", "rl12", true)]
    [InlineData("offlineGameplay", "ta1", true)]
    public void Levels_that_teach_the_rules_say_it_themselves(string mode, string level, bool isTold)
    {
        Prefstore.SetString("currentMode", mode);
        Prefstore.SetString("loadingLevel", level);
        Sit();
        Start();
        car.KillEngine();
        Run(6);
        Assert.Equal(isTold, words.Active);
    }
}
