using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The film before a parking race: round the own car, round the rival's, and up over the place where both will park.</summary>
sealed class ParkRaceCameraAnim(ParkRaceStartPointScript start) : Component
{
    const float EachCar = 2.5f;

    SceneObject? Eye { get => field.Live(); set; }

    protected override void OnCreated()
    {
        start.ParkingRaceGameDatas.FilmBegan += AnimStart;
        start.ParkingRaceGameDatas.FilmEnded += AnimFinish;
        start.ParkingRaceGameDatas.Ended += AnimFinish;
    }

    public void AnimStart()
    {
        Eye = new SceneObject("Film camera");
        Eye.Add(new Camera { Order = 1, Fov = 38 });
        PlayerLens.AddTo(Eye);
        Eye.Add(new SoundEar());
        Show();
    }

    public void AnimFinish() => Eye?.Destroy();

    protected override void OnLateFrame() => Show();

    void Show()
    {
        if (Eye is not { } eye) return;
        float time = ParkinRaceGameDatas.FilmTime - (float)(start.ParkingRaceGameDatas.UntilStart - ParkinRaceGameDatas.CountedTime);
        var (from, to) = time < EachCar ? Round(start.bus, time / EachCar, 1)
            : time < 2 * EachCar ? Round(start.otherBus ?? start.bus, time / EachCar - 1, -1)
            : Over((time - 2 * EachCar) / (ParkinRaceGameDatas.FilmTime - 2 * EachCar));
        eye.WorldPose = new(from, Euler.Along(to - from), Vector3.One);
    }

    /// <summary>Low, from the lamps along the flank.</summary>
    static (Vector3 From, Vector3 To) Round(SceneObject? car, float part, int side)
    {
        var pose = car?.DrawnPose ?? Pose.Identity;
        float turn = float.Lerp(18, 62, Ease.Out(Math.Clamp(part, 0, 1))) * side * MathF.PI / 180;
        float away = float.Lerp(5.2f, 6.4f, part) + WinView.Farther(car?.Get<VHC_CarControllerV3>());
        Vector3 aside = new(MathF.Sin(turn) * away, float.Lerp(0.1f, 0.75f, part), MathF.Cos(turn) * away);
        return (pose.Position + Vector3.Transform(aside, pose.Rotation), pose.Position + Vector3.UnitY * 0.05f);
    }

    /// <summary>The own car stays in the picture.</summary>
    (Vector3 From, Vector3 To) Over(float part)
    {
        var pose = start.bus?.DrawnPose ?? Pose.Identity;
        float up = Ease.Out(Math.Clamp(part, 0, 1));
        return (pose.Position + Vector3.Transform(new(2.5f, float.Lerp(2.2f, 6.5f, up), float.Lerp(-7, -15, up)), pose.Rotation),
            pose.Position + Vector3.Transform(new(0, 0, float.Lerp(5, 9, up)), pose.Rotation));
    }
}
