using Quarv.Engine;

namespace Quarv;

/// <summary>Names the animator that a call from the room sets going.</summary>
public sealed class AnimationReferenceHolder : Component
{
    public Animator? targetAnimator { get => field.Live(); set; }
}
