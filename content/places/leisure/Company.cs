using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A few who share a rug, a table or a sunshade: alive near by, and one still shape from afar.</summary>
sealed class Company(Sitter[] people, float seen) : Component
{
    /// <summary>Metres from the eye up to which they are alive.</summary>
    const float Alive = 22;

    /// <summary>Metres that a car may push somebody before all are on their feet.</summary>
    const float Startled = 0.25f;

    static readonly List<Company> all = [];

    /// <summary>Everybody who sits or bathes somewhere near.</summary>
    public static IEnumerable<(Sitter One, Vector3 Place)> Seated => all.SelectMany(company => company.Here);

    IEnumerable<(Sitter, Vector3)> Here => people.Select(one => (one, PlaceOf(one)));

    Visible? afar { get => field.Live(); set; }
    SceneObject? near { get => field.Live(); set; }
    bool stands;

    Vector3 PlaceOf(Sitter one) => Object.Position + Vector3.Transform(one.Place, Object.Rotation);

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);

    protected override void OnStarted()
    {
        for (int i = 0; i < people.Length; i++)
            if (people[i] is { Draw: { } draw } one) people[i] = one with { Colours = NobodysDouble.LeastAlike(one, PlaceOf(one), one.Who.Person.Outfit, draw) };
        afar = StillPeople.Show(Object, people, seen);
    }

    /// <summary>Whether the player is so close that they may be seen well.</summary>
    public bool IsClose
    {
        set
        {
            if (value == near is not null || value && afar?.Shape is null) return;
            if (value) Wake();
            else
            {
                near?.Destroy();
                (near, afar!.From, afar.Shadow) = (null, 0, afar.Shape);
            }
        }
    }

    void Wake()
    {
        near = Object.AddChild("People");
        foreach (var one in people)
            new Template("Guest", place => one.Who.Build(place, one.Colours)).Create(near, place =>
            {
                (place.LocalPosition, place.LocalRotation) = (one.Place, one.Turn);
                place.Get<Animator>()!.Controller = new("keeps his place", person => new Stays(person, this, one));
                foreach (var form in place.All<Visible>()) form.Enabled &= form.From < Alive;
            });
        (afar!.From, afar.Shadow) = (Alive, null);
    }

    /// <summary>Breathes and looks round, or gets up when a car has come too near.</summary>
    sealed class Stays : Animation
    {
        readonly SceneObject place;
        readonly Company company;
        readonly Actor actor;
        readonly PersonBody body;
        readonly Vector3 home;
        readonly Regard regard;
        bool stands;

        public Stays(SceneObject place, Company company, Sitter one)
        {
            (this.place, this.company, home, body) = (place, company, one.Place, place.Get<PersonBody>()!);
            regard = new(body);
            actor = new(body.Poser, one.Does) { Carries = regard.Turn };
        }

        public override void Step(float seconds)
        {
            if (!company.stands && Vector3.Distance(place.LocalPosition with { Y = 0 }, home with { Y = 0 }) > Startled) company.stands = true;
            if (company.stands && !stands)
            {
                stands = true;
                actor.Play(time => Moves.Idle(time, home.X * 7), 0.35f);
                place.LocalPosition = place.LocalPosition with { Y = 0 };
            }
            // They have come for the sea or the music, too.
            regard.Step(seconds, MathF.Sin((float)(Clock.Time % 1000) * 0.4f + home.X * 5) > -0.1f);
            actor.Step(seconds, 0);
            body.Blink(seconds);
        }
    }
}
