using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Before and after a race: the own car, and beside it that of the rival, seen low from before. A warm lamp lights them, and a cool one their edges.</summary>
sealed class WinView : Component
{
    const float Below = 0.5f, Beside = 3.3f, Behind = 1.3f, Near = 7.2f, Together = 8.6f, High = 0.75f, Sways = 5;

    /// <summary>Half the length of a car up to which all of it is seen from there, and how much farther off one stands for each metre more.</summary>
    const float Usual = 2.5f, ForLonger = 1.5f;

    /// <summary>Metres from corner to corner, halved, by which one of two cars may be larger and yet not hide the other.</summary>
    const float Larger = 0.8f;

    /// <summary>Degrees from the own car's way at which the eye may stand, the best first.</summary>
    static readonly float[] turns = [-32, 32, -52, 52, -14, 14, -128, 128, -155, 155, 180];

    readonly Vector3 middle, ahead, aside;
    readonly float away, turn;
    readonly bool hasWon;
    readonly List<(SceneObject Lamp, Pose Place)> fixtures = [];

    /// <summary>Takes over from the driving camera until its object is destroyed.</summary>
    /// <param name="rival">Comes to stand beside the own car, unless the place is taken.</param>
    /// <param name="stands">It stands there already.</param>
    public static SceneObject Open(SceneObject? rival, bool hasWon = false, bool stands = false)
    {
        SceneObject eye = new("Win camera");
        if (ThisPlayer.Car is not { } own) return eye;
        eye.Add(new Camera { Order = 1, Fov = 40 });
        PlayerLens.AddTo(eye);
        eye.Add(new SoundEar());
        // It may be fast still, and would roll out of the picture.
        own.Stop();
        // Their names stand on the panels.
        foreach (var car in new[] { own.Object, rival }) car?.GetBelow<NameSyncer>(hiddenToo: true)?.OpenCloseMyTitle(false);
        bool both = rival is not null && (stands || Bring(own, rival));
        eye.Add(new WinView(own, both ? rival : null, hasWon));
        eye.Add(new DelayedRacingCam { VHCamera = VHC_SceneManager.Instance?.activePlayerCamera?.Object }).DelayedCamOff();
        return eye;
    }

    WinView(VHC_CarControllerV3 own, SceneObject? rival, bool hasWon)
    {
        this.hasWon = hasWon;
        var pose = own.Object.DrawnPose;
        middle = rival is null ? pose.Position : (pose.Position + rival.Position) / 2;
        ahead = Vector3.Normalize(pose.Forward with { Y = 0 });
        aside = new(ahead.Z, 0, -ahead.X);
        var his = rival?.Get<VHC_CarControllerV3>();
        away = (rival is null ? Near : Together) + MathF.Max(Farther(own), Farther(his));
        // The own car is the nearer one; a bus, whose ever it is, would hide the other.
        float larger = his is null ? 0 : own.Half.Length() - his.Half.Length();
        bool isLeft = rival is null || Vector3.Dot(rival.Position - pose.Position, aside) > 0 != larger > Larger;
        turn = turns.Where(turn => turn < 0 || MathF.Abs(larger) <= Larger).Select(turn => isLeft ? turn : -turn).MinBy(turn => Hidden(turn, own, rival));
    }

    /// <summary>Metres that one stands farther off to see all of a bus or a lorry.</summary>
    public static float Farther(VHC_CarControllerV3? car) => ForLonger * MathF.Max((car?.Half.Z ?? 0) - Usual, 0);

    Vector3 At(float degrees, float far, float high)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return middle + (ahead * cos + aside * sin) * far + Vector3.UnitY * high;
    }

    /// <summary>How much of the cars is hidden from there, if only by a trunk.</summary>
    int Hidden(float turn, VHC_CarControllerV3 own, SceneObject? rival)
    {
        const float ball = 0.4f;
        int hidden = 0;
        foreach (float sway in (ReadOnlySpan<float>)[-Sways, 0, Sways])
        {
            var eye = At(turn + sway, away + 0.5f, High);
            var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, middle - eye));
            for (int side = -2; side <= 2; side++)
            {
                var from = middle + Vector3.UnitY + side * right;
                if (Physics.Sphere(from, ball, eye - from, out var hit, Vector3.Distance(from, eye), except: own.Rigid) && hit.Collider.Object.Root != rival?.Root) hidden++;
            }
        }
        return hidden;
    }

    protected override void OnCreated()
    {
        Lamp(At(turn + 38, 6, 4.2f), Colours.Hex(0xFFE2BC), 3.2f);
        Lamp(At(turn + 165, 5.5f, 3), Colours.Hex(0x9CC0FF), 4.5f);
        if (hasWon)
            foreach (var (i, colour) in ((int[])[0xFFB820, 0xFF2F78, 0x2FA8FF, 0xF4F6FA]).Index()) Confetti(Colours.Hex(colour), i * 77);
        Show();
    }

    /// <param name="turn">All fall alike, so each colour is turned away from the others.</param>
    void Confetti(Raylib_cs.Color colour, float turn)
    {
        var source = Object.AddChild("Confetti");
        source.WorldPose = new(middle + Vector3.UnitY * 3.6f, Euler.ToRotation(new(90, turn, 0)), Vector3.One);
        fixtures.Add((source, source.WorldPose));
        source.Add(new Particles { Look = ParticleLook.Leaf, Colour = colour, Rate = 16, Life = 5, Speed = 1.6f, Spread = 60, SizeFrom = 0.14f, SizeTo = 0.14f, Gravity = 1.6f, Box = new(5, 5, 0.6f) }).Burst(30);
    }

    void Lamp(Vector3 at, Raylib_cs.Color colour, float power)
    {
        var lamp = Object.AddChild("Lamp");
        lamp.WorldPose = new(at, Euler.Along(middle - at), Vector3.One);
        fixtures.Add((lamp, lamp.WorldPose));
        lamp.Add(new Light { Colour = colour, Power = power, Reach = 14, Angle = 75 });
    }

    protected override void OnLateFrame() => Show();

    void Show()
    {
        var from = At(turn + Sways * MathF.Sin((float)(Clock.RealTime % 1000) * 0.22f), away, High);
        if (Physics.Ray(from + Vector3.UnitY * 2, -Vector3.UnitY, out var ground, 2.6f, Layers.Mask(["Road"]))) from.Y = ground.Point.Y + 0.6f;
        Object.WorldPose = new(from, Euler.Along(middle - Vector3.UnitY * Below - from), Vector3.One);
        // The eye moves, and they stay.
        foreach (var (lamp, place) in fixtures) lamp.WorldPose = place;
    }

    /// <summary>Darkness behind words and panels, and none over the cars.</summary>
    public static Drawing Shade() => new(0, 0, (painter, box) =>
    {
        painter.Fill(box with { H = box.H * 0.34f }, 0, Colours.Night.At(0.8f), Colours.Night.At(0));
        painter.Fill(box with { Y = box.Y + box.H * 0.6f, H = box.H * 0.4f }, 0, Colours.Night.At(0), Colours.Night.At(0.8f));
    });

    /// <summary>The first of the others in the room.</summary>
    public static SceneObject? Rival => Quarv.Players.All.Find(player => player.playerObj is { } car && car != ThisPlayer.Car?.Object)?.playerObj;

    /// <summary>The race is over, so nobody minds where this game shows the other's car.</summary>
    static bool Bring(VHC_CarControllerV3 own, SceneObject rival)
    {
        if (rival.Get<VHC_CarControllerV3>() is not { } his) return false;
        var pose = own.Object.WorldPose;
        Vector3 At(int side) => pose.Position + Vector3.Transform(new(side * Beside, 0, -Behind), pose.Rotation);
        bool Ground(Vector3 at, out Hit ground) => Physics.Ray(at + Vector3.UnitY, -Vector3.UnitY, out ground, 2.2f, except: own.Rigid);
        var road = Ground(pose.Position, out var below) ? below.Surface : null;
        foreach (int side in ((int[])[1, -1]).OrderBy(side => Ground(At(side), out var there) && there.Surface == road ? 0 : 1))
        {
            var to = At(side);
            // On a kerb or a slope it would lean.
            if (!Ground(to, out var ground) || ground.Normal.Y < 0.96f) continue;
            if (new[] { -2f, 0, 2 }.Any(along => Physics.Line(pose.Position + pose.Forward * along + Vector3.UnitY * 0.2f, to + pose.Forward * along + Vector3.Transform(Vector3.UnitX, pose.Rotation) * side * 0.9f + Vector3.UnitY * 0.2f, out var hit, except: own.Rigid)
                && hit.Collider.Object.Root != rival.Root)) continue;
            rival.Active = true;
            // It would drive on, and help itself back onto its course.
            rival.Get<OnlineRankedRaceAICar>()?.Enabled = false;
            if (rival.Get<VHC_RoomnetNetwork>() is { isMine: false } told) told.Enabled = false;
            his.HoldAt(pose with { Position = ground.Point });
            return true;
        }
        return false;
    }
}
