using System.Numerics;

namespace Quarv.Engine;

/// <summary>One sounding source. The game thread writes the wishes; the audio thread glides towards them.</summary>
public sealed partial class Voice(Source source, Bus bus)
{
    public const float Open = 20000;

    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;

    /// <summary>-1 left to 1 right. A voice with a place is panned by the mixer instead.</summary>
    public float Pan { get; set; }

    /// <summary>Hertz above which the voice fades, for walls and closed doors.</summary>
    public float Cutoff { get; set; } = Open;

    /// <summary>Where it sounds in the world; none for music and menus.</summary>
    public Vector3? Place { get; set; }
    public Vector3 Velocity { get; set; }

    /// <summary>Metres within which it is at full volume, and beyond which it is silent.</summary>
    public float Near { get; set; } = 5;
    public float Far { get; set; } = 200;

    /// <summary>Seconds to full volume. Loops need a few thousandths, or they start with a click; struck sounds need none.</summary>
    public float Rise { get; init; }

    public bool Ended { get; private set; }

    internal Bus Bus => bus;
    float fadeSeconds;
    volatile bool stopping;

    /// <summary>With all places taken the newest sound is the one that nobody misses.</summary>
    internal Voice Refused()
    {
        Ended = true;
        return this;
    }

    public void Stop(float seconds = 0.05f)
    {
        fadeSeconds = Math.Max(seconds, 0.005f);
        stopping = true;
    }

    float spaceGain = 1, spacePan, spacePitch = 1, spaceCutoff = Open;

    /// <summary>Turns place and speed into gain, pan, pitch and dullness; once a frame, on the game thread.</summary>
    internal void Hear(in Listener ear)
    {
        const float speedOfSound = 343, dullingMetres = 70;
        if (Place is not { } place)
        {
            (spaceGain, spacePan, spacePitch, spaceCutoff) = (1, Pan, 1, Open);
            return;
        }
        var way = place - ear.Place;
        float distance = way.Length();
        var direction = distance > 0.01f ? way / distance : ear.Forward;

        float fall = Near / Math.Max(distance, Near);
        float edge = Math.Clamp((Far - distance) / (Far * 0.25f), 0, 1);
        spaceGain = fall * edge;

        // Sounds inside the near zone surround the listener, so a car does not jump from ear to ear.
        float side = Vector3.Dot(direction, ear.Right) * Math.Clamp(distance / Near, 0, 1);
        spacePan = side * 0.8f;

        float behind = Math.Max(0, -Vector3.Dot(direction, ear.Forward)) * 0.35f;
        spaceCutoff = Open / (1 + distance / dullingMetres) * (1 - behind);

        float towards = Vector3.Dot(ear.Velocity, direction), away = Vector3.Dot(Velocity, direction);
        spacePitch = Math.Clamp((speedOfSound + towards) / Math.Max(speedOfSound + away, 100), 0.5f, 2);
    }
}

public readonly record struct Listener(Vector3 Place, Vector3 Velocity, Vector3 Forward, Vector3 Right);
