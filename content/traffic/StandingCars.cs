using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Shows the parked cars beside the eye as one sees them from there: with joints, and with seats behind their windows.</summary>
sealed class StandingCars(Copy[] copies, PropSquares squares) : Component
{
    const float Reach = 14, Half = 2.5f, Wide = 0.5f, Shaded = 85, Step = 2;
    const int Pause = 10;

    readonly Dictionary<int, StandingCar> shown = [];
    readonly List<StandingCar> spare = [];
    readonly List<(float Away, int Copy, CarForm Form)> near = [];
    readonly List<int> left = [];
    readonly List<int> all = [];
    readonly List<Dab> shades = [];
    readonly Blot shade = new() { Dark = 0 };
    Vector3 shaded = new(float.MaxValue);
    int frames;

    protected override void OnCreated()
    {
        Object.Add(shade);
        HashSet<PropKind> cars = [.. ParkedCars.All];
        for (int i = 0; i < copies.Length; i++)
            if (cars.Contains((PropKind)copies[i].Model)) all.Add(i);
    }

    /// <summary>The dark ground under all that are seen whole.</summary>
    void Shade(Vector3 eye)
    {
        if (Vector3.Distance(eye, shaded) < Step && frames++ % Pause != 0) return;
        shaded = eye;
        shades.Clear();
        float dark = 0.94f * (1 - 0.4f * WorldPicture.Wet);
        foreach (int i in all)
        {
            ref var copy = ref copies[i];
            if (copy.Gone != 0 || Vector3.DistanceSquared(copy.Position, eye) > Shaded * Shaded || ParkedCars.FormOf((PropKind)copy.Model) is not { } form) continue;
            var pose = copy.Pose;
            // Not under one that was knocked over.
            if (pose.M22 < 0.9f) continue;
            float half = (float)form.Row.Length / 2;
            shades.Add(new(Vector3.Transform(new(0, 0.03f, 0), pose), Vector3.TransformNormal(new((float)form.Row.Width * 0.56f, 0, 0), pose),
                Vector3.TransformNormal(new(0, 0, half), pose), default, dark, (form.Wheels[0].Z / half, form.Wheels[2].Z / half)));
        }
        shade.Dabs = [.. shades];
    }

    protected override void OnFrame()
    {
        near.Clear();
        var eye = Camera.InWindow?.Object;
        if (!WorldPicture.IsPlain && eye is not null) Look(eye.DrawnPose);
        near.Sort(static (a, b) => a.Away.CompareTo(b.Away));
        int most = 1 + WorldPicture.Quality;
        if (near.Count > most) near.RemoveRange(most, near.Count - most);
        left.Clear();
        foreach (int copy in shown.Keys)
            if (!near.Exists(car => car.Copy == copy)) left.Add(copy);
        foreach (int copy in left) Leave(copy);
        foreach (var (_, copy, form) in near)
        {
            if (!shown.TryGetValue(copy, out var car)) shown[copy] = car = Take(copy, form);
            car.Follow(copies[copy].Pose);
            car.Dents = SolidProps.Dented.GetValueOrDefault(copy);
        }
        if (eye is not null) Shade(eye.Position);
    }

    /// <summary>Others may open the same map later.</summary>
    protected override void OnDisabled()
    {
        foreach (int copy in shown.Keys.ToArray()) Leave(copy);
    }

    void Look(Pose eye)
    {
        var ahead = Vector3.Transform(Vector3.UnitZ, eye.Rotation);
        foreach (var square in PropSquares.Around(eye.Position, Reach))
            foreach (int i in squares[square])
            {
                // Of those beside the eye, the nose or the tail may still be in the picture.
                Vector3 to = copies[i].Position - eye.Position, tip = to + ahead * Half;
                if (to.LengthSquared() < Reach * Reach && Vector3.Dot(tip, ahead) > Wide * tip.Length() && ParkedCars.FormOf((PropKind)copies[i].Model) is { } form)
                    near.Add((to.Length(), i, form));
            }
    }

    StandingCar Take(int copy, CarForm form)
    {
        var car = spare.Find(car => car.Form == form);
        if (car is null) car = Object.AddChild("Standing car").Add(new StandingCar(form, ParkedCars.IsCab((PropKind)copies[copy].Model)));
        else spare.Remove(car);
        car.Object.Active = true;
        var tint = copies[copy].Stands.Tint;
        // The number that one reads from afar.
        car.Wear(tint, (int)MathF.Round(tint.Z * 255) % CarPictures.Numbers);
        copies[copy].Gone = Standing.AllGone;
        return car;
    }

    void Leave(int copy)
    {
        copies[copy].Gone = 0;
        if (!shown.Remove(copy, out var car) || car.Live() is null) return;
        car.Object.Active = false;
        spare.Add(car);
    }
}

/// <summary>Its shadow is thrown by the copy that it stands for.</summary>
sealed class StandingCar(CarForm form, bool isCab) : Component
{
    const float Far = 20;

    Finishes body = null!, plates = null!;

    public CarForm Form => form;

    public Dents? Dents
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var part in Object.All<Visible>(hiddenToo: true))
                if (part.Object == Object) part.Dents = value;
        }
    }

    protected override void OnCreated()
    {
        body = form.Finishes(CarPiece.Body);
        plates = form.Finishes(CarPiece.Plates);
        plates.Pictures = CarPictures.ParkedPlates;
        foreach (var piece in Enum.GetValues<CarPiece>())
            if (piece is not (CarPiece.Wheel or CarPiece.Caliper or CarPiece.Kit) && form.Near[piece] is { } shape)
                Object.Add(new Visible { Shape = shape, Finishes = Worn(piece), Glass = piece == CarPiece.Windows, Stands = true, To = Far });
        // As others mirror it.
        Object.Add(new Visible { Shape = form.Far, Finishes = body, Stands = true, From = Far });
        var rubber = form.Finishes(CarPiece.Wheel);
        foreach (var place in form.Wheels)
        {
            var wheel = Object.AddChild("Wheel", place);
            if (place.X < 0) wheel.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
            wheel.Add(new Visible { Shape = form.Near[CarPiece.Wheel], Finishes = rubber, Stands = true, To = Far });
        }
        if (isCab) CabThings.AddSign(Object, form.Row);
        float wide = (float)form.Row.Width, half = (float)form.Row.Length / 2;
        Object.Add(new Blot { Wide = wide * 0.56f, Front = half, Back = -half, Height = -CarDrive.RootHeight, Axles = (form.Wheels[0].Z, form.Wheels[2].Z) });
    }

    Finishes Worn(CarPiece piece) => piece switch
    {
        CarPiece.Plates => plates,
        CarPiece.Cabin => form.CabinFromOutside(isDark: true),
        CarPiece.Tail => Unlit(),
        CarPiece.Windows => form.Finishes(piece),
        _ => body,
    };

    Finishes Unlit()
    {
        var tail = form.Finishes(CarPiece.Tail);
        tail.Glow(Array.IndexOf(CarRows.Of(CarPiece.Tail, form.Row.Id), CarSlot.TailLamp), new(0.04f, 0.001f, 0.001f));
        return tail;
    }

    public void Wear(Vector3 tint, int number)
    {
        body.Set(Array.IndexOf(CarRows.Of(CarPiece.Body, form.Row.Id), CarSlot.Paint), CarFinishes.Painted(Lacquer.ToLight(new(tint, 1))));
        CarFinishes.Number(plates, form.Row, number);
    }

    public void Follow(Matrix4x4 pose)
    {
        var turn = Quaternion.CreateFromRotationMatrix(pose with { M41 = 0, M42 = 0, M43 = 0 });
        Object.LocalPose = new(pose.Translation + Vector3.Transform(Vector3.UnitY, turn) * CarDrive.RootHeight, turn, Vector3.One);
    }
}
