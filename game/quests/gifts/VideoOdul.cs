using Quarv.Engine;

namespace Quarv;

/// <summary>A film of the shelf. It pays when it has been seen to its end, once for each player.</summary>
public sealed class VideoOdul : Component
{
    const string Mark = "video_odul_id";

    /// <summary>All of the shelf.</summary>
    public static List<VideoOdul> ButunOduller { get; } = [];

    public required string VideoID { get; init; }
    public int OdulMiktari { get; init; } = 2500;
    public int AltinMiktari { get; init; } = 20;

    /// <summary>It belongs to the save: another machine doesn't pay again.</summary>
    public bool OdulAlindiMi => Database.Instance.StoredCustomParams.Contains(Mark + VideoID);

    public void OdulVer()
    {
        if (OdulAlindiMi) return;
        var save = Database.Instance;
        save.StoredCustomParams = [.. save.StoredCustomParams, Mark + VideoID];
        new Earnings(OdulMiktari, AltinMiktari).Give();
        if (ButunOduller.Count > 0)
            AchievementManager.Instance.UpdateValue("WatchAllVideos", MathF.Ceiling(100f * ButunOduller.Count(film => film.OdulAlindiMi) / ButunOduller.Count));
    }

    protected override void OnCreated() => ButunOduller.Add(this);
    protected override void OnDestroyed() => ButunOduller.Remove(this);
}
