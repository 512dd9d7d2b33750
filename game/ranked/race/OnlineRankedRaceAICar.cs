using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Races for a league. Each has its own courage in bends and on the brakes, its own start, and mistakes now and then. All drive to the
/// time of their league, so that no car of it is a sure win.
/// </summary>
public sealed class OnlineRankedRaceAICar(RankedRace race, Leauge league) : CourseDriver(race.Course)
{
    /// <param name="Time">That of the course, in parts of a good driver's.</param>
    /// <param name="Sleeps">Seconds after "GO".</param>
    /// <param name="Errs">Seconds from one mistake to the next.</param>
    readonly record struct Nerve(float Time, float Side, float Brakes, float Sleeps, float Errs);

    static readonly Nerve[] nerves =
        [new(1.25f, 5.2f, 4.5f, 0.9f, 35), new(1.16f, 5.6f, 4.8f, 0.7f, 45), new(1.1f, 5.7f, 4.8f, 0.5f, 60), new(1.05f, 5.9f, 4.9f, 0.35f, 80), new(1, 6.1f, 5, 0.2f, 110)];

    /// <summary>Seconds behind his time after which he is in a hurry, and for which a mistake lasts.</summary>
    const float Worries = 40, Errs = 1.3f;

    const float LooksAhead = 8, Most = 1.2f, Least = 0.9f, Wide = 1.2f, Stands = 5, Patience = 5, Learns = 0.85f;

    /// <summary>Metres beside the course, and seconds there: in the water others would help him first.</summary>
    const float Lost = 25, Swims = 2;

    readonly Nerve nerve = nerves[(int)league];
    readonly CoursePace pace = new(race.Course);
    float driven, errs, hurry = 1, trust = 1;
    float next = NextMistake(nerves[(int)league]);

    public int Mistakes { get; private set; }

    /// <summary>How often he was stuck and stood on the road again.</summary>
    public int PutBack { get; private set; }

    protected override float SideForce => nerve.Side * trust;
    protected override float Slows => nerve.Brakes * trust;
    protected override float Fastest => pace.SpeedAt(Along + LooksAhead) / nerve.Time * hurry;

    static float NextMistake(Nerve nerve) => -nerve.Errs * MathF.Log(1 - Random.Shared.NextSingle());

    protected override void Navigation()
    {
        driven += Clock.Step;
        hurry = Math.Clamp(1 + (driven - nerve.Time * pace.TimeAt(Along)) / Worries, Least, Most);
        if ((next -= Clock.Step) < 0) Err();
        // To the middle: rails stand at the edge.
        Strays = (errs -= Clock.Step) > 0 ? -Wide : 0;
        base.Navigation();
    }

    void Err()
    {
        (errs, next) = (Errs, Errs + NextMistake(nerve));
        Mistakes++;
    }

    protected override float Gas(float steer) => driven < nerve.Sleeps || errs > 0 ? 0 : base.Gas(steer);

    /// <summary>He never backs out: like a player he gets help.</summary>
    protected override void Resetting()
    {
        bool isOff = Vector3.Distance(race.Course.At(Along).Position, Object.Position) > Lost || Object.Position.Y < CarRecovery.Sea + 1;
        resetTime = (isOff || carController.speed < Stands) && driven > Patience ? resetTime + Clock.Step : 0;
        if (resetTime < (isOff ? Swims : Patience)) return;
        var place = PlayerSpawner.OnWheels(race.Back(Along));
        carController.StandAt(place.Position, place.Rotation);
        (Along, resetTime) = (MathF.Max(Along - 2 * RankedRace.Between, 0), 0);
        PutBack++;
        trust *= Learns;
    }
}
