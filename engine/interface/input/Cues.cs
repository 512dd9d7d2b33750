namespace Quarv.Engine;

/// <summary>What the interface has to tell the ear, the most important last.</summary>
public enum Cue { Move, Back, Open, Accept, Coin, Error }

/// <summary>Controls and pages tell here what happened; the game's theme gives it a sound.</summary>
public static class Cues
{
    public static Action<Cue> Heard { get; set; } = _ => { };
}
