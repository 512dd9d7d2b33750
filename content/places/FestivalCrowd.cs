using System.Numerics;
using Quarv.Engine;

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
        Of("man_1", new() { Hair = Hair.Swept }), Of("woman_5", new() { Hair = Hair.Bob, Cut = Cut.Buttons }), Of("man_7", new() { Hair = Hair.Swept, Bottom = Bottom.Shorts }),
        Of("woman_3", new() { Hair = Hair.Bun, Top = Top.Tank }), Of("woman_1", new() { Hair = Hair.Long, Top = Top.Sweater }), Of("man_3", new() { Hair = Hair.Buzz, Top = Top.Hooded, Cut = Cut.Hood }),
    ];

    static PersonModel Of(string like, Outfit outfit) => new(Cast.All.First(person => person.Name == like) with { Outfit = outfit });

    /// <summary>In several groups that jump each in its own time. Friends stand together, with gaps between them.</summary>
    public static IEnumerable<Sitter[]> Groups(int count)
    {
        Random dice = new(11);
        List<Sitter> all = [];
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
                all.Add(new(who, Cast.Other(who.Person.Colours, dice), time => dance((time + late) % seconds), place, stage + 30 * (dice.NextSingle() - 0.5f))
                    { Shines = move == "waving" && dice.Next(3) > 0 });
            }
        return all.GroupBy(_ => dice.Next(count)).Select(group => group.ToArray());
    }
}
