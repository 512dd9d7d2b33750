using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Every head of hair from an arm's length, from before and from the side.</summary>
sealed class Heads : PeopleStage
{
    static readonly int[] people = [5, 12, 9, 8, 7, 4, 0, 10, 11, 14, 1, 15];

    public Heads() : base(new(0, 1.6f, -4), 0, 19) => Step("Look at them", robot =>
    {
        Roster.Dressed(robot);
        robot.Picture("all");
        // The fine forms are only begun when somebody looks.
        Roster.Dressed(robot);
    });

    protected override void Fill()
    {
        for (int i = 0; i < people.Length; i++)
        {
            var person = CharacterCast.All[people[i]].Person;
            PersonModel model = new(person with { Outfit = person.Outfit with { Hat = Hat.None } }) { Varies = false, Walks = false, Close = true };
            new Template("Head", model.Build).Create(null, place =>
                place.LocalPose = new(new(i % 6 * 0.40f - 1f, (i < 6 ? 1.78f : 1.40f) - person.Shape.Height + 0.1f, i < 6 ? 0 : -0.6f), Euler.ToRotation(new(0, 180 + (i % 2 == 0 ? 15 : -35), 0)), Vector3.One));
        }
    }
}
