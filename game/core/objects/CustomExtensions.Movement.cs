using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Movements in physics steps: each covers the same share of the way that is left. They end quietly when the thing is gone.</summary>
public static partial class CustomExtensions
{
    const int Steps = 60;
    const float Near = 0.01f;

    /// <summary>Presses a button: to one size and back.</summary>
    public static async Routine UiButtonClickedanimation(Widget _transform, float localScale, float _scale, float _speed)
    {
        await ScaleAnimation(_transform, _scale, _speed);
        await ScaleAnimation(_transform, localScale, _speed);
        _transform.Zoom = localScale;
    }

    public static Routine ScaleAnimation(Widget _transform, float targetScale, float _speed) =>
        Approach(_transform, new(targetScale), Steps, _speed, () => new(_transform.Zoom), scale => _transform.Zoom = scale.X);

    public static Routine PositionLerpAnimation(SceneObject transform, Vector3 targetPosition, float frameCount, float speed) =>
        Approach(transform, targetPosition, frameCount, speed, () => transform.LocalPosition, place => transform.LocalPosition = place);

    public static Routine PositionLerpAnimation(Widget transform, Vector2 targetPosition, float frameCount, float speed) =>
        Approach(transform, new(targetPosition, 0), frameCount, speed, () => new(transform.Moved, 0),
            place => transform.Moved = new(place.X, place.Y));

    /// <summary>The size arrives with the place.</summary>
    public static Routine PositionAndScaleLerpAnimation(Widget transform, Vector2 targetPosition, float targetScale,
        float frameCount, float speed) =>
        Approach(transform, new(targetPosition, 0), frameCount, speed, () => new(transform.Moved, 0), place =>
        {
            transform.Moved = new(place.X, place.Y);
            transform.Zoom = transform.Moved == targetPosition ? targetScale : float.Lerp(transform.Zoom, targetScale, Math.Clamp(speed, 0, 1));
        });

    public static Routine HeightLerpAnimation(Widget transform, float targetHeight, float frameCount, float speed) =>
        Approach(transform, new(0, targetHeight, 0), frameCount, speed, () => new(0, transform.Box.H, 0), size => transform.SetSize(null, size.Y));

    static async Routine Approach(EngineObject thing, Vector3 target, float steps, float speed, Func<Vector3> read, Action<Vector3> write)
    {
        for (int step = 0; step < steps && thing.Live() is not null; step++)
        {
            var next = Vector3.Lerp(read(), target, Math.Clamp(speed, 0, 1));
            bool arrived = Vector3.Distance(next, target) <= Near;
            write(arrived ? target : next);
            if (arrived) return;
            await Wait.Step;
        }
    }
}
