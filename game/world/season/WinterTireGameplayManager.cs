namespace Quarv;

/// <summary>Lets the player's car hold on snow as its tyres do, and reminds him once a ride that there are better ones.</summary>
public sealed class WinterTireGameplayManager : SingletonBehaviour<WinterTireGameplayManager>
{
    // Summer tyres slide in every corner, and still climb the steepest streets.
    static readonly (float Forward, float Sideways) winter = (1, 1), summer = (0.7f, 0.4f);

    public float warningDelay { get; init; } = 15;

    /// <summary>Shows the reminder.</summary>
    public Action Warns { get; init; } = () => { };

    /// <summary>The record of the player's car.</summary>
    public CarProperty? prop { get; private set; }

    /// <summary>How the player's tyres do on the snow that lies; nothing where they need not, and for skis.</summary>
    public string gameplayStatusText => WinterSeasonController.Instance is not { IsSlippery: true } || prop?.carName == FindCarMenuController.Car ? ""
        : WinterTireGarageManager.AreFitted(prop) ? "Winter tyres hold on snow"
        : WinterTireGarageManager.AreBought(prop) ? "Winter tyres are not fitted" : "Summer tyres slide on snow";

    bool warned;

    protected override void OnCreated()
    {
        base.OnCreated();
        VHC_SceneManager.carSpawned += OnCarInfoLoadedGameplay;
    }

    protected override void OnDestroyed()
    {
        VHC_SceneManager.carSpawned -= OnCarInfoLoadedGameplay;
        base.OnDestroyed();
    }

    void OnCarInfoLoadedGameplay(VHC_CarControllerV3 car)
    {
        prop = car.Object.Get<CarCustomization>()?.currentCarProperty;
        ApplyTractionFromWinterState(car);
        Cancel(CheckWarning);
        After(warningDelay, CheckWarning);
    }

    void ApplyTractionFromWinterState(VHC_CarControllerV3 car)
    {
        var (forward, sideways) = WinterTireGarageManager.HoldsOnSnow(prop) ? winter : summer;
        // The shared list holds for the others, who have the right tyres.
        VHC_GroundMaterials own = new() { frictions = [.. VHC_GroundMaterials.Instance.frictions.Select(friction =>
            friction.groundMaterial != GroundKind.Snow ? friction : friction with { forwardStiffness = forward, sidewaysStiffness = sideways })] };
        foreach (var wheel in car.allWheelColliders) wheel.VhcGroundMaterials = own;
    }

    void CheckWarning()
    {
        if (warned || WinterTireGarageManager.HoldsOnSnow(prop) || WinterSeasonController.Instance is not { IsSlippery: true }) return;
        if (ThisPlayer.IsOut)
        {
            After(warningDelay, CheckWarning);
            return;
        }
        warned = true;
        Warns();
    }
}
