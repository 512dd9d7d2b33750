using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Slim and stout people with a hand on the hip, in what lies thin or thick there, from three sides.</summary>
sealed class HandsOnHips : PeopleStage
{
    static readonly (string Name, Top Top)[] people = [("man_1", Top.Jacket), ("woman_1", Top.Shirt), ("man_3", Top.Coat), ("woman_3", Top.Hooded), ("man_5", Top.Shirt), ("woman_5", Top.Tank), ("man_7", Top.Bomber)];

    public HandsOnHips() : base(new(0, 1.35f, -4.3f), 6, 46) => Step("Look at them", robot =>
    {
        robot.Picture("front");
        LookFrom(robot, new(14, 1.35f, -4.3f), 6);
        robot.Picture("left");
        LookFrom(robot, new(-14, 1.35f, -4.3f), 6);
    });

    protected override void Fill()
    {
        for (int side = -1; side < 2; side++)
            for (int i = 0; i < people.Length; i++)
            {
                var model = PersonModel.Like(people[i].Name, new() { Hair = Hair.Swept, Top = people[i].Top });
                new Template("Standing", place => model.Build(place, model.Person.Colours)).Create(null, place =>
                {
                    place.LocalPose = new(new(14 * side + i * 0.86f - 2.58f, 0, 0), Euler.ToRotation(new(0, 180 + 60 * side, 0)), Vector3.One);
                    var body = place.Get<PersonBody>()!;
                    place.Get<Animator>()!.Controller = new("stands", _ => new Stands(body));
                });
            }
    }

    sealed class Stands(PersonBody body) : Animation
    {
        public override void Step(float seconds) => body.Poser.Take(Moves.Idle(0, 1));
    }
}
