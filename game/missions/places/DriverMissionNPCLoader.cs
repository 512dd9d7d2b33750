using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Somebody who waits for the player, and turns to him when he comes.</summary>
public sealed class DriverMissionNPCLoader : Component
{
    const float Notices = 35, Turns = 2.5f;

    /// <summary>Who it is; he may be another one at each place.</summary>
    public string loaderName { get; set; } = "man_1";

    SceneObject? person { get => field.Live(); set; }

    protected override void OnEnabled()
    {
        person = Assets.Load<Template>("Blueprints/AIThings/" + loaderName)?.Create(Object);
        person?.Add(new Footing());
        if (person is null) Log.Warning($"Nobody called '{loaderName}' can wait for the player.");
    }

    protected override void OnDisabled() => person?.Destroy();

    protected override void OnFrame()
    {
        if (person is not { } waits || ThisPlayer.Position is not { } car) return;
        var way = car - waits.Position;
        var rest = Object.Rotation;
        bool notices = way.Length() < Notices;
        // Animals eat until somebody comes.
        waits.Get<Animator>()?.SetBool("Grazing", !notices);
        var wanted = notices ? Euler.Along(way with { Y = 0 }) : rest;
        waits.Rotation = Quaternion.Slerp(waits.Rotation, wanted, Math.Clamp(Clock.Delta * Turns, 0, 1));
    }
}
