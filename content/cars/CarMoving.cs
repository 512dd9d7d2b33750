using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What can be taken off a car or moves on it: wing, soft top, side door, lamps in the hood.</summary>
static class CarMoving
{
    const float RoofSeconds = 2.6f, LampAngle = -23;

    /// <summary>Their roofs move; other open cars have none.</summary>
    static readonly string[] folding = ["s2000", "918", "miata"];

    public static void Build(CarForm form, CarSkin skin, CarCabin cabin, CarCustomization parts, MaterialLoader loader)
    {
        if (folding.Contains(form.Row.Id))
            (loader.ambulanceDoorObject, loader.cabrioIntObject) = (Roof(cabin.Exterior, form.Near[CarPiece.Roof], form, skin), Roof(cabin.Interior, form.FromSeat[CarPiece.Roof], form, skin));
        if (form.Near[CarPiece.SideDoor] is { } door) SlidingDoor(cabin.Exterior, door, skin, loader);
        if (form.Near[CarPiece.PopUps] is { } lamps) parts.carBody.Insert(0, PopUps(cabin.Exterior, lamps, form, skin));
    }

    /// <summary>Folds into a roll behind the seats.</summary>
    static SceneObject Roof(SceneObject body, Shape? cloth, CarForm form, CarSkin skin)
    {
        var roof = skin.Put(body, "Roof", cloth);
        Vector3 size = new(0.94f, 0.20f, 0.16f), from = form.RoofEdge,
            to = form.Deck + new Vector3(0, 0.02f, (form.RoofEdge.Z - form.Deck.Z) * 0.62f);
        roof.Add(new Animator { Controller = CarHinge.To(new(to - from * size, Quaternion.Identity, size), RoofSeconds) });
        return roof;
    }

    static void SlidingDoor(SceneObject body, Shape shape, CarSkin skin, MaterialLoader loader)
    {
        SceneObject door = skin.Put(body, "door", shape), open = body.AddChild("Door Open");
        open.LocalPosition = new(0.07f, 0, -1.08f);
        door.Add(new AnimationReferenceHolder { targetAnimator = door.Add(new Animator { Controller = CarHinge.To(open.LocalPose, 1.1f) }) });
        (loader.ambulanceDoorObject, loader.baseTransform, loader.openTransform) = (door, body.AddChild("Door Closed"), open);
    }

    static SceneObject PopUps(SceneObject body, Shape shape, CarForm form, CarSkin skin)
    {
        SceneObject hinge = CarExtras.At(body, "Pop-Up Lamps", form.PopUpHinge), lamps = skin.Put(hinge, "Lamps", shape);
        lamps.LocalPosition = -form.PopUpHinge;
        // The lamps of this car are turned by numbers that take its hinge as lying on its back.
        bool lies = form.Row.Id == "nsx";
        if (lies)
        {
            var upright = Euler.ToRotation(new(90, 0, 0));
            hinge.LocalRotation = Quaternion.Conjugate(upright);
            (lamps.LocalRotation, lamps.LocalPosition) = (upright, Vector3.Transform(-form.PopUpHinge, upright));
        }
        hinge.Add(new CarFrontLightAnim { onEuler = new(lies ? LampAngle - 90 : LampAngle, 0, 0) });
        return hinge;
    }
}
