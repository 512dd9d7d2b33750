using Quarv.Engine;

namespace Quarv;

/// <summary>Wheels with one rim, from near and from farther off, and while they turn fast.</summary>
public sealed record WheelShapes(Shape Near, Shape Middle, Shape Spun);

/// <summary>Makes what looks different on each car, beside the game. The same is made once.</summary>
public interface IPartMaker
{
    /// <param name="rim">-1 for those that the car came with.</param>
    Task<WheelShapes> Wheels(int rim);

    Task<Print> Wrap(int wrap);
    Task<Pixels> Plate(PlateLook look);

    /// <param name="key">Of a design that the workshop sells.</param>
    Task<Pixels> Decal(string key);
}
