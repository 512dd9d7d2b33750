namespace Quarv.Engine;

/// <summary>
/// Lets an object play what a controller holds. Who asks names parameters and states; how the object then moves is the controller's matter.
/// </summary>
public sealed class Animator : Component
{
    Animation? playing;

    public AnimatorController? Controller
    {
        get;
        set
        {
            (field, playing) = (value, null);
        }
    }

    public float Speed { get; set; } = 1;

    public void SetBool(string parameter, bool value) => Playing?.Set(parameter, value ? 1 : 0);
    public void SetTrigger(string name) => Playing?.Trigger(name);

    Animation? Playing => playing ??= Controller?.Begin(Object);

    protected override void OnFrame() => Playing?.Step(Clock.Delta * Speed);
}

/// <summary>Moves for one kind of object; many may share it.</summary>
public sealed record AnimatorController(string Name, Func<SceneObject, Animation> Begin);

/// <summary>One object in motion.</summary>
public abstract class Animation
{
    public virtual void Set(string parameter, float value) { }
    public virtual void Trigger(string name) { }
    public abstract void Step(float seconds);
}
