using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Those who have just come to a festival: they stand about in twos and threes between the road and the stalls.</summary>
static class FestivalGuests
{
    const float Seen = 240, Along = 50, Every = 4.4f, From = 8.4f, To = 11.8f;

    /// <param name="gate">Its z runs along the road.</param>
    public static void AddTo(SceneObject gate, WorldMap map)
    {
        Random dice = new(23);
        List<Sitter> all = [];
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (float z = -Along; z < Along; z += Every)
            {
                int count = dice.Next(4);
                Vector2 middle = new(side * float.Lerp(From, To, dice.NextSingle()), z + 1.2f * dice.NextSingle());
                float first = 360 * dice.NextSingle(), late = 9 * dice.NextSingle();
                for (int i = 0; i < count; i++)
                {
                    // Who is alone looks at what is sold; friends look at each other.
                    float turn = count == 1 ? side * 90 : first + i * 360f / count, now = late + 2 * i;
                    var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
                    var at = count == 1 ? middle : middle - 0.55f * new Vector2(sin, cos);
                    var foot = Vector3.Transform(new(at.X, 0, at.Y), gate.WorldPose.ToMatrix());
                    var who = FestivalCrowd.Somebody(dice);
                    all.Add(new(who, Cast.Other(who.Person.Colours, dice), _ => i < 2 && count > 1 ? Moves.Talk(now, now) : Moves.Idle(now, now),
                        new(at.X, map.OnGround(new(foot.X, foot.Z)).Y - gate.Position.Y, at.Y), turn) { Light = 1.6f });
                }
            }
        StillPeople.Show(gate.AddChild("Guests"), all, Seen);
    }
}
