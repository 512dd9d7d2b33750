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
    bool sits;
    float holds = 1;

    PersonMotion(SceneObject place)
    {
        (body, pace) = (place.Get<PersonBody>()!, new(place));
        regard = new(body);
        character = Moves.NextCharacter(body.Outfit);
        actor = new(body.Poser, Idle) { Carries = stance => Carrying.Hold(regard.Turn(stance), body.Outfit.Carried, holds) is var free && body.HoldsUmbrella ? Stance.Mix(free, Carrying.Under(free, true), body.Opened) : free };
    }

    public override void Set(string parameter, float value)
    {
        if (parameter != "IdleStart") return;
        body.Talks = false;
        actor.Play(Idle);
    }

    public override void Trigger(string name)
    {
        (body.Talks, sits) = (name == "Talking", TableMoves.All.TryGetValue(name, out var atTable));
        regard.KeepsSeat = sits;
        if (atTable is not null)
        {
            float leg = body.Poser.Bones.LegLength;
            holds = 0;
            actor.Play(time => atTable(time, character, leg), 0.01f);
        }
        else if (body.Talks) actor.Play(time => Moves.Talk(time, character));
        else if (name == "Refusing") actor.Play(time => Moves.Refuse(time, character));
        else if (name == "Bowing") actor.Play(time => Moves.Bow(time, character));
        else if (Dances.All.TryGetValue(name, out var dance)) actor.Play(time => dance.Move(time % dance.Seconds));
        else actor.Play(Idle);
    }

    Stance Idle(float time) => Moves.Idle(time, character);

    public override void Step(float seconds)
    {
        float speed = pace.Take(seconds);
        holds += ((sits ? 0 : body.Talks || speed > Hurries ? 0.1f : 1) - holds) * MathF.Min(1, seconds * 4);
        regard.Step(seconds, speed < 0.3f);
        actor.Step(seconds, speed);
        body.Face.Gaze = regard.Eyes;
        body.Face.Speaks = body.Talks ? Moves.Speaks(actor.Time, character) : 0;
        body.Blink(seconds);
    }
}
