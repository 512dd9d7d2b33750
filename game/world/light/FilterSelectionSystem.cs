using Quarv.Engine;

namespace Quarv;

/// <summary>The choice of a colour look and its strength. What was chosen is kept when its page closes.</summary>
public sealed class FilterSelectionSystem(Choice filterDropdown, Slider intensitySlider) : Component
{
    static readonly string[] bright = [FilterInfo.None, "Ocean", "Living In Color", "Cold Pop", "Lo-Fi", "Sunset"],
        urban = [FilterInfo.None, "Living In Color", "Ocean", "Optimus", "Cold Pop", "Lo-Fi"];

    /// <summary>Scenes that are not named have no looks to choose from.</summary>
    public static readonly IReadOnlyDictionary<string, string[]> weatherFilterNamePair = new Dictionary<string, string[]>
    {
        [Constants.Menu] = bright,
        [Constants.MultiplayerSceneDay] = bright,
        [Constants.MultiplayerSceneNight] = [FilterInfo.None, "Ocean", "Vintage", "Cold Pop", "Living In Color", "Moonlight", "Blockbuster", "Lo-Fi"],
        [Constants.OffroadDesert] = [FilterInfo.None, "Mexico", "Draught", "Dry", "Dust"],
        [Constants.OffroadTrack_01] = [FilterInfo.None, "Living In Color", "Ocean", "Play Time"],
        [Constants.OffroadTrack_02] = [FilterInfo.None, "Tin Man", "Living In Color", "Ocean", "Cold Pop"],
        [Constants.MountainTrackSummer06] = [FilterInfo.None, "Ocean", "Cold Pop", "Lo-Fi", "Moonlight"],
        [Constants.DocksWinterNight] = [FilterInfo.None, "Living In Color", "Ocean", "Old Chap", "Hefe"],
        [Constants.UrbanCityDay] = urban,
        [Constants.UrbanCityNight] = urban,
        [Constants.SFDay] = urban,
        [Constants.SFNight] = urban,
        [Constants.EldergateNight] = urban,
        [Constants.MetroCityMedium] = bright,
        [Constants.CountryCityOpenWorldDay] = urban,
        [Constants.NewCity2] = bright,
        [Constants.EldergateDay] = bright,
    };

    string currTextureName = "";

    public static bool HasLooks => weatherFilterNamePair.ContainsKey(Looks?.currMap ?? "");

    static CameraFilterSystem? Looks => CameraFilterSystem.Instance;

    protected override void OnCreated()
    {
        filterDropdown.Changed += _ => OnFilterDropdownChanged();
        intensitySlider.Changed += _ => UpdateMaterialAndTex();
    }

    protected override void OnEnabled()
    {
        if (Looks is not { } looks || !weatherFilterNamePair.TryGetValue(looks.currMap, out string[]? names)) return;
        filterDropdown.SetOptions([.. names]);
        var now = looks.FilterInfoForThisMap;
        int index = Array.IndexOf(names, now.filterName);
        currTextureName = index > 0 ? now.filterName : "";
        filterDropdown.SetSilently(Math.Max(0, index));
        intensitySlider.SetSilently(now.intensity);
    }

    protected override void OnDisabled() => Looks?.SaveTheseSettings();

    /// <summary>The first choice shows at full strength.</summary>
    public void OnFilterDropdownChanged()
    {
        if (currTextureName == "") intensitySlider.SetSilently(1);
        currTextureName = filterDropdown.Chosen.ToString();
        UpdateMaterialAndTex();
    }

    void UpdateMaterialAndTex() => Looks?.FilterInfoForThisMap = new() { filterName = filterDropdown.Chosen.ToString(), intensity = intensitySlider.Value };
}
