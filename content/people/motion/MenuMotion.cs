using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Stands beside the car, looks up when another one arrives, and performs when told.</summary>
sealed class MenuMotion : Animation
{
    public static readonly AnimatorController Idle = new("menu", place => new MenuMotion(place));

    /// <summary>Degrees from straight ahead to the car.</summary>
    const float ToCar = 48;

    /// <summary>Degrees that a head turns to whoever looks at him; what is farther round he lets go.</summary>
    const float Follows = 62, LetsGo = 105;

    readonly SceneObject place;
    readonly PersonBody body;
    readonly Actor actor;
    readonly float character;
    float look, looks, left, nods;
    Vector2 gaze;

    MenuMotion(SceneObject place)
    {
        (this.place, body) = (place, place.Get<PersonBody>()!);
        actor = new(body.Poser, Stand);
        character = Moves.NextCharacter(body.Outfit, isShown: true);
    }

    Stance Stand(float time)
    {
        var stance = Moves.Idle(time, character);
        // Whoever is clicked lifts his chin.
        float chin = -16 * MathF.Sin(MathF.PI * MathF.Min(nods, 1));
        // A neck turns only half the way; back and hips do the rest.
        float to = float.Lerp(gaze.Y, ToCar, look);
        var head = stance.Head * 0.35f + new Vector3(gaze.X, 0, 0);
        return stance.Facing(0.22f * to) with { Head = Vector3.Lerp(head, new(-4, 0, 0), look) + new Vector3(chin, 0.54f * to, 0),
            Back = stance.Back + new Vector3(0, 0.24f * to, 0) };
    }

    public override void Set(string parameter, float value)
    {
        if (parameter == "Car") looks = value;
        else if (parameter == "Checking") nods = value * 1.4f;
    }

    public override void Trigger(string name)
    {
        if (Dances.All.TryGetValue(name, out var dance))
        {
            left = dance.Seconds;
            actor.Play(dance.Move, 0.3f);
        }
        else Rest();
    }

    /// <summary>His eyes follow whoever looks at him.</summary>
    void Gaze(float seconds)
    {
        Vector2 wanted = default;
        if (GarageManager.Instance?.currentCamera is { } eye)
        {
            var to = place.WorldPose.Inward(eye.WorldPose).Position - new Vector3(0, body.Poser.Bones[PersonSkeleton.Head].Y, 0);
            float aside = MathF.Atan2(to.X, to.Z) * 180 / MathF.PI;
            if (MathF.Abs(aside) < LetsGo)
                wanted = new(-MathF.Atan2(to.Y, new Vector2(to.X, to.Z).Length()) * 180 / MathF.PI, Math.Clamp(aside, -Follows, Follows));
        }
        gaze += (wanted - gaze) * Math.Clamp(seconds * 4, 0, 1);
    }

    void Rest()
    {
        left = 0;
        actor.Play(Stand);
    }

    public override void Step(float seconds)
    {
        nods = MathF.Max(0, nods - seconds);
        look += (looks - look) * Math.Clamp(seconds * 7, 0, 1);
        if (left > 0 && (left -= seconds) <= 0) Rest();
        Gaze(seconds);
        actor.Step(seconds, 0);
        body.Blink(seconds);
    }
}
