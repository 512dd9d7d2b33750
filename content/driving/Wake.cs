using System.Numerics;
using Quarv.Engine;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>What fast cars throw up behind them: leaves and dust, spray from wet roads, powder where snow lies.</summary>
sealed class Wake : Component
{
    const int Others = 5;
    const float Near = 70;

    /// <summary>Degrees. Tyres throw it aside and low, so that it stays off bumper, pipes and lamps.</summary>
    const float Outwards = 6, Upwards = 14;

    readonly List<Plume> plumes = [];
    readonly List<TrafficCar> near = [];
    readonly Litter litter = new();

    protected override void OnCreated()
    {
        for (int i = 0; i < 2 + Others; i++) plumes.Add(new(Object.AddChild("Plume")));
        litter.AddTo(Object.AddChild("Leaves"));
    }

    protected override void OnFrame()
    {
        var car = ThisPlayer.Car is { Object.Shown: true } own ? own : null;
        bool barren = WorldMap.Instance?.Plan.IsBarren == true;
        var air = WorldPicture.Snow > 0 ? Air.Powder : WorldPicture.Wet > 0.25f ? Air.Spray : barren ? Air.Sand : Air.Dust;
        for (int side = 0; side < 2; side++)
            if (car is null) plumes[side].Rest();
            else
            {
                var wheel = car.allWheelColliders[2 + side];
                int hand = side * 2 - 1;
                // Where they are drawn: physics move them in steps, which would leave a clump each.
                var pose = car.Object.DrawnPose;
                var behind = wheel.Object.DrawnPose.Position - (wheel.wheelCollider.Radius + 0.15f) * pose.Forward + 0.12f * hand * car.Object.Right;
                // Snow would not be seen on snow: it flies over the dark track.
                plumes[side].Follow(behind with { Y = pose.Position.Y - VHC_CarControllerV3.RootHeight + 0.08f },
                    pose.Rotation * Euler.ToRotation(new(0, air is Air.Powder ? 0 : -Outwards * hand, 0)), wheel.wheelCollider.Grounded ? car.speed * car.direction : 0,
                    air, 0.08f, 1, car.lowBeamHeadLightsOn);
            }
        litter.Follow(car, whirls: air is Air.Dust);
        FollowOthers(air);
    }

    /// <summary>Of the town's cars only the nearest, and only what one sees from afar.</summary>
    void FollowOthers(Air air)
    {
        near.Clear();
        var eye = Sound.Ear.Place;
        if (air is not Air.Dust && WorldPicture.Quality > 1)
            foreach (var other in TrafficCar.All)
                if (!other.Loose && other.Speed > 6 && Vector3.DistanceSquared(other.Object.Position, eye) < Near * Near) near.Add(other);
        near.Sort((a, b) => Vector3.DistanceSquared(a.Object.Position, eye).CompareTo(Vector3.DistanceSquared(b.Object.Position, eye)));
        for (int i = 0; i < Others; i++)
        {
            if (i >= near.Count)
            {
                plumes[2 + i].Rest();
                continue;
            }
            var other = near[i];
            var pose = other.Object.DrawnPose;
            plumes[2 + i].Follow(pose.Position - pose.Forward * (other.Length / 2 + 0.1f) - Vector3.UnitY * (other.RootHeight - 0.1f),
                pose.Rotation, other.Speed * 3.6f, air, other.Width / 2 - 0.1f, 0.6f, WorldPicture.Look.Lamps > 0);
        }
    }

    enum Air { Dust, Sand, Spray, Powder }

    /// <summary>A veil behind a wheel, and the heavier grains or drops that fly with it.</summary>
    sealed class Plume
    {
        const float Begins = 28, Full = 120;

        readonly SceneObject place;
        readonly Particles cloud = new() { Look = ParticleLook.Spray, Emitting = false, Speed = 5, Spread = 16, Comes = 0.2f, Holds = 0.2f,
                Inherit = 0.5f },
            grains = new() { Emitting = false, Life = 0.45f, Speed = 5, Gravity = 9.8f, Inherit = 0.5f };

        public Plume(SceneObject place)
        {
            this.place = place;
            place.AddChild("Cloud").Add(cloud);
            place.AddChild("Grains").Add(grains);
        }

        public void Rest() => (cloud.Emitting, grains.Emitting) = (false, false);

        /// <param name="lit">Tail lamps shine red on what leaves the tyres.</param>
        public void Follow(Vector3 at, Quaternion way, float kmh, Air air, float halfWide, float much, bool lit)
        {
            float part = Math.Clamp((kmh - Begins) / (Full - Begins), 0, 1);
            (cloud.Emitting, grains.Emitting) = (part > 0, part > 0 && air is Air.Spray or Air.Powder);
            (place.Position, place.Rotation) = (at, way * Euler.ToRotation(new(-Upwards, 180, 0)));
            if (part <= 0) return;
            cloud.Box = grains.Box = new(halfWide, 0.03f, 0.1f);
            (int colour, float cover, float rate, float life, float from, float to, float falls) = air switch
            {
                Air.Spray => (0xD4DEE8, 0.18f + 0.1f * part, 120f, 0.55f, 0.7f, 1.9f, 0.2f),
                Air.Powder => (0xE6EEFA, 0.6f + 0.3f * part, 100, 0.6f, 0.6f, 1.9f, -0.3f),
                Air.Sand => (0xDCB490, 0.18f + 0.12f * part, 70, 0.65f, 0.5f, 2, -0.3f),
                _ => (0xC0B29C, 0.08f + 0.05f * part, 26, 0.6f, 0.4f, 1.8f, -0.5f),
            };
            bool wet = air == Air.Spray;
            (cloud.Colour, cloud.Rate) = (Colours.Hex(colour, cover * much), rate * much * (0.4f + 0.6f * part));
            (cloud.Life, cloud.SizeFrom, cloud.SizeTo, cloud.Gravity) = (life, from, to, falls);
            cloud.FirstColour = lit && wet ? Colours.Hex(0xCCA090) : null;
            if (!grains.Emitting) return;
            (grains.Colour, grains.Rate) = (wet ? Colours.Hex(0xC8D2DC, 0.2f) : Colours.Hex(0xFFFFFF, 0.8f), much * (10 + 25 * part));
            (grains.Look, grains.SizeFrom, grains.SizeTo) = wet ? (ParticleLook.Drop, 0.02f, 0.012f) : (ParticleLook.Flake, 0.07f, 0.04f);
            grains.FirstColour = lit && wet ? Colours.Hex(0xE09088) : null;
        }
    }

    /// <summary>Leaves that lay on the road are sucked along beside the car and tumble after it.</summary>
    sealed class Litter
    {
        /// <summary>In km/h. Faster, the picture is blurred, and leaves would be smudges in it.</summary>
        const float Begins = 20, Full = 45, Fades = 60, Ends = 72;

        static readonly int[] tints = [0x9A6A2C, 0x7A4E28, 0x6E7438];
        readonly List<Particles> kinds = [];
        SceneObject place = null!;

        public void AddTo(SceneObject place)
        {
            this.place = place;
            foreach (int tint in tints)
            {
                var leaves = place.AddChild("Kind").Add(new Particles { Look = ParticleLook.Leaf, Colour = Colours.Hex(tint), Emitting = false,
                    Life = 1.3f, Speed = 2.8f, Spread = 60, SizeFrom = 0.08f, SizeTo = 0.08f, Gravity = 1.6f, Inherit = 0.88f, Box = new(1.15f, 0.05f, 1.2f) });
                kinds.Add(leaves);
            }
        }

        public void Follow(VHC_CarControllerV3? car, bool whirls)
        {
            float part = car is null || !whirls ? 0 : Math.Clamp((car.speed - Begins) / (Full - Begins), 0, 1)
                * Math.Clamp((Ends - car.speed) / (Ends - Fades), 0, 1);
            // They lie in heaps: now many, now none.
            float heap = MathF.Max(0.25f, MathF.Sin((float)Clock.Time * 1.7f) + 0.5f * MathF.Sin((float)Clock.Time * 4.1f));
            foreach (var leaves in kinds) (leaves.Emitting, leaves.Rate) = (part > 0, 9 * part * heap);
            if (part <= 0) return;
            place.Position = car!.Object.Position - car.Object.Forward * 1.4f - Vector3.UnitY * (VHC_CarControllerV3.RootHeight - 0.1f);
            place.Rotation = car.Object.Rotation * Euler.ToRotation(new(-60, 180, 0));
        }
    }
}
