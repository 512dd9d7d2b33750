using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How much is drawn, and how.</summary>
sealed class PicturePage : OptionsTab
{
    static readonly int[] qualities = [0, 2, 4, 5], frames = [30, 60, 120];
    static readonly float[] sizes = [0.5f, 0.75f, 1];

    public override string Name => "Picture";

    public override Widget Build() => Page(
        Steps("Quality", "Ultra is for strong graphics cards", () => Array.IndexOf(qualities, Save.QualityLevel),
            step => Level?.SetQualityInGame(qualities[step]), "Low", "Medium", "High", "Ultra"),
        Steps("Sharpness", "Smaller pictures are drawn faster", () => Array.IndexOf(sizes, Save.ResollutionLevel),
            step => Save.ResollutionLevel = sizes[step], "50 %", "75 %", "Full"),
        Steps("Frames per second", "More move smoother and take more power", () => Array.IndexOf(frames, Save.FrameRate),
            step => Level?.SetFrameRate(frames[step]), "30", "60", "120"),
        Toggle("Shine", "Lamps and bright things glow over their edges", () => BloomController.isRunning, _ => BloomController.BloomState()),
        Toggle("Full screen", "", () => FullScreen.IsOn, on => FullScreen.IsOn = on),
        Live(() => FilterSelectionSystem.HasLooks, has => has ? OfColours() : Gap()));

    /// <summary>The street beside it follows the hand.</summary>
    static Widget OfColours()
    {
        Choice look = new(FilterInfo.None);
        Slider strength = new();
        return Option("Colours", "Each map keeps its own look", Row(Space.M, DropDown(look).Named("Look").Wide(250), strength.Named("Strength").Grow()
            .Always(_ => strength.Opacity = look.Index > 0 ? 1 : 0.4f)).Wide(ChoiceWide))
            .With(new FilterSelectionSystem(look, strength));
    }
}
