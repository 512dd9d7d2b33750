using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What fast cars throw up behind them: leaves, sand and earth, spray from wet roads, powder where snow lies; and the splashes of rain round them.</summary>
sealed class Wake : Component
{
    const int Others = 5;
    const float Near = 70;

    /// <summary>Degrees. Tyres throw it aside and low, so that it stays off bumper, pipes and lamps. Snow flies in an arc and falls back into the ruts.</summary>
    const float Outwards = 11, Upwards = 18, SnowUpwards = 32;

    readonly List<Plume> plumes = [];
    readonly List<TrafficCar> near = [];
    readonly Litter litter = new();
    readonly Splashes splashes = new();

    protected override void OnCreated()
    {
        for (int i = 0; i < 2 + Others; i++) plumes.Add(new(Object.AddChild("Plume")));
        litter.AddTo(Object.AddChild("Leaves"));
        splashes.AddTo(Object.AddChild("Splashes"));
    }

    protected override void OnFrame()
    {
        var car = ThisPlayer.Car is { Object.Shown: true } own ? own : null;
        bool barren = WorldMap.Instance?.Plan.IsBarren == true;
        var air = WorldPicture.Snow > 0 ? Air.Powder : WorldPicture.Wet > 0.25f ? Air.Spray : Air.Dry;
        for (int side = 0; side < 2; side++)
            if (car is null) plumes[side].Rest();
            else
            {
                var wheel = car.allWheelColliders[2 + side];
                int hand = side * 2 - 1;
                // Where they are drawn: physics move them in steps, which would leave a clump each.
                var pose = car.Object.DrawnPose;
                var behind = wheel.Object.DrawnPose.Position - (wheel.wheelCollider.Radius + 0.15f) * pose.Forward + (air == Air.Powder ? -0.04f : 0.12f) * hand * car.Object.Right;
                // Off firm roads it is the ground that flies.
                var below = air is Air.Powder or Air.Spray || !wheel.wheelCollider.Grounded ? null : wheel.Ground.Dust;
                plumes[side].Follow(behind with { Y = pose.Position.Y - VHC_CarControllerV3.RootHeight + 0.04f },
                    pose.Rotation * Euler.ToRotation(new(0, air == Air.Powder ? 0 : -Outwards * hand, 0)), wheel.wheelCollider.Grounded ? car.speed * car.direction : 0,
                    below is null ? air : Air.Earth, 0.12f, 1, car.lowBeamHeadLightsOn, below is { } dust ? Pale(dust) : 0);
            }
        splashes.Follow(car);
        litter.Follow(car, whirls: air is Air.Dry && !barren);
        FollowOthers(air);
    }

    /// <summary>Dust in the air is lighter than the ground it comes from.</summary>
    static int Pale(int dust)
    {
        var pale = Colours.Hex(dust).Towards(Colours.White, 0.35f);
        return pale.R << 16 | pale.G << 8 | pale.B;
    }

    /// <summary>Of the town's cars only the nearest, and only what one sees from afar.</summary>
    void FollowOthers(Air air)
    {
        near.Clear();
        var eye = Sound.Ear.Place;
        if (air is not Air.Dry && WorldPicture.Quality > 1)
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

    enum Air { Dry, Earth, Spray, Powder }

    /// <summary>A veil behind a wheel, and the heavier grains or drops that fly with it.</summary>
    sealed class Plume
    {
        const float Begins = 28, Full = 120, BeginsOnEarth = 12, FullOnEarth = 70;

        readonly SceneObject place;
        readonly Particles cloud = new() { Look = ParticleLook.Spray, Emitting = false, Rate = 0, Speed = 4, Spread = 20, Comes = 0.1f, Holds = 0.1f,
                Spreads = true },
            grains = new() { Emitting = false, Life = 0.45f, Speed = 5, Gravity = 9.8f, Inherit = 0.5f };

        public Plume(SceneObject place)
        {
            this.place = place;
            place.AddChild("Cloud").Add(cloud);
            place.AddChild("Grains").Add(grains);
        }

        public void Rest() => (cloud.Emitting, grains.Emitting) = (false, false);

        /// <param name="lit">Tail lamps shine red on drops that leave the tyres.</param>
        public void Follow(Vector3 at, Quaternion way, float kmh, Air air, float halfWide, float much, bool lit, int earth = 0)
        {
            // On a dry street it would look like two lamps that shine on the road.
            float part = air is Air.Dry ? 0 : air is Air.Earth ? Math.Clamp((kmh - BeginsOnEarth) / (FullOnEarth - BeginsOnEarth), 0, 1)
                : Math.Clamp((kmh - Begins) / (Full - Begins), 0, 1);
            cloud.Emitting = grains.Emitting = part > 0;
            (place.Position, place.Rotation) = (at, way * Euler.ToRotation(new(air is Air.Powder ? -SnowUpwards : -Upwards, 180, 0)));
            if (part <= 0) return;
            cloud.Box = grains.Box = new(air is Air.Spray ? halfWide + 0.05f : halfWide, 0.03f, 0.1f);
            (int colour, float cover, float metre, float life, float from, float to, float falls) = air switch
            {
                // Lamps would make beams of it.
                Air.Spray => (lit ? 0x84888E : 0xC8CCD0, 0.3f + 0.2f * part, 8, 0.8f, 0.2f, 2.4f, 0.4f),
                Air.Powder => (0xB2D0FF, 0.26f + 0.26f * part, 32, 0.55f, 0.12f, 0.8f, 4.5f),
                _ => (earth, 0.36f + 0.24f * part, 8, 1.4f, 0.45f, 3.2f, -0.1f),
            };
            bool wet = air == Air.Spray;
            bool dry = air is Air.Earth, snow = air is Air.Powder;
            // Snow flies in small soft wisps full of fine grains: clumps with a lit and a dark side would be crumbs.
            cloud.Look = dry ? ParticleLook.Dust : ParticleLook.Spray;
            (cloud.Spreads, cloud.Holds, cloud.Spread, cloud.Speed) = snow ? (false, 0.1f, 14, 4.5f) : (true, 0.1f, 20, 4);
            // It is sucked along behind the car, or the eye that follows would be past it before it is seen.
            cloud.Inherit = dry ? 0.45f : snow ? 0.9f : 0.8f;
            (cloud.Colour, cloud.PerMetre) = (Colours.Hex(colour, cover * much), metre * much);
            (cloud.Life, cloud.SizeFrom, cloud.SizeTo, cloud.Gravity) = (life, from, to, falls);
            grains.Colour = wet ? Colours.Hex(0xC8CCD0, 0.3f) : Colours.Hex(colour, snow ? 0.8f : WorldPicture.Look.Lamps > 1 ? 0.15f : 0.7f);
            grains.Rate = much * (wet ? 60 + 120 * part : snow ? 420 + 780 * part : 30 + 50 * part);
            (grains.Inherit, grains.Spread) = snow ? (0.9f, 20) : (0.5f, 15);
            (grains.Look, grains.SizeFrom, grains.SizeTo) = wet ? (ParticleLook.Drop, 0.012f, 0.008f) : snow ? (ParticleLook.Flake, 0.028f, 0.016f) : (ParticleLook.Flake, 0.035f, 0.02f);
        }
    }

    /// <summary>Drops that burst on the ground round the player.</summary>
    sealed class Splashes
    {
        const float Reach = 9, Ahead = 5;

        readonly Particles crowns = new() { Look = ParticleLook.Flake, Colour = Colours.Hex(0xD8E4F0, 0.7f), Emitting = false, Life = 0.14f, Comes = 0.01f, Speed = 0.5f,
            Spread = 50, SizeFrom = 0.025f, SizeTo = 0.08f, Gravity = 4, Box = new(Reach, Reach, 0) };

        public void AddTo(SceneObject place) => place.Add(crowns);

        public void Follow(VHC_CarControllerV3? car)
        {
            float falls = car is null ? 0 : RainController.Instance?.Falls ?? 0;
            crowns.Emitting = falls > 0.05f;
            if (!crowns.Emitting) return;
            crowns.Rate = 4200 * falls;
            var pose = car!.Object.DrawnPose;
            crowns.Object.Position = pose.Position + pose.Forward * Ahead - (VHC_CarControllerV3.RootHeight - 0.03f) * Vector3.Transform(Vector3.UnitY, pose.Rotation);
            crowns.Object.Rotation = pose.Rotation * Euler.ToRotation(new(-90, 0, 0));
        }
    }

    /// <summary>Leaves that lay on the road are sucked along beside the car and tumble after it.</summary>
    sealed class Litter
    {
        /// <summary>In km/h. Much faster, they would be smudges.</summary>
        const float Begins = 20, Full = 45, Fades = 120, Ends = 160;

        /// <summary>Those of the trees along the road.</summary>
        static readonly int[] tints = [0x6E7C40, 0x5E6E38, 0x7C7A46];
        readonly List<Particles> kinds = [];
        SceneObject place = null!;

        public void AddTo(SceneObject place)
        {
            this.place = place;
            foreach (int tint in tints)
            {
                var leaves = place.AddChild("Kind").Add(new Particles { Look = ParticleLook.Leaf, Colour = Colours.Hex(tint), Emitting = false,
                    Life = 0.8f, Speed = 0.9f, Spread = 40, SizeFrom = 0.06f, SizeTo = 0.06f, Gravity = 4, Inherit = 0.78f, Box = new(1.15f, 0.05f, 1.2f) });
                kinds.Add(leaves);
            }
        }

        public void Follow(VHC_CarControllerV3? car, bool whirls)
        {
            float part = car is null || !whirls ? 0 : Math.Clamp((car.speed - Begins) / (Full - Begins), 0, 1)
                * Math.Clamp((Ends - car.speed) / (Ends - Fades), 0, 1);
            // They lie in heaps: now many, now none.
            float heap = MathF.Max(0.25f, MathF.Sin((float)Clock.Time * 1.7f) + 0.5f * MathF.Sin((float)Clock.Time * 4.1f));
            foreach (var leaves in kinds) (leaves.Emitting, leaves.Rate) = (part > 0, 18 * part * heap);
            if (part <= 0) return;
            // Clear of the tail: before a lamp one would look like a fault of it.
            place.Position = car!.Object.Position - (car.Half.Z + 1.3f) * car.Object.Forward - Vector3.UnitY * (VHC_CarControllerV3.RootHeight - 0.1f);
            place.Rotation = car.Object.Rotation * Euler.ToRotation(new(-60, 180, 0));
        }
    }
}
