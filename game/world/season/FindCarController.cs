using Quarv.Engine;

namespace Quarv;

/// <summary>A snowman that waits to be run into. Whoever has found all ten takes the snowmobile home.</summary>
public sealed class FindCarController : Component
{
    /// <summary>Where they hide, the first one in the first place.</summary>
    static readonly string[] scenes =
    [
        Constants.MultiplayerSceneDay, Constants.MultiplayerSceneNight, Constants.DocksWinterNight, Constants.MetroCityMedium, Constants.SFDay,
        Constants.CountryCityOpenWorldDay, Constants.SFDay, Constants.SFNight, Constants.UrbanCityDay, Constants.OffroadTrack_02,
    ];

    public static int Count => scenes.Length;

    public required int snowID { get; init; }

    /// <summary>Told how many the player has found now.</summary>
    public Action<int> Found { get; init; } = _ => { };

    /// <summary>Those that the player has not found yet in a scene.</summary>
    public static IEnumerable<int> HiddenIn(string scene) =>
        Enumerable.Range(1, Count).Where(number => scenes[number - 1] == scene).Except(Database.Instance.FindCarReward2);

    protected override void OnTriggerEntered(Collider other)
    {
        if (!ThisPlayer.Owns(other)) return;
        var save = Database.Instance;
        // A car has many colliders, and another snowman may have been found since this one came.
        if (save.FindCarReward2 is var found && found.Contains(snowID)) return;
        save.FindCarReward2 = [.. found, snowID];
        save.Save(true);
        Object.Active = false;
        Found(found.Count + 1);
    }
}
