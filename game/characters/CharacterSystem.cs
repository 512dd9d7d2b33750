using Quarv.Engine;

namespace Quarv;

/// <summary>Whom the player is: shows one figure beside the car, and lets him leaf through all, choose and buy.</summary>
public sealed class CharacterSystem : SingletonBehaviour<CharacterSystem>
{
    const string Seen = "CharacterNotification", Starter = "Character_0";

    /// <summary>A costume belongs to whoever has its wearer.</summary>
    public static readonly IReadOnlyDictionary<string, string> specialCharacterControl = new Dictionary<string,
        string> { ["Character_4"] = "Character_5" };

    /// <summary>Costumes, beside the one who wears them.</summary>
    public static readonly IReadOnlyDictionary<string, string[]> Costumes = new Dictionary<string, string[]>
    {
        ["Character_5"] = ["Character_4"], ["Character_6"] = ["Character_8", "Character_9"],
    };

    /// <summary>Another figure stands there.</summary>
    public Signal onCharacterChange = new();

    public CharacterMenuEmoteManager emoteManager { get; }
    public CharacterCustomizationManager firstStore { get; }
    public QVCharacterCustomizationManager modularStore { get; }
    public CharacterDanceStoreManager danceStore { get; }

    /// <summary>Where the figure stands.</summary>
    public SceneObject? idleParent { get => field.Live(); set; }

    public SceneObject? currentCharacter { get => field.Live(); private set; }
    public string currentCharacterName { get; private set; } = Starter;
    public int currentIndex { get; private set; }
    public bool isCharacterUIActive { get; private set; }

    public CharacterSystem() => (emoteManager, firstStore, modularStore, danceStore) = (new(this), new(this), new(this), new(this));

    /// <summary>Read anew at each look, for gifts bring characters, too.</summary>
    static CharacterInfo Record => Database.Instance.CharacterInfo;

    /// <summary>A save of a newer version may name one that is not known here.</summary>
    static string Chosen => Record is { currentCharacter: { Length: > 0 } chosen } record && record.buyedCharacters.Contains(chosen)
        && CharacterManager.GetCharacterIndexByName(chosen) >= 0 ? chosen : Starter;

    public bool IsOwned => Record.buyedCharacters.Contains(currentCharacterName);
    public bool IsChosen => Chosen == currentCharacterName;

    /// <summary>Who has to be there first.</summary>
    public string? Needs => !IsOwned && specialCharacterControl.TryGetValue(currentCharacterName, out string? wearer)
        && !Record.buyedCharacters.Contains(wearer) ? wearer : null;

    /// <summary>The wardrobe that goes with the figure.</summary>
    public ClothesStore Store => CharacterManager.customizationCharacterNames.Contains(currentCharacterName) ? firstStore
        : QVCharacterCustomizationManager.Characters.Contains(currentCharacterName) ? modularStore : danceStore;

    protected override void OnStarted() => LoadCharacterInfo();

    /// <summary>As the save says. It may be another one since: what was worn before goes into none of its wardrobes.</summary>
    public void LoadCharacterInfo()
    {
        foreach (var store in (ClothesStore[])[firstStore, modularStore, danceStore]) store.Forget();
        SpawnCharacter(Chosen);
        currentIndex = CharacterManager.GetCharacterIndexByName(currentCharacterName);
    }

    public void SpawnCharacter(string characterName)
    {
        if (!Scenes.Loaded.Contains(Object.Scene)) return; // the menu is being left
        CloseStores();
        if (Assets.Load<Template>("CharacterIdle/Idle" + characterName) is not { } template)
        {
            Log.Error($"Character '{characterName}' has no figure");
            return;
        }
        currentCharacter?.Destroy();
        currentCharacterName = characterName;
        currentCharacter = template.Create(idleParent);
        GarageManager.Instance?.characterAnimator = currentCharacter.Get<Animator>();
        currentCharacter.Get<CharacterCustomization>()?.LoadCharacter(null);
        currentCharacter.Get<QVCharacterCustomization>()?.LoadCustomization();
        if (isCharacterUIActive) OpenStore();
        onCharacterChange.Raise();
    }

    /// <summary>From the last to the first and back.</summary>
    public void SelectCharacterButton(int step)
    {
        int count = CharacterManager.characterUIIndex_.Count;
        currentIndex = currentIndex + step < 0 ? count - 1 : currentIndex + step >= count ? 0 : currentIndex + step;
        Show(CharacterManager.GetCharacterNameByIndex(currentIndex));
        NewCharacterNotification.ChangeCharacter.Raise(currentIndex);
    }

    public void SelectCostumeCharacter(string name) => Show(name);

    void Show(string name)
    {
        SpawnCharacter(name);
        var seen = SeenBefore;
        if (!seen.Contains(name)) Prefstore.SetString(Seen, new List<string>([.. seen, name]).ToJson());
    }

    /// <summary>The newest one has not been looked at yet.</summary>
    public static bool HasNew => !SeenBefore.Contains(CharacterManager.GetCharacterNameByIndex(NewCharacterNotification.NewCharacterIndex));

    static List<string> SeenBefore => Utils.FromJson<List<string>>(Prefstore.GetString(Seen, "")) ?? [];

    public void SelectCharacterSave()
    {
        if (!IsOwned || IsChosen) return;
        var record = Record;
        record.currentCharacter = currentCharacterName;
        Database.Instance.CharacterInfo = record;
        Database.Instance.Save(true);
        onCharacterChange.Raise();
    }

    /// <summary>Who is bought, and for how much, is settled when the question opens.</summary>
    /// <param name="name">How the player knows him.</param>
    public void BuyConfirmButton(string? name = null)
    {
        if (IsOwned || Needs is not null || CharacterManager.GetCharacterPriceInfoByName(currentCharacterName) is not { } wanted) return;
        if (CarPurchasePanelInfo.CanPay((int)wanted.characterPrice, wanted.characterPriceIsGold))
            CarPurchasePanelInfo.PriceInfo((int)wanted.characterPrice, wanted.characterPriceIsGold, () => BuyCharacter(wanted), thing: name ?? "");
    }

    void BuyCharacter(CharacterPriceInfo wanted)
    {
        var (save, record, price) = (Database.Instance, Record, (int)wanted.characterPrice);
        if (record.buyedCharacters.Contains(wanted.characterName) || !CarPurchasePanelInfo.CanPay(price, wanted.characterPriceIsGold)) return;
        if (wanted.characterPriceIsGold) save.Gold -= price;
        else save.Cash -= price;
        save.CharacterInfo = CharacterManager.AddNewCharacterInfo(record, wanted.characterName)!;
        save.Save(true);
        PlatformSocialExtension.AchievementProgress(PlatformIds.NewIdentity, 100, false);
        if (currentCharacterName == wanted.characterName) SpawnCharacter(wanted.characterName);
    }

    /// <summary>Opens or closes the page. Whoever leaves it is the one that was chosen.</summary>
    public void CharacterUISystem(bool state)
    {
        isCharacterUIActive = state;
        if (state) OpenStore();
        else CloseStores();
        if (currentCharacterName != Chosen) SpawnCharacter(Chosen);
        currentIndex = CharacterManager.GetCharacterIndexByName(currentCharacterName);
    }

    void OpenStore()
    {
        if (Store == firstStore) firstStore.CustomizationPanelOn();
        else if (Store == modularStore) modularStore.OpenPanel(currentCharacterName);
        else danceStore.OpenDanceStorePanel();
    }

    void CloseStores()
    {
        firstStore.CustomizationPanelOff();
        modularStore.ClosePanel();
        danceStore.CloseDanceStorePanel();
    }
}

/// <summary>Marks the newest character until he has been looked at.</summary>
public static class NewCharacterNotification
{
    public const int NewCharacterIndex = 12;
    public static Signal<int> ChangeCharacter = new();
}
