using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>How people sit on rugs and loungers and at tables, alive in front and as still shapes behind; and whoever is out in the rain.</summary>
sealed class AtRest : PeopleStage
{
    public AtRest() : base(new(0, 2.2f, -7.4f), 12, 44) => Step("Look at them", robot =>
    {
        Roster.Dressed(robot);
        robot.Picture("all");
        LookFrom(robot, new(-1.6f, 1.1f, -3.6f), 8);
        robot.Picture("rugs");
        LookFrom(robot, new(2.6f, 1.5f, -4.2f), 6);
        robot.Picture("wet");
        LookFrom(robot, new(6.6f, 1.35f, -1.6f), 8);
    });

    protected override void Fill()
    {
        string[] who = ["man_1", "woman_5", "man_2", "woman_2"];
        for (int i = 0; i < RestMoves.OnRug.Length; i++)
            foreach (bool isStill in (bool[])[false, true])
            {
                var model = PersonModel.Like(who[i], new() { Hair = Hair.Swept });
                var move = RestMoves.OnRug[i];
                Sitter one = new(model, model.Person.Colours, time => move(time, 1.3f * i), default, 150 + 15 * i);
                SceneObject place = new("Guest") { Position = new(i * 1.1f - 4, 0, isStill ? 2.2f : 0) };
                if (isStill) StillPeople.Show(place, [one], 100);
                else Sit(place, one);
            }
        var sleeper = PersonModel.Like("man_7", new() { Top = Top.Tank, Bottom = Bottom.Shorts });
        float leg = sleeper.Bones.LegLength;
        new SceneObject("Sunshade") { Position = new(3.2f, 0, 0) }.Add(new Visible { Shape = PortThings.Sunshade.Parts[0].Shape });
        Sit(new("Sleeper") { Position = new(2.2f, 0, -0.24f) }, new(sleeper, sleeper.Person.Colours, time => RestMoves.Sunbathes(time, 1, leg), default, 0));
        Sit(new("Sleeper") { Position = new(4.2f, 0, -0.24f) }, new(sleeper, sleeper.Person.Colours, time => RestMoves.Sunbathes(time, 3, leg), default, 0));
        // Cup and burger at the mouth.
        string[] guests = ["guest_2", "guest_5", "guest_1"];
        for (int i = 0; i < guests.Length; i++)
        {
            PersonModel guest = new(Guests.All.First(person => person.Name == guests[i]));
            float long_ = guest.Bones.LegLength;
            bool eats = i == 1;
            Sit(new("Guest") { Position = new(6 + i * 0.75f, 0, 0.2f) }, new(guest, guest.Person.Colours, _ => eats ? TableMoves.Eat(1, 0, long_) : TableMoves.Lounge(1.5f, 0, long_), default, 150 + 50 * i), eats);
        }
        foreach (int i in (int[])[0, 1])
        {
            var walker = PersonModel.Like(i == 0 ? "woman_5" : "man_1", new() { Hair = Hair.Swept, Top = i == 0 ? Top.Coat : Top.Shirt, Carried = Carried.ShoulderBag });
            var owner = new Template("Walker", place => walker.Build(place, walker.Person.Colours)).Create(null, place => place.LocalPose = new(new(0.4f + i * 0.9f, 0, 1.2f), Euler.ToRotation(new(0, 200, 0)), Vector3.One));
            if (i == 1) Assets.Load<Template>("Blueprints/AIThings/dog_2")!.Create(null, dog => dog.Add(new AtHeel { Owner = owner }));
        }
        WetRoads.Rain = 1;
        foreach (string name in (string[])["man_1", "woman_1", "man_6"])
            Assets.Load<Template>("Blueprints/AIThings/" + name)!.Create(null, place => place.LocalPose = new(new(name[0] == 'w' ? 2.4f : name[^1] == '1' ? 1.3f : 3.5f, 0, 2.6f), Euler.ToRotation(new(0, 180, 0)), Vector3.One));
    }

    static void Sit(SceneObject place, Sitter one, bool eats = false) => new Template("Guest", person => one.Who.Build(person, one.Colours)).Create(place, person =>
    {
        person.LocalRotation = one.Turn;
        if (eats) person.AddChild("Burger").Add(new Bitten(person.Get<PersonBody>()!));
        person.Get<Animator>()!.Controller = new("rests", on => new Keeps(on.Get<PersonBody>()!, one));
    });

    sealed class Keeps(PersonBody body, Sitter one) : Animation
    {
        float time;

        public override void Step(float seconds) => body.Poser.Take(one.Does(time += seconds));
    }
}
