using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Stands beside the car, looks up when another one arrives, and performs when told.</summary>
sealed class MenuMotion : Animation
{
    public static readonly AnimatorController Idle = new("menu", place => new MenuMotion(place));

    /// <summary>Degrees from straight ahead to the car.</summary>
    const float ToCar = 48;

    readonly PersonBody body;
    readonly Actor actor;
    readonly float character = Random.Shared.NextSingle() * 9;
    float blink = 2, look, looks, left, nods;

    MenuMotion(SceneObject place)
    {
        body = place.Get<PersonBody>()!;
        actor = new(body.Poser, Stand);
    }

    Stance Stand(float time)
    {
        var stance = Moves.Idle(time, character);
        // Whoever is clicked lifts his chin.
        float chin = -16 * MathF.Sin(MathF.PI * MathF.Min(nods, 1));
        return stance with { Head = stance.Head * (1 - look) + new System.Numerics.Vector3(-4, ToCar, 0) * look + new System.Numerics.Vector3(chin, 0, 0),
            Back = stance.Back + new System.Numerics.Vector3(0, 12 * look, 0) };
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
        actor.Step(seconds, 0);
        blink -= seconds;
        if (blink < 0) blink = 2 + Random.Shared.NextSingle() * 4;
        body.Face.Lids = Math.Clamp(MathF.Abs(blink - 0.08f) / 0.08f, 0.05f, 1);
    }
}
