using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The driving school, in the city by night.</summary>
sealed class SchoolScene : RideMode
{
    public override string Scene => "Gameplay";
    public override ModeType? Type => ModeType.Tutorial;

    public override void Build(Scene scene)
    {
        Gameplay.AddDriving(scene);
        if (WorldMap.Instance?.Layout.Tutorial is not { } steps) return;
        var school = scene.Add("School");
        school.Add(new TutorialTurnRule { Enabled = false });
        school.Add(new TutorialWrongWayControl());
        var voice = scene.Add("Presenter").Add(new SoundSource { InSpace = false });
        voice.Object.Add(new TutorialAudioManager(voice)
        {
            Lines = SchoolLines.Load("lesson", SchoolLines.Lessons), Failures = SchoolLines.Load("mistake", SchoolLines.Mistakes),
        });
        var manager = school.Add(new TutorialManager { Steps = steps, Furnish = SchoolThings.Build });
        scene.Add("School Display").Put(new Canvas(Depth.Mode, new SchoolDisplay(manager).WhileDriving()));
        scene.Add("School End").Put(new Canvas(Depth.Page, new SchoolEnd(manager)));
        if (Scenes.Find<TrafficSpawner>() is { } traffic) traffic.Switch(false);
    }
}
