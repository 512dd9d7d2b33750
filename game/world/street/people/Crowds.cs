using Quarv.Engine;

namespace Quarv;

/// <summary>People who stand together and talk. Each group is filled when the player first comes near.</summary>
public sealed class HumanModelsSpawnController : SingletonBehaviour<HumanModelsSpawnController>
{
    public const string Talking = "Talking", Idle = "Idle";

    /// <summary>Families and their number; the first hold more of the spots.</summary>
    static readonly (string Name, int Count)[] modelNames = [("man_", 7), ("woman_", 5)];

    public List<Template> models = [];

    /// <summary>Spots that are filled and seen now.</summary>
    public List<TalkingAnimController> openModels = [];
    public readonly string[] types = [Talking, Idle];

    readonly Random random = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var (name, count) in modelNames)
            if (Assets.Load<Template>($"Blueprints/AIThings/{name}{count}") is { } model) models.AddRange(Enumerable.Repeat(model, count - 1));
        if (!Database.Instance.IsOpenPublic) OpenClosePublicUpdater();
        After(7, UpdateAnims, every: 10);
    }

    public void OpenClosePublicUpdater()
    {
        foreach (var group in Object.Children) group.Active = Database.Instance.IsOpenPublic;
        Cancel(UpdateAnims);
        if (Database.Instance.IsOpenPublic) After(7, UpdateAnims, every: 10);
    }

    public void UpdateAnims()
    {
        for (int i = 0; i < 10 && openModels.Count > 0; i++)
            openModels[random.Next(openModels.Count)].UpdateAnimation(types[random.Next(types.Length)]);
    }

    public void DestroyModels() => Object.Destroy();
}

/// <summary>One group; enabled while the player's car is near.</summary>
public sealed class ModelGroupController : Component
{
    const int Large = 5;

    /// <summary>Nobody stands and talks in heavy rain.</summary>
    static bool Pours => WetRoads.Rain > 0.5f;

    bool pours;

    public TalkingAnimController[] modelHolders = [];
    public bool alreadyCreated;

    static List<TalkingAnimController>? Open => HumanModelsSpawnController.Instance?.openModels;

    protected override void OnCreated() => modelHolders = [.. Object.All<TalkingAnimController>(hiddenToo: true)];

    protected override void OnEnabled()
    {
        if (!alreadyCreated)
        {
            alreadyCreated = true;
            SpawnModels();
            return;
        }
        foreach (var spot in modelHolders) Show(spot);
    }

    protected override void OnFrame()
    {
        if (pours == Pours) return;
        pours = Pours;
        foreach (var spot in modelHolders) spot.Object.Active = !pours;
    }

    protected override void OnDisabled()
    {
        foreach (var spot in modelHolders)
        {
            Open?.Remove(spot);
            spot.Object.Active = false;
        }
    }

    public void SpawnModels() => Run(Fill);

    async Routine Fill()
    {
        foreach (var spot in modelHolders)
        {
            if (modelHolders.Length >= Large) await Wait.Seconds(0.25f);
            spot.Spawn();
            // The player may have left before all are there.
            if (Enabled) Show(spot);
        }
        UpdateAnimations();
    }

    static void Show(TalkingAnimController spot)
    {
        spot.Object.Active = !Pours;
        if (Open?.Contains(spot) == false) Open.Add(spot);
    }

    public void UpdateAnimations()
    {
        string[] types = HumanModelsSpawnController.Instance?.types ?? [];
        foreach (var spot in modelHolders)
            if (types.Length > 0) spot.UpdateAnimation(types[Random.Shared.Next(types.Length)]);
    }
}

/// <summary>A spot where somebody stands and talks.</summary>
public sealed class TalkingAnimController : Component
{
    public Animator? animator { get => field.Live(); private set; }
    public SceneObject? model { get => field.Live(); private set; }

    public void Spawn()
    {
        if (HumanModelsSpawnController.Instance is not { models: { Count: > 0 } models }) return;
        model = models[Random.Shared.Next(models.Count)].Create(Object);
        animator = model.Get<Animator>();
    }

    public void UpdateAnimation(string state)
    {
        animator?.SetTrigger(state);
        // Whoever had to step aside comes back.
        if (model is { } person) person.LocalPosition = default;
    }

    public void DeleteModel() => model?.Destroy();
}

/// <summary>On the player's car, or on the one that takes him along: shows the groups that it comes near to.</summary>
public sealed class IdleNodeDetector : Component
{
    readonly List<ModelGroupController> near = [];

    protected override void OnStarted() => Object.Active = Rooms.Owns(Object);

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Get<ModelGroupController>() is not { } group) return;
        near.Add(group);
        group.Enabled = true;
    }

    /// <summary>The player took another car.</summary>
    protected override void OnDisabled()
    {
        foreach (var group in near.Live()) group.Enabled = false;
        near.Clear();
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (other.Object.Get<ModelGroupController>() is { } group && near.Remove(group)) group.Enabled = false;
    }
}
