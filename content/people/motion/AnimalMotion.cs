using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Walks or trots as fast as the object moves on; stands when it stands.</summary>
sealed class AnimalMotion(SceneObject place, AnimalPoser poser) : Animation
{
    const float Trotting = 2.6f;

    readonly GroundSpeed pace = new(place);
    float phase, time;

    public override void Step(float seconds)
    {
        time += seconds;
        float speed = pace.Take(seconds);
        if (speed < 0.1f)
        {
            poser.Stand(time, 0.4f);
            return;
        }
        bool trot = speed / poser.Bones.Size > Trotting;
        phase = (phase + seconds * speed / poser.Stride(trot)) % 1;
        poser.Walk(phase, trot);
    }
}
