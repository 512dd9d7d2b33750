using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The shared data of all cars, and what they throw up and leave behind.</summary>
static class DrivingData
{
    public static void Fill()
    {
        Assets.Add(VHC_Settings.Path, Settings);
        Assets.Add(VHC_GroundMaterials.Path, Grounds);
        Assets.Add("Serializer", NameSign.Build);
        Assets.Add("Exhaust/0", NitroFlames.Build);
        CityMaps.Fill();
        TrailerRig.Fill();
    }

    static VHC_Settings Settings() => new()
    {
        contactParticles = new("Sparks", DrivingEffects.Sparks), scratchParticles = new("Scratches", DrivingEffects.Scratches), steam = new("Steam", DrivingEffects.Steam),
        skidmarksManager = new("Skidmarks", DrivingEffects.Skidmarks), splash = new("Splash", DrivingEffects.Splash),
        foliage = new("Foliage", DrivingEffects.Foliage),
        gearShiftingClips = Clips("car/gear"), crashClips = Clips("impact/light", "impact/heavy"),
        blowoutClip = Clips("car/blow off 1", "car/blow off 2"), brakeClip = Clip("car/brakes"), scratchClip = Clip("impact/scrape"), splashClip = Clip("impact/splash"),
        reversingClip = Clip("car/reverse"),
        NOSClip = Clip("car/nitro"), turboClip = Clip("car/turbo"), indicatorClip = Clip("car/indicator on"),
        indicatorOffClip = Clip("car/indicator off"),
        maxWindSoundVolume = 1, maxBrakeSoundVolume = 0.5f, maxGearShiftingSoundVolume = 0.6f,
    };

    static Clip? Clip(string name) => Assets.Load<Clip>("Sounds/" + name);
    static Clip[] Clips(params string[] names) => [.. names.Select(Clip).OfType<Clip>()];

    static VHC_GroundMaterials Grounds() => new()
    {
        frictions = [.. from ground in GroundKind.All select new GroundMaterialFrictions
        {
            groundMaterial = ground, forwardStiffness = 1.2f * ground.Grip, sidewaysStiffness = ground.Grip, damp = ground.Drag,
            // Loose ground flies up long before a tyre smokes.
            slip = ground.Dust is null ? 0.25f : -0.1f,
            groundParticles = new(ground.Name + " dust", place => DrivingEffects.Dust(place, ground)),
        }],
    };
}
