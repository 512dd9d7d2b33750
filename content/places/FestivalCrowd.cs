using System.Numerics;

namespace Quarv.Content;

/// <summary>All who dance before a festival's stage, behind the first rows.</summary>
static class FestivalCrowd
{
    /// <summary>Metres before the stage where others have settled.</summary>
    public const float Deep = 34;

    /// <summary>So far they stand close.</summary>
    const float Last = 17;

    /// <summary>Behind these rows nobody raises his arms: he sees enough.</summary>
    const float Wild = 9;

    const float Apart = 0.74f, Wide = 17;

    /// <summary>Against the light of the stage they are dark.</summary>
    const float Dark = 0.42f;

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
                bool isTaken = MathF.Abs(x) < FestivalBand.FansWide && z < 7;
                if (isTaken || dice.NextSingle() < 0.03f + MathF.Pow(MathF.Abs(x) / Wide, 5) + 0.75f * MathF.Pow(z / Last, 5)) continue;
                Vector3 place = new(x + 0.2f * dice.NextSingle(), 0, z + 0.2f * dice.NextSingle());
                string move = moves[dice.Next(moves.Length)];
                var (seconds, dance) = Dances.All[move];
                float late = seconds * dice.NextSingle();
                var who = kinds[dice.Next(kinds.Length)];
                float stage = 180 + MathF.Atan2(place.X, place.Z + 6) * 180 / MathF.PI;
                bool isWild = z < Wild;
                all.Add(new(who, Cast.Other(who.Person.Colours, dice), time => isWild ? dance((time + late) % seconds) : Moves.Idle(time + late), place, stage + 30 * (dice.NextSingle() - 0.5f))
                    { Shines = isWild && move == "waving" && dice.Next(3) > 0, Light = Dark });
            }
        return all.GroupBy(_ => dice.Next(count)).Select(some => some.ToArray());
    }
}
