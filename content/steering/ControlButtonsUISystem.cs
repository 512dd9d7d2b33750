using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Gives wheel and pedals of a driving panel the look that the player has chosen.</summary>
sealed class ControlButtonsUISystem(SteeringWheel wheel, params Pedal[] pedals) : Component
{
    protected override void OnEnabled() => GetControlButtonsUI();

    public void GetControlButtonsUI()
    {
        string id = Database.Instance.CurrentSteeringPedalId;
        wheel.Skin = GameConfigs.GetSteeringID(id) < 0 ? null : new(id);
        foreach (var pedal in pedals) pedal.Skin = SteeringSkins.PedalOf(id, pedal.IsBrake);
    }
}
