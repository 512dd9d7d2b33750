using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Gives a parked car one of several paints, and keeps it.</summary>
public sealed class CarColor : Component
{
    const float Later = 0.1f;

    int _index;

    public Vector3[] carColors = [];
    public Visible? _carRenderer { get => field.Live(); private set; }

    public void ChangeColor()
    {
        if (Object.Shown) Run(ChangeColorCo);
    }

    async Routine ChangeColorCo()
    {
        await Wait.RealSeconds(Later);
        _carRenderer?.Finishes?.Paint(0, carColors[_index]);
    }

    protected override void OnCreated()
    {
        _carRenderer = Object.Get<Visible>();
        _index = Random.Shared.Next(carColors.Length);
        LevelLoader.QualityChanged += ChangeColor;
    }

    protected override void OnEnabled() => ChangeColor();
}

/// <summary>The rims of a set, and the parts that are mounted with them.</summary>
public sealed class SpecialWheels : Component
{
    public SceneObject? FL { get => field.Live(); init; }
    public SceneObject? FR { get => field.Live(); init; }
    public SceneObject? RL { get => field.Live(); init; }
    public SceneObject? RR { get => field.Live(); init; }
    public SceneObject? CFL { get => field.Live(); init; }
    public SceneObject? CFR { get => field.Live(); init; }
    public SceneObject? CRL { get => field.Live(); init; }
    public SceneObject? CRR { get => field.Live(); init; }
}

public sealed class SpoilerSpec : Component
{
    /// <summary>It has the colour of the body until it gets one of its own.</summary>
    public bool WearsBodyPaint { get; init; }

    /// <summary>The finish of that name changes nothing on it.</summary>
    public bool IsOfCarbon { get; init; }
}
