using Quarv.Engine;
using Quarv.Objects;

namespace Quarv;

/// <summary>Gives the gifts of the daily row. The game server may replace the list.</summary>
public sealed class HediyeVerici : SingletonBehaviour<HediyeVerici>
{
    public const string ServerList = "daily_rewards_with_nitro";

    /// <summary>Entry i is the gift of day i + 1.</summary>
    public List<Hediye> OlasiHediyeler { get; set; } = [];

    public void Replace(string json) => OlasiHediyeler = Utils.FromJson<List<Hediye>>(json) ?? OlasiHediyeler;

    public void Ver(int index)
    {
        if (ExternalDatabase.Instance.infosFromServer.TryGetValue(ServerList, out string? list)) Replace(list);
        if (OlasiHediyeler.Count == 0)
        {
            Log.Warning("Verebilecek hiç hediyemiz yok.");
            return;
        }
        if (index >= 0 && index < OlasiHediyeler.Count) OlasiHediyeler[index].Give(false);
        else Log.Warning($"{index}. Hediye mevcut değil");
        LateSave.Upload();
    }
}
