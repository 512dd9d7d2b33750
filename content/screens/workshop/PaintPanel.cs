using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The paint shop: groups of parts of which one is open, each with its finish and its colours.</summary>
sealed class PaintPanel : Widget
{
    static readonly string[] groups = ["Body", "Wheels", "Lights", "Windows", "Spoiler", "Exhaust"];
    static readonly WorkShopCameraType[] views = [WorkShopCameraType.BodyColor, WorkShopCameraType.JantColor, WorkShopCameraType.LightColor,
        WorkShopCameraType.WindowTint, WorkShopCameraType.Spoiler, WorkShopCameraType.Exhaust];

    /// <summary>Which of the parts that share a group is shown.</summary>
    int wheelPart, lamp;

    readonly Widget folding;
    readonly ScrollView view;

    PaintPanel()
    {
        var spoiler = Fresh(Spoiler);
        if (ShownCar.Parts is { currentCarTrailer: >= 0 } truck) spoiler.With(new TrailerView(truck));
        folding = Folding(new Choice([.. groups.Select(group => group == "Spoiler" && ShownCar.PullsTrailer ? "Trailer" : group)]).Starts(0).Does(Open),
            Fresh(Body), Fresh(Wheels), Fresh(Lights), Fresh(Windows), spoiler, Fresh(Exhaust));
        Contains(Panel(Heading("Paint"), view = Scroll(folding)).Named("PaintShop").With(new PaintLightController()));
    }

    /// <summary>Shows what the car has anew when something went back to what it was.</summary>
    static Widget Fresh(Func<Widget> group) => Live(() => Shop?.Returns, _ => group());

    public static Widget Make() => new PaintPanel();

    static CarCustomization? Car => CarCustomizationMarketManager.Car;
    static CarCustomizationMaterial? Paint => Car?.Object.Get<CarCustomizationMaterial>();
    static CarCustomizationMarketManager? Shop => CarCustomizationMarketManager.Instance;

    static void Look(WorkShopCameraType view) => AtolyeCamAnimations.Instance?.ChangeCameraTransform(view);

    void Open(int group)
    {
        Look(group < 0 ? WorkShopCameraType.Paint : views[group]);
        if (group >= 0) AfterReal(0, () => view.Reveal(folding.Object.Children[group].Get<Widget>()!));
    }

    static Widget Body() => Column(Space.S,
        Finishes(SpesificationsType.Body, "FinishColor", () => Paint?.matIndex ?? 0, () => Paint?.basematIndex ?? 0, n => Paint?.ChangeMaterialProp(n)),
        // Any other finish covers it.
        Live(() => Paint?.matIndex == (int)Spesifications.Normal, gloss => gloss && Paint is { factoryPaint: not null } painted
            ? Setting("Factory paint", Flip(painted.WearsFactoryPaint, painted.WearFactoryPaint).Always(flip => flip.SetSilently(painted.WearsFactoryPaint))) : Gap()),
        Paint is { twoColor: true } or { twoKaputColor: true }
            ? Setting("Second colour", Flip(Car!.Worn.currentLunarIndex == 1, on => Car?.Change(worn => worn.currentLunarIndex = on ? 1 : 0))) : Gap(),
        Live(() => Car?.Worn.currentLunarIndex, _ => Picker(CustomColorTypes.CTbody)),
        Candy(CustomColorTypes.CTbody, () => Paint?.matIndex ?? 0));

    Widget Wheels() => Chosen(new("Rims", "Rings", "Calipers", "Smoke"), wheelPart, part =>
        {
            wheelPart = part;
            Look(part switch { 0 => WorkShopCameraType.JantColor, 1 => WorkShopCameraType.RingColor, 2 => WorkShopCameraType.CaliperColor,
                _ => WorkShopCameraType.TireColor });
        },
        On(CarPiece.Wheel, () => Column(Space.S,
            Finishes(SpesificationsType.Jant, "JantFinishColor", () => Car?.Worn.JantmatIndex ?? 0, () => Car?.currentCarProperty.JantmatIndex ?? 0,
                n => Paint?.ChangeJantMaterialProp(n)),
            Picker(CustomColorTypes.CTjant), Candy(CustomColorTypes.CTjant, () => Car?.Worn.JantmatIndex ?? 0))),
        On(CarPiece.Wheel, () => Car?.Worn.currentCarRing >= 0 ? Picker(CustomColorTypes.CTRing) : Missing("Rings come with the rims: fit some first")),
        On(CarPiece.Caliper, () => Picker(CustomColorTypes.CTcaliber)),
        Picker(CustomColorTypes.CTTire));

    Widget Lights() => Chosen(new("Front", "Rear", "Underglow"), lamp, part =>
        {
            lamp = part;
            Look(part switch { 0 => WorkShopCameraType.LightColor, 1 => WorkShopCameraType.RearLightColor, _ => WorkShopCameraType.Neon });
        },
        Picker(CustomColorTypes.CTlight), RearLights(), Picker(CustomColorTypes.CTNeon));

    /// <summary>The car's own lenses, and four others.</summary>
    static Widget RearLights()
    {
        if (Car?.currentCarName == "fiat") return Missing("The rear lights of this car stay as they are");
        (string Name, Color Colour)[] lenses = [("Own", Colours.Hex(0x8A1414)), ("Red", Colours.Hex(0xE02020)), ("Blue", Colours.Hex(0x2A5BE0)),
            ("Green", Colours.Hex(0x1FB03A)), ("Purple", Colours.Hex(0x8A35C8))];
        return Column(Space.S, Costs("CarRearLightColor"), new Flow(Space.S, [.. lenses.Select((lens, i) => Column(Space.XS,
            ((Button)Swatch(lens.Colour, () => Car?.Worn.currentCarRearLightColor == i - 1)).Named($"Lens {lens.Name}")
                .Does(() => Paint?.ChangedRearLightColor(i - 1)),
            Say(lens.Name, TextStyles.Small, Colours.TextSoft, 0.5f)))]));
    }

    static Widget Windows() => On(CarPiece.Windows, () =>
    {
        Slider dark = new(Paint?.Tint ?? 0);
        dark.Changed += ColorPickController.PickTint;
        return Column(Space.S, Picker(CustomColorTypes.CTWindow), Setting("Tint", Clicking(dark).Wide(230)));
    });

    static Widget Spoiler() => Car is not { } car || car.Worn.currentCarSpoiler < 0 && car.Worn.currentTruckTrailer < 0
        ? Missing(ShownCar.PullsTrailer ? "There is no trailer behind it: choose one first"
            : ShownCar.Parts is { spoilerTransforms.Length: 0 } ? NotForIt : "There is no spoiler on this car: fit one first")
        : Column(Space.S,
            Finishes(SpesificationsType.Spoiler, "SpoilerFinishColor", () => Car?.Worn.SpomatIndex ?? 0, () => Car?.currentCarProperty.SpomatIndex ?? 0,
                n => Paint?.ChangeSpoilerMaterialProp(n), car.Object.Get<CarCustomizationTools>()?.currentSpoilerObject?.Get<SpoilerSpec>() is { IsOfCarbon: true }),
            Picker(CustomColorTypes.CTSpoiler), Candy(CustomColorTypes.CTSpoiler, () => Car?.Worn.SpomatIndex ?? 0));

    static Widget Exhaust() => Car?.Worn.currentExhaust >= 0 ? Picker(CustomColorTypes.CTExhaust)
        : Missing(ShownCar.Parts is { } car && ExhaustShelf.Refuses(car) != "" ? NotForIt : "The exhaust of the factory burns no flames: fit another one first");

    static Widget On(CarPiece piece, Func<Widget> paints) => ShownCar.Has(piece) ? paints() : Missing(NotForIt);

    /// <summary>What can't be fitted either.</summary>
    const string NotForIt = "Not for this car";

    static Widget Missing(string why) => Row(Space.S, Picture(Icons.Info, 26, Colours.TextSoft), Story(why).Grow());

    /// <summary>Parts that share a group, one shown at a time.</summary>
    static Widget Chosen(Choice part, int first, Action<int> look, params Widget[] pages) =>
        Column(Space.S,
            Options(part.Options, () => part.Index, i => part.Index = i).With(part.Starts(first).Does(look)), Pages(part, pages));

    /// <summary>Short words side by side in a narrow panel; in two rows where a language has longer ones.</summary>
    static Widget Options(IReadOnlyList<Phrase> names, Func<int> chosen, Action<int> choose) => Live(() => LanguageHandler.CurrentLanguage, _ =>
    {
        const float wide = 395, side = 6;
        Widget[] all = [.. names.Select((name, i) =>
            new Button(Panes.Raised, side, 0, Middle(Small(name, Colours.Text))).High(50).Grow().Named(name.ToString()).Does(() => choose(i))
                .Always(button => button.Pane = chosen() == i ? Panes.Chosen : Panes.Raised))];
        return names.Sum(name => Small(name).Wants(default).X + 2 * side + Space.XS) > wide ? Grid((all.Length + 1) / 2, all) : Alike(Row(Space.XS, all));
    });

    static Widget Picker(CustomColorTypes part) => Column(0,
        Costs(ColorPickController.KeyOf(part)),
        Picks(Paint?.ColourOf(part) ?? Vector4.One, colour => ColorPickController.Pick(part, colour)).Named($"{part}").With(new PartPreview(part)));

    static Line Costs(string key) => Row(Small("Colour").Grow(), CartWords.PriceOf(key));

    /// <summary>A candy paint has a second colour, which shows at the edges.</summary>
    static Widget Candy(CustomColorTypes part, Func<int> finish) => Live(() => finish() == (int)Spesifications.Candy, candy => candy ? Edges(part) : Gap());

    static Widget Edges(CustomColorTypes part)
    {
        Slider hue = new(ColorPickUtil.ConvertRgbToHsv(Paint?.CandyOf(part) ?? Vector4.One).normalizedH) {
            Colour = at => Raylib.ColorFromHSV(at * 360, 0.85f, 1) };
        hue.Changed += at => ColorPickController.PickCandy(part, ColorPickUtil.ConvertHsvToRgb(at * 360, 0.85, 0.8, 1));
        return Row(Space.M, Small("Edges"), Clicking(hue).Grow().Named("Candy"));
    }

    /// <summary>Heard when the hand lets go of another value, as with the colours.</summary>
    static Slider Clicking(Slider slider)
    {
        bool moved = false;
        slider.Changed += _ => moved = true;
        slider.Released += _ =>
        {
            if (moved) Cues.Heard(Cue.Move);
            moved = false;
        };
        return slider;
    }

    static ColourPicker Picks(Vector4 now, Action<Vector4> pick)
    {
        var bytes = Vector4.Clamp(now, Vector4.Zero, Vector4.One) * 255;
        ColourPicker picker = new(new((byte)bytes.X, (byte)bytes.Y, (byte)bytes.Z, (byte)255));
        picker.Changed += colour => pick(new Vector4(colour.R, colour.G, colour.B, 255) / 255);
        picker.Released += _ => Cues.Heard(Cue.Move);
        return picker;
    }

    /// <summary>The finish that is paid for costs nothing.</summary>
    static Widget Finishes(SpesificationsType part, string key, Func<int> worn, Func<int> paid, Action<int> change, bool isOfCarbon = false)
    {
        SpecificationsTexts finish = new(part) { Iter = worn() };
        void Wear(float n)
        {
            change((int)n);
            if ((int)n == paid()) Shop?.RemoveCartforTools(key);
            else finish.CartAdd();
        }
        finish.onSpesificationChange += Wear;
        finish.onJantSpesificationChange += Wear;
        finish.onSpoilerSpesificationChange += Wear;
        Phrase[] names = ["Gloss", "Matte", "Chrome", "Candy", "Carbon"];
        // Whoever has paid for it all the same sees what he has.
        return Column(Space.XS, CartWords.Offer(key), Options(isOfCarbon && paid() != (int)Spesifications.Carbon ? names[..^1] : names, worn, n => finish.Iter = n));
    }

    static Switch Flip(bool on, Action<bool> change)
    {
        Switch flip = new(on);
        flip.Changed += now => change(now);
        return flip;
    }
}
