using System.Text.Json;
using Newtonsoft.Json;

namespace Quarv.Server;

/// <summary>What others may know of a save. It comes from the player's machine, so all of it is kept within bounds.</summary>
sealed record SaveFacts(string Icon, int Xp, int Gold, int Cars, string MostUsedCar, int Reputation, string Stats, int DragWins,
    string Badges, List<string> SocialRewards, List<(int Week, bool IsClan)> Prizes, List<long> Gifts, Dictionary<string, int> Trail)
{
    const int MostMoney = 1_000_000_000, MostXp = 100_000_000, MostStats = 32, MostRewards = 64, MostGifts = 20;

    /// <summary>None when the text is no save.</summary>
    public static SaveFacts? Read(string data)
    {
        try
        {
            using JsonDocument document = JsonDocument.Parse(data);
            var save = document.RootElement;
            if (save.ValueKind != JsonValueKind.Object) return null;
            string icon = save.TryGetProperty("CurrentIcon", out var text) && text.ValueKind == JsonValueKind.String
                ? text.GetString()! : "0";
            return new(Words.IsKey(icon, 16) ? icon : "0", Number(save, "Xp", MostXp), Number(save, "Gold", MostMoney), List(save, "Cars").Count,
                Counts(save, "MostUsedCar", 1), Number(save, "ReputationPoint", MostXp), Counts(save, "MultiplayerStats", MostStats),
                Number(save, "DragRaceWinCount", MostXp), Counts(save, "PlayerBadgeData", MostStats),
                [.. List(save, "SocialRewards").OfType<string>().Where(key => Words.IsKey(key)).Take(MostRewards)],
                [.. List(save, "StoredCustomParams").Select(PrizeMark.Read).OfType<(int, bool)>()],
                [.. Entries(save, "RestoredGifts").Where(gift => gift.ValueKind == JsonValueKind.Number && gift.TryGetInt64(out _)).Select(gift => gift.GetInt64()).TakeLast(MostGifts)],
                SaveTrail.Read(save));
        }
        catch (System.Text.Json.JsonException)
        {
            return null;
        }
    }

    static int Number(JsonElement save, string name, int most) => save.TryGetProperty(name, out var value) ? Number(value, most) : 0;

    static int Number(JsonElement value, int most) =>
        value.ValueKind == JsonValueKind.Number && value.TryGetDouble(out double number) ? (int)Math.Clamp(number, 0, most) : 0;

    static List<string?> List(JsonElement save, string name) =>
        [.. Entries(save, name).Select(entry => entry.ValueKind == JsonValueKind.String ? entry.GetString() : null)];

    static IEnumerable<JsonElement> Entries(JsonElement save, string name) =>
        save.TryGetProperty(name, out var list) && list.ValueKind == JsonValueKind.Array ? list.EnumerateArray() : [];

    /// <summary>The highest counts of a map, as JSON.</summary>
    static string Counts(JsonElement save, string name, int most)
    {
        if (!save.TryGetProperty(name, out var map) || map.ValueKind != JsonValueKind.Object) return "{}";
        return JsonConvert.SerializeObject(map.EnumerateObject()
            .Where(entry => Words.IsKey(entry.Name))
            .GroupBy(entry => entry.Name, entry => Number(entry.Value, MostXp))
            .OrderByDescending(entry => entry.Max())
            .Take(most)
            .ToDictionary(entry => entry.Key, entry => entry.Max()));
    }

    public void Store(Db db, string id)
    {
        db.Run($"""
            UPDATE profile SET icon = {Icon}, xp = max(xp, {Xp}), gold = {Gold}, car_count = {Cars}, most_used_car = {MostUsedCar},
                reputation = {Reputation}, stats = {Stats}, drag_wins = {DragWins},
                badges = {Badges}
            WHERE idnumber = {id}
            """);
        Saves.Claim(db, id, "social", SocialRewards);
        foreach (var (week, isClan) in Prizes)
            db.Run($"UPDATE prize SET claimed = 1 WHERE idnumber = {id} AND week = {week} AND is_clan = {isClan} AND NOT claimed");
        foreach (long gift in Gifts) Saves.Taken(db, id, gift);
    }
}
