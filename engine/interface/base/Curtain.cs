namespace Quarv.Engine;

/// <summary>A picture over everything: what opens behind it gets no key either, not even Escape, until one can see it.</summary>
public sealed class Curtain : Cover
{
    public Curtain(params Widget[] layers) : base(layers) => this.With(new Back(() => { }) { IsLast = true });
}
