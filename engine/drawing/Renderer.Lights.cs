using System.Numerics;

namespace Quarv.Engine;

sealed partial class Renderer
{
    readonly Vector4[] lightFrom = new Vector4[MostLights], lightWay = new Vector4[MostLights], lightColour = new Vector4[MostLights];
    readonly List<(Light Light, float Away)> nearest = [];

    /// The nearest lamps win.
    int GatherLights(Vector3 eye)
    {
        nearest.Clear();
        foreach (var light in Light.Shown)
        {
            float away = Vector3.Distance(light.Object.Position, eye) - light.Reach;
            if (light.Power > 0.001f && away < 60) nearest.Add((light, away));
        }
        nearest.Sort(static (a, b) => a.Away.CompareTo(b.Away));
        int count = Math.Min(nearest.Count, MostLights);
        for (int i = 0; i < count; i++)
        {
            var light = nearest[i].Light;
            var pose = light.Object.DrawnPose;
            float edge = light.Angle >= 360 ? -1 : MathF.Cos(light.Angle * MathF.PI / 360);
            lightFrom[i] = new(pose.Position, light.Reach);
            lightWay[i] = new(Vector3.Transform(Vector3.UnitZ, pose.Rotation), edge);
            lightColour[i] = new(light.Colour.R / 255f * light.Power, light.Colour.G / 255f * light.Power, light.Colour.B / 255f * light.Power,
                light.CutAbove is { } top ? 2 + MathF.Tan(top * MathF.PI / 180) : 0);
        }
        return count;
    }
}
