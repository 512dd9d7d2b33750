/*
 * Lets drops fall from the railway's girders near the listener while it is wet. One emitter serves
 * the whole line: Follows looks at the listener's place at intervals and moves the emitter to the
 * nearest point of the track. Without a railway in the map's plan nothing is built.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Wet girders drip over whoever passes below, some time after the rain, too.</summary>
sealed class GirderDrops : CityPlace
{
    const float Seen = 60, Long = 22, Every = 0.3f, Most = 170, From = 0.15f;

    public override ModeType[] Modes => Always;

    public override void Build(SceneObject root, WorldMap map)
    {
        if (map.Plan.Railway is not { } line) return;
        var drops = root.AddChild("Drops").Add(new Particles
        {
            Look = ParticleLook.Drop, Colour = Colours.Hex(0xD4E0EA, 0.75f), Emitting = false, Life = 1.2f, Speed = 0.2f, Spread = 4, SizeFrom = 0.03f, SizeTo = 0.03f,
            Gravity = 9.8f, Box = new(Railway.HalfWidth, 0.05f, Long),
        });
        // Sits on the emitter's own object, because Look moves whatever object it belongs to.
        drops.Object.Add(new Follows(map, line, drops));
    }

    sealed class Follows(WorldMap map, Railway line, Particles drops) : Component
    {
        protected override void OnStarted() => After(0, Look, every: Every);

        void Look()
        {
            var eye = Sound.Ear.Place;
            // Measured on the ground plan, so the listener's height does not count.
            var (away, along) = Lines.Nearest(line.Path, new(eye.X, eye.Z));
            drops.Emitting = WetRoads.Rain > From && away < Seen;
            // The emitter keeps its last pose while it is off; it is placed anew as soon as it
            // drips again.
            if (!drops.Emitting) return;
            // Grows with the wetness: at 0.5 it is 85.
            drops.Rate = Most * WetRoads.Rain;
            var (place, forward) = line.At(along);
            // The line is flat, so place.Y is the world's Z. The height comes from the ground
            // below, 1.1 under the railway's own.
            Object.WorldPose = new(new(place.X, map.Layout.Ground(place) + Railway.Height - 1.1f, place.Y), Euler.Along(new(forward.X, 0, forward.Y)), Vector3.One);
        }
    }
}
