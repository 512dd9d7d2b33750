using static Quarv.Content.Players;

namespace Quarv.Content;

/// <summary>What plays in the menu: an evening in the garage, in pieces with one tune between them. One can think beside it for an hour.</summary>
static class GaragePieces
{
    const Players Soft = Pad | Bass | Hats, Band = Pad | Bass | Drums | Hats;

    /// <summary>The tune that comes back in all of them.</summary>
    const uint Refrain = 15037;

    static readonly int[] major = [0, 2, 4, 5, 7, 9, 11], minor = [0, 2, 3, 5, 7, 8, 10], dorian = [0, 2, 3, 5, 7, 9, 10], mixolydian = [0, 2, 4, 5, 7, 9, 10];

    public static readonly Mood[] All =
    [
        new("evening garage", 80, 53, major, [3, 2, 1, 0], [3, 4, 2, 5],
            [new('A', 4, Keys | Pad), new('A', 8, Keys | Soft), new('B', 8, Keys | Band | Lead), new('A', 8, Keys | Band | Lead | Arpeggio), new('B', 8, Keys | Soft | Lead)])
            { Seed = 11, Swing = 0.28f, Refrain = Refrain, Backbeat = Backbeat.Rim },

        new("rain outside", 68, 54, minor, [0, 5, 2, 6], [5, 6, 2, 0],
            [new('A', 4, Keys), new('A', 8, Keys | Pad | Lead), new('B', 8, Keys | Pad | Bass | Lead), new('A', 4, Keys | Pad | Arpeggio), new('B', 8, Keys | Soft | Lead)])
            { Seed = 27, Groove = Groove.Ballad, Sounds = Instruments.Sung, Refrain = Refrain, Outside = seconds => Weather.RainOnRoof(31, seconds) },

        new("drive home", 92, 57, major, [0, 4, 5, 3], [3, 0, 4, 5],
            [new('A', 4, Arpeggio | Pad), new('A', 8, Arpeggio | Soft | Keys), new('B', 8, Keys | Band | Lead), new('A', 8, Keys | Band | Lead), new('B', 8, Keys | Band | Lead | Arpeggio)])
            { Seed = 42, Groove = Groove.Cruise, Refrain = Refrain, Backbeat = Backbeat.Rim },

        new("second coffee", 86, 55, mixolydian, [0, 3, 6, 3], [3, 6, 4, 0],
            [new('A', 4, Keys | Hats), new('A', 8, Keys | Soft | Lead), new('B', 8, Keys | Band | Lead), new('A', 8, Keys | Band | Arpeggio), new('B', 8, Keys | Band | Lead)])
            { Seed = 17, Swing = 0.3f, Groove = Groove.Lazy, Sounds = Instruments.Lounge, Refrain = Refrain, Backbeat = Backbeat.Rim },

        new("street lamps", 74, 52, dorian, [0, 3, 0, 6], [5, 3, 6, 0],
            [new('A', 4, Arpeggio | Pad), new('A', 8, Arpeggio | Soft | Keys), new('B', 8, Keys | Soft | Lead), new('A', 4, Keys | Pad), new('B', 8, Keys | Band | Lead)])
            { Seed = 36, Groove = Groove.Lazy, Refrain = Refrain, Backbeat = Backbeat.Rim },

        new("on the workbench", 84, 54, major, [0, 5, 3, 4], [3, 4, 0, 5],
            [new('A', 4, Keys | Hats), new('A', 8, Keys | Bass | Hats), new('B', 8, Keys | Band | Lead), new('A', 8, Keys | Band | Lead | Arpeggio), new('B', 8, Keys | Soft | Lead)])
            { Seed = 64, Swing = 0.18f, Groove = Groove.Bossa, Sounds = Instruments.Lounge, Refrain = Refrain, Backbeat = Backbeat.Rim },

        new("first snow", 66, 55, major, [0, 2, 3, 5], [3, 5, 4, 0],
            [new('A', 4, Arpeggio), new('A', 8, Keys | Pad | Lead), new('B', 8, Keys | Pad | Bass | Lead), new('A', 4, Arpeggio | Pad), new('B', 8, Keys | Soft | Lead)])
            { Seed = 95, Groove = Groove.Ballad, Refrain = Refrain },

        new("the long way round", 96, 55, major, [0, 3, 5, 4], [3, 4, 5, 0],
            [new('A', 4, Keys), new('A', 8, Keys | Soft | Lead), new('B', 8, Keys | Band | Lead), new('A', 8, Keys | Band | Arpeggio), new('B', 8, Keys | Band | Lead | Arpeggio)])
            { Seed = 29, Colour = 3, Swing = 0.22f, Groove = Groove.Train, Sounds = Instruments.Strummed, Refrain = Refrain, Backbeat = Backbeat.Rim },

        new("lights out", 70, 54, major, [3, 0, 1, 4], [3, 2, 5, 0],
            [new('A', 4, Keys | Pad), new('B', 8, Keys | Pad | Bass | Lead), new('A', 8, Keys | Soft | Arpeggio), new('B', 8, Keys | Soft | Lead)])
            { Seed = 58, Groove = Groove.Ballad, Refrain = Refrain },
    ];

    public static string RecipeOf(Mood piece) => "garage/" + piece.Name;
}
