using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Walks or trots as fast as the object moves on; stands when it stands.</summary>
sealed class AnimalMotion(SceneObject place, AnimalPoser poser) : Animation
{
    const float Trotting = 2.6f;

    readonly GroundSpeed pace = new(place);
    float phase, time, down;
    bool grazes;

    /// <summary>Who grazes looks up as soon as there is something to see.</summary>
    public override void Set(string parameter, float value)
    {
        if (parameter == "Grazing") grazes = value > 0;
    }

    public override void Step(float seconds)
    {
        time += seconds;
        float speed = pace.Take(seconds);
        if (speed < 0.1f)
        {
            down += ((grazes ? 1 : 0) - down) * MathF.Min(1, seconds * 2.5f);
            poser.Stand(time, 0.4f, down);
            return;
        }
        bool trot = speed / poser.Bones.Size > Trotting;
        phase = (phase + seconds * speed / poser.Stride(trot)) % 1;
        poser.Walk(phase, trot);
    }
}
