namespace Quarv;

/// <summary>Tells the player how he keeps to the rules, and ends levels for those who don't.</summary>
public sealed class TrafficRulesView : SingletonBehaviour<TrafficRulesView>
{
    public void LoseGame(Reason reason) => StartPointScript.Instance?.Lose(reason);
}
