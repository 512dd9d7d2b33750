using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Brings a page of levels back to where it began.</summary>
public sealed class LevelScrollSecondPageElement : Component
{
    public required SceneObject Parent { get; init; }
    public Vector3 SavedPos { get; private set; }

    protected override void OnCreated() => SavedPos = Parent.LocalPosition;

    public void ResetPos()
    {
        Parent.LocalPosition = SavedPos;
        Parent.Get<ScrollView>()?.Jump(0);
    }
}
