using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// Hangs what is seen of a car onto the objects that carry it.
static class CarSkin
{
    /// From here on the light form looks the same.
    const float FarFrom = 22;

    public static void Build(SceneObject exterior, SceneObject[] wheels, CarForm form)
    {
        Finishes finishes = form.Finishes();
        SceneObject body = exterior.AddChild("Body");
        Add(body, form.Near.Body, form.Far.Body, finishes);
        body.Add(new Visible { Shape = form.Near.Glass, Finishes = finishes, Glass = true, To = FarFrom });
        body.Add(new Visible { Shape = form.Far.Glass, Finishes = finishes, Glass = true, From = FarFrom });
        for (int i = 0; i < wheels.Length; i++)
        {
            SceneObject rim = wheels[i].AddChild("Rim");
            if (i % 2 == 0) rim.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
            Add(rim, form.Near.Wheel, form.Far.Wheel, finishes);
        }
    }

    static void Add(SceneObject place, Shape near, Shape far, Finishes finishes)
    {
        place.Add(new Visible { Shape = near, Shadow = far, Finishes = finishes, To = FarFrom });
        place.Add(new Visible { Shape = far, Shadow = far, Finishes = finishes, From = FarFrom });
    }
}
