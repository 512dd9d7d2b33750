using Quarv.Engine;

namespace Quarv;

/// <summary>Steps through the five finishes of body, rims or spoiler.</summary>
public sealed class SpecificationsTexts(SpesificationsType type)
{
    public readonly string[] textContents = ["Normal", "Mat", "Crome", "Candy", "Carbon"];

    /// <summary>Tell the number of the new finish, each for its own part of the car.</summary>
    public Signal<float> onSpesificationChange = new(), onJantSpesificationChange = new(), onSpoilerSpesificationChange = new();

    int iter;

    public string Text => textContents[iter];

    public int Iter
    {
        get => iter;
        set
        {
            if (value == iter || value < 0 || value >= textContents.Length) return;
            iter = value;
            Choose();
            (type switch
            {
                SpesificationsType.Body => onSpesificationChange,
                SpesificationsType.Jant => onJantSpesificationChange,
                SpesificationsType.Spoiler => onSpoilerSpesificationChange,
                _ => null,
            })?.Raise(value);
        }
    }

    /// <summary>From now on the pickers mean this part of the car. For whoever shows the selector.</summary>
    public void Choose()
    {
        if (type != SpesificationsType.Exhaust) CarCustomizationMarketManager.Instance?.SpesType = type;
    }

    public void NextSpesification() => Step(1);
    public void PrevSpesification() => Step(-1);

    void Step(int way)
    {
        Iter = (iter + way + textContents.Length) % textContents.Length;
        CartAdd();
    }

    /// <summary>Back to the first one, for another car.</summary>
    public void ResetSpecification() => iter = 0;

    public void CartAdd()
    {
        string? key = type switch
        {
            SpesificationsType.Body => "FinishColor",
            SpesificationsType.Jant => "JantFinishColor",
            SpesificationsType.Spoiler => "SpoilerFinishColor",
            _ => null,
        };
        if (key is not null) CarCustomizationMarketManager.Instance?.AddCart(key);
    }
}
