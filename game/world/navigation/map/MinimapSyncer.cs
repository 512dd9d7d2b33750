using System.Numerics;
using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>On each car of a shared street: its arrow on the map in the colour of its player. That of the own car moves the minimap.</summary>
public sealed class MinimapSyncer : Component
{
    const float Lowest = 250, Highest = 370, Step = 30;
    /// <summary>Degrees that one sees from so high.</summary>
    const float FromAbove = 46;

    const string Colour = "ColorInfo";

    /// <summary>Of arrows of others: small while the whole map is open.</summary>
    const float scaleMinVal = 0.7f, scaleMaxVal = 0.9f;

    /// <summary>That of the player's own car.</summary>
    public static MinimapSyncer? Instance { get => field.Live(); private set; }

    bool startCamera;

    /// <summary>Metres from which one looks down.</summary>
    public float currentYVal { get; private set; } = 300;

    public bool isClickedToMap;

    /// <summary>Told true when the whole map opens, and false when it closes.</summary>
    public Signal<bool> minimapZoom { get; } = new();

    MapArrow? icon => Object.Get<VHC_RoomnetNetwork>()?.minimapSprite?.Get<MapArrow>();

    protected override void OnStarted()
    {
        Log.Info("Minimap!");
        if (RoomSession.Current is { } room) room.PlayerChanged += Follow;
        if (Rooms.ViewOf(Object) is not { IsMine: false } other)
        {
            Instance = this;
            SetMinimap();
        }
        else SetMinimapForInLocal(other.Owner?.Name ?? "");
    }

    protected override void OnDestroyed()
    {
        if (RoomSession.Current is { } room) room.PlayerChanged -= Follow;
    }

    public void SetMinimap()
    {
        startCamera = true;
        SetAllPlayersColors();
        OnClickToMap();
    }

    public void SetMinimapForInLocal(string pName)
    {
        SetAllPlayersColors();
        icon?.Name = pName;
        if (ModeManager.Played != ModeManager.Traffic)
            Object.Get<VHC_RoomnetNetwork>()?.minimapSprite?.Get<FixMainMapIndicatorScale>()?.ChanegeMainMapIndicatorScale(isClickedToMap ? scaleMinVal : scaleMaxVal);
    }

    public static void SetAllPlayersColors()
    {
        foreach (var car in Players.All) car.playerObj?.Get<MinimapSyncer>()?.Tint();
    }

    /// <summary>His colour may come later than his car.</summary>
    void Follow(RoomPlayer player, IReadOnlyDictionary<string, object?> changed) => Tint();

    void Tint()
    {
        if (PlayerManager.pColors.TryGetValue(Rooms.ViewOf(Object)?.Owner?.Get<string>(Colour) ?? "", out var colour)) icon?.Colour = colour;
    }

    public void OnClickToMap() => Log.Info("onClickedToMAAAP");

    public void ZoomOut()
    {
        if (currentYVal < Highest) currentYVal += Step;
    }

    public void ZoomIn()
    {
        if (currentYVal > Lowest) currentYVal -= Step;
    }

    public void MainMapOpen() => minimapZoom.Raise(true);
    public void MainMapClose() => minimapZoom.Raise(false);

    protected override void OnLateFrame()
    {
        if (!startCamera || MiniMapCamera.Instance is not { } map) return;
        map.Fov = FromAbove;
        map.Object.WorldPose = MiniMapCamera.AbovePlayer(Object).Outward(new(new(0, currentYVal, 0), Euler.ToRotation(new(90, 0, 0)), Vector3.One));
    }
}
