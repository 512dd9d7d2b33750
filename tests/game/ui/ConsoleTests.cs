using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Tests;

public sealed class ConsoleTests : InterfaceTest
{
    public ConsoleTests() => DeveloperTools.Open();

    public override void Dispose()
    {
        Developer.IsOn = false;
        CConsole.ActionsNoArg.Clear();
        base.Dispose();
    }

    static IEnumerable<string> Said
    {
        get
        {
            CConsole.GetCurrentLogs();
            return CConsole.Instance!.Lines.Select(line => line.Text);
        }
    }

    [Fact]
    public void It_keeps_the_newest_lines_of_all_threads_and_cuts_long_ones()
    {
        CConsole.Clear();
        Parallel.For(0, 1000, i => Log.Warning($"<color=cyan>line</color> {i}"));
        Assert.Equal(200, Said.Count());
        Assert.All(Said, line => Assert.StartsWith("Wrg: line ", line));
        CConsole.Log(new string('x', 5000));
        CConsole.Log(new string('y', 6000));
        Assert.Equal([new string('x', 5000), new string('y', 5000) + "\n ---------- TRUNCATED ---------- (text > 5000)"], Said.TakeLast(2));
    }

    [Theory]
    [InlineData("Test5", "ran")]
    [InlineData("test5 ", "> Cmd Not Found !!!")]
    [InlineData("say hello  you", "hello  you")]
    [InlineData("say", "> Cmd Not Found !!!")]
    public void A_command_is_found_in_any_letters_and_with_what_it_is_told(string typed, string answer)
    {
        CConsole.ActionsNoArg["tesT5"] = () => CConsole.Log("ran");
        CConsole.ActionsWithArg["say"] = said => CConsole.Log(said);
        CConsole.Send(typed);
        Assert.Equal(["< " + typed, answer], Said.TakeLast(2));
    }

    [Fact]
    public void The_key_that_opens_the_sheet_closes_it_and_leaves_no_sign()
    {
        var robot = new Robot();
        robot.Wait(0.1f);
        robot.Strike(KeyboardKey.Grave);
        Assert.True(CConsole.IsVisible);
        robot.Wait(0.2f);
        robot.Type("te`");
        robot.Press(KeyboardKey.Grave);
        robot.Wait(0.1f);
        Assert.False(CConsole.IsVisible);
        Log.Error("Somewhere", new InvalidOperationException("no way"));
        Assert.Single(TakeErrors());
        robot.Wait(0.1f);
        Assert.True(CConsole.IsVisible);
    }

    [Fact]
    public void Only_the_second_code_opens_what_gives()
    {
        Assert.Equal([true, false, false], new[] { "408261Qx_panel", "408261qx_panel", "408261Qx_panel " }.Select(CheatSystem.OpenPanel));
        Assert.False(CheatSystem.AddCar("no such car"));
        string car = GameConfigs.Cars.First(id => !Database.Instance.Cars.Contains(id));
        Assert.Equal((true, false), (CheatSystem.AddCar(car), CheatSystem.AddCar(car)));
    }
}
