using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>From the collar of a dog to the left hand of whoever has it with him.</summary>
sealed class DogLead(AnimalPoser poser) : Component
{
    const float Seen = 26;

    static readonly Lazy<Shape> strap = new(() => Prop.ShapeOf(pen => pen.Bar(Vector3.Zero, Vector3.UnitZ, 0.020f, Facing.Plain(0x9A3226))));

    SceneObject? line { get => field.Live(); set; }
    PersonBody? Owner { get => field.Live(); set; }

    protected override void OnStarted()
    {
        Owner = Object.Get<AtHeel>()?.Owner?.Get<PersonBody>();
        if (Owner is null) return;
        line = Object.AddChild("Lead");
        line.Add(new Visible { Shape = strap.Value, To = Seen });
    }

    protected override void OnLateFrame()
    {
        if (line is null || Owner is not { } owner) return;
        var neck = poser.Pose.Places;
        Vector3 from = Vector3.Lerp(neck[AnimalSkeleton.Neck], neck[AnimalSkeleton.Head], AnimalSkeleton.CollarAt),
            to = Object.WorldPose.Inward(owner.Object.WorldPose.Outward(Pose.Identity with { Position = owner.Poser.Held(0) })).Position;
        line.LocalPose = new(from, Euler.Along(to - from), new(1, 1, Vector3.Distance(from, to)));
    }
}
