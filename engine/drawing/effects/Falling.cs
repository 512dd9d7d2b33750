using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A box under which nothing falls.</summary>
public readonly record struct Shelter(Pose Pose, Vector3 Half)
{
    public bool Holds(Vector3 place)
    {
        var inside = Vector3.Abs(Vector3.Transform(place - Pose.Position, Quaternion.Conjugate(Pose.Rotation)));
        return inside.X < Half.X && inside.Y < Half.Y && inside.Z < Half.Z;
    }
}

/// <summary>Snow or rain that fills the air before the eye, however fast it moves.</summary>
public sealed class Falling : ShownComponent<Falling>
{
    internal const float Shutter = 1 / 90f;

    /// <summary>What a fast car gains in a second. A camera that swings round it passes more flakes, but blurs none.</summary>
    const float MostGain = 15;

    /// <summary>The player is in a room while it rains or snows over the land.</summary>
    public static bool StaysOut { get; set; }

    public ParticleLook Look { get; set; } = ParticleLook.Flake;
    public Color Colour { get; set; } = Color.White;

    /// <summary>In a cube with such sides, whose middle lies before the eye.</summary>
    public int Count { get; set; } = 1200;
    public float Side { get; set; } = 24;

    /// <summary>Metres a second, wind included, and how far each one drifts to and fro.</summary>
    public Vector3 Speed { get; set; } = new(0.7f, -1.5f, 0.4f);
    public float Sway { get; set; } = 0.3f;
    public float Size { get; set; } = 0.05f;

    /// <summary>Metres above the eye up to which there are any: fine dust flies low, and would be white specks before a dark sky.</summary>
    public float Tops { get; set; } = float.MaxValue;

    public IReadOnlyList<Shelter> Shelters { get; set; } = [];

    Vector3 eye, flown;

    /// <summary>How fast all this passes the player.</summary>
    internal Vector3 Passing { get; private set; }

    /// <summary>The same in metres a second.</summary>
    public float Passes => Passing.Length();

    internal void Follow(Vector3 now, float seconds)
    {
        if (seconds <= 0) return;
        flown = Wrapped(flown + Speed * seconds);
        var way = now - eye;
        eye = now;
        // Another camera took over.
        if (way.Length() > 5) Passing = Speed;
        else
        {
            var gain = Speed - way / seconds - Passing;
            Passing += gain * Math.Min(1, MostGain * seconds / MathF.Max(gain.Length(), 1e-3f));
        }
    }

    /// <param name="share">Of the count that is shown.</param>
    internal IEnumerable<(Vector3 Place, float Size, float Cover)> Before(Sight sight, float share)
    {
        var middle = sight.Eye + sight.Forward * (Side * 0.42f);
        // Right before the eye a drop would be a scratch across the picture.
        float time = (float)(Clock.Time % 1000), half = Side / 2, from = Look == ParticleLook.Drop ? 2.2f : 0.6f;
        for (int i = 0; i < Count * share; i++)
        {
            // Steps that never meet spread them evenly.
            Vector3 spot = new(Part(i * 0.8191725f), Part(i * 0.6710436f), Part(i * 0.5497005f));
            var place = middle + Wrapped(spot * Side + flown - middle);
            var edge = Vector3.Abs(place - middle);
            float cover = Math.Clamp((half - MathF.Max(edge.X, MathF.Max(edge.Y, edge.Z))) / 2, 0, 1)
                * Math.Clamp((Vector3.Distance(place, sight.Eye) - from) * 0.8f, 0, 1);
            if (place.Y > sight.Eye.Y + Tops) cover = 0;
            if (cover <= 0) continue;
            float turn = time * 1.1f + i;
            place += new Vector3(MathF.Sin(turn), 0, MathF.Cos(turn * 0.83f)) * Sway;
            if (!IsSheltered(place)) yield return (place, Size * (0.6f + 0.8f * spot.Y), cover);
        }
    }

    bool IsSheltered(Vector3 place)
    {
        foreach (var shelter in Shelters)
            if (shelter.Holds(place)) return true;
        return false;
    }

    static float Part(float number) => number - MathF.Floor(number);

    /// <summary>Into the cube round the origin.</summary>
    Vector3 Wrapped(Vector3 place) => new(Wrapped(place.X), Wrapped(place.Y), Wrapped(place.Z));
    float Wrapped(float along) => along - Side * MathF.Round(along / Side);
}
