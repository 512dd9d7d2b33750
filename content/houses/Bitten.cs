using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A burger between the hands of whoever eats it.</summary>
sealed class Bitten(PersonBody eats) : Component
{
    protected override void OnCreated() => Object.Add(Tableware.Burger());

    protected override void OnLateFrame() => Object.LocalPosition = (eats.Poser.Held(0) + eats.Poser.Held(1)) / 2;
}
