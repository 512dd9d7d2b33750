using Quarv.Engine;

namespace Quarv;

/// <summary>How one title is shown: small beside a name, large on its own, and in words.</summary>
public sealed record VXReputationReference(Icon ReputationMiniIcon, Artwork ReputationDetailIcon, string ReputationText);

public sealed class VXReputationReferenceDict : KelvoSerializedDictionary<VXReputationType, VXReputationReference>;

/// <summary>Shows the titles that players earn by their reputation. There is one for the whole run.</summary>
public sealed class VXReputationSystem : Component
{
    public static VXReputationSystem? Instance { get => field.Live(); private set; }

    public required VXReputationReferenceDict ReputationReference { get; init; }

    /// <summary>The player's own title.</summary>
    public VXReputationReference Own => ReputationReference[VXReputationInfo.GetReputationInfo(Database.Instance.ReputationPoint).reputationType];

    public void GainPoint() => Set(Database.Instance.ReputationPoint + Random.Shared.Next(1, 250));
    public void ResetPoint() => Set(0);

    static void Set(int points)
    {
        Database.Instance.ReputationPoint = points;
        Database.Instance.Save(true);
    }

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        Object.KeepAcrossScenes();
    }
}
