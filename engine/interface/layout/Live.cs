namespace Quarv.Engine;

/// <summary>A part of a screen that is built anew whenever the value it shows changes.</summary>
public sealed class Live<T>(Func<T> watch, Func<T, Widget> build) : Widget
{
    T? seen;

    Widget? Shown { get => field.Live(); set; }

    protected override void OnCreated() => Build(watch());

    protected override void OnFrame()
    {
        var now = watch();
        if (!EqualityComparer<T>.Default.Equals(seen, now)) Build(now);
    }

    void Build(T value)
    {
        seen = value;
        if (Shown is { } old)
        {
            // It is gone only at the end of the frame, but must not be seen beside the new one.
            old.Object.Active = false;
            old.Object.Destroy();
        }
        Shown = Object.Put(build(value));
    }
}
