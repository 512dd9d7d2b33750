namespace Quarv.Engine;

/// <summary>Opens stages one after another, works them by script and saves what they show and sound like.</summary>
public sealed class Tour(GameWindow window, string folder, Action begin)
{
    const int FramesPerSecond = 30;

    readonly List<float> heard = [];
    readonly List<string> problems = [];

    /// <summary>After each stage has opened, before its first step.</summary>
    public Action Opened { get; init; } = () => { };

    /// <summary>Whether something that was seen is still being made finer, as people are whom the eye comes near.</summary>
    public Func<bool> IsMaking { get; init; } = () => false;

    /// <summary>Good news that are told like errors.</summary>
    public string[] Harmless { get; init; } = [];

    /// <summary>What had no room on the pictures.</summary>
    public SortedSet<string> Cut { get; } = new(StringComparer.Ordinal);

    /// <summary>Whether all stages went through without an error or a missing resource in the log.</summary>
    public bool Visit(IEnumerable<Stage> stages)
    {
        // A picture shows what somebody sees who has been here for a while.
        (Artwork.PaintsAtOnce, TileDrawing.AtOnce, FaceForm.KeepsOpen) = (true, float.MaxValue, true);
        int failed = 0;
        foreach (var stage in stages)
        {
            problems.Clear();
            Log.Written += Hear;
            try { Visit(stage); }
            catch (Exception error) { problems.Add(error.ToString()); }
            Log.Written -= Hear;
            Console.WriteLine(problems.Count == 0 ? $"{stage.Name}" : $"{stage.Name} FAILED\n  {string.Join("\n  ", problems)}");
            if (problems.Count > 0) failed++;
        }
        return failed == 0;
    }

    void Visit(Stage stage)
    {
        begin();
        heard.Clear();
        Speaker.Heard = stage.Sounds ? Record : null;
        var robot = new Robot(input => window.Frame(input, 1f / FramesPerSecond, draws: false), FramesPerSecond) {
            Picture = name => Save($"{stage.Name}-{name}"), Resize = window.Resize };
        stage.Open();
        robot.Wait(1);
        Opened();
        foreach (var step in stage.Steps) step.Work(robot);
        Save(stage.Name);
        if (stage.Sounds) WavFile.Save(Path.Combine(folder, $"{stage.Name}.wav"), heard.ToArray(), 2);
        Speaker.Heard = null;
    }

    /// <summary>The silence of loading is left out.</summary>
    void Record(ReadOnlySpan<float> samples)
    {
        if (heard.Count > 0 || samples.ContainsAnyExcept(0)) heard.AddRange(samples);
    }

    void Save(string name)
    {
        window.Draw();
        bool makes = IsMaking();
        for (int i = 0; i < 400 && IsMaking(); i++) Thread.Sleep(10);
        if (makes) MainThread.Run();
        // What a mirror shows is seen in the next picture.
        if (makes || Array.Exists(Camera.Shown.ToArray(), camera => camera.Target is not null)) window.Draw();
        window.Save(Path.Combine(folder, $"{name}.png"));
        Cut.UnionWith(Scenes.FindAll<Label>().Where(label => label.IsCut).Select(label => $"{name}: {label.Text.Said}"));
    }

    void Hear(LogLevel level, string line)
    {
        if (level >= LogLevel.Error && !Harmless.Contains(line) || line.StartsWith("There is no ", StringComparison.Ordinal)) problems.Add(line);
    }
}
