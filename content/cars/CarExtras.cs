using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>What cars wear beside their bodies: a light bar, light under the floor, the shade on the road.</summary>
static class CarExtras
{
    static readonly Vector3 blue = new(0.15f, 0.5f, 5), red = new(5, 0.12f, 0.06f);

    /// <summary>All light bars share theirs, so that they are drawn together.</summary>
    static readonly Finishes plastic = Only(new(new(0.02f), 0.3f));
    static readonly (Finishes Dark, Finishes Lit) left = Lens(blue), right = Lens(red);

    static Finishes Only(Finish finish)
    {
        Finishes finishes = new();
        finishes.Set(0, finish);
        return finishes;
    }

    static (Finishes Dark, Finishes Lit) Lens(Vector3 glow) => (Only(new(glow * 0.06f, 1)), Only(new(glow * 0.1f, 1, Glow: glow)));

    static readonly Lazy<Shape>
        bar = new(() => Bar().ToShape()), dome = new(() => Solids.Box(new(0, 0.052f, 0), new(0.44f, 0.092f, 0.215f), 0.032f).ToShape()),
            tube = new(() => Solids.Box(default, new(1, 0.012f, 0.02f), 0.004f).ToShape());

    static Patch Bar() => Solids.Box(new(0, -0.006f, 0), new(1.14f, 0.036f, 0.235f), 0.012f)
        .Add(Solids.Box(new(0, 0.040f, 0), new(0.17f, 0.075f, 0.19f), 0.02f))
        .Add(Solids.Box(new(-0.42f, -0.04f, 0), new(0.05f, 0.05f, 0.16f), 0.01f))
            .Add(Solids.Box(new(0.42f, -0.04f, 0), new(0.05f, 0.05f, 0.16f), 0.01f));

    /// <summary>Flashes while it is shown.</summary>
    public static SceneObject LightBar(SceneObject chassis, CarForm form, string name)
    {
        var place = chassis.AddChild(name);
        place.LocalPose = new(PlaceOfBar(form) + new Vector3(0, 0.055f, 0), Quaternion.Identity,
            new(MathF.Min(form.RoofWidth * 0.84f / 1.14f, 1.25f), 1, 1));
        Put(place, bar.Value, plastic);
        SceneObject[] sides = [.. from side in (int[])[-1, 1] select Side(place, side)];
        place.Add(new Cakar { sol = sides[0], sag = sides[1] });
        return place;
    }

    /// <summary>Where no roof stays over the driver: on the frame of the windscreen, on the air scoop, or on the end of the saddle.</summary>
    internal static Vector3 PlaceOfBar(CarForm form)
    {
        var car = Shapes.Of(form.Row);
        float middle = (car.Nose + car.End) / 2;
        return car.Rear switch
        {
            Rear.FreeWheels => CarTemplate.At(0, 0.93f, car.FrontAxle - 1.86f - middle),
            Rear.Track => CarTemplate.At(0, SnowmobileBuilder.Saddle + 0.02f, car.Tail + 0.42f - middle),
            _ => car.Open ? form.Roof with { Z = Perch.Of(form.Row.Id).RoofFront - 0.05f } : form.Roof,
        };
    }

    static SceneObject Side(SceneObject place, int side)
    {
        Vector3 at = new(side * 0.33f, 0, 0);
        var lens = side < 0 ? left : right;
        Put(At(place, "Dome", at), dome.Value, lens.Dark);
        SceneObject lit = At(place, side < 0 ? "sol" : "sag", at), shine = lit.AddChild("Shine");
        // It hides the dark dome.
        shine.LocalScale = new(1.01f);
        Put(shine, dome.Value, lens.Lit);
        Color colour = side < 0 ? new(70, 120, 255, 255) : new(255, 50, 30, 255);
        lit.Add(new Light { Colour = colour, Power = 1.7f, Reach = 22 });
        // A shine is seen from before it only.
        lit.Add(new Glow { Colour = colour, Size = 0.9f });
        var back = lit.AddChild("Back");
        back.LocalRotation = Euler.ToRotation(new(0, 180, 0));
        back.Add(new Glow { Colour = colour, Size = 0.9f });
        return lit;
    }

    /// <summary>Tubes along the edges of the floor, and the light that falls from them onto the road.</summary>
    public static (SceneObject Root, SceneObject[] Tubes) Neon(SceneObject chassis, CarForm form)
    {
        var neon = chassis.AddChild("Neon");
        float side = (float)form.Row.Width / 2 - 0.16f, end = (float)form.Row.Length / 2 - 0.45f, low = form.Floor + 0.03f,
            between = form.Wheels[1].Z - form.Wheels[3].Z - form.WheelRadius * 2.4f, middle = (form.Wheels[1].Z + form.Wheels[3].Z) / 2;
        SceneObject[] tubes = [.. from place in ((float X, float Z, float Long, float Turn)[])[(-side, middle, between, 90),
            (side, middle, between, 90), (0, end, side * 1.4f, 0), (0, -end, side * 1.4f, 0)] select Tube(neon, new(place.X, low, place.Z),
            place.Long, place.Turn)];
        // In a hall the lamps would outshine what lights a road by night.
        neon.Add(new Light { Colour = new(60, 120, 255, 255), Power = GarageManager.Instance is null ? 7 : 70, Reach = 4.4f,
            Mask = Layers.All & ~(1u << GameLayers.Cars) });
        neon.Active = false;
        return (neon, tubes);
    }

    static SceneObject Tube(SceneObject neon, Vector3 at, float length, float turn)
    {
        var place = At(neon, "Tube", at);
        (place.LocalRotation, place.LocalScale) = (Euler.ToRotation(new(0, turn, 0)), new(length, 1, 1));
        Put(place, tube.Value, Only(new(new(0.05f, 0.1f, 0.3f), Glow: new(0.4f, 1.0f, 4))));
        return place;
    }

    /// <summary>A plain one, which stands in for the shade that stays on the road.</summary>
    public static void Shade(SceneObject car, CarForm form)
    {
        float length = (float)form.Row.Length;
        var place = At(car, "BlobShadowProjector", new(0, -CarDrive.RootHeight, 0));
        place.Add(new Blot { Wide = (float)form.Row.Width * 0.56f, Front = length * 0.5f, Back = -length * 0.5f,
            Axles = (form.Wheels[0].Z, form.Wheels[2].Z) });
        place.Active = false;
    }

    public static SceneObject At(SceneObject parent, string name, Vector3 at)
    {
        var place = parent.AddChild(name);
        place.LocalPosition = at;
        return place;
    }

    static void Put(SceneObject place, Shape shape, Finishes finishes) => place.Add(new Visible { Shape = shape, Finishes = finishes, To = 70 });
}
