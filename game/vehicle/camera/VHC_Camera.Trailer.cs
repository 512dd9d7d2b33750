using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>What the car pulls is part of it: one looks over the end of the whole train, in bends and backwards, too.</summary>
public sealed partial class VHC_Camera
{
    /// <summary>Metres behind the end of a train and for each of its trailer, and those before the bumper on which one sees the road over it.</summary>
    const float BehindEnd = 4, ForLength = 0.5f, SeesRoad = 18;

    /// <summary>The part of half a car's length behind its middle from which on one sees it over what it pulls: that is its rear window.</summary>
    const float SeesCar = 0.55f;

    /// <summary>Metres between the two in a straight train. When it folds, one sees the car beside what it pulls.</summary>
    const float Drawbar = 0.8f;

    /// <summary>Degrees that show enough of a train, and metres ahead of the car at which one looks.</summary>
    const float TrainNarrow = 42, LooksAt = 9;

    /// <summary>Metres round the trailer and over it in which the eye would only see its roof.</summary>
    const float BesideTrailer = 0.8f, AboveRoof = 1.6f;

    /// <param name="Heading">From its end to the car, which lies in a bend.</param>
    /// <param name="End">Metres from the middle of the car.</param>
    /// <param name="Front">The same to the front of the trailer.</param>
    /// <param name="Top">Metres of it over the road, which may climb.</param>
    readonly record struct Train(Shelter Trailer, Quaternion Heading, float End, float Front, float Top);

    /// <summary>Of the car with what it pulls, for whoever looks at all of it.</summary>
    internal static Vector3 MiddleOf(VHC_CarControllerV3 car)
    {
        var middle = car.Object.DrawnPose.Position;
        return car.attachedTrailer?.Body is { } trailer ? Vector3.Lerp(middle, trailer.Pose.Position with { Y = middle.Y }, 0.5f) : middle;
    }

    Train? TrainOf(VHC_CarControllerV3 car)
    {
        if (cameraMode != CameraMode.TPS || isPhotoModeFov || car.attachedTrailer?.Body is not { } trailer) return null;
        Vector3 from = car.Object.DrawnPose.Position, ahead = Vector3.Transform(Vector3.UnitZ, trailer.Pose.Rotation);
        var way = (from - trailer.Pose.Position + ahead * trailer.Half.Z) with { Y = 0 };
        float end = way.Length();
        if (end < 0.1f) return null;
        var heading = Euler.Along(way / end + Vector3.UnitY * ahead.Y);
        float climbs = ahead.Y * (end - trailer.Half.Z), road = from.Y - VHC_CarControllerV3.RootHeight - climbs;
        return new(trailer, heading, end, end - 2 * trailer.Half.Z, trailer.Pose.Position.Y + trailer.Half.Y - road);
    }

    /// <summary>So high that the road before the car is seen over the trailer, and the car if it stands free before that.</summary>
    static (float Behind, float High) Over(in Train train, VHC_CarControllerV3 car, float close)
    {
        float behind = train.End + (BehindEnd + ForLength * 2 * train.Trailer.Half.Z) * close, road = car.Half.Z + SeesRoad;
        float high = train.Top * (road + behind) / (road + train.Front);
        float free = train.Front - car.Half.Z, over = train.Top + (train.Top - 2 * car.Half.Y) * (behind - train.Front) / (train.Front - SeesCar * car.Half.Z);
        if (free > 0 && over > high) high = float.Lerp(high, over, MathF.Min(free / Drawbar, 1));
        high -= VHC_CarControllerV3.RootHeight;
        return (behind, high + OverRoof(car, behind, high));
    }

    /// <summary>Where there is no room behind the train, one looks over its roof.</summary>
    static Vector3 OverTrailer(in Train train, Vector3 eye)
    {
        var (pose, half) = train.Trailer;
        var inside = pose.Inward(Pose.Identity with { Position = eye }).Position;
        float least = pose.Position.Y + half.Y + AboveRoof;
        return MathF.Abs(inside.X) < half.X + BesideTrailer && MathF.Abs(inside.Z) < half.Z + BesideTrailer && eye.Y < least ? eye with { Y = least } : eye;
    }

    /// <summary>A bus would hide the road before it: one looks over its roof. Cars keep their tyres in the picture.</summary>
    /// <returns>Metres that are missing to an eye so far behind the middle of the car and so high over it.</returns>
    static float OverRoof(VHC_CarControllerV3 car, float behind, float high)
    {
        const float usual = 1.9f, tall = 2.8f, slope = 0.15f;
        float roof = 2 * car.Half.Y, needed = roof + slope * (behind + car.Half.Z) - high - VHC_CarControllerV3.RootHeight;
        return MathF.Max(needed, 0) * Math.Clamp((roof - usual) / (tall - usual), 0, 1);
    }
}
