using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What a car has beside driving.</summary>
static class CarEquipment
{
    public static void Build(SceneObject car, CarForm form)
    {
        var body = car.Get<CarBodyController>()!;
        var pipe = Pipe(form);
        (body.exOne, body.exTwo) = (pipe, form.HasOnePipe ? default : pipe with { X = -pipe.X });
        body.egzosSceneobj = ShiftFlames(car, body);
        AddDials(body, form);
        AddSpoiler(body, form.Row.Id);
        if (car.Get<MaterialLoader>() is { ambulanceDoorObject: not null } loader)
            (loader.opens, loader.closes, loader.folds) = (Assets.Load<Clip>("Sounds/car/door open"), Assets.Load<Clip>("Sounds/car/door close"),
                Assets.Load<Clip>("Sounds/car/roof"));
        car.Add(new CarRecovery());
        if (form.Row.Id == "truck") TrailerRig.FitTruck(car);
        AddSensor(car);
    }

    /// <summary>Those of a tractor stand behind its cab, and a lorry with a box has them below its end.</summary>
    static Vector3 Pipe(CarForm form)
    {
        var car = Shapes.Of(form.Row);
        float middle = (car.Nose + car.End) / 2;
        return car.Rear != Rear.Cargo ? form.Exhaust
            : car.CargoHeight < 2 ? CarTemplate.At(car.Width / 2 - 0.22f, car.Height + 0.25f, car.Tail - 0.18f - middle)
            : CarTemplate.At(car.Width * 0.22f, 0.4f, car.End - middle);
    }

    static void AddSensor(SceneObject car)
    {
        var place = car.AddChild("Sensor");
        float[] rates = [0.24f, 0.48f, 0.74f, 1];
        SensorLevel Level(string beeps, int i)
        {
            SoundSource source = new() { Clip = Assets.Load<Clip>("Sounds/car/" + beeps), Loops = true, InSpace = false };
            place.AddChild(beeps).Add(source);
            return new(source, rates[i]);
        }
        place.Add(new SensorScript { levels = [.. SensorBeeps.All.Select((beep, i) => Level(beep.Name, i))], maxdistance = 1.5f });
        place.Add(new SensorConnectorForVHC());
    }

    /// <summary>What burns at the pipes while an exhaust pops: a flame, and its light on the road.</summary>
    static SceneObject ShiftFlames(SceneObject car, CarBodyController body)
    {
        var exhaust = car.AddChild("Exhaust");
        foreach (var pipe in body.exTwo == default ? [body.exOne] : (Vector3[])[body.exOne, body.exTwo])
        {
            var flame = DrivingEffects.Flame(exhaust);
            flame.LocalPosition = pipe;
            var flash = flame.AddChild("Flash");
            flash.Add(new Glow { Colour = DrivingEffects.Fire, Size = 0.6f });
            flash.Add(new Light { Colour = DrivingEffects.Fire, Power = 1.2f, Reach = 4 });
        }
        exhaust.Active = false;
        return exhaust;
    }

    /// <summary>Shining dials with the arrows of the indicators between them.</summary>
    static void AddDials(CarBodyController body, CarForm form)
    {
        if (form.Near[CarPiece.Cabin] is null) return;
        (body.gauges, body.gaugeRow) = (body.m_CarBodyInterior.Find("Cabin")?.Get<Visible>(),
            Array.IndexOf(CarRows.Of(CarPiece.Cabin, form.Row.Id), CarSlot.Dials));
        var dials = CarExtras.At(body.m_CarBodyInterior, "Indicator Arrows", form.Dials);
        dials.LocalRotation = Euler.ToRotation(new(CarForm.DialLean, 0, 0));
        SceneObject[] arrows = [.. from side in (int[])[-1, 1] select Arrow(dials, side)];
        dials.Add(new SignalArrows { sol = arrows[0], sag = arrows[1] });
    }

    static readonly Lazy<Shape> arrow = new(() =>
    {
        Patch shape = new();
        SurfacePoint At(float x, float y) => new(new(x, y, 0), -Vector3.UnitZ);
        shape.Quad(At(0.009f, 0), At(0, -0.008f), At(0, -0.008f), At(0, 0.008f));
        shape.Quad(At(0, -0.0035f), At(-0.007f, -0.0035f), At(-0.007f, 0.0035f), At(0, 0.0035f));
        return shape.ToShape();
    });

    static SceneObject Arrow(SceneObject dials, int side)
    {
        var place = CarExtras.At(dials, side < 0 ? "sol" : "sag", new(side * 0.0095f, 0.006f, -0.003f));
        if (side < 0) place.LocalRotation = Euler.ToRotation(new(0, 0, 180));
        Finishes green = new();
        green.Set(0, new Finish(default, Glow: new(0.1f, 1.8f, 0.35f)));
        place.Add(new Visible { Shape = arrow.Value, Finishes = green, To = 3 });
        place.Active = false;
        return place;
    }

    /// <summary>Three cars raise theirs at speed.</summary>
    static void AddSpoiler(CarBodyController body, string car)
    {
        if (body.m_CarBodyExterior.Find("Wing") is not { } wing) return;
        switch (car)
        {
            case "kseng":
                (body.spoVolan, body.spoVolanTform) = (wing,
                    CarExtras.At(body.m_CarBodyExterior, "Wing Up", wing.LocalPosition + new Vector3(0, 0.11f, -0.03f)));
                break;
            case "lfa":
                body.lfaSpoAnimObj = wing;
                wing.Add(new Animator { Controller = CarHinge.To(Pose.Identity with { Position = new(0, 0.10f, -0.02f) }, 1.2f) });
                break;
            case "918":
                (body.spoVolan, body.spoVolanBool) = (wing, true);
                break;
        }
    }
}
