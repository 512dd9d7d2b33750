using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Steam over covers and pipes, at the few that are nearest to the eye.</summary>
sealed class StreetSteam : CityPlace
{
    const int Most = 6;
    const float Seen = 85, Every = 0.4f;

    public override ModeType[] Modes => Always;

    public override void Build(SceneObject root, WorldMap map)
    {
        var places = SteamPlace.In(map.Layout);
        if (places.Count == 0) return;
        var home = root.AddChild("Steam");
        home.Add(new Follows(places, [.. Enumerable.Range(0, Most).Select(_ => Vent(home))]));
    }

    /// <summary>A thin plume that is gone before it hides the road.</summary>
    static Particles Vent(SceneObject home)
    {
        var vent = home.AddChild("Vent");
        vent.LocalRotation = Euler.ToRotation(new(-90, 0, 0));
        return vent.Add(new Particles
        {
            Look = ParticleLook.Smoke, Rate = 12, Life = 2.2f, Speed = 1.7f, Spread = 7,
            SizeFrom = 0.3f, SizeTo = 1.5f, Gravity = -0.12f, Emitting = false,
        });
    }

    /// <summary>A vent stays where it is as long as that is near; only those that were left behind move on.</summary>
    sealed class Follows(IReadOnlyList<SteamPlace> places, Particles[] vents) : Component
    {
        readonly int[] held = [.. vents.Select(_ => -1)];

        protected override void OnStarted() => After(0, Look, every: Every);

        void Look()
        {
            // Among lamps white steam would outshine the road behind it.
            var colour = Colours.Hex(WorldPicture.Look.Lamps > 0 ? 0x8A8478 : 0xF2F0EC, 0.5f);
            foreach (var vent in vents) vent.Colour = colour;
            var eye = Sound.Ear.Place;
            // By night one sees no cover in the road, only a brown cloud.
            bool dark = WorldPicture.Look.Lamps > 0;
            int[] near = [.. Enumerable.Range(0, places.Count).Where(i => (places[i].IsPipe || !dark)
                    && Vector3.Distance(places[i].Pose.Position, eye) < Seen)
                .OrderBy(i => Vector3.DistanceSquared(places[i].Pose.Position, eye)).Take(vents.Length)];
            for (int i = 0; i < vents.Length; i++)
                if (Array.IndexOf(near, held[i]) < 0) (held[i], vents[i].Emitting) = (-1, false);
            foreach (int place in near)
            {
                if (Array.IndexOf(held, place) >= 0 || Array.FindIndex(held, other => other < 0) is not (>= 0 and int free)) continue;
                held[free] = place;
                vents[free].Object.Position = places[place].Pose.Position + (places[place].High) * Vector3.UnitY;
                vents[free].Emitting = true;
            }
        }
    }
}
