using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Leaves the trailer where it stands. It is there while the car pulls one.</summary>
static class TrailerSwitch
{
    static VHC_TruckTrailer? Trailer => ThisPlayer.Car?.attachedTrailer;

    public static Widget Create() => Live(() => Trailer is not null || UIPropertiesSystem.IsOpen, pulls => pulls
        ? HudButton(Icons.Trailer).Named("Unhitch").Does(LetGo).With(new HotKey(KeyboardKey.G, LetGo))
        : Gap().With(new HotKey(KeyboardKey.G, Miss)));

    static void Miss() => Scenes.Find<Toasts>()?.Show(Icons.Trailer, "No trailer", "Back up to a drawbar to hitch one");

    static void LetGo() => Trailer?.DetachTrailer();
}
