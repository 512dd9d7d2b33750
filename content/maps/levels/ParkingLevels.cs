/*
 * Makes the thirty parking levels pa1 to pa30 from a table that gives a route and the kinds of
 * stops. All hands the table to OceanLevels.Series, which supplies the id and a hardness of i /
 * 29, and the lambda turns these into lives, time and skill. Route and stops come from the row
 * itself, so only the remaining rules follow from its place. OlderLevels builds four of its series
 * on these ids.
 */
namespace Quarv.Content;

/// <summary>Parking: from a wide bay round the corner to garages all over the town.</summary>
static class ParkingLevels
{
    /// <summary>
    /// Two thresholds cut the series. Time is 0 up to pa6, whose hardness is 5 / 29 = 0.17; pa7
    /// with 0.21 begins at about 1.86, and pa30 ends at 1.3. Three lives last up to pa21 with 20 /
    /// 29 = 0.69, and from pa22 there are two. Since the hardness depends on the number of rows, a
    /// longer table moves both borders.
    /// </summary>
    public static Level[] All() => OceanLevels.Series("pa", rows, (id, row, hard) => new(id, row.Via)
    {
        Stops = row.Stops,
        Lives = hard < 0.7f ? 3 : 2,
        // Whoever still learns may take his time.
        Time = hard < 0.2f ? 0 : float.Lerp(2, 1.3f, hard),
        Skill = hard,
    });

    /// <summary>
    /// Via and Stops are separate lists and need not be equally long: pa1 has two junctions and one
    /// stop, pa27 four junctions and five stops. The number of stops rises from one to five, and
    /// new kinds come in step by step: lot in pa1, kerb in pa4, yard in pa5, deck in pa8, ramp in
    /// pa11, dock in pa12, alley in pa14 and garage in pa15. OlderLevels looks up pa1 to pa30, so
    /// it throws if the table gets shorter.
    /// </summary>
    static readonly (string[] Via, string[] Stops)[] rows =
    [
        (["Mercato Street & Surf Street", "Mercato Street & Sunset Street"], ["lot"]),
        (["Palm Promenade & Surf Street", "Palm Promenade & Sunset Street"], ["lot"]),
        (["Harbour Quay & Clock Street", "Harbour Quay & Mercato Street"], ["lot", "lot"]),
        (["Wheel Corner", "Palm Promenade & Sunset Street"], ["lot", "kerb"]),
        (["Wheel Avenue & Clock Street", "Clock Street & Sunset Street"], ["lot", "yard"]),
        (["Dock Gate", "Gantry Road & Container Row"], ["lot", "yard"]),
        (["Bridge Avenue & Captain Street", "Clock Street & Captain Street"], ["kerb", "yard"]),
        (["South Arcade & Surf Street", "Clock Street & Surf Street", "Clock Street & Sunset Street"], ["kerb", "deck"]),
        (["Grand Avenue & Rope Street", "Wheel Avenue & Rope Street", "Palm Promenade & Surf Street", "Palm Promenade & Sunset Street"], ["kerb", "kerb", "lot"]),
        (["Garden Street & Captain Street", "Clock Street & Captain Street", "Harbour Quay & Clock Street"], ["kerb", "deck", "lot"]),
        (["Bridge Avenue & Sunset Street", "Clock Street & Sunset Street", "Clock Street & Surf Street"], ["kerb", "yard", "ramp"]),
        (["Bridgehead", "Dock Gate", "Gantry Road & Container Row"], ["ramp", "lot", "dock"]),
        (["Vine Avenue & Museum Street", "Garden Street & Museum Street", "South Arcade & Museum Street"], ["kerb", "kerb", "kerb"]),
        (["Rope Street & Place Street", "Mercato Street & Place Street", "Harbour Quay & Mercato Street"], ["kerb", "alley", "yard"]),
        (["Museum Circus", "Wheel Avenue & Mercato Street", "Mercato Street & Sunset Street"], ["garage", "ramp", "alley"]),
        (["Terrace Street & Surf Street", "Lemon Street & Surf Street", "Garden Street & Surf Street", "North Arcade & Surf Street"], ["kerb", "kerb", "kerb"]),
        (["Fountain Circus", "Bridgehead", "Harbour Quay & Clock Street", "Clock Street & Captain Street"], ["lot", "garage", "deck"]),
        (["West Gate", "Palm Promenade & Sunset Street", "Rope Street & Sunset Street", "Mercato Street & Sunset Street"], ["lot", "kerb", "yard", "alley"]),
        (["Clock Street & East Arcade", "Clock Street & Captain Street", "Mercato Street & Captain Street", "Dock Gate", "Gantry Road & Container Row"], ["yard", "garage", "dock", "alley"]),
        (["Lemon Street & Olive Street", "Lemon Street & Captain Street", "Garden Street & Captain Street", "Clock Street & Captain Street"], ["kerb", "kerb", "kerb", "garage"]),
        (["Wheel Corner", "Rope Street & Surf Street", "Mercato Street & Surf Street", "Wheel Avenue & Mercato Street"], ["kerb", "ramp", "dock", "garage"]),
        (["Star Crossing", "Garden Street & Park Street", "South Arcade & Park Street", "South Arcade & Surf Street", "Clock Street & Surf Street"], ["kerb", "kerb", "kerb", "dock"]),
        (["Clock Street & East Arcade", "Clock Street & Captain Street", "Mercato Street & Captain Street", "Harbour Quay & Mercato Street"], ["kerb", "deck", "alley", "garage"]),
        (["Clock Street & West Arcade", "Mercato Street & Opera Street", "Mercato Street & Captain Street", "Dock Gate", "Gantry Road & Container Row"], ["kerb", "alley", "ramp", "yard"]),
        (["Terrace Street & Opera Street", "Lemon Street & Opera Street", "Garden Street & West Arcade", "South Arcade & West Arcade", "South Arcade & Place Street"], ["kerb", "kerb", "kerb", "kerb"]),
        (["Museum Circus", "Clock Street & Surf Street", "Clock Street & Sunset Street", "Mercato Street & Sunset Street", "Mercato Street & Surf Street"], ["garage", "dock", "deck", "alley", "ramp"]),
        (["Palm Promenade & Museum Street", "Palm Promenade & Sunset Street", "Mercato Street & Sunset Street", "Mercato Street & Surf Street"], ["kerb", "kerb", "alley", "ramp", "garage"]),
        (["Harbour Quay & South Arcade", "Harbour Quay & Mercato Street", "Bridgehead", "Dock Gate", "Gantry Road & Container Row"], ["alley", "garage", "alley", "dock", "garage"]),
        (["Lighthouse Corner", "Fountain Circus", "Mercato Street & Place Street", "Mercato Street & Captain Street", "Clock Street & Captain Street"], ["kerb", "alley", "yard", "garage", "deck"]),
        (["Clock Street & Sunset Street", "Mercato Street & Sunset Street", "Mercato Street & Captain Street", "Bridgehead", "Dock Gate", "Gantry Road & Container Row"], ["garage", "alley", "garage", "alley", "garage"]),
    ];
}
