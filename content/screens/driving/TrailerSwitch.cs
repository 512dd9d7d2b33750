using System.Numerics;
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

    /// <summary>Where one stands, or who has one: to the next errand that lends one he is led.</summary>
    static void Miss()
    {
        Phrase where = "Trucks pull one from the workshop";
        if (Scenes.FindAll<VHC_TruckTrailer>().Any(trailer => !trailer.attached)) where = "Back up to a drawbar to hitch one";
        else if (ThisPlayer.Car?.Object.Get<TrailerConnect>() is { } coupling)
            where = coupling.Object.Get<CarCustomizationTools>() is { currentCarTrailer: >= 0 } ? "Yours stays at home here" : "The workshop has one for your truck";
        else if (Lender() is { } errand)
        {
            where = "Errands with parcels lend you one";
            MapMark.Chosen ??= errand;
        }
        Scenes.Find<Toasts>()?.Show(Icons.Trailer, "No trailer", where);
    }

    static MapMark? Lender() => !ThisPlayer.IsFree || ThisPlayer.Position is not { } here ? null
        : MapMark.Shown.ToArray().Where(mark => mark.Kind == MissionType.package).MinBy(mark => Vector3.Distance(mark.Object.Position, here));

    static void LetGo() => Trailer?.DetachTrailer();
}
