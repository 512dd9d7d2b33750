using static Quarv.Content.Players;

namespace Quarv.Content;

/// <summary>A track of the radio. Its singer and title are as invented as the tune.</summary>
public sealed record Song(string Title, string Singer, Mood Mood)
{
    const Players Band = Pad | Bass | Drums | Hats;
    static readonly int[] major = [0, 2, 4, 5, 7, 9, 11], minor = [0, 2, 3, 5, 7, 8, 10], dorian = [0, 2, 3, 5, 7, 9, 10],
        mixolydian = [0, 2, 4, 5, 7, 9, 10], harmonic = [0, 2, 3, 5, 7, 8, 11];

    /// <summary>In the order in which the radio plays them.</summary>
    public static readonly Song[] All =
    [
        new("Salt on the Windscreen", "Marla Quist", new("salt", 108, 55, major, [0, 4, 5, 3], [3, 4, 0, 5],
        [
            new('A', 4, Keys | Hats), new('A', 8, Keys | Band | Lead), new('B', 8, Keys | Band | Lead | Arpeggio), new('A', 4, Keys | Bass | Hats),
            new('A', 8, Keys | Band | Lead), new('B', 8, Keys | Band | Lead | Arpeggio), new('B', 8, Keys | Band | Lead | Arpeggio),
        ]) { Seed = 64, Colour = 3, Groove = Groove.Sunny, Sounds = Instruments.Strummed }),

        new("Neon Harbour", "The Night Ferries", new("harbour", 102, 50, minor, [0, 2, 6, 5], [5, 6, 0, 3],
        [
            new('A', 8, Arpeggio | Pad), new('A', 8, Arpeggio | Band), new('A', 8, Lead | Band | Arpeggio),
            new('B', 8, Lead | Band | Keys | Arpeggio),
            new('A', 4, Pad | Hats | Arpeggio), new('B', 8, Lead | Band | Keys | Arpeggio), new('A', 8, Lead | Band | Arpeggio),
        ]) { Seed = 88, Colour = 3, Groove = Groove.Cruise, Sounds = Instruments.Neon, Backbeat = Backbeat.Clap }),

        new("Slow Sunday", "Ivo and the Lemon Trees", new("sunday", 78, 53, major, [3, 2, 1, 4], [5, 3, 1, 4],
        [
            new('A', 4, Keys | Hats), new('A', 8, Keys | Band | Lead), new('B', 8, Keys | Band | Arpeggio),
            new('A', 8, Keys | Band | Lead | Arpeggio), new('B', 8, Keys | Band | Lead),
        ]) { Seed = 17, Swing = 0.3f, Groove = Groove.Lazy, Sounds = Instruments.Lounge, Backbeat = Backbeat.Rim }),

        new("Kerosene Hearts", "Dane Okoro", new("kerosene", 140, 52, mixolydian, [0, 6, 3, 0], [3, 6, 0, 4],
        [
            new('A', 4, Keys | Drums), new('A', 8, Keys | Band), new('A', 8, Keys | Band | Lead), new('B', 8, Keys | Band | Lead),
            new('A', 8, Keys | Band | Lead),
            new('B', 8, Keys | Band | Lead), new('A', 4, Keys | Bass | Hats), new('B', 8, Keys | Band | Lead | Arpeggio),
        ]) { Seed = 41, Colour = 3, Groove = Groove.Rock, Sounds = Instruments.Loud }),

        new("Palmera", "Luz Arriaga", new("palmera", 118, 57, harmonic, [0, 3, 4, 0], [5, 3, 4, 0],
        [
            new('A', 4, Keys | Hats), new('A', 8, Keys | Bass | Drums | Hats | Lead), new('B', 8, Keys | Band | Lead),
            new('A', 8, Keys | Band | Arpeggio),
            new('A', 8, Keys | Band | Lead | Arpeggio), new('B', 8, Keys | Band | Lead), new('A', 8, Keys | Band | Lead),
        ]) { Seed = 23, Colour = 3, Groove = Groove.Bossa, Sounds = Instruments.Strummed, Backbeat = Backbeat.Rim }),

        new("Third Gear", "Mono Kalle", new("third gear", 124, 54, dorian, [0, 0, 3, 6], [0, 2, 3, 6],
        [
            new('A', 8, Drums | Hats | Bass), new('A', 8, Band | Keys), new('A', 8, Band | Keys | Arpeggio), new('B', 8, Band | Keys | Lead),
            new('A', 4, Pad | Arpeggio), new('A', 8, Band | Keys | Arpeggio), new('B', 8, Band | Keys | Lead | Arpeggio),
            new('B', 8, Band | Keys | Lead | Arpeggio),
        ]) { Seed = 72, Colour = 3, Groove = Groove.Club, Sounds = Instruments.Sharp, Backbeat = Backbeat.Clap }),

        new("Letters from the Coast", "Elin Vargo", new("letters", 70, 55, major, [0, 5, 3, 4], [3, 0, 4, 5],
        [
            new('A', 4, Keys | Pad), new('A', 8, Keys | Pad | Lead), new('B', 8, Keys | Band | Lead), new('A', 8, Keys | Band | Lead | Arpeggio),
            new('B', 8, Keys | Band | Lead | Arpeggio),
        ]) { Seed = 95, Colour = 3, Groove = Groove.Ballad, Sounds = Instruments.Sung }),

        new("Low Tide", "Kofi Brightwater", new("low tide", 76, 57, dorian, [0, 3, 0, 6], [5, 6, 0, 0],
        [
            new('A', 4, Bass | Drums | Hats), new('A', 8, Keys | Bass | Drums | Hats), new('A', 8, Keys | Band | Lead),
            new('B', 8, Keys | Band | Lead), new('A', 8, Keys | Bass | Drums | Hats | Arpeggio), new('A', 4, Keys | Band | Lead),
        ]) { Seed = 36, Colour = 3, Swing = 0.1f, Groove = Groove.OneDrop, Sounds = Instruments.Beach, Backbeat = Backbeat.Rim }),

        new("Under the Overpass", "Static Pigeon", new("overpass", 168, 53, minor, [0, 0, 5, 5], [3, 3, 6, 6],
        [
            new('A', 8, Pad | Arpeggio), new('A', 8, Pad | Drums | Hats), new('A', 16, Band | Arpeggio), new('B', 16, Band | Arpeggio | Keys),
            new('A', 8, Pad | Keys), new('A', 8, Band | Lead), new('B', 8, Band | Lead | Keys), new('A', 8, Band | Lead | Arpeggio),
        ]) { Seed = 58, Colour = 3, Groove = Groove.Broken, Sounds = Instruments.Neon }),

        new("Golden Hour Motel", "Junie Ray Tolliver", new("motel", 112, 50, major, [0, 3, 0, 4], [3, 0, 5, 4],
        [
            new('A', 4, Arpeggio), new('A', 8, Arpeggio | Bass | Keys | Lead), new('B', 8, Arpeggio | Bass | Drums | Hats | Keys | Lead),
            new('A', 8, Arpeggio | Bass | Drums | Hats | Keys),
            new('A', 8, Arpeggio | Band | Keys | Lead), new('B', 8, Arpeggio | Band | Keys | Lead), new('A', 4, Arpeggio | Keys),
        ]) { Seed = 29, Colour = 3, Swing = 0.22f, Groove = Groove.Train, Sounds = Instruments.Strummed }),
    ];

    public string Recipe => "radio/" + Mood.Name;

    /// <summary>Under this path the radio finds it.</summary>
    public string Path => "Radio/" + Mood.Name;
}
