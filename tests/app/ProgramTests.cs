using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Quarv.Tests;

/// <summary>Runs the program itself, as ./play and ./tour do. It needs a screen: ./test brings one.</summary>
public sealed class ProgramTests : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(5);

    readonly string folder = Directory.CreateTempSubdirectory("quarv-test").FullName;

    /// <summary>Every process that the program starts inherits it.</summary>
    readonly string mark = $"QUARV_TEST={Guid.NewGuid():N}";

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void The_program_opens_the_menu_and_leaves_nothing_running()
    {
        using var program = Start("--data", folder, "--size", "640x360");
        var lines = new List<string>();
        while (program.StandardOutput.ReadLine() is { } line && !line.Contains("Scene '0-ASIL MENU' is open")) lines.Add(line);
        Assert.False(program.HasExited, string.Join('\n', lines));

        Terminate(program);
        program.StandardOutput.ReadToEnd();
        Assert.True(program.WaitForExit(patience));
        Assert.Equal(0, program.ExitCode);
        Assert.DoesNotContain(lines, line => line.StartsWith("Error", StringComparison.Ordinal) || line.StartsWith("Exception", StringComparison.Ordinal));
        Assert.Empty(Marked());
    }

    [Fact]
    public void Stages_go_through_and_give_pictures()
    {
        string[] stages = ["loading", "menu", "drive", "theme-1", "glow-after-photograph", "snow"];
        using var tour = Start(["--tour", folder, "--size", "640x360", .. stages]);
        string said = tour.StandardOutput.ReadToEnd();
        Assert.True(tour.WaitForExit(patience));
        Assert.True(tour.ExitCode == 0, said);
        Assert.All(stages, stage => Assert.True(new FileInfo(Path.Combine(folder, stage + ".png")).Length > 5000, $"{stage} is empty"));
    }

    [Theory]
    [InlineData("MESA_GL_VERSION_OVERRIDE", "2.1")]
    [InlineData("DISPLAY", "nowhere")]
    public void Without_screen_or_OpenGL_3_3_the_program_says_so(string setting, string value)
    {
        using var program = Start(["--data", folder], (setting, value));
        Assert.True(program.WaitForExit(patience));
        Assert.Contains("OpenGL 3.3", program.StandardError.ReadToEnd());
        Assert.Equal(1, program.ExitCode);
    }

    Process Start(params string[] options) => Start(options, default);

    Process Start(string[] options, (string Name, string Value) setting)
    {
        Assert.True(Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 }, "There is no screen. Run ./test, which brings one.");
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "QuarvDrive.dll"), .. options]) {
            RedirectStandardOutput = true, RedirectStandardError = setting != default };
        if (setting != default) start.Environment[setting.Name] = setting.Value;
        string[] parts = mark.Split('=');
        start.Environment[parts[0]] = parts[1];
        return Process.Start(start)!;
    }

    IEnumerable<string> Marked() =>
        from place in Directory.EnumerateDirectories("/proc")
        where int.TryParse(Path.GetFileName(place), out _) && Reads(Path.Combine(place, "environ")).Contains(mark)
        select Reads(Path.Combine(place, "cmdline"));

    static string Reads(string file)
    {
        try { return File.ReadAllText(file); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return ""; }
    }

    /// <summary>What the system sends when the player logs out.</summary>
    static void Terminate(Process program) => Assert.Equal(0, Kill(program.Id, 15));

    [DllImport("libc", EntryPoint = "kill")]
    static extern int Kill(int process, int signal);
}
