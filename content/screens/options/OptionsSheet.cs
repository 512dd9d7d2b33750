using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the player sets for himself, on four pages. Everything works at once; a ride can be seen beside it.</summary>
sealed class OptionsSheet : Widget
{
    const float ChoiceWide = 460;

    static readonly int[] qualities = [0, 2, 4, 5], frames = [30, 60, 120];
    static readonly float[] sizes = [0.5f, 0.75f, 1];

    bool changed;

    public OptionsSheet()
    {
        var page = new Choice("Picture", "Sound", "Controls", "Street");
        Contains(Panel(Tabs(page), Pages(page, OfPicture(), OfSound(), OfControls(), OfStreet())));
    }

    static Database Save => Database.Instance;
    static LevelLoader? Level => LevelLoader.Instance;

    protected override void OnDisabled()
    {
        if (changed) Save.Save(true);
        changed = false;
    }

    Widget OfPicture() => Page(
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

    Widget OfSound() => Page(
        Toggle("Sound", "Everything that the game plays", () => !Save.Mute, on => { if (on) Level?.Unmute(); else Level?.Mute(); }),
        Volume("Engines", "CarEngineSound", value => Level?.ChangeEngineVolume(value)),
        Volume("Tyres, horns and crashes", "EnviromentSoundLevel", value => Prefstore.SetFloat("EnviromentSoundLevel", value)),
        Toggle("Parking sensor", "Beeps before something near", () => Save.Sensor, _ => Level?.SetParkSensor()));

    Widget OfControls() => Page(
        Steps("Steering", "Keys steer with all of them", () => Steering, SetSteering, "Wheel", "Arrows", "Keys only"),
        Steps("Accelerator", "A slider stays where you leave it", () => Save.GasType, step => Level?.GazTipi(step), "Slider", "Pedal"),
        Steps("Brake", "", () => Save.BrakeType, step => Level?.FrenTipi(step), "Slider", "Pedal"));

    Widget OfStreet() => Page(
        Toggle("People", "Walkers and animals on the streets", () => Save.IsOpenPublic, _ => Level?.ChangePublicState()),
        Toggle("Tyre smoke", "", () => Save.UseSmokeEffect, _ => Level?.ChangeSmokeState()),
        Toggle("Driver", "Somebody sits in your car", () => Save.UseDriver, _ => Level?.ChangeDriverState()),
        Toggle("Names of others", "Over the cars that you meet", () => Level?.showName ?? true, _ => Level?.OpenCloseOtherPlayerNames()),
        Row(Space.L, Toggle("Your name", "Over your own car", () => Save.ShowOnlineHolder, _ => Level?.ChangeMyTitle()).Grow(),
            Toggle("Names as text", "Else numbers only", () => NameSyncer.NameTexts, on => NameSyncer.NameTexts = on).Grow()),
        Toggle("Police", "Hunts you where you race past its traps", () => Save.IsPolice, _ => Level?.ChangePoliceState()),
        Toggle("Decals", "Stickers on all cars", () => Save.ShowDecals, _ => Level?.ChangeShowDecalsState()),
        Row(Space.L, Toggle("Snow", "In the winter months", () => LevelLoader.SnowOn, _ => Level?.ChangeSnow()).Grow(),
            Toggle("Wet roads", "Slush that mirrors the lamps", () => LevelLoader.WetOn, _ => Level?.ChangeSnowWet()).Grow()
                .Always(wet => (wet.Sealed, wet.Opacity) = (!LevelLoader.SnowOn, LevelLoader.SnowOn ? 1 : 0.5f))));

    static Widget Page(params Widget[] options) => Column(0, options);

    static int Steering => Prefstore.GetInt("SavedControl", 2) switch { 0 => 1, 1 => 2, _ => 0 };

    static void SetSteering(int step)
    {
        int scheme = step switch { 0 => 2, 1 => 0, _ => 1 };
        if (VHC_MobileButtons.Current is { } panel) panel.ChangeController(scheme);
        else Prefstore.SetInt("SavedControl", scheme);
    }

    Widget Steps(string name, string what, Func<int> now, Action<int> choose, params string[] steps)
    {
        var choice = new Choice(steps).Starts(now()).Does(choose).Does(_ => changed = true);
        return Option(name, what, Chips(choice).Always(_ => choice.SetSilently(now())).Wide(ChoiceWide));
    }

    Widget Toggle(string name, string what, Func<bool> now, Action<bool> flip)
    {
        var button = new Switch(now());
        button.Changed += flip;
        button.Changed += _ => changed = true;
        return Option(name, what, button.Always(shown => shown.SetSilently(now())));
    }

    Widget Volume(string name, string key, Action<float> set)
    {
        var slider = new Slider(Prefstore.GetFloat(key, 1));
        slider.Changed += set;
        slider.Released += _ => changed = true;
        return Option(name, "", Row(Space.M, slider.Grow(),
            Say("", TextStyles.Strong, align: 1).Wide(70).Always(share => share.Text = Words.Share(slider.Value))).Wide(ChoiceWide));
    }

    static Line Option(string name, string what, Widget control) =>
        Row(Space.M, Column(0, what == "" ? [Strong(name)] : [Strong(name), Small(what)]).Grow(), control.Named(name)).High(84);
}
