/*
 * Copies career levels under other ids and changed rules, and adds endless levels with routes of
 * their own. All needs the finished career, because Again finds its sources there by id; Free
 * needs nothing and builds its levels through Endless.
 */
namespace Quarv.Content;

/// <summary>The series of the old menus lead to the places of the career, under rules of their own.</summary>
static class OlderLevels
{
    /// <summary>
    /// What a rule doesn't name comes over from the source: the st levels get three lives even
    /// where parking gives two, td keeps the lives and the Judged flag of its day level, and cnst12
    /// stays without traffic like cn12.
    /// </summary>
    public static IEnumerable<Level> All(Level[] career) =>
    [
        .. Again(career, "st", 30, "pa", level => level with { Time = 0, Lives = 3 }),
        .. Again(career, "ti", 20, "pa", level => level with { Time = 1.4f }),
        .. Again(career, "ha", 20, "pa", level => level with { Skill = 0.8f, Lives = 2 }, skipped: 10),
        .. Again(career, "co", 20, "pa", level => level with { Skill = 1, Lives = 1, Time = 1.3f }, skipped: 10),
        .. Again(career, "cnst", 30, "cn", level => level),
        .. Again(career, "cdst", 25, "cd", level => level),
        // Nothing but the finish, through the traffic of the day.
        .. Again(career, "td", 10, "cd", level => level with { Stops = [], Rings = 1, Time = 3 }, skipped: 10),
    ];

    /// <summary>Levels in which one stop follows the other for as long as one likes.</summary>
    public static IEnumerable<Level> Free() =>
    [
        Endless("zadu_day", "Wheel Corner", "Rope Street & Opera Street", "South Arcade & Captain Street", "Vine Avenue & Place Street", "Lemon Street & Surf Street", "South Arcade & Surf Street"),
        Endless("FunMap1", "Bridge Avenue & Sunset Street", "Rope Street & Place Street", "Mercato Street & Captain Street", "Mercato Street & Surf Street"),
        Endless("FunMap2", "Museum Circus", "North Arcade & Opera Street", "Garden Street & Captain Street", "South Arcade & Place Street", "South Arcade & Surf Street"),
        Endless("FunMap3", "Star Crossing", "Lemon Street & Opera Street", "Terrace Street & Captain Street", "Lemon Street & Olive Street", "Terrace Street & Almond Street"),
        Endless("FunMap4", "Vine Avenue & Surf Street", "Terrace Street & Surf Street", "Terrace Street & Place Street", "Garden Street & Place Street", "Garden Street & Surf Street"),
    ];

    /// <summary>
    /// Time, Lives and Skill are not set here.
    /// </summary>
    static Level Endless(string id, params string[] via) =>
        new(id, via) { Stops = [.. Enumerable.Repeat("kerb", 16)], Flags = LevelFlags.NoTraffic | LevelFlags.Endless };

    /// <summary>
    /// The brackets add before the text is joined: ha1 comes from pa11, where "pa" + 1 + 10 would
    /// look for pa110. First throws if the id is missing. The new id is written after the rules, on
    /// a copy, so the career level stays as it was.
    /// </summary>
    static IEnumerable<Level> Again(Level[] career, string header, int count, string from, Func<Level, Level> rules, int skipped = 0) =>
        Enumerable.Range(1, count).Select(n => rules(career.First(level => level.Id == from + (n + skipped))) with { Id = header + n });
}
