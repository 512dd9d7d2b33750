using System.Numerics;
using Quarv.Engine;
using static System.MathF;

namespace Quarv.Content;

/// <summary>What people do on a chair before a table.</summary>
public static class TableMoves
{
    /// <summary>Of a seat, in metres.</summary>
    const float Cushion = 0.49f;

    static readonly Vector3 aside = new(0.9f, -0.7f, -0.3f), low = new(0.5f, -1, -0.3f);

    /// <summary>By the words that a room asks for them with. Each takes a time, a character and the length of a leg.</summary>
    public static readonly Dictionary<string, Func<float, float, float, Stance>> All =
        new() { ["Drinking"] = Drink, ["Lounging"] = Lounge, ["Chatting"] = Chat, ["Eating"] = Eat, ["Perching"] = Perch };

    /// <summary>Looks round with a hand round the cup. It stays on the table: in the air it would seem to float wherever it hides the hand.</summary>
    public static Stance Drink(float time, float character, float leg)
    {
        float breath = Sin(time * 1.6f + character), looks = Sin(time * 0.4f + character * 2);
        return Seated(leg) with
        {
            Back = new(7 + 0.2f * breath, looks, 0), Head = new(4 + breath, 21 * looks, 3 * looks),
            Right = new(new(-0.10f, -0.375f, 0.76f), low, 0) { Level = 1 },
        };
    }

    /// <summary>Now and then lifts the cup to the mouth.</summary>
    static Stance Sip(float time, float character, float leg)
    {
        float round = (time + character) % 8, lifts = Distances.Step(0, 0.9f, round) * (1 - Distances.Step(2.2f, 3.1f, round));
        float breath = Sin(time * 1.6f + character), looks = Sin(time * 0.4f + character * 2) * (1 - lifts);
        return Seated(leg) with
        {
            Back = new(7 + breath - 5 * lifts, 4 * looks, 0), Head = new(4 - 12 * lifts, 18 * looks, 3 * looks),
            Right = HandPlace.Mix(new(new(-0.02f, -0.42f, 0.62f), low, 0) { Level = 1 }, new(new(-0.24f, 0.10f, 0.52f), low, 0) { Level = 1, On = RestsOn.Drink, Rests = 1 }, lifts),
        };
    }

    /// <summary>Without a table: the free hand lies on the thigh.</summary>
    public static Stance Lounge(float time, float character, float leg)
    {
        var drinks = Sip(time, character, leg);
        return drinks with { HipsTurn = new(-12, 0, 0), Left = new(new(-0.02f, -0.73f, 0.46f), aside, 0.15f, new(0, -70, 0)), RightFoot = drinks.RightFoot with { At = new(0.08f, 0, 0.56f) } };
    }

    /// <summary>Tells the other something with the free hand.</summary>
    public static Stance Chat(float time, float character, float leg)
    {
        float beat = Sin(time * 2.7f + character), slow = Sin(time * 1.1f + character);
        return Drink(time * 0.7f, character + 4, leg) with
        {
            Left = Moves.Open(new(0.10f + 0.08f * slow, -0.30f + 0.09f * beat, 0.62f), 0.2f + 0.2f * slow, 0.3f + 0.2f * beat),
        };
    }

    /// <summary>Holds it in both hands, bites, and chews for a while.</summary>
    public static Stance Eat(float time, float character, float leg)
    {
        float round = (time + character * 1.7f) % 6, lifts = Distances.Step(0, 0.7f, round) * (1 - Distances.Step(1.5f, 2.2f, round)), chews = (1 - lifts) * Sin(time * 8);
        var hand = HandPlace.Mix(new(new(-0.16f, -0.34f, 0.56f), low, 0.35f) { Level = 1 }, new(new(-0.16f, 0, 0.50f), low, 0.35f) { Level = 1, On = RestsOn.Bite, Rests = 1 }, lifts);
        return Seated(leg) with { Back = new(9 + 4 * lifts, 0, 0), Head = new(6 + 4 * lifts + 0.8f * chews, 10 * Sin(time * 0.5f + character) * (1 - lifts), 0), Left = hand, Right = hand };
    }

    /// <summary>On a high stool, with the arms on the counter.</summary>
    public static Stance Perch(float time, float character, float leg)
    {
        const float high = 0.80f;
        FootPlace foot = new(new(0.03f, 0.27f / leg, 0.24f / leg), 12, 14);
        float looks = Sin(time * 0.35f + character * 2);
        return Sip(time, character, leg) with
        {
            Hips = OnFootMoves.Seated(high / leg).Hips, HipsTurn = new(4, 0, 0), Back = new(12, 5 * looks, 0), LeftFoot = foot, RightFoot = foot with { At = foot.At + new Vector3(0.02f, 0, 0.05f) },
        };
    }

    static Stance Seated(float leg)
    {
        var seat = OnFootMoves.Seated(Cushion / leg);
        FootPlace foot = new(new(0.03f, 0, 0.46f), 0, 8);
        return seat with { HipsTurn = new(-3, 0, 0), Left = new(new(-0.06f, -0.50f, 0.66f), aside, 0.4f), LeftFoot = foot,
            RightFoot = foot with { At = new(0.05f, 0, 0.40f) } };
    }
}
