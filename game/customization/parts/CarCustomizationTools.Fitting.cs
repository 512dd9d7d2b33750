using Quarv.Engine;

namespace Quarv;

public sealed partial class CarCustomizationTools
{
    /// <summary>Makes what looks different on this car.</summary>
    public IPartMaker? Maker { get; init; }

    /// <summary>Where rings lie on a wheel, told for its left and its right side.</summary>
    public Pose RingPlace { get; init; } = Pose.Identity;

    /// <summary>How the coarse tread of winter tyres lies round a wheel.</summary>
    public Pose TreadPlace { get; init; } = Pose.Identity;

    readonly List<SceneObject> rings = [], treads = [];
    PlateLook plate;

    /// <summary>Held, so that other cars may share them.</summary>
    WheelShapes? wheels;
    int currentPoliceLight = -1, lightBar = int.MinValue, wrapped = -1;

    /// <summary>The print of the wrap that is worn; it comes some frames later than its number.</summary>
    public Print? wrapTex { get; private set; }

    public IReadOnlyList<SceneObject> Rings => rings;

    /// <summary>Fits what a record tells. Only what differs from what is there is changed.</summary>
    internal void Fit(CarProperty look)
    {
        if (look.carBodyKit != currentCarBodyKit) FitBodyKit(look.carBodyKit);
        if (look.currentCarJant != currentCarJant) FitRims(look.currentCarJant);
        if (look.currentCarRing != currentCarRing) FitRings(look.currentCarRing);
        if (WinterTireGarageManager.AreFitted(look) != treads.Count > 0) FitTires();
        if (look.currentCarHorn != currentCarHorn) FitHorn(look.currentCarHorn);
        if (look.currentCarSpoiler != currentCarSpoiler) FitSpoiler(look.currentCarSpoiler);
        if (look.currentCarRoof != currentCarRoof) FitRoof(look.currentCarRoof);
        if (look.currentExhaust != currentCarExhaust) FitExhaust(look.currentExhaust);
        if (look.currentTruckTrailer != currentCarTrailer) Hitch(look.currentTruckTrailer);
        if (look.currentWrap != wrapped) FitWrap(look.currentWrap);
        curExtOff = look.currentExtOff;
        // Whatever else is fitted on the roof takes its place.
        carCustomization.extObject?.Active = curExtOff == -1 && currentCarRoof < 0;
        if (look.currentCarPlateOff != curPlateOff) carCustomization.carPlate?.Active = (curPlateOff = look.currentCarPlateOff) == -1;
        if (PlateLook.Of(look) is var number && number != plate) FitPlate(number);
        if (look.carPoliceLight != lightBar)
        {
            lightBar = currentPoliceLight = look.carPoliceLight;
            ShowLightBar();
        }
    }

    /// <summary>Shapes and pictures are made beside the game: whoever wants another one meanwhile gets that one.</summary>
    void Await<T>(Task<T>? making, Func<bool> wanted, Action<T> wear)
    {
        if (making is null) return;
        if (making.IsCompletedSuccessfully) wear(making.Result);
        else Run(Wait);

        async Routine Wait()
        {
            await Engine.Wait.Until(() => making.IsCompleted);
            if (making.IsCompletedSuccessfully && wanted()) wear(making.Result);
            else if (making.Exception is { } error) Log.Error("A part could not be made", error);
        }
    }

    /// <summary>Some lorries have six.</summary>
    internal IEnumerable<SceneObject> Rims => new[] { carCustomization.carJantObject }.Concat(carCustomization.carJantObjects)
        .Concat(Object.Get<VHC_CarControllerV3>()?.ExtraRearWheelsTransform.Select(wheel => wheel.Find("Rim")) ?? []).OfType<SceneObject>();

    void FitRims(int n)
    {
        currentCarJant = n;
        Await(Maker?.Wheels(n), () => currentCarJant == n, shapes =>
        {
            wheels = shapes;
            foreach (var rim in Rims) rim.Get<SpunRim>()?.Shapes = shapes;
        });
    }

    void FitRings(int n)
    {
        currentCarRing = n;
        foreach (var ring in rings) ring.Destroy();
        rings.Clear();
        if (n < 0 || Assets.Load<Template>(ringPath + n) is not { } template) return;
        foreach (var rim in Rims) rings.Add(template.Create(rim, ring => ring.LocalPose = RingPlace));
    }

    /// <summary>Those of winter, or back to those of summer.</summary>
    void FitTires()
    {
        bool winter = treads.Count == 0;
        foreach (var tread in treads) tread.Destroy();
        treads.Clear();
        if (winter && Assets.Load<Template>("Tyres/Winter") is { } template)
            foreach (var rim in Rims) treads.Add(template.Create(rim, tread => tread.LocalPose = TreadPlace));
    }

    void FitHorn(int n)
    {
        currentCarHorn = n;
        if (Horn is not { } horn) return;
        StockHorn ??= horn.Clip;
        horn.Clip = n < 0 ? StockHorn : SceneHornArray.Instance?.horns.ElementAtOrDefault(n)?.Value ?? horn.Clip;
    }

    void FitSpoiler(int n)
    {
        currentCarSpoiler = n;
        currentSpoilerObject?.Destroy();
        currentSpoilerObject = null;
        bool own = SpoilerOriginal && n == StockSpoiler;
        stockSpoiler?.Active = own;
        if (n >= 0 && !own) currentSpoilerObject = Put(SpoilerPath + n, spoilerTransforms.ElementAtOrDefault(n));
    }

    void FitRoof(int n)
    {
        currentCarRoof = n;
        currentRoofObject?.Destroy();
        currentRoofObject = n < 0 ? null : Put(RoofPath + n, roofTransforms.ElementAtOrDefault(n < 12 ? 0 : n < 16 ? 1 : 2));
    }

    static SceneObject? Put(string path, SceneObject? slot) =>
        slot is null ? null : Assets.Load<Template>(path)?.Create(slot.Parent, part => part.LocalPose = slot.LocalPose);

    void FitBodyKit(int kit)
    {
        currentCarBodyKit = kit;
        carCustomization.bodyKit?.Active = carCustomization.isCarBodyKitActive = kit == 1;
    }

    void Hitch(int n)
    {
        currentCarTrailer = n;
        if (Object.Get<TrailerConnect>() is not { } coupling) return;
        // In a match it would be let go where one waits for the start, or stand in a rival's way; in a level the clock would run while it is hitched.
        if (n < 0 || NetworkManager.Instance is { BringsOwnCar: false } || OnlineRankedRaceSystem.Instance is not null || StartPointScript.Instance is not null)
            coupling.DisJointTruckTrailer();
        else coupling.ConnectTruckTrailder(n);
    }

    void FitWrap(int n)
    {
        wrapped = n;
        if (n < 0) wrapTex = null;
        else Await(Maker?.Wrap(n), () => wrapped == n, print =>
        {
            wrapTex = print;
            Object.Get<CarCustomizationMaterial>()?.LoadColor();
        });
    }

    void FitPlate(PlateLook look)
    {
        plate = look;
        Await(Maker?.Plate(look), () => plate == look, picture =>
        {
            foreach (var place in carCustomization.carPlateObject)
                if (place.Get<Visible>()?.Finishes is { } table) table.Pictures = picture;
        });
    }

    /// <summary>Cars that come with a bar show it in any case.</summary>
    void ShowLightBar() => carCustomization.ShowLightBar(currentPoliceLight == 1 || carCustomization.realCakar is not null, currentPoliceLight == 1);
}
