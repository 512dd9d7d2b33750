using Quarv.Engine;

namespace Quarv.Content;

[Flags]
public enum Players { None = 0, Pad = 1, Keys = 2, Bass = 4, Drums = 8, Lead = 16, Arpeggio = 32, Hats = 64 }

/// <summary>A stretch of the form: whose chords and tune ('A' or 'B'), how many bars, and who plays.</summary>
public readonly record struct Section(char Theme, int Bars, Players Who);

/// <summary>All that sets one piece apart. Chords are steps of the scale, one a bar, 0 for the home chord.</summary>
public sealed record Mood(string Name, int Tempo, int Home, int[] Scale, int[] VerseChords, int[] ChorusChords, Section[] Form)
{
    const Players Band = Players.Pad | Players.Bass | Players.Drums | Players.Hats;
    static readonly int[] Major = [0, 2, 4, 5, 7, 9, 11], Minor = [0, 2, 3, 5, 7, 8, 10], Dorian = [0, 2, 3, 5, 7, 9, 10];

    public uint Seed { get; init; } = 1;

    /// <summary>Notes in a chord: 3 is plain and strong, 4 soft and coloured.</summary>
    public int Colour { get; init; } = 4;

    /// <summary>How late the notes between the beats come, in parts of a sixteenth.</summary>
    public float Swing { get; init; }
    public Groove Groove { get; init; } = Groove.Easy;
    public Instruments.Set Sounds { get; init; } = Instruments.Soft;
    public Backbeat Backbeat { get; init; } = Backbeat.Snare;

    /// <summary>Pieces with the same one share the tune of their chorus, each in its own scale and time.</summary>
    public uint? Refrain { get; init; }

    /// <summary>What is heard through the window.</summary>
    public Func<float, Tape>? Outside { get; init; }

    /// <summary>Four bars and a last chord.</summary>
    public static readonly Mood NewCar = new("new car", 124, 57, Major, [0, 4, 5, 3], [3, 4, 5, 4],
        [new('B', 4, Players.Keys | Band | Players.Lead | Players.Arpeggio)])
        { Seed = 47, Colour = 3, Groove = Groove.Club, Sounds = Instruments.Neon, Backbeat = Backbeat.Clap };

    public static readonly Mood Race = new("race", 126, 52, Minor, [0, 0, 5, 6], [3, 5, 2, 6],
    [
        new('A', 4, Players.Bass | Players.Hats),
        new('A', 8, Players.Bass | Players.Drums | Players.Hats | Players.Arpeggio),
        new('A', 8, Band | Players.Keys | Players.Lead),
        new('B', 8, Band | Players.Keys | Players.Lead | Players.Arpeggio),
        new('A', 4, Players.Pad | Players.Arpeggio | Players.Hats),
        new('A', 8, Band | Players.Keys | Players.Arpeggio),
        new('B', 8, Band | Players.Keys | Players.Lead | Players.Arpeggio),
    ]) { Seed = 35, Colour = 3, Groove = Groove.Push, Sounds = Instruments.Sharp };

    public static readonly Mood StreetRace = new("street race", 136, 50, Dorian, [0, 6, 3, 0], [5, 6, 0, 3],
    [
        new('A', 4, Players.Drums | Players.Hats | Players.Bass),
        new('A', 8, Band | Players.Arpeggio),
        new('B', 8, Band | Players.Keys | Players.Lead),
        new('A', 8, Band | Players.Keys | Players.Arpeggio),
        new('B', 8, Band | Players.Keys | Players.Lead | Players.Arpeggio),
    ]) { Seed = 61, Colour = 3, Groove = Groove.Rock, Sounds = Instruments.Loud };

    public static readonly Mood[] All = [Race, StreetRace];
}
