using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Every hat from before and from the side, on short hair and on long.</summary>
sealed class Hats : PeopleStage
{
    static readonly (Hat Hat, string Name, Hair Hair)[] worn =
    [
        (Hat.Sun, "man_6", Hair.Short), (Hat.Sun, "woman_5", Hair.Long), (Hat.Sun, "woman_2", Hair.Curls), (Hat.Rider, "man_1", Hair.Long),
        (Hat.Bucket, "man_7", Hair.Short), (Hat.Cap, "man_2", Hair.Short), (Hat.Beanie, "woman_1", Hair.Waves),
    ];

    public Hats() : base(new(0, 1.62f, -6f), 0, 20) => Step("Look at them", robot =>
    {
        Roster.Dressed(robot);
        robot.Picture("all");
        // The fine forms are only begun when somebody looks.
        Roster.Dressed(robot);
    });

    protected override void Fill()
    {
        for (int i = 0; i < 2 * worn.Length; i++)
        {
            var (hat, name, hair) = worn[i % worn.Length];
            bool turned = i >= worn.Length;
            var model = PersonModel.Like(name, new() { Hat = hat, Hair = hair });
            new Template("Hat", place => model.Build(place, model.Person.Colours)).Create(null, place => place.LocalPose = new(
                new(i % worn.Length * 0.53f - 1.59f, (turned ? 1.42f : 1.94f) - model.Person.Shape.Height + 0.1f, turned ? -0.6f : 0), Euler.ToRotation(new(0, turned ? 100 : 190, 0)), Vector3.One));
        }
    }
}
