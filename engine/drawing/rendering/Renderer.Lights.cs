using System.Numerics;

namespace Quarv.Engine;

sealed partial class Renderer
{
    const int MostLights = 12, PlainLights = 5, MostBroken = 4;
    const float LightsSeen = 60;

    readonly Vector4[] lightFrom = new Vector4[MostLights], lightWay = new Vector4[MostLights], lightColour = new Vector4[MostLights];
    readonly List<(Light Light, float Away)> nearest = [];
    readonly Vector4[] brokenAt = new Vector4[MostBroken], brokenLight = new Vector4[MostBroken];
    readonly List<(Lamp Lamp, float Away)> brokenLamps = [];
    int lights, onScenery;

    /// <summary>Of the picture that the light was set for last.</summary>
    Vector3 litFrom;
    Vector4 extent;
    float aroundBlur;

    /// <summary>The nearest lamps win.</summary>
    void GatherLights(in Sight sight)
    {
        var eye = sight.Eye;
        nearest.Clear();
        foreach (var light in Light.Shown)
        {
            if (light.Power <= 0.001f || Seen(light, sight) <= 0) continue;
            float away = Vector3.Distance(light.Object.Position, eye) - light.Reach;
            if (away < LightsSeen) nearest.Add((light, away));
        }
        nearest.Sort(static (a, b) => a.Away.CompareTo(b.Away));
        (lights, masked) = (Math.Min(nearest.Count, effort.Plain ? PlainLights : MostLights), false);
        for (int i = 0; i < lights; i++)
        {
            var light = nearest[i].Light;
            var pose = light.Object.DrawnPose;
            float edge = light.Angle >= 360 ? -1 : MathF.Cos(light.Angle * MathF.PI / 360);
            lightFrom[i] = new(pose.Position, light.Reach);
            lightWay[i] = new(Vector3.Transform(Vector3.UnitZ, pose.Rotation), edge);
            float power = light.Power * Seen(light, sight) / 255;
            lightColour[i] = new(light.Colour.R * power, light.Colour.G * power, light.Colour.B * power,
                light.CutAbove is { } top ? 2 + MathF.Tan(top * MathF.PI / 180) : light.IsFaint ? -2 : light.LeavesBacks ? -1 : 0);
            masked |= light.Mask != Layers.All;
        }
    }

    /// <summary>
    /// How much of a lamp one sees on the ground. Headlights of whoever drives behind the eye would light the whole road before it like day,
    /// and what others throw on it from ahead and from the side shines away from the eye.
    /// </summary>
    static float Seen(Light light, in Sight sight)
    {
        if (light.CutAbove is null) return 1;
        var ahead = sight.Forward;
        float along = Vector3.Dot(Vector3.Transform(Vector3.UnitZ, light.Object.Rotation), ahead), same = Math.Clamp(along / 0.7f, 0, 1);
        float behind = Math.Clamp((Vector3.Dot(sight.Eye - light.Object.Position, ahead) - 1.5f) / 6, 0, 1);
        return along < 0 ? 0.2f + 0.1f * along : (0.2f + 0.8f * same) * (1 - same * behind);
    }

    void GatherBroken(Vector3 eye)
    {
        brokenLamps.Clear();
        foreach (var broken in BrokenLamp.Shown) brokenLamps.Add((broken.Lamp, Vector3.Distance(broken.Lamp.Position, eye)));
        brokenLamps.Sort(static (a, b) => a.Away.CompareTo(b.Away));
        for (int i = 0; i < Math.Min(brokenLamps.Count, MostBroken); i++)
        {
            var lamp = brokenLamps[i].Lamp;
            (brokenAt[i], brokenLight[i]) = (new(lamp.Position, lamp.Reach), new(lamp.Colour, 0));
        }
    }

    int LightsOn(int layer)
    {
        int sum = 0;
        for (int i = 0; i < lights; i++)
            if ((nearest[i].Light.Mask & 1u << layer) != 0) sum |= 1 << i;
        return sum;
    }

    /// <summary>Those that reach a ball, out of those that fall on its layer.</summary>
    int LightsNear(Vector3 middle, float radius)
    {
        int sum = 0;
        for (int i = 0; i < lights; i++)
        {
            float reach = radius + lightFrom[i].W;
            if (Vector3.DistanceSquared(middle, lightFrom[i].AsVector3()) < reach * reach) sum |= 1 << i;
        }
        return sum;
    }

    void SetLight(in Lens lens)
    {
        var model = sceneries.Count > 0 ? sceneries[0].Model : null;
        extent = model is null ? new Vector4(1, 1e6f, 1e6f, 0) : new(sceneries[0].GroundSide, model.Size.X / 2, model.Size.Y / 2, 0);
        uint ground = model is null ? dark : sceneries[0].GroundLight;
        onScenery = LightsOn(0);
        litFrom = lens.Sight.Eye;
        GatherBroken(litFrom);
        near.Bind(12);
        far.Bind(13);
        moving.Bind(14);
        (var around, aroundBlur) = Surroundings();
        Brush.Bind(15, around);
        if (floor.Y > 0) Brush.Bind(10, floorPicture);
        foreach (var brush in paint.Lit) brush.With(1, skyPicture).With(2, ground).IsStale = true;
    }

    /// <summary>For a brush that is used for the first time since the light was set.</summary>
    public void TellOfLight(Brush brush)
    {
        brush.Set("sun", look.Sun);
        brush.Set("sunLight", SunLight);
        brush.Set("skyLight", look.SkyLight + Thrown);
        brush.Set("groundLight", look.GroundLight + Thrown);
        brush.Set("powers", new Vector4(look.Lamps, look.Windows, Exposure, Haze));
        brush.Set("weather", new Vector4(weather, aroundBlur, look.Interior?.Windows ?? look.Heat));
        brush.Set("airTowards", haze.Towards * UnderClouds);
        brush.Set("airAway", haze.Away * UnderClouds);
        brush.Set("extent", extent with { W = Clouded(look) });
        brush.Set("floorMirror", floor);
        brush.Set("eye", litFrom);
        brush.Set("time", (float)(Clock.Time % 1000));
        brush.Set("nearSun", near.FromWorld);
        brush.Set("farSun", far.FromWorld);
        brush.Set("movingSun", moving.FromWorld);
        int broken = Math.Min(brokenLamps.Count, MostBroken);
        brush.Set("broken", broken);
        if (broken > 0)
        {
            brush.Set("brokenAt", brokenAt);
            brush.Set("brokenLight", brokenLight);
        }
        brush.Set("lights", lights);
        brush.Set("shone", onScenery);
        if (lights == 0) return;
        brush.Set("lightFrom", lightFrom);
        brush.Set("lightWay", lightWay);
        brush.Set("lightColour", lightColour);
    }
}
