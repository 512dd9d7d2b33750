using System.Numerics;
using Quarv.Engine;
using Quarv.Objects;

namespace Quarv.Content;

/// <summary>A chest that shakes, loses its lock, springs open, and throws out some of what lies in it.</summary>
sealed class Chest : Component
{
    /// <summary>Seconds after the touch: until it stops shaking, the lid jumps, and the gift can be read.</summary>
    public const float Gives = 0.95f, Springs = 1.05f, Length = 2.7f;

    const int Coins = 26;
    const float LidOpen = -112, Gravity = 7.5f;

    struct Flying { public SceneObject Coin; public Vector3 Speed, Spin; public Vector3 Turn; public bool Lies; }

    readonly SceneObject body, lid;
    readonly Light inner = new() { Reach = 3.2f, Power = 0, Angle = 150 };
    readonly Particles glitter = new() { Look = ParticleLook.Spark, Emitting = false, Life = 1.1f, Speed = 2.2f, Spread = 32, SizeFrom = 0.035f, SizeTo = 0.012f, Gravity = 0.35f, Box = new(0.35f, 0.2f, 0.05f) };
    readonly List<Flying> flying = [];
    readonly List<(Visible Piece, ChestForms.Form Form)> coming = [];
    readonly ChestForms.Form coin;
    readonly int layer;
    float lidAngle, lidSpeed;
    bool thrown;

    public Chest(SceneObject place, bool isFree, string layer)
    {
        this.layer = Layers.Number(layer);
        coin = isFree ? ChestForms.GoldCoin : ChestForms.SilverCoin;
        body = place.AddChild("Body");
        Put(body, isFree ? ChestForms.FreeBody : ChestForms.FilmBody);
        lid = body.AddChild("Lid", new(0, ChestForms.High, ChestForms.Deep / 2));
        Put(lid, isFree ? ChestForms.FreeLid : ChestForms.FilmLid);
        if (isFree)
        {
            Padlock = body.AddChild("Lock", LockPlace);
            Put(Padlock, ChestForms.Padlock);
        }
        var lamp = body.AddChild("Lamp", new(0, 0.2f, 0));
        (lamp.LocalRotation, lamp.Layer) = (Euler.ToRotation(new(-90, 0, 0)), this.layer);
        lamp.Add(inner);
        var source = body.AddChild("Glitter", new(0, 0.32f, 0));
        (source.LocalRotation, source.Layer) = (Euler.ToRotation(new(-90, 0, 0)), this.layer);
        source.Add(glitter);
        place.Add(new Blot { Wide = ChestForms.Wide * 0.58f, Front = ChestForms.Deep * 0.66f, Back = -ChestForms.Deep * 0.66f, Dark = 0.95f });
        place.Add(this);
    }

    SceneObject? Padlock { get => field.Live(); init; }

    static Vector3 LockPlace => new(0, ChestForms.High + 0.02f, -ChestForms.Deep / 2 - 0.055f);

    /// <summary>What is rare shines in another light.</summary>
    public static Raylib_cs.Color LightOf(Hediye gift) => gift.type switch
    {
        GiftTypee.car => Colours.Hex(0xFF4FA0),
        GiftTypee.gold => Colours.Hex(0xFFB938),
        GiftTypee.money or GiftTypee.moneyAndGold => Colours.Hex(0xFFE3A6),
        _ => Colours.Hex(0x7CC8FF),
    };

    void Put(SceneObject place, ChestForms.Form form)
    {
        place.Layer = layer;
        Visible piece = new();
        place.Add(piece);
        coming.Add((piece, form));
        Come();
    }

    /// <summary>Shapes that were not made yet.</summary>
    void Come() => coming.RemoveAll(static one =>
    {
        if (!one.Form.Made.IsCompletedSuccessfully) return false;
        (one.Piece.Shape, one.Piece.Finishes) = one.Form.Made.Result;
        return true;
    });

    /// <param name="time">Seconds since the touch; none while it is closed.</param>
    /// <param name="gift">What lies in it.</param>
    public void Show(float? time, Hediye? gift)
    {
        float frame = MathF.Min(Clock.RealDelta, 0.05f);
        if (coming.Count > 0) Come();
        if (time is not { } now)
        {
            Close(frame);
            return;
        }
        float shake = now < Gives ? now / Gives : MathF.Exp(-9 * (now - Gives)) * 0.4f;
        body.LocalRotation = Euler.ToRotation(new(MathF.Sin(now * 47) * 1.6f * shake, MathF.Sin(now * 39) * 1.2f * shake, MathF.Sin(now * 53) * 2.4f * shake));
        body.LocalPosition = new(MathF.Sin(now * 61) * 0.008f * shake, MathF.Abs(MathF.Sin(now * 27)) * 0.03f * shake, 0);
        if (Padlock is { } padlock) Drop(padlock, now);
        if (now < Springs) return;
        if (!thrown) Throw(gift);
        // A spring that swings out.
        lidSpeed += ((LidOpen - lidAngle) * 90 - lidSpeed * 7.5f) * frame;
        Lift(lidAngle + lidSpeed * frame);
        inner.Power = 5.5f * Ease.Out((now - Springs) / 0.35f) * (0.85f + 0.15f * MathF.Sin(now * 5));
        Fly(frame);
    }

    void Lift(float angle)
    {
        lidAngle = angle;
        lid.LocalRotation = Euler.ToRotation(new(-angle, 0, 0));
    }

    static void Drop(SceneObject padlock, float now)
    {
        float since = now - Gives;
        padlock.LocalRotation = Euler.ToRotation(since < 0 ? new(0, 0, MathF.Sin(now * 33) * 16 * now) : new(MathF.Min(since * 420, 90), 0, 24));
        padlock.LocalPosition = since < 0 ? LockPlace : new(0.05f * MathF.Min(since * 3, 1), MathF.Max(0.035f, LockPlace.Y + 0.5f * since - 5 * since * since), LockPlace.Z - MathF.Min(since, 0.5f) * 0.45f);
    }

    void Throw(Hediye? gift)
    {
        thrown = true;
        var colour = LightOf(gift ?? new());
        (inner.Colour, glitter.Colour) = (colour, colour);
        glitter.Burst(gift?.type == GiftTypee.car ? 240 : 90);
        var dice = new Random();
        float Any(float reach) => (dice.NextSingle() * 2 - 1) * reach;
        for (int i = 0; i < Coins; i++)
        {
            var piece = Object.AddChild("Coin", new(Any(0.3f), 0.42f, Any(0.12f)));
            Put(piece, coin);
            flying.Add(new() { Coin = piece, Speed = new(Any(1.1f), 2 + dice.NextSingle() * 1.5f, -0.5f - dice.NextSingle() * 1.2f), Spin = new(Any(900), Any(700), Any(900)) });
        }
    }

    void Fly(float frame)
    {
        const float Thick = 0.008f;
        for (int i = 0; i < flying.Count; i++)
        {
            var one = flying[i];
            if (one.Lies) continue;
            one.Speed.Y -= Gravity * frame;
            var at = one.Coin.LocalPosition + one.Speed * frame;
            one.Turn += one.Spin * frame;
            if (at.Y < 0.05f && one.Speed.Y < 0)
            {
                at.Y = 0.05f;
                one.Speed *= new Vector3(0.7f, -0.38f, 0.7f);
                one.Spin *= 0.5f;
                if (one.Speed.Y < 0.35f)
                {
                    (one.Lies, at.Y) = (true, Thick + i % 3 * 0.004f);
                    one.Turn = new(0, one.Turn.Y, 90);
                }
            }
            one.Coin.LocalPosition = at;
            one.Coin.LocalRotation = Euler.ToRotation(one.Turn);
            flying[i] = one;
        }
    }

    void Close(float frame)
    {
        foreach (var one in flying) one.Coin.Destroy();
        flying.Clear();
        (thrown, lidSpeed, inner.Power) = (false, 0, 0);
        if (lidAngle != 0) Lift(MathF.Min(0, lidAngle + 320 * frame));
        (body.LocalRotation, body.LocalPosition) = (Quaternion.Identity, default);
        if (Padlock is not { } padlock) return;
        (padlock.LocalPosition, padlock.LocalRotation) = (LockPlace, Quaternion.Identity);
        padlock.Active = lidAngle == 0;
    }
}
