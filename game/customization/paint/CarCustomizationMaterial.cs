using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

/// <summary>
/// Paint and light of a car. Its look follows from the record that it wears: in the workshop the one that is not paid yet, else its own.
/// </summary>
public sealed partial class CarCustomizationMaterial : Component
{
    const int MostFlames = 2;

    /// <summary>Lenses of rear lamps: red, blue, green, purple.</summary>
    static readonly Vector3[] lenses = [new(1, 0.008f, 0.006f), new(0.01f, 0.07f, 0.45f), new(0.01f, 0.30f, 0.04f), new(0.20f, 0.015f, 0.36f)];

    /// <summary>Those of the factory are of a darker red.</summary>
    const float StockLens = 0.42f;

    /// <summary>Shows in the gaps between panels only.</summary>
    static readonly Vector3 underPrint = new(0.12f);

    readonly Dictionary<(Finishes Table, int Row), Finish> stock = [];
    readonly Dictionary<EngineObject, Color> lights = [];
    CarCustomization parts = null!;

    /// <summary>The body has a second colour, or a hood of its own colour.</summary>
    public bool twoColor, twoKaputColor;
    public SceneObject? kaput { get => field.Live(); set; }

    /// <summary>Which materials of body and hood take the colours.</summary>
    public int paintRow, secondRow = 1, hoodRow;

    /// <summary>The wing that the car came with; it has the colour of the body until it gets one of its own.</summary>
    public SceneObject? wing { get => field.Live(); set; }

    /// <summary>What some cars wear when they leave the factory; it is painted beside the game.</summary>
    public Task<Print>? factoryPaint { get; init; }

    CarProperty Saved => parts.currentCarProperty;
    CarProperty Worn => parts.Worn;
    static CarCustomizationMarketManager? Workshop => CarCustomizationMarketManager.Instance;

    public int matIndex => FinishOf(Worn);
    public int basematIndex => FinishOf(Saved);
    public int baseNeonIndex => Saved.carNeonIndex;
    public int currentNeonIndex => Worn.carNeonIndex;

    /// <summary>The chosen colour of the rear lamps; -1 for the car's own.</summary>
    public int upcurRearColor { get; private set; } = -1;

    protected override void OnCreated() => parts = Object.Get<CarCustomization>()!;

    protected override void OnStarted()
    {
        if (factoryPaint is { IsCompleted: false }) Run(WearFactoryPaint);
        if (parts.currentCarName == Database.StarterCar && parts.IsMyCar() && Database.Instance.IdNumber == "") Run(AwaitNumber);
    }

    /// <summary>Who plays for the first time sees his car before he has his number.</summary>
    async Routine AwaitNumber()
    {
        await Wait.Until(() => Database.Instance.IdNumber != "");
        LoadColor();
    }

    async Routine WearFactoryPaint()
    {
        await Wait.Until(() => factoryPaint!.IsCompleted);
        LoadColor();
    }

    /// <summary>Paints the spoiler, or the trailer that bears its colour.</summary>
    public void lSC() => PaintSpoiler(Worn);

    /// <summary>Shows what the car wears.</summary>
    public void LoadColor()
    {
        var look = Worn;
        if (parts.IsMyCar() && StarterColour.Of(parts.currentCarName, Database.Instance.IdNumber) is { } colour) LeaveFactoryIn(colour);
        PaintBody(look);
        PaintParts(look);
        Light(look);
    }

    void LeaveFactoryIn(Vector3 colour)
    {
        foreach (var thing in parts.carBody.Prepend(parts.carBodyColor).Append(wing))
            if (thing?.Get<Visible>()?.Finishes is { } table) stock[(table, paintRow)] = Own(table, paintRow) with { Colour = colour };
    }

    static Vector4? Read(float[]? colour) => colour is { Length: >= 4 } ? ColorPickUtil.ArrayToColor(colour) : null;

    /// <summary>A body's finish is saved with its colour.</summary>
    static int FinishOf(CarProperty record) => record.carBodyColor is { Length: >= 5 } colour ? (int)colour[4] : record.matIndex;

    /// <summary>What a record makes of a body, before a wrap lies over it.</summary>
    public static Finish BodyOf(CarProperty look, Finish own) => (Spesifications)FinishOf(look) is var finish && Read(look.carBodyColor) is var body
        && finish == Spesifications.Normal && body is null ? own : own.Coated(finish, body ?? Lacquer.FromLight(own.Colour), Read(look.carBodyCandyColor));

    /// <summary>Changes one material of a thing, starting from what it came with.</summary>
    void Paint(SceneObject? thing, int row, Func<Finish, Finish> look)
    {
        if (thing is null) return;
        foreach (var part in thing.All<Visible>(hiddenToo: true))
            if (part.Object == thing && part.Finishes is { } table) table.Set(row, look(Own(table, row)));
    }

    Finish Own(Finishes table, int row) => stock.TryGetValue((table, row), out var own) ? own : stock[(table, row)] = table.Of(row);

    bool ShowsFactoryPaint(CarProperty look) => ShowsFactoryPaint(look, twoColor || twoKaputColor);

    /// <summary>A car with two zones notes in the same place which one is being painted, so there it lies under the first own colour.</summary>
    static bool ShowsFactoryPaint(CarProperty look, bool hasZones) => hasZones ? look is { carBodyColor: null, carBody2Color: null }
        : look.currentLunarIndex == 1 || look.currentLunarIndex == -1 && look.carBodyColor is null;

    /// <summary>Whether a record leaves in view what the factory painted, if there is no wrap.</summary>
    public static bool KeepsFactoryPaint(CarProperty look, bool hasZones) => FinishOf(look) == (int)Spesifications.Normal && ShowsFactoryPaint(look, hasZones);

    /// <summary>The wrap that a record shows; it would hide the candy, which is the dearer one.</summary>
    public static int WrapOf(CarProperty look) => FinishOf(look) == (int)Spesifications.Candy ? -1 : look.currentWrap;

    void PaintBody(CarProperty look)
    {
        var finish = (Spesifications)FinishOf(look);
        Vector4? body = Read(look.carBodyColor), second = Read(look.carBody2Color), candy = Read(look.carBodyCandyColor);
        // A wrap would hide the candy, which is the dearer one. It lies over what the factory painted.
        var wrap = finish == Spesifications.Candy ? null : Object.Get<CarCustomizationTools>()?.wrapTex;
        var factory = factoryPaint is { IsCompletedSuccessfully: true } done ? done.Result : null;
        bool printed = factory is not null && wrap is null && KeepsFactoryPaint(look, twoColor || twoKaputColor);
        Finish Wrapped(Finish coat) => wrap is null ? coat : coat with { Inlay = Inlay.Print };
        Finish Coat(Finish own) => printed ? own with { Colour = underPrint, Inlay = Inlay.Print }
            : Wrapped(BodyOf(look, own));
        Finish Second(Finish own) => Wrapped(second is null && finish == Spesifications.Normal ? own
            : own.Coated(finish, second ?? Lacquer.FromLight(own.Colour), candy));
        foreach (var thing in parts.carBody.Prepend(parts.carBodyColor).Append(wing).Append(kaput))
            if (thing?.Get<Visible>()?.Finishes is { } table) table.Print = printed ? factory : wrap;
        foreach (var thing in parts.carBody.Prepend(parts.carBodyColor).Append(wing))
            // A wide body stays black beside a wrap.
            Paint(thing, paintRow, wrap is not null && thing == parts.bodyKit ? own => own with { Colour = new(0.006f) } : Coat);
        if (Object.Get<CarCustomizationTools>()?.currentSpoilerObject is { } lip && lip.Get<SpoilerSpec>() is { WearsBodyPaint: true })
            Paint(lip, 0, own => Coat(Own(parts.carBodyColor!.Get<Visible>()!.Finishes!, paintRow)));
        if (twoColor) Paint(parts.carBodyColor, secondRow, Second);
        if (twoKaputColor) Paint(kaput, hoodRow, Second);
        PaintSpoiler(look);
    }

    void PaintSpoiler(CarProperty look)
    {
        var colour = Read(look.currentTruckTrailer == 1 ? look.carSpoilerColor2 : look.carSpoilerColor);
        var finish = (Spesifications)look.SpomatIndex;
        var fitted = Object.Get<CarCustomizationTools>()?.currentSpoilerObject;
        bool isOwn = colour is null && finish == Spesifications.Normal;
        // What has no colour of its own wears that of the body already.
        if (isOwn && (fitted is null || fitted.Get<SpoilerSpec>() is { WearsBodyPaint: true })) return;
        Paint(fitted ?? wing, fitted is null ? paintRow : 0,
            own => isOwn ? own : own.Coated(finish, colour ?? Lacquer.FromLight(own.Colour), Read(look.carSpoilerCandyColor)));
    }

    void PaintParts(CarProperty look)
    {
        var finish = (Spesifications)look.JantmatIndex;
        foreach (var rim in parts.carJantObjects.Prepend(parts.carJantObject))
            Paint(rim, 0, own => Read(look.carJantColor) is null && finish == Spesifications.Normal ? own
                : own.Coated(finish, Read(look.carJantColor) ?? Lacquer.FromLight(own.Colour), Read(look.carJantCandyColor)));
        foreach (var caliper in parts.carCaliberObjects.Prepend(parts.carCaliberObject)) Paint(caliper, 0, own => Tinted(own, look.carCaliberColor));
        foreach (var ring in Object.Get<CarCustomizationTools>()?.Rings ?? []) Paint(ring, 0, own => Tinted(own, look.carRingColor));
        foreach (var pane in parts.windows.Prepend(parts.carWindow))
            Paint(pane, 0, own => Tinted(own, look.carWindowColor) with { Cover = look.carWindow >= 0 ? look.carWindow : own.Cover });
        foreach (var flame in Object.Get<CarBodyController>()?.egzosSceneobj?.All<Particles>(hiddenToo: true).Take(MostFlames) ?? [])
        {
            flame.Colour = Chosen(flame, flame.Colour, look.carExhaustColor);
            foreach (var flash in flame.Object.Children) Shine(flash, look.carExhaustColor);
        }
        Color? smoke = Read(look.carTireColor) is { } chosen ? Shown(chosen) : null;
        foreach (var wheel in Object.All<VHC_WheelCollider>(hiddenToo: true)) wheel.SmokeColour = smoke;
    }

    static Finish Tinted(Finish own, float[]? colour) => Read(colour) is { } chosen ? own with { Colour = Lacquer.ToLight(chosen) } : own;

    static Color Shown(Vector4 colour)
    {
        var bytes = Vector4.Clamp(colour, Vector4.Zero, Vector4.One) * 255;
        return new((byte)bytes.X, (byte)bytes.Y, (byte)bytes.Z, (byte)bytes.W);
    }

    void Light(CarProperty look)
    {
        upcurRearColor = parts.currentCarName == "fiat" ? -1 : look.currentCarRearLightColor;
        for (int row = 0; row < 3; row++)
            Paint(parts.carRearLightObject, row, own => upcurRearColor < 0 ? own
                : own with { Colour = lenses[upcurRearColor] * (own.Colour.X / StockLens), Glow = lenses[upcurRearColor] * own.Glow.X });
        float[]? rear = upcurRearColor < 0 ? null : ColorPickUtil.ColorToArray(Lacquer.FromLight(lenses[upcurRearColor] * 2));
        foreach (var lamp in Object.All<VHC_Light>(hiddenToo: true))
            if (lamp.lightType is VHC_Light.LightType.ParkLight or VHC_Light.LightType.BrakeLight) Shine(lamp.Object, rear);
        foreach (var place in parts.carLightObjects.Prepend(parts.carLightObject)) Shine(place, look.carLightColor);
        if (parts.neon is not { } neon) return;
        neon.Active = look.carNeonIndex == 1;
        Shine(neon, look.carNeonColor);
        foreach (var tube in parts.carNeonObjects.Prepend(parts.carNeonObject))
            Paint(tube, 0, own => Read(look.carNeonColor) is not { } colour ? own
                : own with { Colour = Lacquer.ToLight(colour) * 0.3f, Glow = Lacquer.ToLight(colour) * 4 + new Vector3(0.15f) });
    }

    void Shine(SceneObject? place, float[]? colour)
    {
        if (place?.Get<Light>() is { } light) light.Colour = Chosen(light, light.Colour, colour);
        if (place?.Get<Glow>() is { } glow) glow.Colour = Chosen(glow, glow.Colour, colour);
    }

    /// <summary>Without a chosen colour the one that it was built with.</summary>
    Color Chosen(EngineObject thing, Color now, float[]? colour)
    {
        if (!lights.TryGetValue(thing, out var own)) lights[thing] = own = now;
        return Read(colour) is { } chosen ? Shown(chosen with { W = 1 }) : own;
    }
}
