using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Steps as fast as its object moves on, blinks, and talks or idles when told.</summary>
sealed class PersonMotion : Animation
{
    public static readonly AnimatorController Walking = new("walking", place => new PersonMotion(place));

    const float Hurries = 2.3f;

    readonly PersonBody body;
    readonly Actor actor;
    readonly GroundSpeed pace;
    readonly Regard regard;
    readonly float character;
    bool talks, sits;
    float holds = 1, blink = Random.Shared.NextSingle() * 4;

    PersonMotion(SceneObject place)
    {
        (body, pace) = (place.Get<PersonBody>()!, new(place));
        regard = new(body);
        character = Moves.NextCharacter(body.Ways);
        actor = new(body.Poser, Idle) { Carries = stance => Carrying.Under(Carrying.Hold(regard.Turn(stance), body.Carried, holds), body.HoldsUmbrella) };
    }

    public override void Set(string parameter, float value)
    {
        if (parameter != "IdleStart") return;
        body.Talks = talks = false;
        actor.Play(Idle);
    }

    public override void Trigger(string name)
    {
        (talks, sits) = (name == "Talking", TableMoves.All.TryGetValue(name, out var atTable));
        body.Talks = talks;
        if (atTable is not null)
        {
            float leg = body.Poser.Bones.LegLength;
            holds = 0;
            actor.Play(time => atTable(time, character, leg), 0.01f);
        }
        else if (talks) actor.Play(time => Moves.Talk(time, character));
        else if (name == "Refusing") actor.Play(time => Moves.Refuse(time, character));
        else if (name == "Bowing") actor.Play(time => Moves.Bow(time, character));
        else if (Dances.All.TryGetValue(name, out var dance)) actor.Play(time => dance.Move(time % dance.Seconds));
        else actor.Play(Idle);
    }

    Stance Idle(float time) => Moves.Idle(time, character);

    public override void Step(float seconds)
    {
        float speed = pace.Take(seconds);
        holds += ((sits ? 0 : talks || speed > Hurries ? 0.1f : 1) - holds) * MathF.Min(1, seconds * 4);
        regard.Step(seconds, speed < 0.3f);
        actor.Step(seconds, speed);
        blink -= seconds;
        if (blink < 0) blink = 2 + Random.Shared.NextSingle() * 4;
        // Lids close and open within a sixth of a second.
        body.Face.Lids = Math.Clamp(MathF.Abs(blink - 0.08f) / 0.08f, 0.05f, 1);
    }
}
