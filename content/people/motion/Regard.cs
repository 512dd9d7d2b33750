using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Whoever stands or sits with others looks at the one who talks, or else at the nearest of them. Who talks looks at all.</summary>
sealed class Regard(PersonBody body)
{
    const float Near = 2.4f, Aside = 110, Most = 85, Every = 0.7f;

    static readonly List<PersonBody> all = [];

    /// <summary>Everybody who is there now.</summary>
    public static IReadOnlyList<PersonBody> All => all;

    float wait = Every * Random.Shared.NextSingle(), share, turned;
    Vector2 gaze;

    /// <summary>Eyes go the rest of the way: degrees down and to the right, beyond that of the head.</summary>
    public Vector2 Eyes { get; private set; }

    /// <summary>Sits, so that only back and head turn.</summary>
    public bool KeepsSeat { get; set; }

    PersonBody? Other { get => field.Live(); set; }

    public static void Come(PersonBody body) => all.Add(body);

    public static void Go(PersonBody body) => all.Remove(body);

    public void Step(float seconds, bool isFree)
    {
        if ((wait -= seconds) < 0)
        {
            wait = Every;
            Other = all.Where(one => one != body && Away(one) < Near && MathF.Abs(Towards(one).Y) < Aside).MinBy(one => Away(one) - (one.Talks ? Near : 0));
        }
        bool looks = isFree && Other is not null;
        if (looks)
        {
            var wanted = Towards(Other!) * (body.Talks ? 0.4f : 1);
            wanted = new(Math.Clamp(wanted.X, -25, 30), Math.Clamp(wanted.Y, -Most, Most));
            Eyes = Towards(Other!) - wanted;
            gaze = share < 0.05f ? wanted : Vector2.Lerp(gaze, wanted, MathF.Min(1, seconds * 4));
        }
        else Eyes = default;
        // Eyes and head go first, the body comes after them.
        turned += ((looks ? gaze.Y : 0) - turned) * MathF.Min(1, seconds * 2);
        share += ((looks ? 1 : 0) - share) * MathF.Min(1, seconds * 3);
    }

    /// <summary>Feet and hips turn to the other, then the chest, and the head only the rest of the way. Nods and the like stay his own.</summary>
    public Stance Turn(Stance stance)
    {
        if (share < 0.01f && MathF.Abs(turned) < 0.1f) return stance;
        float body = KeepsSeat ? 0 : Distances.Step(-0.20f, -0.08f, stance.Hips.Y) * 0.55f * turned, back = 0.22f * turned;
        float own = 0.6f * share * stance.Back.Y, aside = Math.Clamp(gaze.Y - body - back - 0.5f * stance.HipsTurn.Y, -42, 42);
        return stance.Facing(body) with
        {
            Back = stance.Back + new Vector3(0, back - own, 0),
            Head = stance.Head + share * new Vector3(0.8f * gaze.X, aside - 0.75f * stance.Head.Y, 0),
        };
    }

    float Away(PersonBody one) => Vector3.Distance(one.Object.Position, body.Object.Position);

    /// <summary>Degrees down and to the right, from eyes to eyes.</summary>
    Vector2 Towards(PersonBody one)
    {
        var there = body.Object.WorldPose.Inward(one.Object.WorldPose);
        var to = there.Position + Vector3.Transform(one.Poser.Pose.Places[PersonSkeleton.Head], there.Rotation) - body.Poser.Pose.Places[PersonSkeleton.Head];
        return new Vector2(-MathF.Atan2(to.Y, new Vector2(to.X, to.Z).Length()), MathF.Atan2(to.X, to.Z)) * (180 / MathF.PI);
    }
}
