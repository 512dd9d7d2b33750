using static Quarv.Engine.Build;

namespace Quarv.Engine;

/// <summary>Opens a stage to be tried by hand: its steps become buttons, worked by a robot that shares the frames with the player.</summary>
public static class StagePanel
{
    const int Order = 1000;

    public static void Open(Stage stage)
    {
        stage.Open();
        if (stage.Steps.Count == 0) return;
        var buttons = stage.Steps.Select(step => (Widget)SmallButton(step.Name).Does(() => step.Work(new Robot())));
        var panel = new SceneObject("Steps");
        panel.KeepAcrossScenes();
        panel.Put(new Canvas(Order, Column([.. buttons]).Anchored(Anchor.At(0, 0.5f))));
    }
}
