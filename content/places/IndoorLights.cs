using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Where one road runs under another it is dark; whoever drives in finds light.</summary>
sealed class IndoorLights : CityPlace
{
    const float Apart = 9, Ceiling = 4.8f, Shortest = 9;

    IReadOnlyList<Shelter> covered = [];

    public override ModeType[] Modes => Always;

    public override void Prepare(WorldLayout world) => covered = [.. Winter.Bridges(world).Where(place => place.Half.Z * 2 > Shortest)];

    public override void Build(SceneObject root, WorldMap map)
    {
        foreach (var place in covered)
        {
            var middle = root.AddChild("Under a road");
            middle.WorldPose = place.Pose;
            int count = Math.Max(1, (int)(place.Half.Z * 2 / Apart));
            middle.Add(new MetroCityPointLightTrigger { Area = place, lights = [.. from i in Enumerable.Range(0, count) from side in (float[])[-0.4f, 0.4f]
                select Lamp(middle, new(side * place.Half.X, Ceiling - place.Half.Y, ((i + 0.5f) / count * 2 - 1) * place.Half.Z))] });
        }
    }

    static SceneObject Lamp(SceneObject middle, Vector3 at)
    {
        var lamp = middle.AddChild("Lamp");
        (lamp.LocalPosition, lamp.LocalRotation, lamp.Active) = (at, Euler.ToRotation(new(90, 0, 0)), false);
        lamp.Add(new Glow { Colour = Colours.Hex(0xFFE2B4), Size = 0.9f });
        lamp.Add(new Light { Colour = Colours.Hex(0xFFE2B4), Power = 5, Reach = 14, Angle = 150 });
        return lamp;
    }
}
