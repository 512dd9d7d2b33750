/*
 * Makes the fifty levels ta1 to ta50 from a table of routes. All passes the rows to
 * OceanLevels.Series, which gives an id and a hardness of i / 49 to the lambda, and that sets the
 * rings and the time. The routes bring no numbers of their own, so a row's place alone decides its
 * rules. Lives, Skill and Stops are not set here, and the one flag is NoTraffic.
 */
namespace Quarv.Content;

/// <summary>Against the clock: from a stroll along the beach to a drive through the whole city.</summary>
static class TimeAttackLevels
{
    /// <summary>
    /// Hardness pulls two ways: rings go up from 6 to 24 while Time goes down from 1.45 to 1.1. A
    /// row adds 18 / 49, about 0.37 of a ring, and the cast cuts the fraction off, so the number
    /// climbs only after two or three levels. The levels ta1 to ta3 have 6 rings, as 6.73 still
    /// becomes 6, and ta4 with 7.10 has 7. In the middle, ta25 gets 14 rings and a Time of about
    /// 1.28. Only ta50 reaches 24, since ta49 with 23.63 stays at 23.
    /// </summary>
    public static Level[] All() => OceanLevels.Series("ta", rows, (id, via, hard) => new(id, via)
    {
        Rings = (int)float.Lerp(6, 24, hard),
        Time = float.Lerp(1.45f, 1.1f, hard),
        Flags = LevelFlags.NoTraffic,
    });

    /// <summary>
    /// Rows stand in order of difficulty, from two junctions in ta1 to ten in ta50, though not
    /// strictly by length: ta25 has five and ta26 four, ta40 has seven and ta41 five. The length of
    /// a route doesn't count for its rings, so ta40 and ta41 both get 20. Any change in the number
    /// of rows touches the levels already there: with a fifty-first row at the end, ta50 would have
    /// hardness 49 / 50 and fall from 24 rings to 23. A row put in between also raises the number
    /// in the ids behind it. Series needs at least two rows, because a single one would divide 0 by
    /// 0 and get NaN as its hardness.
    /// </summary>
    static readonly string[][] rows =
    [
        ["Wheel Corner", "Lighthouse Corner"],
        ["North Gate", "Vine Circus"],
        ["North Arcade & Place Street", "Olive Street & Terrace Street"],
        ["Grand Avenue & Rope Street", "Bridge Avenue & Sunset Street"],
        ["Garden Street & Captain Street", "Wheel Avenue & North Arcade"],
        ["Clock Street & Sunset Street", "Mercato Street & Place Street"],
        ["Garden Street & Sunset Street", "Vine Avenue & Place Street"],
        ["Rope Street & Sunset Street", "Cape Flyover & Cape Road", "Ring Motorway & Cape Entry"],
        ["Terrace Street & Almond Street", "Lemon Street & Place Street", "South Arcade & Place Street"],
        ["Runway South", "Runway North", "Ring Motorway & Harbour Quay"],
        ["Clock Street & Captain Street", "South Arcade & Park Street", "Palm Promenade & Museum Street"],
        ["Hill Gate", "Mercato Street & Sunset Street", "Bridge Avenue & Cinema Passage"],
        ["Orchard Gate", "Garden Street & Captain Street", "Palm Promenade & Pepper Lane"],
        ["Clock Street & Surf Street", "Terrace Street & Sunset Street", "Museum Circus"],
        ["Lemon Street & Captain Street", "Wheel Avenue & Lemon Street", "Terrace Street & Place Street"],
        ["Vine Avenue & Olive Street", "Harbour Quay & Gull Lane", "Gantry Road & Container Row #2"],
        ["Harbour Quay & South Arcade", "Quarry Flyover & Quarry Road", "Lemon Street & Captain Street"],
        ["Palm Promenade & Salt Lane", "Garden Street & East Arcade", "Rope Street & Park Street"],
        ["Observatory Gate", "Cape Road & Lighthouse Exit", "Clock Street & Opera Street"],
        ["Wheel Avenue & North Arcade", "Ring Motorway & Lighthouse Entry", "Bridge Avenue & Museum Street", "Garden Street & Museum Street"],
        ["North Arcade & Sunset Street", "North Arcade & West Arcade", "Palm Promenade & Opera Street", "Harbour Corner"],
        ["Wheel Avenue & Mercato Street", "Lemon Street & Surf Street", "South Arcade & Park Street", "North Arcade & Place Street"],
        ["Museum Circus", "Terrace Street & Museum Street", "Lemon Street & Captain Street", "Vine Avenue & Museum Street"],
        ["Ring Motorway & Quarry Road", "Garden Street & Captain Street", "Terrace Street & Park Street", "North Arcade & Park Street"],
        ["Fountain Circus", "Bridgehead", "Dock Gate", "Ring Motorway & Harbour Quay", "Harbour Quay & Olive Street"],
        ["Runway North", "Harbour Quay & Clock Street", "Rope Street & Park Street", "Rope Street & Sunset Street"],
        ["Palm Promenade & Sunset Street", "Lighthouse Corner", "South Arcade & Museum Street", "Observatory Gate"],
        ["Grand Avenue & Garden Street", "Ring Motorway & Lighthouse Exit", "Bridge Avenue & Opera Street", "Harbour Quay & Net Lane"],
        ["Lemon Street & Sunset Street", "Rope Street & Sunset Street", "Clock Street & Opera Street", "Terrace Street & Surf Street"],
        ["Lemon Street & Park Street", "Olive Street & Terrace Street", "Mercato Street & Captain Street", "Lemon Street & Place Street"],
        ["South Arcade & Captain Street", "Wheel Avenue & Clock Street", "Harbour Quay & Mercato Street", "Quarry Flyover & Quarry Road"],
        ["South Arcade & East Arcade", "Wheel Avenue & Clock Street", "Cape Road & Lighthouse Exit", "Palm Promenade & Sunset Street", "Bridge Avenue & Park Street"],
        ["Grand Avenue & Lemon Street", "Observatory Gate", "North Gate", "Terrace Street & Almond Street", "North Arcade & Captain Street"],
        ["Mercato Street & Captain Street", "Harbour Quay & Olive Street", "Ring Motorway & Quarry Road", "Lemon Street & Captain Street", "North Gate"],
        ["Place Street & Net Lane", "Grand Avenue & North Arcade", "Wheel Avenue & Mercato Street", "Lemon Street & Sunset Street", "South Arcade & Opera Street"],
        ["Harbour Quay & Net Lane", "Runway South", "Runway North", "Quarry Flyover & Lemon Street", "Harbour Quay & Mercato Street"],
        ["Vine Avenue & Bakers Passage", "Vine Avenue & Place Street", "Ring Motorway & Quarry Road", "Harbour Quay & North Arcade", "Garden Street & Park Street"],
        ["Terrace Street & Place Street", "Vine Avenue & Surf Street", "Observatory Gate", "Garden Street & Surf Street", "Garden Street & Place Street"],
        ["Rope Street & Place Street", "South Arcade & Park Street", "Ring Motorway & Cape Entry", "West Gate", "Palm Promenade & Opera Street"],
        ["North Gate", "Observatory Gate", "Wheel Avenue & Via Diagonale", "Via Diagonale & Garden Street", "Fountain Circus", "Bridgehead", "Dock Gate"],
        ["Clock Street & Museum Street", "Vine Avenue & Bakers Passage", "Ring Motorway & Lighthouse Entry", "Terrace Street & Sunset Street", "South Arcade & West Arcade"],
        ["Bridge Avenue & Opera Street", "Vine Avenue & Opera Street", "South Arcade & Captain Street", "Ring Motorway & Quarry Road", "Grand Avenue & Terrace Street"],
        ["North Arcade & Surf Street", "Rope Street & Park Street", "Lemon Street & Opera Street", "Observatory Gate", "Garden Street & Bakers Passage"],
        ["Bridgehead", "Gantry Road & Container Row #2", "Runway North", "Ring Motorway & Quarry Road", "Olive Street & Terrace Street", "Garden Street & East Arcade"],
        ["North Arcade & Park Street", "Observatory Gate", "Ring Motorway & Cape Entry", "Bridge Avenue & Surf Street", "Clock Street & West Arcade", "Harbour Quay & North Arcade"],
        ["Star Crossing", "Ring Motorway & Lighthouse Entry", "Wheel Corner", "Rope Street & Place Street", "South Arcade & East Arcade", "Bridge Avenue & Surf Street"],
        ["Bridge Avenue & Cinema Passage", "Harbour Quay & Net Lane", "Ring Motorway & Customs Road", "Harbour Quay & Mercato Street", "North Arcade & West Arcade", "Lemon Street & Surf Street"],
        ["Quarry Flyover & Lemon Street", "Terrace Street & Captain Street", "Observatory Gate", "Vine Avenue & Sunset Street", "Garden Street & West Arcade", "Rope Street & Museum Street"],
        ["Garden Street & Place Street", "Vine Avenue & Surf Street", "Cape Road & Lighthouse Exit", "North Arcade & Opera Street", "Bridge Avenue & Pepper Lane", "Runway South"],
        ["Lighthouse Corner", "Wheel Corner", "West Gate", "Hill Gate", "Star Crossing", "Grand Avenue & Terrace Street", "North Gate", "Orchard Gate", "Dock Gate", "Bridgehead"],
    ];
}
