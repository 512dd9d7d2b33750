using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The film before a ranked race: low over the road that lies ahead, to the finish, and back to both cars on the line.</summary>
sealed class RankedFilm(OnlineRankedRaceSystem race, OnlineRankedRaceUIController flow) : Component
{
    const float Flight = 3, Finish = 2.5f, Line = 4, Whole = Flight + Finish + Line;

    float time;

    SceneObject? Eye { get => field.Live(); set; }

    protected override void OnLateFrame()
    {
        if (flow.Phase != RankedPhase.Film)
        {
            Eye?.Destroy();
            return;
        }
        Eye ??= Open();
        Show(Eye);
        if (time >= Whole) return;
        time = MathF.Min(time + Clock.Delta, Whole);
        if (time >= Whole) Eye.Get<VHC_FOVForCinematicCamera>()!.EndAnimatonForOnlineRankedRace();
    }

    SceneObject Open()
    {
        SceneObject eye = new("Film camera");
        eye.Add(new Camera { Order = 1, Fov = 46 });
        PlayerLens.AddTo(eye);
        eye.Add(new SoundEar());
        eye.Add(new VHC_FOVForCinematicCamera()).IntroductionEnded += flow.EndAnimation;
        return eye;
    }

    void Show(SceneObject eye)
    {
        var (from, to) = time < Flight ? Over(race.Race.Course.Length * 0.22f + 95 * time, 95, 9 - time)
            : time < Flight + Finish ? Over(race.Race.Course.Length - 170 + 34 * (time - Flight), 60, 5.5f)
            : OnLine(Ease.Out((time - Flight - Finish) / Line));
        eye.WorldPose = new(from, Euler.Along(to - from), Vector3.One);
    }

    (Vector3 From, Vector3 To) Over(float along, float ahead, float high)
    {
        var course = race.Race.Course;
        return (course.At(along).Position + Vector3.UnitY * high, course.At(along + ahead).Position + Vector3.UnitY * 2);
    }

    /// <summary>From before the lamps of both, past the own car, to where it is driven from.</summary>
    (Vector3 From, Vector3 To) OnLine(float part)
    {
        Pose own = race.Race.First, his = race.Race.Second;
        Vector3 middle = (own.Position + his.Position) / 2, ahead = own.Forward, aside = Vector3.Normalize(own.Position - his.Position);
        float turn = float.Lerp(0.35f, 2.75f, part), away = float.Lerp(8.5f, 7, part);
        // Along the street there is room to see all of a bus.
        var from = middle + ahead * MathF.Cos(turn) * (away + WinView.Farther(race.Car)) + aside * MathF.Sin(turn) * away + Vector3.UnitY * float.Lerp(0.8f, 2.1f, part);
        return (from, Vector3.Lerp(middle, own.Position + ahead * 4, part) + Vector3.UnitY * 0.7f);
    }
}
