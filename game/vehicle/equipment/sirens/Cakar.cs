using Quarv.Engine;

namespace Quarv;

/// <summary>The light bar of a police car: its lamps take turns, each with a short flicker.</summary>
public sealed class Cakar : Component
{
    const float DarkFrom = 0.1f, DarkTo = 0.2f, BlinkEnds = 0.3f;

    public required SceneObject sol { get; init; }
    public required SceneObject sag { get; init; }

    float time, sayac;
    bool durum;

    protected override void OnFrame()
    {
        time += 2 * Clock.Delta;
        var (lit, dark) = (int)time % 2 == 1 ? (sag, sol) : (sol, sag);
        if (dark.Active)
        {
            (dark.Active, lit.Active) = (false, true);
            (durum, sayac) = (true, 0);
        }
        if (!durum) return;
        sayac += Clock.Delta;
        lit.Active = sayac is < DarkFrom or > DarkTo;
        if (sayac >= BlinkEnds) (durum, sayac, lit.Active) = (false, 0, true);
    }
}
