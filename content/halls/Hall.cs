using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>A room in which the menu shows a car. Light and mirrors hold for the whole picture, so only one is shown at a time.</summary>
sealed class Hall : Component
{
    readonly Look look;

    /// <param name="floor">Where the middle of the car stands.</param>
    public Hall(SceneObject place, Vector3 floor, Look look)
    {
        this.look = look;
        place.LocalPosition = floor;
        place.Add(this);
        Stand = place.AddChild("Stand");
    }

    /// <summary>Of the car.</summary>
    public SceneObject Stand { get; }

    protected override void OnEnabled() => WorldPicture.Look = look;

    public void AddLamp(Vector3 at, Vector3 turn, Color colour, float power, float angle, float reach = 18)
    {
        var lamp = Object.AddChild("Lamp");
        (lamp.LocalPosition, lamp.LocalRotation) = (at, Euler.ToRotation(turn));
        lamp.Add(new Light { Colour = colour, Power = power, Reach = reach, Angle = angle });
    }

    public void Put(Patch patch, Vector3 colour, float metal = 0, float blur = 0.4f, Vector3 glow = default, Vector3 turn = default)
    {
        var finishes = new Finishes();
        finishes.Set(0, colour, 0, metal, blur, glow: glow);
        var part = Object.AddChild("Part");
        part.LocalRotation = Euler.ToRotation(turn);
        part.Add(new Visible { Shape = patch.ToShape(), Finishes = finishes });
    }

    /// <summary>The car stands on it.</summary>
    public void AddGround(float radius) =>
        Object.Add(new BoxCollider { Center = new(0, -1, 0), Size = new(2 * radius, 2, 2 * radius), Surface = GroundKind.Asphalt });

    public T AddCamera<T>(string name) where T : MenuCamera, new()
    {
        var eye = new T { target = Stand };
        Object.AddChild(name).Add(eye);
        return eye;
    }
}
