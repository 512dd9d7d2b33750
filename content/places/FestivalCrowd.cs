using System.Numerics;

namespace Quarv.Content;

/// <summary>All who dance before a festival's stage, behind the first rows.</summary>
static class FestivalCrowd
{
    /// <summary>Metres before the stage up to which they stand close.</summary>
    public const float Deep = 34;

    const float Apart = 1.2f, Wide = 27;

    static readonly string[] moves = ["victory", "waving", "bodyHiphop", "victory", "houseDancing", "lockingHiphop", "snakeHiphop"];
    static readonly PersonModel[] kinds =
    [
        PersonModel.Like("man_1", new() { Hair = Hair.Swept }), PersonModel.Like("woman_5", new() { Hair = Hair.Bob, Cut = Cut.Buttons }), PersonModel.Like("man_7", new() { Hair = Hair.Swept, Bottom = Bottom.Shorts }),
        PersonModel.Like("woman_3", new() { Hair = Hair.Bun, Top = Top.Tank }), PersonModel.Like("woman_1", new() { Hair = Hair.Long, Top = Top.Sweater }), PersonModel.Like("man_3", new() { Hair = Hair.Buzz, Top = Top.Hooded, Cut = Cut.Hood }),
    ];

    public static PersonModel Somebody(Random dice) => kinds[dice.Next(kinds.Length)];

    /// <summary>In several groups that jump each in its own time. Friends stand together, with gaps between them.</summary>
    public static IEnumerable<Sitter[]> Groups(int count)
    {
        Random dice = new(11);
        List<Sitter> all = [];
        List<int> group = [];
        for (float z = 5.2f; z < Deep; z += Apart)
            for (float x = -Wide; x < Wide; x += Apart)
            {
                // The first rows are people who dance each in a way of his own.
                bool isTaken = MathF.Abs(x) < 15.5f && z < 9, isGap = Worn.At(new(x, z), 5, 3) < -0.22f + 0.5f * (z / Deep - 0.6f);
                if (isTaken || isGap || dice.NextSingle() < 0.08f + MathF.Abs(x) / 80 + 0.3f * z / Deep * z / Deep) continue;
                Vector3 place = new(x + 0.6f * dice.NextSingle(), 0, z + 0.6f * dice.NextSingle());
                string move = moves[dice.Next(moves.Length)];
                var (seconds, dance) = Dances.All[move];
                float late = seconds * dice.NextSingle();
                var who = kinds[dice.Next(kinds.Length)];
                float stage = 180 + MathF.Atan2(place.X, place.Z + 6) * 180 / MathF.PI;
                // Some sit on the shoulders of others.
                if (z > 9 && dice.Next(16) == 0)
                {
                    var rider = kinds[dice.Next(kinds.Length)];
                    all.Add(new(who, Cast.Other(who.Person.Colours, dice), Bears, place, stage));
                    all.Add(new(rider, Cast.Other(rider.Person.Colours, dice), Rides, place with { Y = who.Body.Shoulder + 0.13f - rider.Body.Hip }, stage));
                    continue;
                }
                all.Add(new(who, Cast.Other(who.Person.Colours, dice), time => dance((time + late) % seconds), place, stage + 30 * (dice.NextSingle() - 0.5f))
                    { Shines = move == "waving" && dice.Next(3) > 0 });
            }
        // Whoever is borne jumps with him.
        for (int i = 0; i < all.Count; i++) group.Add(i > 0 && all[i].Place.Y > 0 ? group[i - 1] : dice.Next(count));
        return all.Select((one, i) => (one, i)).GroupBy(pair => group[pair.i], pair => pair.one).Select(some => some.ToArray());
    }

    static Stance Rides(float time)
    {
        HandPlace up = new(new(0.24f, 0.88f, 0.08f), new(1, 0.1f, -0.2f), 0.1f);
        FootPlace hangs = new(new(0.02f, 0.48f, 0.36f), 30, 6);
        return new() { Back = new(-4, 0, 0), Left = up, Right = up with { At = new(0.36f, 0.80f, 0.16f) }, LeftFoot = hangs, RightFoot = hangs };
    }

    /// <summary>With a hand on each shin.</summary>
    static Stance Bears(float time)
    {
        HandPlace holds = new(new(-0.10f, -0.26f, 0.36f), new(0.6f, -1, -0.2f), 0.5f);
        return Moves.Idle(time) with { Left = holds, Right = holds, Head = new(4, 0, 0) };
    }
}
