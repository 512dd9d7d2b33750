namespace Quarv;

public sealed partial class WorldLayout
{
    LevelPlanner? levels, longLevels;

    /// <summary>Where a level stands in this world; none if it is unknown here.</summary>
    /// <param name="isLong">For a car that doesn't fit between two parked ones.</param>
    public LevelPlaces? Level(string id, bool isLong = false) => Plan.Levels.FirstOrDefault(level => level.Id == id) is { } level
        ? (isLong ? longLevels ??= new(this, true) : levels ??= new(this, false)).Lay(level) : null;

    /// <summary>The lessons of the driving school; none in a world without one.</summary>
    public IReadOnlyList<TutorialStep>? Tutorial => Plan.Tutorial is { } via && Courses.Through(via) is { } course
        ? Quarv.Tutorial.Lay(course) : null;
}
