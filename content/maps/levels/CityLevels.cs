/*
 * Turns two tables of junction names into the levels cd1 to cd25 and cn1 to cn30. Day and Night
 * pass their table to OceanLevels.Series, which numbers the rows from 1 and works out a hardness
 * from 0 to 1 by their place. Errands makes a level's rules from that hardness, and Night then
 * replaces the flags. The order of the rows therefore sets both id and difficulty, and OlderLevels
 * finds these levels again by id.
 */
namespace Quarv.Content;

/// <summary>Errands through the town, by all its rules: one stops at kerbs on the way.</summary>
static class CityLevels
{
    /// <summary>
    /// Errands fits the delegate that Series calls for a row, so the day keeps its rules unchanged.
    /// The first row becomes cd1 with hardness 0, the thirteenth cd13 with 12 / 24 = 0.5, the last
    /// cd25 with 1.
    /// </summary>
    public static Level[] Day() => OceanLevels.Series("cd", day, Errands);

    /// <summary>
    /// The with expression replaces the flags as a whole, so Judged has to be named again or the
    /// night would lose it. The level cn12 also gets NoTraffic, while its five stops, four lives
    /// and the rest stay as Errands made them. The exception hangs on the id: a row put in before
    /// the twelfth would hand it to another route.
    /// </summary>
    public static Level[] Night() => OceanLevels.Series("cn", night,
        (id, via, hard) => Errands(id, via, hard) with { Flags = LevelFlags.Judged | (id == "cn12" ? LevelFlags.NoTraffic : LevelFlags.None) });

    /// <summary>
    /// Stops grow from three to seven. MathF.Round takes a half to the even number, so cd4 with 4 *
    /// 0.125 = 0.5 still has three stops, and cd16 with 2.5 has five, but cd10 with 1.5 has five as
    /// well. The fourth life goes at exactly 0.5: cd13 is the first day level with three, cn16 the
    /// first at night, as cn15 has 14 / 29 = 0.48. At cd13 Time is 1.5 and Skill 0.35.
    /// </summary>
    static Level Errands(string id, string[] via, float hard) => new(id, via)
    {
        Stops = [.. Enumerable.Repeat("kerb", 3 + (int)MathF.Round(4 * hard))],
        Lives = hard < 0.5f ? 4 : 3,
        Time = float.Lerp(1.8f, 1.2f, hard),
        Skill = 0.7f * hard,
        Flags = LevelFlags.Judged,
    };

    /// <summary>
    /// Routes grow from two junctions in cd1 to cd5 to five in cd21 to cd25. OlderLevels asks for
    /// cd1 to cd25 by id, and a missing one makes its search throw, so the table can't be shorter
    /// than twenty-five rows. A row put in between renames those behind it and shifts the hardness
    /// of its neighbours.
    /// </summary>
    static readonly string[][] day =
    [
        ["Vine Avenue & Place Street", "Mercato Street & Tailor Passage"],
        ["North Arcade & Park Street", "Palm Promenade & Opera Street"],
        ["Vine Avenue & Surf Street", "Bridge Avenue & Sunset Street"],
        ["Garden Street & Museum Street", "Harbour Quay & North Arcade"],
        ["Wheel Avenue & Lemon Street", "Rope Street & Museum Street"],
        ["Quarry Flyover & Lemon Street", "Olive Street & Terrace Street", "Harbour Quay & Almond Street"],
        ["Lemon Street & Park Street", "Lemon Street & Place Street", "Terrace Street & Park Street"],
        ["Rope Street & Surf Street", "Rope Street & Opera Street", "Mercato Street & Captain Street"],
        ["Terrace Street & Opera Street", "North Arcade & Park Street", "South Arcade & Place Street"],
        ["Rope Street & Sunset Street", "North Arcade & Sunset Street", "North Arcade & Museum Street", "Garden Street & Museum Street"],
        ["Bridge Avenue & Pepper Lane", "Garden Street & Captain Street", "Vine Avenue & Bakers Passage"],
        ["Bridge Avenue & Place Street", "Bridge Avenue & Museum Street", "Clock Street & Place Street"],
        ["Gantry Road & Container Row", "Gantry Road & Container Row #2", "Dock Gate", "Harbour Quay & Clock Street"],
        ["Quarry Flyover & Quarry Road", "Vine Avenue & Almond Street", "Olive Street & Terrace Street", "Harbour Quay & Olive Street"],
        ["Cape Flyover & Cape Road", "Mercato Street & Surf Street", "Palm Promenade & Sunset Street", "Clock Street & Surf Street"],
        ["Wheel Avenue & North Arcade", "Terrace Street & Sunset Street", "Terrace Street & Museum Street", "Grand Avenue & Garden Street"],
        ["Lemon Street & Sunset Street", "Cape Flyover & South Arcade", "South Arcade & Park Street", "Bridge Avenue & Surf Street"],
        ["Lemon Street & Captain Street", "Vine Avenue & Almond Street", "Harbour Quay & Clock Street", "Grand Avenue & Mercato Street"],
        ["Terrace Street & Sunset Street", "Terrace Street & Opera Street", "South Arcade & West Arcade", "Lemon Street & Place Street"],
        ["Terrace Street & Opera Street", "Lemon Street & Place Street", "Lemon Street & Sunset Street", "North Arcade & Sunset Street"],
        ["Wheel Avenue & Rope Street", "Rope Street & Place Street", "Mercato Street & Place Street", "Mercato Street & Museum Street", "North Arcade & Museum Street"],
        ["Vine Avenue & Olive Street", "Harbour Quay & Almond Street", "Ring Motorway & Quarry Road", "Olive Street & Terrace Street", "Grand Avenue & Lemon Street"],
        ["Rope Street & Park Street", "Grand Avenue & Clock Street", "North Arcade & Museum Street", "Hill Gate", "Cape Flyover & Cape Road"],
        ["Harbour Quay & Olive Street", "Ring Motorway & Customs Road", "Dock Gate", "Net Lane & Salt Lane", "South Arcade & East Arcade"],
        ["Clock Street & Sunset Street", "Lemon Street & Sunset Street", "Wheel Avenue & Garden Street", "North Arcade & West Arcade", "Harbour Quay & South Arcade"],
    ];

    /// <summary>
    /// Two junctions up to cn5, three up to cn15, four up to cn25 and five up to cn30. The thirty
    /// rows are needed in full, since OlderLevels copies cn1 to cn30. With 29 steps between first
    /// and last, a row adds about 0.034 to the hardness.
    /// </summary>
    static readonly string[][] night =
    [
        ["Rope Street & Place Street", "Rope Street & Museum Street"],
        ["Terrace Street & Place Street", "South Arcade & Captain Street"],
        ["Terrace Street & Surf Street", "North Arcade & Surf Street"],
        ["Terrace Street & Park Street", "Clock Street & Museum Street"],
        ["Olive Street & Terrace Street", "Vine Avenue & Opera Street"],
        ["Grand Avenue & Mercato Street", "Bridge Avenue & Salt Lane", "North Arcade & Place Street"],
        ["Mercato Street & Park Street", "Clock Street & West Arcade", "Wheel Avenue & Clock Street"],
        ["South Arcade & Captain Street", "Vine Avenue & Captain Street", "Terrace Street & Almond Street"],
        ["Wheel Avenue & North Arcade", "North Arcade & West Arcade", "Mercato Street & Captain Street"],
        ["Rope Street & Sunset Street", "Rope Street & Opera Street", "North Arcade & Park Street"],
        ["Lemon Street & Sunset Street", "Terrace Street & Opera Street", "South Arcade & Opera Street"],
        ["Lemon Street & Surf Street", "Lemon Street & Captain Street", "Terrace Street & Captain Street"],
        ["Place Street & Gull Lane", "Wheel Avenue & Rope Street", "Grand Avenue & Mercato Street"],
        ["Gantry Road & Container Row #2", "Dock Gate", "Mercato Street & Place Street"],
        ["Terrace Street & Sunset Street", "Clock Street & Surf Street", "Vine Avenue & Museum Street"],
        ["Garden Street & Sunset Street", "Mercato Street & Surf Street", "Mercato Street & Opera Street", "Bridge Avenue & Captain Street"],
        ["Via Diagonale & Garden Street", "Garden Street & Surf Street", "North Arcade & Opera Street", "Garden Street & Captain Street"],
        ["Terrace Street & Captain Street", "Terrace Street & Almond Street", "Terrace Street & Place Street", "Terrace Street & Opera Street"],
        ["Mercato Street & Museum Street", "Mercato Street & Sunset Street", "Cape Road & Lighthouse Exit", "Ring Motorway & Cape Exit"],
        ["Palm Promenade & Opera Street", "South Arcade & Opera Street", "Vine Avenue & Captain Street", "Clock Street & Place Street"],
        ["Place Street & Net Lane", "North Arcade & Place Street", "Olive Street & Terrace Street", "Quarry Flyover & Quarry Road"],
        ["Rope Street & Cinema Passage", "Rope Street & Sunset Street", "South Arcade & Park Street", "South Arcade & Place Street"],
        ["North Arcade & Place Street", "Palm Promenade & Place Street", "North Arcade & West Arcade", "Bridge Avenue & Park Street"],
        ["Grand Avenue & Garden Street", "Wheel Avenue & Garden Street", "Grand Avenue & South Arcade", "Terrace Street & Place Street"],
        ["Lemon Street & Olive Street", "North Arcade & East Arcade", "Wheel Avenue & North Arcade", "Palm Promenade & Sunset Street"],
        ["Bridge Avenue & Salt Lane", "North Arcade & East Arcade", "Garden Street & Bakers Passage", "Mercato Street & Park Street", "North Arcade & Opera Street"],
        ["Ring Motorway & Harbour Quay", "Harbour Quay & Olive Street", "South Arcade & East Arcade", "Garden Street & Bakers Passage", "Mercato Street & Park Street"],
        ["Harbour Quay & Olive Street", "Terrace Street & Almond Street", "Lemon Street & Place Street", "Clock Street & East Arcade", "Harbour Quay & Mercato Street"],
        ["Terrace Street & Opera Street", "South Arcade & Park Street", "Palm Promenade & Museum Street", "Mercato Street & Sunset Street", "Vine Avenue & Sunset Street"],
        ["Wheel Avenue & Garden Street", "South Arcade & Park Street", "Terrace Street & Park Street", "Lemon Street & Captain Street", "Clock Street & Captain Street"],
    ];
}
