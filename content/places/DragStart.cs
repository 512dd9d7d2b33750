using System.Numerics;
using Quarv.Engine;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>The five seconds before a drag race: lights that fall between the lanes, smoke from both cars, and a camera low beside them.</summary>
sealed class DragStart : Component
{
    const float TreeAhead = 17, BackAt = 1.1f, Turns = 3, Lamps = 3, Revs = 0.4f, Usual = 2.5f;

    static readonly Color amber = Colours.Hex(0xFFB020), green = Colours.Hex(0x30FF6A);

    static readonly Lazy<Shape> pole = new(() => Prop.ShapeOf(pen =>
    {
        Facing steel = Facing.Plain(0x20262E, 0.5f);
        pen.Box(0, 0, 0, 0.5f, 0.12f, 0.5f, steel);
        pen.Box(0, 0.1f, 0, 0.14f, 3.2f, 0.14f, steel);
        pen.Box(0, 1.3f, 0.02f, 0.98f, 2, 0.1f, steel, bottom: true);
    })), lamp = new(() => Solids.Lathe(20, true, (0.01f, 0.085f), (0.1f, 0.07f), (0.15f, 0.02f), (0.15f, -0.04f), (0.01f, -0.04f))
        .Turned(Matrix4x4.CreateRotationY(-MathF.PI / 2)).ToShape(LevelShapes.Solid));

    readonly List<(int Row, Finishes Light, Sprite Shine)> lights = [];
    readonly List<Particles> smoke = [];
    SceneObject tree = null!;
    Action? giveBack;

    static DragStart? last { get => field.Live(); set; }

    /// <summary>The camera is elsewhere: there is nothing to drive by.</summary>
    public static bool IsFilming => last is { giveBack: not null };

    public required Pose First { get; init; }
    public required Pose Second { get; init; }

    static DragRaceTest? Race => DragRaceTest.instance;

    Vector3 Middle => (First.Position + Second.Position) / 2;

    protected override void OnCreated()
    {
        last = this;
        tree = Object.AddChild("Lights");
        // It looks at those who wait.
        tree.WorldPose = First with { Position = Middle + TreeAhead * First.Forward, Rotation = Euler.Along(-First.Forward) };
        tree.Add(new Visible { Shape = pole.Value, Shadow = pole.Value });
        for (int row = 0; row <= Lamps; row++)
            foreach (int side in (int[])[-1, 1])
            {
                var finishes = LevelShapes.Light(row == Lamps ? green : amber, 0);
                var place = tree.AddChild("Lamp", new(side * 0.27f, 2.98f - row * 0.48f, 0.1f));
                place.Add(new Visible { Shape = lamp.Value, Finishes = finishes });
                lights.Add((row, finishes, place.AddChild("Shine", new(0, 0, 0.12f)).Add(new Sprite { Picture = MissionMarks.Shine, Size = new(2.2f), Colour = row == Lamps ? green : amber })));
            }
        for (int i = 0; i < 4; i++)
            smoke.Add(Object.AddChild("Smoke").Add(new Particles { Look = ParticleLook.Smoke, Colour = Colours.White.At(0.6f), Emitting = false, Rate = 40, Life = 2.6f, Speed = 1.8f,
                Spread = 50, SizeFrom = 0.5f, SizeTo = 3.4f, Box = new(0.3f, 0.1f, 0.3f) }));
        tree.Active = false;
    }

    protected override void OnDestroyed() => giveBack?.Invoke();

    protected override void OnLateFrame()
    {
        bool starts = Race is { IsStarting: true };
        if (tree.Active != starts) tree.Active = starts;
        float left = Race?.Left ?? float.MaxValue;
        Show(starts, left);
        Burn(starts && left > 0);
        Film(starts && left > BackAt && PhotoModeSystem.Instance is not { isPhotoMode: true }, left);
    }

    /// <summary>One row with each second, and green for both.</summary>
    void Show(bool starts, float left)
    {
        if (!starts) return;
        int lit = left <= 0 ? (int)Lamps : (int)Lamps - (int)MathF.Ceiling(left);
        foreach (var (row, light, shine) in lights)
        {
            var colour = row == Lamps ? green : amber;
            var glass = new Vector3(colour.R, colour.G, colour.B) / 255;
            light.Set(LevelShapes.Solid, glass * 0.25f, glow: glass * (row == lit ? 4 : 0.05f));
            shine.Object.Active = row == lit;
        }
    }

    /// <summary>Both drivers' feet are heard in all games, so each smokes as he wants.</summary>
    void Burn(bool waits)
    {
        for (int i = 0; i < smoke.Count; i++)
        {
            var car = !waits ? null : i < 2 ? ThisPlayer.Car : Race?.Rival is { } name ? Quarv.Players.Find(name)?.playerObj?.Get<VHC_CarControllerV3>() : null;
            smoke[i].Emitting = car?.gasInput > Revs;
            if (car is null) continue;
            var wheel = i % 2 == 0 ? car.RearLeftWheelCollider : car.RearRightWheelCollider;
            smoke[i].Object.Position = wheel.Object.Position - 0.25f * Vector3.UnitY - 0.3f * car.Object.Forward;
        }
    }

    /// <summary>First across both noses, then past the own wheels to the lights; at the last second the driver has his view back.</summary>
    void Film(bool films, float left)
    {
        if (!films || VHC_SceneManager.Instance?.activePlayerCamera is not { } camera || ThisPlayer.Car is not { } car)
        {
            giveBack?.Invoke();
            giveBack = null;
            return;
        }
        if (giveBack is null)
        {
            var (stood, back) = (camera.cam.Object.LocalPose, camera.Lend(0, 0));
            giveBack = () =>
            {
                camera.cam.Object.LocalPose = stood;
                back();
                camera.LookAhead();
            };
            camera.IsLent = true;
        }
        Vector3 own = car.Object.Position with { Y = Middle.Y }, inward = Vector3.Normalize(Middle - own), ahead = First.Forward;
        float time = Math.Clamp(left, 0, DragRaceTest.Lead);
        // The nose of a bus is farther from its middle.
        var nose = own + MathF.Max(car.Half.Z - Usual, 0) * ahead;
        var (from, at) = time > Turns
            ? (nose + (5.6f + 0.5f * (time - Turns)) * ahead - 2.1f * inward + 0.6f * Vector3.UnitY, nose + 4.2f * inward + 0.75f * Vector3.UnitY)
            : (own - (5.2f + 0.4f * time) * ahead + 2.3f * inward + 0.7f * Vector3.UnitY, Middle + TreeAhead * ahead + 1.5f * Vector3.UnitY);
        (camera.cam.Object.Position, camera.cam.Object.Rotation) = (from, Euler.Along(at - from));
    }
}
