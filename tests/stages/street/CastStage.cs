using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Everybody who is met in the streets, in a row; the animals before them.</summary>
sealed class StreetCast : PeopleStage
{
    static readonly string[] people = [.. Enumerable.Range(1, 7).Select(i => $"man_{i}"), .. Enumerable.Range(1, 5).Select(i => $"woman_{i}")],
        animals = [.. Enumerable.Range(1, 7).Select(i => $"dog_{i}"), "cat_1", "cat_2", "sheep_1", "cow_1"];

    public StreetCast() : base(new(0, 1.7f, -8.2f), 5, 34)
    {
        Step("Wait until they are dressed", robot => robot.Wait(0.5f));
        Step("Closer", robot =>
        {
            robot.Picture("all");
            LookFrom(robot, new(-2.2f, 1.5f, -2.6f), 0);
        });
    }

    protected override void Fill()
    {
        for (int i = 0; i < people.Length; i++) Put(people[i], new(i * 0.72f - 3.96f, 0, 0.6f * (i % 2)), i % 4 == 1 ? "Talking" : "Idle");
        for (int i = 0; i < animals.Length; i++)
            Put(animals[i], new(i * 0.85f - 4f + (i == 10 ? 0.6f : 0), 0, i == 10 ? 3 : -1.7f + 0.3f * (i % 2)));
    }

    static void Put(string name, Vector3 at, string? move = null) => Assets.Load<Template>("Blueprints/AIThings/" + name)!.Create(null, place =>
    {
        place.LocalPose = new(at, Euler.ToRotation(new(0, 180 + at.X * 4, 0)), Vector3.One);
        if (move is not null) place.Get<Animator>()!.SetTrigger(move);
    });
}

/// <summary>Three rows of passers-by, as they come: hardly two may look alike.</summary>
sealed class StreetClothing : PeopleStage
{
    static readonly string[] people = ["man_1", "woman_1", "man_2", "woman_2", "man_6", "woman_5", "man_7", "woman_3", "man_4"];

    public StreetClothing() : base(new(0, 2.2f, -7.4f), 10, 40)
    {
        Step("Look at them", robot => robot.Picture("all"));
        Step("Closer", robot => LookFrom(robot, new(-1.6f, 1.45f, -3.4f), 6));
    }

    protected override void Fill()
    {
        for (int i = 0; i < 3 * people.Length; i++)
            Assets.Load<Template>("Blueprints/AIThings/" + people[i % people.Length])!.Create(null, place => place.LocalPose = new(
                new(i % people.Length * 0.95f - 3.8f + i / people.Length * 0.3f, 0, i / people.Length * 1.7f - 1), Euler.ToRotation(new(0, 165 + i * 37 % 40, 0)), Vector3.One));
    }
}

/// <summary>Umbrellas over tall and short people, from all sides, and from afar by night.</summary>
sealed class StreetUmbrellas : PeopleStage
{
    static readonly string[] people = ["man_1", "woman_1", "man_2", "woman_2", "man_6", "woman_5", "man_7", "woman_3"];
    static readonly float[] turns = [150, 240, 60, 180, 0, 120, 300, 215];

    public StreetUmbrellas() : base(new(0, 1.7f, -7.4f), 2, 44)
    {
        Step("Look at them", robot => robot.Picture("all"));
        Step("Closer", robot =>
        {
            LookFrom(robot, new(0, 1.6f, -3.6f), 1);
            robot.Picture("near");
            WorldPicture.Look = Look.Night;
            LookFrom(robot, new(0, 2.4f, -24), 1);
        });
    }

    protected override void Fill()
    {
        WetRoads.Rain = 1;
        for (int i = 0; i < people.Length; i++)
            Assets.Load<Template>("Blueprints/AIThings/" + people[i])!.Create(null, place => place.LocalPose = new(
                new(i * 1.35f - 4.7f, 0, 0), Euler.ToRotation(new(0, turns[i], 0)), Vector3.One));
    }
}

/// <summary>Every moment of a step from the side, in trousers, a skirt and a coat, and under an umbrella.</summary>
sealed class StreetSteps : PeopleStage
{
    const int Moments = 8;

    static readonly (string Name, Outfit Outfit)[] rows =
    [
        ("man_1", new() { Hair = Hair.Swept, Top = Top.Sweater }), ("woman_5", new() { Hair = Hair.Bob, Top = Top.Jacket, Bottom = Bottom.Skirt, Shoes = Shoes.Boots }),
        ("woman_1", new() { Hair = Hair.Waves, Top = Top.Coat, Shoes = Shoes.Boots }),
        ("woman_2", new() { Hair = Hair.Curls, Top = Top.Tank, Bottom = Bottom.LongSkirt }),
    ];

    public StreetSteps() : base(new(0, 1.15f, -5.3f), 1, 46) => Step("Look at each row", robot =>
    {
        for (int row = 0; row < rows.Length; row++)
        {
            LookFrom(robot, new(17 * row - 25.5f, 1.15f, -5.3f), 1);
            if (row < rows.Length - 1) robot.Picture(rows[row].Name);
        }
    });

    protected override void Fill()
    {
        for (int row = 0; row < rows.Length; row++)
            for (int i = 0; i < Moments; i++)
            {
                var model = PersonModel.Like(rows[row].Name, rows[row].Outfit);
                float phase = (float)i / Moments;
                bool isWet = row == 0 && i % 3 == 0;
                new Template("Walker", place => model.Build(place, model.Person.Colours)).Create(null, place =>
                {
                    place.LocalPose = new(new(17 * row - 25.5f + i * 0.98f - 3.45f, 0, 0), Euler.ToRotation(new(0, i % 3 == 2 ? 125 : 90, 0)), Vector3.One);
                    var body = place.Get<PersonBody>()!;
                    place.Get<Animator>()!.Controller = new("steps", _ => new Keeps(body, isWet, phase));
                    if (isWet) Umbrella.AddTo(place, body);
                });
            }
    }

    sealed class Keeps(PersonBody body, bool isWet, float phase) : Animation
    {
        public override void Step(float seconds) => body.Poser.Take(Carrying.Under(Gait.At(2 / body.Poser.Bones.LegLength).Pose(phase), isWet));
    }
}

/// <summary>Animals of the street and of farms from near by, by day and at dusk.</summary>
sealed class Animals : Stage
{
    static readonly string[][] rows = [["dog_1", "dog_2", "dog_3", "dog_6", "cat_1", "cat_2"], ["horse_1", "cow_1"], ["cow_2", "sheep_1", "goat_1", "pig_1"]];

    /// <summary>Dogs need more room than cats.</summary>
    static readonly float[] firstRow = [-2.05f, -1.05f, -0.12f, 0.68f, 1.52f, 2.12f];

    SceneObject eye = null!;

    public Animals() => Step("Look at each row", robot =>
    {
        robot.Wait(0.5f);
        for (int i = 0; i < rows.Length; i++)
        {
            eye.LocalPose = i == 0 ? new(new(0, 1.0f, -3.9f), Euler.ToRotation(new(9, 0, 0)), Vector3.One)
                : new(new(i * 40, 1.5f, -5.2f), Euler.ToRotation(new(6, 0, 0)), Vector3.One);
            // The fine forms are only begun when somebody looks: the first picture is taken anew.
            foreach (var (name, look) in ((string, Look)[])[("day", Look.Day), ("dusk", Look.Dusk), ("day", Look.Day)])
            {
                WorldPicture.Look = look;
                Roster.Dressed(robot);
                robot.Picture($"{name}-{i}");
            }
        }
    });

    public override void Open()
    {
        WorldPicture.Look = Look.Day;
        eye = new("Eye");
        eye.Add(new Camera { Fov = 40 });
        var grass = new Finishes();
        grass.Set(0, new(0.075f, 0.11f, 0.03f));
        new SceneObject("Floor").Add(new Visible { Shape = Solids.Box(new(40, -0.1f, 0), new(200, 0.2f, 80), 0.01f).ToShape(), Finishes = grass });
        for (int row = 0; row < rows.Length; row++)
            for (int i = 0; i < rows[row].Length; i++)
            {
                float along = row == 0 ? firstRow[i] : row * 40 + (i - (rows[row].Length - 1) / 2f) * (row == 1 ? 3.0f : 1.45f);
                Assets.Load<Template>("Blueprints/AIThings/" + rows[row][i])!.Create(null, place => place.LocalPose = new(
                    new(along, 0, 0), Euler.ToRotation(new(0, 180 + (i % 2 == 0 ? -55 : 50), 0)), Vector3.One));
            }
    }
}

/// <summary>Every dog and cat on its way, seen from the side, from ahead and from behind.</summary>
sealed class AnimalSteps : PeopleStage
{
    static readonly string[] names = [.. Enumerable.Range(1, 7).Select(i => $"dog_{i}"), "cat_1", "cat_2"];
    static readonly float[] turns = [90, 160, 20];

    public AnimalSteps() : base(new(0, 0.9f, -4.6f), 7, 40) => Step("Look at each row", robot =>
    {
        for (int row = 0; row < turns.Length; row++)
        {
            LookFrom(robot, new(20 * row - 20, 0.9f, -4.6f), 7);
            Roster.Dressed(robot);
            if (row < turns.Length - 1) robot.Picture($"turned-{turns[row]}");
        }
    });

    protected override void Fill()
    {
        for (int row = 0; row < turns.Length; row++)
            for (int i = 0; i < names.Length; i++)
            {
                var way = Euler.ToRotation(new(0, turns[row], 0));
                Vector3 middle = new(20 * row - 20 + (i % 5 - 2 + i / 5 * 0.5f) * 1.05f, 0, i / 5 * 1.3f);
                Assets.Load<Template>("Blueprints/AIThings/" + names[i])!.Create(null, place =>
                {
                    place.LocalPose = new(middle, way, Vector3.One);
                    place.Add(new OnTheSpot());
                });
            }
    }

    /// <summary>Goes a little ahead, and then again from where it began.</summary>
    sealed class OnTheSpot : Component
    {
        const float Pace = 0.75f, Long = 0.5f;

        Vector3 start;
        float gone;

        protected override void OnStarted() => start = Object.Position;

        protected override void OnStep()
        {
            gone += Pace * Clock.Step;
            Object.Position = start + Vector3.Transform(Vector3.UnitZ, Object.WorldPose.Rotation) * (gone % Long);
        }
    }
}
