using Quarv.Engine;

namespace Quarv;

/// <summary>Draws the quiz as sharply as the window can: its words matter more than its speed.</summary>
public sealed class QuizChangeResolution : Component
{
    public void ChangeResolution() => LevelLoader.SetResolutionScale(1);
    public void ResetResolution() => LevelLoader.SetResolutionScale(Database.Instance.ResollutionLevel);

    protected override void OnDestroyed() => ResetResolution();
}
