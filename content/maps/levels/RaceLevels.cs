/*
 * Makes the races rl1 to rl10 from a table of rival, reward and route. OceanLevels.Series gives
 * the id and the hardness, which here decides nothing but the number of rings.
 */
namespace Quarv.Content;

/// <summary>One opponent, on roads that are wide enough for two.</summary>
static class RaceLevels
{
    /// <summary>
    /// The cast cuts the fraction off, so neighbours can share a number: rl1 has 6 rings, and so
    /// has rl2 with 6.78. Only the last race, at hardness 1, reaches 13.
    /// </summary>
    public static Level[] All() => OceanLevels.Series("rl", rows, (id, row, hard) => new(id, row.Via)
    {
        Rings = (int)float.Lerp(6, 13, hard),
        Rival = row.Rival,
        Reward = row.Reward,
        Flags = LevelFlags.NoTraffic,
    });

    /// <summary>
    /// Rewards rise from row to row, but the Rival numbers don't, so sorting by them would change
    /// ids and rings.
    /// </summary>
    static readonly (int Rival, int Reward, string[] Via)[] rows =
    [
        (90, 300, ["Wheel Corner", "Lighthouse Corner", "Harbour Corner", "Bridgehead"]),
        (70, 400, ["North Gate", "Vine Circus", "Fountain Circus", "Lighthouse Corner"]),
        (112, 500, ["West Gate", "Fountain Circus", "Bridgehead", "Dock Gate"]),
        (110, 600, ["Museum Circus", "Wheel Avenue & Vine Avenue", "Vine Circus", "Orchard Gate"]),
        (113, 650, ["Runway South", "Runway North", "Ring Motorway & Customs Road", "Orchard Gate", "Vine Circus"]),
        (95, 700, ["Observatory Gate", "Wheel Avenue & Via Diagonale", "Via Diagonale & Garden Street", "Fountain Circus", "Lighthouse Corner", "Wheel Corner"]),
        (105, 750, ["Lighthouse Corner", "Harbour Corner", "Harbour Quay & Olive Street", "Ring Motorway & Harbour Quay", "North Gate", "Vine Circus"]),
        (140, 800, ["Bridgehead", "Dock Gate", "Orchard Gate", "North Gate", "Observatory Gate", "Hill Gate", "Vine Circus"]),
        (115, 850, ["Wheel Corner", "West Gate", "Hill Gate", "Observatory Gate", "Museum Circus", "Fountain Circus", "Bridgehead", "Harbour Corner"]),
        (143, 1000, ["West Gate", "Hill Gate", "North Gate", "Orchard Gate", "Dock Gate", "Bridgehead", "Harbour Corner", "Lighthouse Corner", "Wheel Corner"]),
    ];
}
