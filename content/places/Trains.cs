using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Trains over the streets: one hears them before they thunder overhead.</summary>
sealed class Trains : CityPlace
{
    const int Cars = 4;
    const float Length = 15.6f, Bogie = 5.4f, Wide = 2.75f;

    static readonly Facing steel = Facing.Plain(0xB9BEC0, 0.45f), stripe = Facing.Plain(0xA83A2C, 0.3f), dark = Facing.Plain(0x2A2E30, 0.2f), roof = Facing.Plain(0x8B9092, 0.2f),
        window = Facing.Plain(0x5E6C70, 0.8f, 1.5f), door = Facing.Plain(0x9DA4A6, 0.5f), lamp = Facing.Plain(0xFFF4DC, 0.4f, 6), tail = Facing.Plain(0xFF3020, 0.3f, 5);

    static readonly Lazy<Shape> middle = new(() => Prop.ShapeOf(pen => Draw(pen, false))), front = new(() => Prop.ShapeOf(pen => Draw(pen, true)));

    public override ModeType[] Modes => Always;

    public override void Build(SceneObject root, WorldMap map)
    {
        if (map.Plan.Railway is not { } line) return;
        float[] stops = [.. line.Stations.Select(station => Lines.Nearest(line.Path, station.At).Along)];
        Add(root, map, line, 1, new(line.Length, stops));
        Add(root, map, line, -1, new(line.Length, [.. stops.Select(stop => line.Length - stop)]));
    }

    static void Add(SceneObject root, WorldMap map, Railway line, int way, Timetable table)
    {
        var train = root.AddChild("Train");
        SceneObject[] cars = [.. Enumerable.Range(0, Cars).Select(i =>
        {
            var car = train.AddChild("Car");
            var shape = i is 0 or Cars - 1 ? front.Value : middle.Value;
            car.Add(new Visible { Shape = shape, Shadow = shape, FromAfar = true });
            return car;
        })];
        var sound = cars[1].Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/place/train"), Bus = Sound.Mixer.Ambience, Loops = true, Near = 22, Far = 480, Volume = 0 });
        var brakes = cars[2].Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/place/train brakes"), Bus = Sound.Mixer.Ambience, Near = 14, Far = 260 });
        train.Add(new Train(map, line, way, table, cars, sound, brakes));
    }

    sealed class Train(WorldMap map, Railway line, int way, Timetable table, SceneObject[] cars, SoundSource sound, SoundSource brakes) : Component
    {
        float before;

        protected override void OnFrame()
        {
            // The other one is half a round away.
            var (along, speed) = table.At(Timetable.Time() + (way < 0 ? table.Round / 2 : 0));
            for (int i = 0; i < cars.Length; i++)
            {
                float middle = along + ((cars.Length - 1) / 2f - i) * Length;
                Vector3 ahead = On(middle + Bogie), behind = On(middle - Bogie);
                bool last = i == cars.Length - 1;
                cars[i].WorldPose = new((ahead + behind) / 2, Euler.Along(last ? behind - ahead : ahead - behind), Vector3.One);
            }
            Sounds(speed);
            before = speed;
        }

        void Sounds(float speed)
        {
            (sound.Volume, brakes.Volume) = (MathF.Min(speed / 9, 1) * Volumes.Street, Volumes.Street);
            sound.Pitch = 0.6f + speed / 30;
            if (speed > 0.3f) sound.Sustain();
            else if (sound.Playing) sound.Stop();
            if (speed < before && before >= 7 && speed < 7) brakes.Sustain();
        }

        Vector3 On(float along)
        {
            // The line has corners, at which the track beside it would jump.
            const float round = 1.5f;
            float at = way > 0 ? along : line.Length - along;
            var (p, forward) = (line.At(at).Position, Vector2.Normalize(line.At(at + round).Position - line.At(at - round).Position));
            return map.OnGround(p + way * Railway.Track * new Vector2(forward.Y, -forward.X)) + (Railway.Height + 0.17f) * Vector3.UnitY;
        }
    }

    /// <summary>Corrugated steel; the end with the driver looks along +z.</summary>
    static void Draw(PropPen pen, bool isFront)
    {
        const float half = Length / 2 - 0.25f, floor = 1, high = 3.55f;
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(0, 0.3f, end * Bogie, 2.1f, 0.55f, 2.6f, dark);
            foreach (float z in (ReadOnlySpan<float>)[-0.85f, 0.85f])
                foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * 0.75f, 0, end * Bogie + z, 0.14f, 0.75f, 0.75f, dark);
        }
        pen.Box(0, 0.8f, 0, Wide - 0.2f, 0.3f, 2 * half, dark, bottom: true);
        pen.Box(0, floor, 0, Wide, high - floor, 2 * half, steel);
        pen.Box(0, high, 0, Wide, 0.32f, 2 * half, roof, 0.72f, 0.99f);
        foreach (float z in (ReadOnlySpan<float>)[-4, 1, 5]) pen.Box(0, high + 0.2f, z, 1.3f, 0.28f, 1.9f, dark, 0.9f, 0.9f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float x = side * (Wide / 2 + 0.01f);
            pen.Box(x, 1.28f, 0, 0.03f, 0.22f, 2 * half - 0.1f, stripe);
            foreach (float y in (ReadOnlySpan<float>)[1.08f, 1.62f, 1.78f, 3.2f, 3.36f]) pen.Box(x, y, 0, 0.04f, 0.05f, 2 * half - 0.1f, door);
            for (int i = -3; i <= 3; i++)
            {
                float z = i * 2.1f;
                if (i is -2 or 0 or 2)
                {
                    pen.Box(x, floor + 0.02f, z, 0.035f, 2.15f, 1.35f, door);
                    foreach (float part in (ReadOnlySpan<float>)[-0.33f, 0.33f]) pen.Box(x + side * 0.02f, 2.05f, z + part, 0.03f, 0.95f, 0.46f, window);
                }
                else pen.Box(x, 2.02f, z, 0.04f, 1, 1.62f, window);
            }
        }
        if (!isFront) return;
        pen.Box(0, floor, half + 0.01f, Wide - 0.1f, 2.4f, 0.04f, steel);
        foreach (float x in (ReadOnlySpan<float>)[-0.85f, 0, 0.85f]) pen.Box(x, 2.05f, half + 0.03f, x == 0 ? 0.6f : 0.72f, 0.95f, 0.03f, window);
        pen.Box(0, 3.1f, half + 0.03f, 1.5f, 0.26f, 0.03f, Facing.Plain(0xFFB040, 0, 4));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 0.95f, 1.35f, half + 0.04f, 0.26f, 0.22f, 0.05f, lamp);
            pen.Box(side * 0.62f, 1.35f, half + 0.04f, 0.18f, 0.18f, 0.05f, tail);
        }
    }
}
