using System.Numerics;

namespace Quarv.Content;

/// <summary>All who dance before a festival's stage, behind the first rows.</summary>
static class FestivalCrowd
{
    /// <summary>Metres before the stage where others have settled.</summary>
    public const float Deep = 34;

    /// <summary>So far they stand close.</summary>
    const float Last = 20;

    const float Apart = 1.02f, Wide = 23;

    static readonly string[] moves = ["victory", "waving", "bodyHiphop", "victory", "houseDancing", "lockingHiphop", "snakeHiphop"];
    static readonly PersonModel[] kinds =
    [
        PersonModel.Like("man_1", new() { Hair = Hair.Swept }), PersonModel.Like("woman_5", new() { Hair = Hair.Bob, Cut = Cut.Buttons }), PersonModel.Like("man_7", new() { Hair = Hair.Swept, Bottom = Bottom.Shorts }),
        PersonModel.Like("woman_3", new() { Hair = Hair.Bun, Top = Top.Tank }), PersonModel.Like("woman_1", new() { Hair = Hair.Long, Top = Top.Sweater }), PersonModel.Like("man_3", new() { Hair = Hair.Buzz, Top = Top.Hooded, Cut = Cut.Hood }),
    ];

    public static PersonModel Somebody(Random dice) => kinds[dice.Next(kinds.Length)];

    /// <summary>In several groups that jump each in its own time.</summary>
    public static IEnumerable<Sitter[]> Groups(int count)
    {
        Random dice = new(11);
        List<Sitter> all = [];
        for (float z = 5.2f; z < Last; z += Apart)
            for (float x = -Wide; x < Wide; x += Apart)
            {
                // The first rows are people who dance each in a way of his own.
                bool isTaken = MathF.Abs(x) < 15.5f && z < 9, isGap = Worn.At(new(x, z), 5, 3) < -0.75f + 0.5f * z / Last * z / Last;
                if (isTaken || isGap || dice.NextSingle() < 0.04f + MathF.Pow(MathF.Abs(x) / Wide, 4) + 0.12f * z / Last) continue;
                Vector3 place = new(x + 0.24f * dice.NextSingle(), 0, z + 0.24f * dice.NextSingle());
                string move = moves[dice.Next(moves.Length)];
                var (seconds, dance) = Dances.All[move];
                float late = seconds * dice.NextSingle();
                var who = kinds[dice.Next(kinds.Length)];
                float stage = 180 + MathF.Atan2(place.X, place.Z + 6) * 180 / MathF.PI;
                all.Add(new(who, Cast.Other(who.Person.Colours, dice), time => dance((time + late) % seconds), place, stage + 30 * (dice.NextSingle() - 0.5f))
                    { Shines = move == "waving" && dice.Next(3) > 0 });
            }
        return all.GroupBy(_ => dice.Next(count)).Select(some => some.ToArray());
    }
}
