using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quarv.Server;

/// <summary>Settings and switches that every game is told: those of infos.json, and over them the rows of "setting".</summary>
sealed class Infos(AccountServer server)
{
    const string WeeksCarKey = "this_weeks_car";

    static readonly Dictionary<string, string> usual = Read();

    static Dictionary<string, string> Read()
    {
        using var file = Assembly.GetExecutingAssembly().GetManifestResourceStream("infos.json")!;
        JObject texts = JObject.Parse(new StreamReader(file).ReadToEnd());
        return texts.Properties().ToDictionary(entry => entry.Name,
            entry => entry.Value is JValue text ? (string)text! : entry.Value.ToString(Formatting.None));
    }

    public Dictionary<string, string> All
    {
        get
        {
            var (runs, until) = Weekend(server.Now);
            var all = new Dictionary<string, string>(usual) { ["event_status"] = runs ? "1" : "0", ["event_time"] = until.ToString("O") };
            if (server.Now is { Month: 10, Day: >= 24 } or { Month: 11, Day: <= 2 })
                (all["HalloweenStatus"], all["multi_menu_system_type"]) = ("1", "2");
            foreach (var (key, value) in server.Store.Read(db =>
                db.List($"SELECT key, value FROM setting WHERE key <> {WeeksCarKey}", row => (row.GetString(0), row.GetString(1)))))
                all[key] = value;
            return all;
        }
    }

    /// <summary>The event lasts from Friday noon to the end of Sunday. Without one, when the next begins.</summary>
    static (bool Runs, DateTime Until) Weekend(DateTime now)
    {
        var friday = now.Date.AddDays(-(((int)now.DayOfWeek + 2) % 7)).AddHours(12);
        var monday = friday.AddHours(60);
        return now < friday ? (false, friday) : now < monday ? (true, monday) : (false, friday.AddDays(7));
    }

    public string WeeksCar => WeeksCarOf(server.Week);

    /// <summary>What the best player of that week wins.</summary>
    public string WeeksCarOf(long week) => server.Store.Read(db => db.Text($"SELECT value FROM setting WHERE key = {WeeksCarKey}")) ?? Weeks.CarOf(week);
}
