using Quarv.Engine;

namespace Quarv;

/// Names the animator that a call from the room sets going.
public sealed class AnimationReferenceHolder : Component
{
    public Animator? targetAnimator { get => field.Live(); set; }
}
