using Quarv.Engine;

namespace Quarv;

/// <summary>Walks a footpath from end to end, and goes away there as soon as the player doesn't look.</summary>
public sealed class FollowPath : Component
{
    public List<SceneObject> waypoints = [];
    public int waypointIndex, state;
    public bool alreadyIdled, slowdown;
    public GameEvent? decreaseCurrentNPC { get => field.Live(); set; }
    public string pathId = "";

    Walk walk = new(1);

    public float moveSpeed { get => walk.Speed; set => walk = new(value); }
    public Animator? characterAnimator { get => field.Live(); private set; }

    public void SetDatas(GameEvent? decrease, string pathId) => (decreaseCurrentNPC, this.pathId) = (decrease, pathId);

    /// <summary>Before the first picture of him.</summary>
    protected override void OnCreated()
    {
        if (waypointIndex < waypoints.Count) Object.Position = waypoints[waypointIndex].Position;
    }

    protected override void OnStarted()
    {
        characterAnimator = Object.Get<Animator>();
        moveSpeed = Walk.Usual;
    }

    protected override void OnFrame()
    {
        if (waypointIndex < waypoints.Count)
        {
            if (!walk.Towards(Object, waypoints, waypointIndex) || ++waypointIndex < waypoints.Count || !NPCSpawner.IsSeen(Object.Position)) return;
            // Nobody dissolves before the player's eyes: he turns round and walks back.
            waypoints.Reverse();
            waypointIndex = 1;
            return;
        }
        decreaseCurrentNPC?.Raise();
        NPCSpawner.Instance?.DecreasePathCount(pathId);
        Object.Destroy();
        Enabled = false;
    }

    /// <summary>
    /// Its path was switched off. It leaves only once, also when more paths go in the same frame.
    /// Before the player's eyes it walks on: he may only have got out of his car.
    /// </summary>
    public void CheckPathExist()
    {
        if (!Enabled || NPCSpawner.Instance?.pathCounts.ContainsKey(pathId) != false || NPCSpawner.IsSeen(Object.Position)) return;
        decreaseCurrentNPC?.Raise();
        Object.Destroy();
        Enabled = false;
    }

    public async Routine CheckIdle()
    {
        while (!alreadyIdled)
        {
            await Wait.Seconds(3);
            state = Random.Shared.Next(100);
            if (state <= 95) continue;
            alreadyIdled = true;
            SetCharacterIdle();
        }
    }

    public void SetCharacterIdle()
    {
        characterAnimator?.SetBool("IdleStart", true);
        slowdown = true;
        Run(GetMoving);
    }

    async Routine GetMoving()
    {
        await Wait.Seconds(5);
        SetCharacterMoving();
    }

    public void SetCharacterMoving()
    {
        characterAnimator?.SetBool("IdleStart", false);
        moveSpeed = Walk.Usual;
    }
}

/// <summary>Walks a closed loop for ever. The first waypoint is only where it begins.</summary>
public sealed class FollowPathRepeatly : Component
{
    public List<SceneObject> waypoints = [];
    public int waypointIndex;

    readonly Walk walk = new(Walk.Usual);

    protected override void OnCreated()
    {
        if (waypointIndex < waypoints.Count) Object.Position = waypoints[waypointIndex].Position;
    }

    protected override void OnFrame()
    {
        if (waypointIndex >= waypoints.Count || !walk.Towards(Object, waypoints, waypointIndex)) return;
        if (++waypointIndex == waypoints.Count) waypointIndex = 1;
    }
}
