using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Smoke and sparks, the shine round lamps, and flat pictures.</summary>
sealed partial class Renderer
{
    const float LampSize = 1.2f;

    /// <summary>Farther off, both lamps of a car melt into one.</summary>
    const float CarLampsApart = 70;

    /// <summary>Half a point of the picture, a metre away.</summary>
    const float Point = 0.0011f;

    /// <summary>One small sheet that turns to the eye.</summary>
    /// <param name="Place">And half its size.</param>
    /// <param name="Way">That it is drawn out along, and how far it is turned.</param>
    /// <param name="Kind">Its picture, and behind the point how far it has torn; metres over which it fades into what lies behind, or -1 for a lamp;
    /// how far it adds light, and takes it: what clouds don't take is the red of tail lamps.</param>
    readonly record struct Bit(Vector4 Place, Vector4 Colour, Vector4 Way, Vector4 Kind);

    readonly Brush flatPictures = new(Shaders.SpriteCorners, Shaders.Sprite);
    readonly uint airSheet = Textures.Load(AirSheet.Paint(), TextureWrap.Clamp).Id;
    readonly List<(Particles Particles, float Away)> clouds = [];
    readonly List<Bit> bits = [];
    readonly List<(Vector3 Place, float Power)> tailLamps = [];
    readonly List<(Sprite Sprite, float Away)> sprites = [];

    /// <param name="falls">Small mirrors do without flakes and drops.</param>
    /// <param name="clear">Clouds do not cover what is in it.</param>
    void DrawAir(in Lens lens, Negative? negative, bool falls = false, Shelter? clear = null, Axles axles = default)
    {
        bits.Clear();
        var eye = lens.Sight.Eye;
        if (look.Mist is { } mist) Add(mist, lens);
        if (look.Hollows > 0 && negative is not null && !effort.Plain && sceneries.Count > 0) AddHollows(lens);
        clouds.Clear();
        // On a wet road the image of spray would lie behind the wheels as a milky patch.
        foreach (var particles in Particles.Shown)
            if (particles.Count > 0 && lowered.Count == 0) clouds.Add((particles, Vector3.Distance(particles.Object.Position, eye)));
        GatherTailLamps(eye);
        GatherCars(eye);
        clouds.Sort(static (a, b) => b.Away.CompareTo(a.Away));
        foreach (var (particles, _) in clouds) Add(particles, eye);
        raining = 0;
        if (falls && !Falling.StaysOut)
            foreach (var falling in Falling.Shown)
            {
                Add(falling, lens.Sight);
                if (falling.Speed.Y < 0) raining = MathF.Min(raining + falling.Count / 2500f, 1);
            }
        foreach (var glow in Glow.Shown)
            if (LeftOf(glow.Object) > 0) Add(glow, lens, flares: falls && !effort.Plain);
        if (look.Lamps > 0)
            foreach (var scenery in sceneries)
                foreach (var batch in scenery.Copies.Batches)
                    if (batch.Part.Matter == Matter.Halo && batch.Part.Shape.Corners[0] is var bulb)
                        foreach (ref readonly var copy in batch.Copies.AsSpan(0, batch.Count))
                            if (copy.M44 != Lamp.Dark)
                                Add(Vector3.Transform(bulb.Position, copy with { M14 = 0, M24 = 0, M34 = 0, M44 = 1 }), Colour(bulb.Colour), lens,
                                    new Vector3(copy.M11, copy.M12, copy.M13).Length(), falls && covered < 0.5f ? bulb.Position.Y : 0, Arm(bulb.Position, copy));
        if (bits.Count == 0) return;

        var brush = paint.Air.With(0, airSheet);
        brush.Set("right", lens.Right);
        brush.Set("up", lens.Up);
        bool reads = negative is not null && !effort.Plain;
        if (reads)
        {
            // The depth is read meanwhile, so it may not be drawn on.
            Rlgl.EnableFramebuffer(negative!.Colours.Target);
            Rlgl.DisableDepthTest();
            Brush.Bind(11, negative.Depth);
        }
        brush.Set("lens", reads ? lens.Reading : default);
        brush.Set("clear", clear is { } box ? Into(box, axles, lens) : new Vector4[5]);
        brush.Draw<Bit>(sheet, CollectionsMarshal.AsSpan(bits));
        Draws++;
        Rlgl.EnableDepthTest();
    }

    void GatherTailLamps(Vector3 eye)
    {
        const float reach = 30;
        tailLamps.Clear();
        if (look.Lamps <= 0 || clouds.Count == 0) return;
        foreach (var glow in Glow.Shown)
            if (glow.Power > 0.01f && glow.Colour is { R: > 150, G: < 90, B: < 90 } && glow.Object.DrawnPose is var pose
                && Vector3.DistanceSquared(pose.Position, eye) < reach * reach)
                tailLamps.Add((pose.Position + 0.3f * Vector3.Transform(Vector3.UnitZ, pose.Rotation), MathF.Min(glow.Power, 1)));
    }

    float RedAt(Vector3 place)
    {
        const float reach = 2.6f;
        float sum = 0;
        foreach (var (lamp, power) in tailLamps)
            if (Vector3.DistanceSquared(lamp, place) is var far && far < reach * reach) sum += power * MathF.Pow(1 - far / (reach * reach), 2);
        return MathF.Min(0.8f * sum, 0.9f);
    }

    static Vector4[] Into(Shelter box, Axles axles, Lens lens)
    {
        Vector4 Axis(Vector3 own, float half)
        {
            var axis = Vector3.Transform(own, box.Pose.Rotation) / half;
            return new(Vector3.Dot(axis, lens.Right), Vector3.Dot(axis, lens.Up), Vector3.Dot(axis, lens.Sight.Forward),
                Vector3.Dot(axis, lens.Sight.Eye - box.Pose.Position));
        }
        float size = 1 / MathF.Max(axles.Radius, 0.1f);
        return [Axis(Vector3.UnitX, box.Half.X), Axis(Vector3.UnitY, box.Half.Y), Axis(Vector3.UnitZ, box.Half.Z),
            new(box.Half * size, axles.Aside * size), size * new Vector4(axles.High, (axles.Front + axles.Rear) / 2, (axles.Front - axles.Rear) / 2, 0)];
    }

    void Add(Particles particles, Vector3 eye)
    {
        var colour = Colour(particles.Colour);
        var look = particles.Look;
        bool streak = look is ParticleLook.Spark or ParticleLook.Drop, shines = look is ParticleLook.Spark or ParticleLook.Flame,
            puffs = look is ParticleLook.Smoke or ParticleLook.Dust or ParticleLook.Spray;
        float clear = particles.Spreads ? look == ParticleLook.Smoke ? 3.2f : 3.8f : puffs ? 7 - 3 * particles.Holds : 2.5f;
        var first = particles.FirstColour is { } lit ? Colour(lit) : colour;
        bool flat = look is ParticleLook.Leaf or ParticleLook.Shard;
        // By night nothing shines on dust: behind the wheels it would look like soot.
        float shown = look == ParticleLook.Dust ? 1 - 0.9f * Math.Clamp(this.look.Lamps - 1, 0, 1) : 1;
        int begins = bits.Count;
        float foot = particles.Object.DrawnPose.Position.Y;
        foreach (ref readonly var bit in particles.Bits)
        {
            float share = bit.Age / bit.Life,
                grown = !particles.Spreads ? share : share * (2 - share),
                size = float.Lerp(particles.SizeFrom, particles.SizeTo, grown) * bit.Size / 2 * (1 + 0.7f * bit.Swept * grown);
            var place = bit.Place;
            // Clouds thin out before the eye, so that a chasing camera is not blind in them.
            float away = Vector3.Distance(bit.Place, eye),
                near = particles.Billows ? Math.Clamp((away - 2 - (1.5f - 0.6f * bit.Swept) * size) / 2.5f, 0, 1) : Math.Clamp(away / clear - 0.15f, 0, 1);
            float cover = MathF.Min(1, share / particles.Comes) * MathF.Min(1, (1 - share) / (1 - particles.Holds)) * near * bit.Cover * shown;
            // Smoke stays over the marks of its tyre: what strays from them would hang beside the road as a puff of its own.
            if (particles.Billows) cover *= Company(particles.Bits, bit) * Math.Clamp((1.2f - bit.Astray) / 0.7f, 0, 1);
            // Heaps that one sees through from the first would have no form.
            if (particles.Billows) cover *= MathF.Min(0.4f + 5 * share, 1) * MathF.Min(2.6f - 2.6f * share, 1) / MathF.Sqrt(MathF.Max(colour.W, 0.01f));
            // Behind a fast car it is thick only right at the tyre; farther back one sees the road through it.
            if (bit.Swept > 0)
                cover *= float.Lerp(1, 0.45f * (0.65f + 0.35f * MathF.Sin(bit.Turn * 23)) * MathF.Pow(1 - share, 1.1f) + MathF.Max(0, 0.5f - 3.5f * share), bit.Swept);
            if (particles.Spreads)
            {
                cover *= MathF.Pow(particles.SizeFrom / 2 / size, particles.Billows ? 0.1f : look == ParticleLook.Smoke ? 0.25f : 0.55f);
                place.Y += size * 0.6f;
            }
            int inRow = (int)(bit.Turn * 50) % AirSheet.Wide;
            float picture = look switch
            {
                // Great ones before the eye would lie over the picture like a film, so they fall to pieces.
                _ when particles.Billows => AirSheet.Heaps + inRow + 0.98f * float.Lerp(1, float.Lerp(share, 1, 0.1f * bit.Swept), near),
                // Old puffs tear; those behind a wheel are torn from the first, or one would see discs.
                ParticleLook.Smoke => inRow + (particles.Spreads ? 0.7f + 0.28f * share : 0.99f * share),
                // Dust goes from its rims and gaps.
                ParticleLook.Dust => AirSheet.Mist + inRow + 0.02f + 0.96f * share,
                ParticleLook.Spray => AirSheet.Mist + inRow,
                ParticleLook.Leaf => AirSheet.Leaf,
                ParticleLook.Shard => AirSheet.Shard + inRow,
                _ => streak ? AirSheet.Streak : AirSheet.Spot,
            };
            var way = bit.Drawn.LengthSquared() > 0.01f ? new Vector4(bit.Drawn, 0) : flat ? new(Tumbling(bit) * size * 0.4f, bit.Lies ? 1 : 0)
                : streak ? new(bit.Speed * (shines ? 0.006f : particles.Trails), 0) : new(0, 0, 0, bit.Turn + share * (puffs ? 1 : 6));
            // Each heap is drawn out another way, and rolls as it goes. The tyre pulls fresh ones out along the road.
            if (particles.Billows) way = new(Rolling(place - eye, bit, share) * MathF.Max(0.45f * size, bit.Drawn.Length() * (1 - 3 * share)), 0);
            var tint = Vector4.Lerp(first, colour, MathF.Min(1, share * 3));
            // A cloud as a whole has a lit side and a dark one.
            if (particles.Spreads) tint *= 0.84f + 0.2f * Vector3.Dot(bit.Aside, this.look.Sun) + 0.12f * bit.Aside.Y;
            // The road throws no light into burnt rubber from below. It is whitest where it is thickest, and no puff is quite like the next.
            if (particles.Spreads && look == ParticleLook.Smoke)
                tint *= (0.86f + 0.24f * Math.Clamp((place.Y - foot) / 1.5f, 0, 1)) * (1.22f + 0.15f * MathF.Max(0, 1 - share * 2.5f) + 0.08f * MathF.Sin(bit.Turn * 9));
            // What lies has a shadow.
            if (bit.Lies && this.look.Sun.Y > 0) bits.Add(new(new(place, size * 0.5f), new(0, 0, 0, 0.6f * cover),
                new(Vector3.Normalize(new(place.Z - eye.Z, 0, eye.X - place.X)) * size, 1), new(AirSheet.Spot, 0.05f, 0, 1)));
            // A broken piece is as thick as a bumper.
            if (look == ParticleLook.Shard) bits.Add(new(new(place - Vector3.UnitY * MathF.Min(size * 0.28f, 0.012f), size),
                (tint * 0.45f) with { W = colour.W * cover }, way, new(picture, 0.05f, 0, 1)));
            bits.Add(new(
                new(place, size), tint with { W = colour.W * cover }, way,
                new(picture, particles.Veils ? 0.1f : puffs ? MathF.Max(size * (particles.Spreads ? 0.5f : 1), 0.2f) : 0.05f, shines ? 1 : 0,
                    shines ? 0 : puffs ? 1 - RedAt(place) : 1)));
        }
        // Thick puffs hide those behind them.
        if (particles.Spreads) CollectionsMarshal.AsSpan(bits)[begins..].Sort((a, b) => Away(b).CompareTo(Away(a)));
        float Away(in Bit bit) => Vector3.DistanceSquared(bit.Place.AsVector3(), eye);
    }

    /// <summary>A puff that is left over beside its cloud would be a round stain on what stands there: it thins out as the others go.</summary>
    static float Company(ReadOnlySpan<Particles.Bit> all, in Particles.Bit one)
    {
        const float reach = 1.6f, few = 0.4f, enough = 2.8f;
        float sum = -1;
        foreach (ref readonly var other in all) sum += MathF.Max(0, 1 - Vector3.DistanceSquared(one.Place, other.Place) / (reach * reach));
        return Math.Clamp((sum - few) / (enough - few), 0, 1);
    }

    static Vector3 Rolling(Vector3 to, in Particles.Bit bit, float share)
    {
        var aside = Vector3.Normalize(new(to.Z, 0, -to.X));
        var high = Vector3.Normalize(Vector3.Cross(to, aside));
        bool pulled = bit.Drawn.LengthSquared() > 0.02f;
        var (sin, cos) = MathF.SinCos(pulled ? MathF.Atan2(Vector3.Dot(bit.Drawn, aside), Vector3.Dot(bit.Drawn, high)) + 1.5f * share * MathF.Sin(bit.Turn * 3) : bit.Turn + share);
        return cos * high + sin * aside;
    }

    /// <summary>Leaves and splinters turn over as they fly; those that lie are flat.</summary>
    static Vector3 Tumbling(in Particles.Bit bit)
    {
        var (sin, cos) = MathF.SinCos(bit.Lies ? bit.Turn * 7 : bit.Turn * 7 + bit.Age * (5 + bit.Turn));
        return bit.Lies ? new(cos, 0, sin) : Vector3.Normalize(new(cos, sin * 0.9f, MathF.Sin(bit.Turn * 3) * 0.6f));
    }

    void Add(Falling falling, in Sight sight)
    {
        var colour = Colour(falling.Colour);
        int picture = falling.Look switch { ParticleLook.Flake => AirSheet.Spot, ParticleLook.Leaf => AirSheet.Leaf, _ => AirSheet.Streak };
        bool drops = picture == AirSheet.Streak;
        // A leaf that is drawn out far is none.
        Vector4 way = new(falling.Passing * (picture == AirSheet.Leaf ? 0.2f : 1) * Falling.Shutter, 0);
        int number = 0;
        // Machines that draw plainly do with fewer.
        foreach (var (place, size, cover) in falling.Before(sight, effort.Plain ? 0.4f : 1))
        {
            // Thinner than a point of the picture a drop would break into dashes, so it goes faint; some catch more light than others.
            float wide = drops ? MathF.Max(size, Vector3.Distance(place, sight.Eye) * Point) : size, strong = drops ? 0.25f + 0.15f * (number++ * 7 % 6) : 1;
            bits.Add(new(new(place, wide), colour with { W = colour.W * cover * strong * size / wide }, way * (drops ? 1 + strong : 1), new(picture, 0.05f, 0.4f, 1)));
        }
    }

    /// <summary>How far a lamp that shines straight into the lens dazzles, as a share of half the picture's height.</summary>
    const float Dazzle = 0.42f;

    void Add(Glow glow, in Lens lens, bool flares)
    {
        if (glow.Power <= 0.01f) return;
        var pose = glow.Object.DrawnPose;
        var to = lens.Sight.Eye - pose.Position;
        // Lamps blind only those in front of them: beside a car seen from its flank, the shine of the far one would hang in the air.
        float seen = Math.Clamp(1.6f * Vector3.Dot(Vector3.Transform(Vector3.UnitZ, pose.Rotation), Vector3.Normalize(to)) - 0.5f, 0, 1)
            * MathF.Min(glow.Power, 1);
        if (seen <= 0 || !lens.Sees(pose.Position, glow.Size)) return;
        var colour = Colour(glow.Colour);
        // A little towards the eye, so that the lamp itself does not hide its shine.
        var place = pose.Position + Vector3.Normalize(to) * 0.12f - DownAt(pose.Position) * Vector3.UnitY;
        // Far lamps stay visible, but great ones beside each other must not melt into one white glare.
        float away = to.Length(), beyond = MathF.Max(away - CarLampsApart, 0);
        bits.Add(new(new(place, glow.Size * 1.3f + 0.005f * (away - beyond) + 0.0015f * beyond),
            colour with { W = colour.W * seen / (1 + 0.0018f * away * glow.Size + 0.004f * beyond) }, default, new(AirSheet.Shine, -1, 1 - glow.Cover, 0)));
        AddStreak(glow, seen, lens);
        if (!flares || glow.Flare < 0.02f) return;
        bits.Add(new(new(place, Dazzle * lens.Reading.W * away), new(0.8f, 0.88f, 1, 0.5f * glow.Flare * seen), default, new(AirSheet.Shine, -1, 1, 0)));
    }

    /// <summary>The most metres between the lamps of a street.</summary>
    const float InRow = 33;

    /// <summary>Which way a street lamp reaches over its road; others have none.</summary>
    static Vector3 Arm(Vector3 bulb, in Matrix4x4 copy) =>
        bulb is { Y: > 5 and < 12, Z: > 1 } ? Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, copy)) : default;

    /// <param name="high">Metres from its foot to the lamp, where it lights rain and wet roads.</param>
    void Add(Vector3 lamp, Vector4 colour, in Lens lens, float size, float high, Vector3 arm)
    {
        var to = lamp - lens.Sight.Eye;
        float away = to.Length();
        float cover = MathF.Min(look.Lamps * 0.5f, 1) / (1 + 0.002f * away);
        AddStreak(lamp, colour with { W = cover }, lens);
        if (high is > 3.5f and < 12 && !effort.Plain && colour.Y > 0.5f && away < LampsLight)
        {
            var fading = colour with { W = cover * (1 - away / LampsLight) };
            AddCone(lamp, fading, lens, size * high);
            if (floor.W == 1 && floor.Y > 0) AddRoadStreak(lamp, fading, lens, size * high);
        }
        float wide = LampSize * size + 0.008f * away;
        if (arm != default)
        {
            // Whoever looks along a street sees its far lamps close together: each gets the room up to the next, or they would melt into a streak of fire.
            float room = 0.45f * InRow * MathF.Sqrt(to.Y * to.Y + MathF.Pow(Vector3.Dot(to, arm), 2)) / away, least = 3 * Point * away;
            cover *= MathF.Pow(MathF.Min(room / least, 1), 2);
            wide = MathF.Min(wide, MathF.Max(room, least));
        }
        bits.Add(new(new(lamp, wide), colour with { W = cover }, default, new(AirSheet.Shine, -1, 1, 0)));
    }

    /// <summary>Crisp, so they are tested against the depth as solid things are.</summary>
    void DrawSprites(in Lens lens, uint seen)
    {
        sprites.Clear();
        foreach (var sprite in Sprite.Shown)
            if ((sprite.Picture is not null || sprite.Seen is not null) && (seen & 1u << sprite.Object.Layer) != 0)
                sprites.Add((sprite, Vector3.Distance(sprite.Object.Position, lens.Sight.Eye)));
        sprites.Sort(static (a, b) => b.Away.CompareTo(a.Away));
        foreach (var (sprite, _) in sprites)
        {
            var pose = sprite.Object.DrawnPose;
            if (!lens.Sees(pose.Position, sprite.Size.Length() * pose.Scale.Length())) continue;
            var size = sprite.Size * new Vector2(pose.Scale.X, pose.Scale.Y) / 2;
            var (right, up) = sprite.FacesCamera ? (lens.Right, lens.Up)
                : (Vector3.Transform(Vector3.UnitX, pose.Rotation), Vector3.Transform(Vector3.UnitY, pose.Rotation));
            if (sprite.IsBeam)
            {
                up = Vector3.Transform(Vector3.UnitY, pose.Rotation);
                right = Vector3.Normalize(Vector3.Cross(up, pose.Position - lens.Sight.Eye) + 1e-4f * lens.Right);
            }
            flatPictures.Set("side", right * size.X);
            // What cameras draw begins below.
            flatPictures.Set("high", sprite.Seen is null ? up * size.Y : -up * size.Y);
            flatPictures.Set("middle", pose.Position);
            flatPictures.Set("part", new Vector4(sprite.Part.Start, sprite.Part.Size.X, sprite.Part.Size.Y));
            flatPictures.Set("colour", Colour(sprite.Colour));
            flatPictures.With(0, sprite.Seen?.Texture.Id ?? pictures.Of(sprite.Picture!)).Draw(sheet);
            Draws++;
        }
    }

    static Vector4 Colour(Color colour) => new Vector4(colour.R, colour.G, colour.B, colour.A) / 255;
}
