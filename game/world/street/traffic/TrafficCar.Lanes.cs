using System.Numerics;

namespace Quarv;

public sealed partial class TrafficCar
{
    const float Impatience = 0.1f, Wish = 0.007f, Hurry = 0.9f, Held = 30, BesideBehind = 16, BesideAhead = 12, ToJunction = 45, FromJunction = 14;

    /// <summary>Some drive a little faster than others, so that one overtakes the other.</summary>
    readonly float temper = 0.86f + 0.26f * Seeds.NextSingle();

    /// <summary>At 1 it looks for another lane.</summary>
    float eager;

    float Pace(LaneWay way, int point)
    {
        const float slow = 8;
        float pace = way.PaceAt(point);
        return pace > slow ? MathF.Max(slow, pace * temper) : pace;
    }

    /// <summary>Past whoever dawdles before it, and now and then back again.</summary>
    void ChooseLane(Obstacle? ahead)
    {
        var here = route.Lane;
        int lanes = here.Strip.Lanes(here.Lane.Way);
        if (lanes < 2 || Speed < 5 || swerve.After != 0 || route.Along < swerve.From + swerve.Over || !route.IsOn(here)) return;
        bool held = ahead is { Speed: > 2 } slow && slow.Away < Held && slow.Speed < Hurry * Pace(here, here.After(route.AlongHere) - 1);
        if ((eager += held ? Impatience : Wish) < 1) return;
        eager = 0.5f * dice.NextSingle();
        if (route.AlongHere < FromJunction || here.Length - here.StopsBefore - route.AlongHere < MathF.Max(ToJunction, 4 * Speed)) return;
        // One overtakes on the inner side, and keeps to the outer one otherwise.
        int number = here.Lane.Number + (held && here.Lane.Number > 0 ? -1 : 1);
        if (number == lanes) number -= 2;
        bool IsBeside(LaneRun lane) => lane.Strip == here.Strip && lane.Lane.Way == here.Lane.Way && lane.Lane.Number == number;
        if (Array.Find(TrafficWays.Instance!.Lanes, IsBeside) is { } other) ChangeTo(other, route.AlongHere * other.Length / here.Length);
    }

    void ChangeTo(LaneRun lane, float along)
    {
        var place = On(route.Along).Position;
        Vector3 at = lane.At(along).Position, way = Vector3.Normalize(lane.At(along + 1).Position - at);
        along += Vector3.Dot(place - at, way);
        float aside = Vector3.Dot(place - lane.At(along).Position, Vector3.Normalize(new(way.Z, 0, -way.X)));
        if (!IsFree(-Length - BesideBehind, BesideAhead, -aside) || IsPressed() || OtherChanges()) return;
        route.Begin(lane, along);
        route.Extend(30);
        swerve = new(aside, 0, along + Speed * 0.8f, MathF.Max(20, 2.6f * Speed));
    }

    bool IsChanging => swerve.Over > 0 && route.Along < swerve.From + swerve.Over;

    /// <summary>Two who change lanes side by side would both take the same gap.</summary>
    bool OtherChanges()
    {
        const float near = 45;
        foreach (var other in All)
            if (other != this && other.IsChanging && Vector3.DistanceSquared(other.Object.Position, Object.Position) < near * near) return true;
        return false;
    }

    /// <summary>A player comes up from behind: nobody cuts in before him.</summary>
    bool IsPressed()
    {
        const float seconds = 5, wide = 9;
        foreach (var car in VHC_SceneManager.Instance?.Driving ?? [])
        {
            var to = Object.Position - car.Object.Position;
            float ahead = Vector3.Dot(to, Object.Forward), nearing = Vector3.Dot(car.Rigid.Velocity, Object.Forward) - Speed;
            if (ahead > 0 && ahead < BesideBehind + nearing * seconds && MathF.Abs(Vector3.Dot(to, Object.Right)) < wide) return true;
        }
        return false;
    }
}
