using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Walks or trots as fast as the object moves on; stands when it stands.</summary>
sealed class AnimalMotion(SceneObject place, AnimalPoser poser) : Animation
{
    const float Trotting = 2.6f;

    readonly GroundSpeed pace = new(place);
    float phase, time, down, own = -1;
    bool grazes;
    Repose stance;

    /// <summary>What one does while nothing happens; no two do the same at once, and hoofs are never lifted to beg.</summary>
    Repose Idle()
    {
        int turn = (int)(time / 9 + own);
        float looks = MathF.Sin(turn * 2.4f + own * 7) * (poser.Bones.Shape.Hoofs ? 0.5f : 1);
        return (turn % 4, poser.Bones.Shape.Hoofs) switch
        {
            (2, false) => new(Lifts: 1, Looks: 0.4f * looks),
            (3, _) => new(Looks: looks),
            _ => new(Rests: 1, Looks: 0.5f * looks),
        };
    }

    /// <summary>Who grazes looks up as soon as there is something to see.</summary>
    public override void Set(string parameter, float value)
    {
        if (parameter == "Grazing") grazes = value > 0;
    }

    public override void Step(float seconds)
    {
        time += seconds;
        float speed = pace.Take(seconds);
        bool stands = speed < 0.1f;
        if (own < 0)
        {
            var at = place.WorldPose.Position;
            own = MathF.Abs(at.X * 1.7f + at.Z * 2.9f) % 4;
            if (stands) stance = Idle();
        }
        stance = stance.To(stands && !grazes ? Idle() : default, MathF.Min(1, seconds * (stands ? 2.5f : 9)));
        if (stands)
        {
            down += ((grazes ? 1 : 0) - down) * MathF.Min(1, seconds * 2.5f);
            poser.Stand(time + own, 0.4f, down, stance);
            return;
        }
        bool trot = speed / poser.Bones.Size > Trotting;
        phase = (phase + seconds * speed / poser.Stride(trot)) % 1;
        poser.Walk(phase, trot);
    }
}
