using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;

namespace Quarv.Content;

/// <summary>Short news at the upper edge. Each stays its time, the next one waits.</summary>
public sealed class Toasts : Widget
{
    const float Seconds = 3;

    readonly Queue<Func<Card>> waiting = new();

    Card? Shown { get => field.Live(); set; }

    public void Show(Icon icon, Phrase title, Phrase text, Color? colour = null) => waiting.Enqueue(() => Toast(icon, title, text, colour));

    protected override void OnFrame()
    {
        if (Shown is null && waiting.TryDequeue(out var next)) Run(Pass(next()));
    }

    async Routine Pass(Card toast)
    {
        var opening = new Opening { From = new(0, -60), FromZoom = 0.94f };
        Shown = Object.Put(toast.With(opening).Anchored(Anchor.At(0.5f, 0) with { Offset = new(0, 110) }));
        await Wait.RealSeconds(Seconds);
        opening.Close();
        await Wait.RealSeconds(opening.Duration + 0.1f);
        toast.Object.Destroy();
    }
}
