using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Lets a thing float to and fro while it turns.</summary>
public sealed class GiftAnimation : Component
{
    /// <summary>Seconds for one way.</summary>
    public float speed = 5;
    public Vector3 startPos, endPos, axis = Vector3.UnitY;

    /// <summary>Degrees a second.</summary>
    public float rotSpeed = 100;

    float turned;

    protected override void OnFrame()
    {
        float way = (float)(Clock.Time / speed % 2);
        Object.LocalPosition = Vector3.Lerp(startPos, endPos, way > 1 ? 2 - way : way);
        if (rotSpeed == 0) return;
        turned = (turned + rotSpeed * Clock.Delta) % 360;
        Object.LocalRotation = Quaternion.CreateFromAxisAngle(axis, turned * MathF.PI / 180);
    }
}
