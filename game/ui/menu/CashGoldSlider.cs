namespace Quarv;

/// <summary>Lets the balances of the top bar count to their new values, or holds them back until a celebration or a reward has had its moment.</summary>
public sealed class CashGoldSlider : SingletonBehaviour<CashGoldSlider>
{
    public bool isAnim { get; set; } = true;

    /// <summary>Whoever holds the count back lets it go again.</summary>
    public void ChangeIsAnim(bool value) => isAnim = value;
}
