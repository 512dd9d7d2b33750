using Quarv.Engine;

namespace Quarv;

/// <summary>Sells what is changed on the car in the workshop. There is none outside of it.</summary>
public sealed class CarCustomizationMarketManager : SingletonBehaviour<CarCustomizationMarketManager>
{
    readonly HashSet<string> cart = [];

    /// <summary>The car's record with all that is not paid yet.</summary>
    public CarProperty buyedCarProperty = new();

    /// <summary>Whose finish is being chosen.</summary>
    public SpesificationsType SpesType;

    /// <summary>After the cart was paid.</summary>
    public Signal carCustomizationBuyedEvent = new();

    public void AddCart(string key) => cart.Add(key);
    public void RemoveCartforTools(string key) => cart.Remove(key);
    public bool HasInCart(string key) => cart.Contains(key);
}

public enum SpesificationsType { Body, Jant, Spoiler, Exhaust }
