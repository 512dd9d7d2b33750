using System.Numerics;

namespace Quarv.Engine;

/// <summary>Between high houses little of the sky is left. Eyes get used to that, and sunny walls throw warm light down into the street.</summary>
sealed partial class Renderer
{
    const float Brighter = 0.7f, WallsThrow = 0.14f, Moved = 5, Seconds = 1.6f, LowSun = 0.3f;

    /// <summary>How much brighter the day is at the end of a tunnel to eyes that are used to its lamps, and how deep under the land they are, who sit in a car.</summary>
    const float Blinds = 1.1f, Seated = 2;

    /// <summary>How much of the sky houses shut out where one was last, and how much of that one is used to; and the same for a tunnel.</summary>
    float shutThere, shut, coveredThere, covered;
    double usedAt;
    Vector3 lookedUp = new(float.MaxValue);

    /// <summary>By day; lamps light the night from below, and snow is bright enough.</summary>
    float Shut => look.Interior is null ? shut * Math.Clamp(1 - look.Lamps, 0, 1) * (1 - 0.75f * weather.Y) : 0;

    /// <summary>Snow in the sun is so bright that eyes let in less.</summary>
    float Exposure => look.Exposure * (1 + Brighter * Shut) * (1 + 0.05f * Clouded(look) * Math.Clamp(look.Lamps - 1, 0, 1))
        * (look.Interior is null ? 1 + (Blinds * covered - 0.2f * weather.Y) * Math.Clamp(1 - look.Lamps, 0, 1) : 1);

    /// <summary>Rain by day hides what is far.</summary>
    float Haze => look.Haze * (1 + 2.5f * Clouded(look) * Math.Clamp(1 - look.Lamps, 0, 1));

    /// <summary>Machines without a graphics card make haze without the clouds: by day it would be paler than rain clouds are.</summary>
    float UnderClouds => 1 - 0.35f * Clouded(look) * Math.Clamp(1 - look.Lamps, 0, 1);

    static float Clouded(Look look) => look.Interior is null ? WorldPicture.Overcast : 0;

    /// <summary>Rain clouds hide the sun and take the warmth out of it, most of all in the evening, and leave the moon a little.</summary>
    Vector3 SunLight => look.SunLight * Vector3.Lerp(Vector3.One, look.Sun.Y < LowSun ? new(0.09f, 0.17f, 0.34f) : new(0.25f, 0.30f, 0.37f), Clouded(look));

    /// <summary>What comes from all sides besides the sky. By night low clouds hold the light of towns and of the moon above them.</summary>
    Vector3 Thrown => look.SunLight * new Vector3(1, 0.94f, 0.82f) * (WallsThrow * Shut)
        + Clouded(look) * Vector3.Lerp(look.SunLight * new Vector3(0.08f, 0.095f, 0.125f), new(0.16f, 0.175f, 0.22f), Math.Clamp(look.Lamps - 1, 0, 1));

    void GetUsedTo(Vector3 eye)
    {
        if (Vector3.Distance(eye, lookedUp) > Moved)
        {
            lookedUp = eye;
            float open = 1;
            foreach (var part in sceneries) open = MathF.Min(open, part.OpenSky(eye));
            shutThere = 1 - open;
            coveredThere = BuriedBy(eye - Seated * Vector3.UnitY);
        }
        // Whoever comes from elsewhere has had the time.
        float gone = (float)Math.Clamp(Math.Abs(Clock.RealTime - usedAt) / Seconds, 0, 1);
        (shut, covered) = (float.Lerp(shut, shutThere, gone), float.Lerp(covered, coveredThere, gone));
        usedAt = Clock.RealTime;
    }
}
