namespace Quarv;

public sealed partial class WorldLayout
{
    LevelPlanner? levels;

    /// <summary>Where a level stands in this world; none if it is unknown here.</summary>
    public LevelPlaces? Level(string id) => Plan.Levels.FirstOrDefault(level => level.Id == id) is { } level
        ? (levels ??= new(this)).Lay(level) : null;

    /// <summary>The lessons of the driving school; none in a world without one.</summary>
    public IReadOnlyList<TutorialStep>? Tutorial => Plan.Tutorial is { } via && Courses.Through(via) is { } course
        ? Quarv.Tutorial.Lay(course) : null;
}
