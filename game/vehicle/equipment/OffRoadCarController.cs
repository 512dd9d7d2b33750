using Quarv.Engine;

namespace Quarv;

/// <summary>Cars made for rough ground find more hold on some roads of a scene.</summary>
public sealed class OffRoadCarController : Component
{
    static readonly string[] cArray = ["ranger", "raptor", "mercedesx", "ram", "vxclub_cybertruck", "f150"];

    public SceneObject[] roadArray = [];
    public required Surface roadMat { get; init; }

    protected override void OnCreated()
    {
        if (!cArray.Contains(Database.Instance.CurrentCar)) return;
        foreach (var road in roadArray.Live())
            if (road.Get<Collider>() is { } collider)
                collider.Surface = roadMat;
    }
}
