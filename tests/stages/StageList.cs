using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Every stage class of this project, in order of name, and pages in other languages.</summary>
public static class StageList
{
    public static IReadOnlyList<Stage> All { get; } =
        [.. from type in typeof(StageList).Assembly.GetTypes() where type.IsSubclassOf(typeof(Stage))
            && !type.IsAbstract && type != typeof(InLanguage) let stage = (Stage)Activator.CreateInstance(type)! orderby stage.Name select stage, .. InLanguage.All];

    /// <summary>Without those that another stage calls to play its friend.</summary>
    public static IEnumerable<Stage> Shown => All.Where(stage => !stage.Name.EndsWith("-friend", StringComparison.Ordinal) && stage is not (RoomFriend or RoomHost or SharedDentsWitness));

    /// <summary>The named ones; a name that ends with * stands for all that begin so.</summary>
    public static IEnumerable<Stage> Named(IReadOnlyCollection<string> names) =>
        names.Count == 0 ? Shown : names.SelectMany(name =>
            All.Where(stage => name.EndsWith('*') ? stage.Name.StartsWith(name[..^1], StringComparison.Ordinal) : stage.Name == name)
                .ToList() is { Count: > 0 } found ? found : throw new ArgumentException($"There is no stage '{name}'. ./tour --list names them."));
}
