using _Scripts.API;
using Newtonsoft.Json;
using Quarv.Engine;

namespace Quarv;

/// <summary>What the game server owns and the device remembers between its replies. It is never sent back.</summary>
public sealed class ExternalDatabase
{
    public static ExternalDatabase Instance { get; } = new();

    ExternalDatabase() => Log.Info("ExternalDatabase Instance Created");

    public List<QVFriendPlayerData> FriendInfos
    {
        get => ReadList<QVFriendPlayerData>(Prefstore.GetString("FriendInfosR2"));
        set
        {
            if (value.Contains(null!)) Log.Warning("Friends List contains null values!");
            Prefstore.SetString("FriendInfosR2", Utils.ToJson(value.Where(friend => friend is not null)));
        }
    }

    public List<string> QVFriends => [.. FriendInfos.Select(friend => friend.username)];
    public List<string> QVFriendIds => [.. FriendInfos.Select(friend => friend.idnumber)];

    public string clanId { get => QuarvPrefs.GetString("clanId", ""); set => QuarvPrefs.SetString("clanId", value); }
    public string clanName { get => QuarvPrefs.GetString("clanName", ""); set => QuarvPrefs.SetString("clanName", value); }
    public int clanRank { get => QuarvPrefs.GetInt("clanRank", -1); set => QuarvPrefs.SetInt("clanRank", value); }
    public string clanIcon { get => QuarvPrefs.GetString("clanIcon", ""); set => QuarvPrefs.SetString("clanIcon", value); }
    public int clanMaxCount { get => QuarvPrefs.GetInt("clanMaxCount", 30); set => QuarvPrefs.SetInt("clanMaxCount", value); }
    public float[] clanColor { get => PrefstoreArray.GetFloat("clanColor"); set => PrefstoreArray.SetFloat("clanColor", value); }
    public string clanDescription { get => Prefstore.GetString("clanDescription", "clan description ..."); set => Prefstore.SetString("clanDescription", value); }
    public string clanCountry { get => Prefstore.GetString("clanCountry", "International"); set => Prefstore.SetString("clanCountry", value); }
    public bool clanHasPrivate { get => Prefstore.GetInt("clanHasPrivate", 1) > 0; set => Prefstore.SetInt("clanHasPrivate", value ? 1 : 0); }
    public bool clanVisibility { get => Prefstore.GetInt("clanVisibility", 1) > 0; set => Prefstore.SetInt("clanVisibility", value ? 1 : 0); }

    public int winCount { get => Prefstore.GetInt("RankedWinCount"); set => Prefstore.SetInt("RankedWinCount", value); }
    public int loseCount { get => Prefstore.GetInt("RankedLoseCount"); set => Prefstore.SetInt("RankedLoseCount", value); }

    /// <summary>Local date and time as text, "0" while there is no ban.</summary>
    public string BanEndDate { get => Prefstore.GetString("banEndDate", "0"); set => Prefstore.SetString("banEndDate", value); }

    /// <summary>The car that this week's best player wins.</summary>
    public string leaderboardCarName { get => QuarvPrefs.GetString("leaderboardCarName", ""); set => QuarvPrefs.SetString("leaderboardCarName", value); }

    public int inviteCompleteFriendCount {
        get => QuarvPrefs.GetInt("inviteCompleteFriendCount", 0); set => QuarvPrefs.SetInt("inviteCompleteFriendCount", value); }

    static readonly StoredValue<Dictionary<string, string>> infos = new("infosFromServer", () => []);

    /// <summary>Settings and switches of the game server.</summary>
    public Dictionary<string, string> infosFromServer { get => infos.Get(); set => infos.Set(value); }

    static readonly StoredValue<Dictionary<long, EmitQueueElement>> queue = new("emitQueue", () => []);
    public Dictionary<long, EmitQueueElement> emitQueue { get => queue.Get(); set => queue.Set(value); }
    public List<long> elemsToDelete { get => ReadList<long>(Prefstore.GetString("elemsToDelete", "[]"));
        set => Prefstore.SetString("elemsToDelete", JsonConvert.SerializeObject(value)); }

    public bool IsCarShopActive => infosFromServer.GetValueOrDefault("IsCarShopActive") == "1";
    public List<string> NotSaleCars => ReadList<string>(infosFromServer.GetValueOrDefault("NotSaleCars") ?? "");

    /// <summary>Numbers of the players who watch over the others.</summary>
    public List<string> GameMasters => ReadList<string>(infosFromServer.GetValueOrDefault("game_masters") ?? "");
    public int menuTypeValue => int.TryParse(infosFromServer.GetValueOrDefault("multi_menu_system_type"), out int type) ? type : 0;
    public MenuTypeEnum menuType => (MenuTypeEnum)menuTypeValue;
    public bool isHallowenActive => menuTypeValue == (int)MenuTypeEnum.hallowen;
    public bool is100yearsActive => menuTypeValue == (int)MenuTypeEnum.hunderedyears;

    public void SetClanInfos(Clan clan)
    {
        (clanId, clanName, clanIcon, clanColor) = (clan.clanId, clan.clanName, $"{clan.icon}", clan.color);
        (clanDescription, clanCountry, clanMaxCount) = (clan.clanDescription, clan.clanLocation, clan.maxplayerCount);
        (clanHasPrivate, clanVisibility) = (clan.clanHasPrivate, clan.clanVisibility);
    }

    /// <summary>After leaving a clan, or being removed from it.</summary>
    public void ResetClanInfos()
    {
        (clanId, clanName, clanIcon, clanColor) = ("", "", "0", [255, 255, 255]);
        (clanRank, clanMaxCount, clanHasPrivate, clanVisibility) = (-1, 30, false, false);
    }

    static List<T> ReadList<T>(string text) => string.IsNullOrWhiteSpace(text) ? [] : Utils.FromJson<List<T>>(text) ?? [];
}
