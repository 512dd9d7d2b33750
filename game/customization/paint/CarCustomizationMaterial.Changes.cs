using System.Numerics;

namespace Quarv;

/// <summary>What the workshop calls: each change is worn at once, each way back copies what is saved.</summary>
public sealed partial class CarCustomizationMaterial
{
    /// <summary>Metallic and gloss that a record notes for a finish; the others leave them.</summary>
    static readonly Gloss[] noted = [Gloss.Stock, default, Gloss.Crome];

    void Change(Action<CarProperty> change) => parts.Change(change);

    float[] Coloured(Vector4 colour) => [colour.X, colour.Y, colour.Z, colour.W, matIndex];

    /// <summary>Paints the second zone while that is the chosen one.</summary>
    public void ChangedColor(Vector4 newColor) => Change(worn =>
    {
        if ((twoColor || twoKaputColor) && worn.currentLunarIndex == 1) worn.carBody2Color = Coloured(newColor);
        else worn.carBodyColor = Coloured(newColor);
        // What the factory painted would hide it.
        if (factoryPaint is not null && !twoColor && !twoKaputColor) worn.currentLunarIndex = 0;
    });

    public void ChangeMaterialProp(int materialIndex)
    {
        Change(worn =>
        {
            // The finish that counts is the one behind the colour.
            if (worn.carBodyColor is { Length: >= 4 } body) worn.carBodyColor = [.. body[..4], materialIndex];
            if (worn.carBody2Color is { Length: >= 4 } second) worn.carBody2Color = [.. second[..4], materialIndex];
            worn.matIndex = materialIndex;
            // Candy would hide a wrap, so nobody pays for one.
            if (materialIndex == (int)Spesifications.Candy) worn.currentWrap = Saved.currentWrap;
            if (materialIndex < noted.Length)
                (worn.carBodyCurrentMetallic, worn.carBodyCurrentSmoot) = (noted[materialIndex].Metallic, noted[materialIndex].Glossiness);
        });
        if (materialIndex == (int)Spesifications.Candy) Workshop?.RemoveCartforTools("CarWrap");
        Workshop?.AddCart("FinishColor");
    }

    public void ChangeJantMaterialProp(int jantMatIndex) => Change(worn => worn.JantmatIndex = jantMatIndex);
    public void ChangeSpoilerMaterialProp(int spoMatIndex) => Change(worn => worn.SpomatIndex = spoMatIndex);
    public void ChangedCandyColor(Vector4 newColor) => Change(worn => worn.carBodyCandyColor = ColorPickUtil.ColorToArray(newColor));
    public void ChangedJantCandyColor(Vector4 newColor) => Change(worn => worn.carJantCandyColor = ColorPickUtil.ColorToArray(newColor));
    public void ChangedSpoilerCandyColor(Vector4 newColor) => Change(worn => worn.carSpoilerCandyColor = ColorPickUtil.ColorToArray(newColor));
    public void ChangedCaliberColor(Vector4 newColor) => Change(worn => worn.carCaliberColor = Coloured(newColor));
    public void ChangedJantColor(Vector4 newColor) => Change(worn => worn.carJantColor = Coloured(newColor));
    public void ChangedRingColor(Vector4 newColor) => Change(worn => worn.carRingColor = Coloured(newColor));
    public void ChangedExhaustColor(Vector4 newColor) => Change(worn => worn.carExhaustColor = Coloured(newColor));
    public void ChangedTireColor(Vector4 newColor) => Change(worn => worn.carTireColor = ColorPickUtil.ColorToArray(newColor with { W = 0.5f }));
    public void WindowsColorChanged(Vector4 newColor) => Change(worn => worn.carWindowColor = ColorPickUtil.ColorToArray(newColor));
    public void TransperancyChanged(Vector4 newColor) => Change(worn => worn.carWindow = newColor.W);
    public void ChangedLightColor(Vector4 newColor) => Change(worn => worn.carLightColor = Coloured(newColor with { W = 1 }));

    public void ChangedSpoilerColor(Vector4 newColor) => Change(worn =>
    {
        if (worn.currentTruckTrailer == 1) worn.carSpoilerColor2 = Coloured(newColor);
        else worn.carSpoilerColor = Coloured(newColor);
    });

    public void ChangedNeonColor(Vector4 newColor) =>
        Change(worn => (worn.carNeonColor, worn.carNeonIndex) = (ColorPickUtil.ColorToArray(newColor with { W = 1 }), 1));

    /// <summary>Own colours come off for it, or back on. A car with two zones then wears the plain one that lies below it.</summary>
    public void WearFactoryPaint(bool on)
    {
        if (!twoColor && !twoKaputColor) SetLunar(on ? 1 : 0);
        else
        {
            Workshop?.RemoveCartforTools("CarBodyColor");
            float[] plain = Coloured(Own(parts.carBodyColor, paintRow));
            // A finish that is only tried on is not saved with it.
            parts.Keep(record => (record.carBodyColor, record.carBody2Color) = (on ? null : [.. plain[..4], FinishOf(record)], null));
        }
    }

    /// <summary>1 shows the factory's paint, or chooses the second zone.</summary>
    public void SetLunar(int lInt) => parts.Keep(record => record.currentLunarIndex = lInt);

    /// <summary>An owned colour is fitted at once, a new one waits for the purchase.</summary>
    public void ChangedRearLightColor(int rearColor)
    {
        if (parts.currentCarName == "fiat") return;
        if (rearColor == -1 || Saved.carRearLightColor.Contains(rearColor))
        {
            Workshop?.RemoveCartforTools("CarRearLightColor");
            parts.Keep(record => record.currentCarRearLightColor = rearColor);
            Change(worn => worn.carRearLightColor = [.. Saved.carRearLightColor]);
            return;
        }
        Workshop?.AddCart("CarRearLightColor");
        Change(worn => (worn.currentCarRearLightColor, worn.carRearLightColor) = (rearColor, [.. Saved.carRearLightColor, rearColor]));
    }

    /// <summary>1 for on, 0 for off. What is not bought yet goes into the cart, and out of it again.</summary>
    public void ChangedNeonIndex(int valueNn)
    {
        bool on = valueNn == 1;
        if (baseNeonIndex < 0)
        {
            if (on) Workshop?.AddCart("CarNeon");
            else Workshop?.RemoveCartforTools("CarNeon");
            Change(worn => worn.carNeonIndex = on ? 1 : -1);
            return;
        }
        if (on && baseNeonIndex == 0) DQManager.DailyQuestSubEventInvoke(DQSub.FitNeon, 1);
        parts.Keep(record => record.carNeonIndex = on ? 1 : 0);
    }

    public void Default_Color() => Change(worn =>
    {
        float[]? Back(float[]? saved) => saved is { Length: >= 4 } ? [.. saved[..4], matIndex] : null;
        int finish = matIndex;
        (worn.carBodyColor, worn.carBody2Color) = (Back(Saved.carBodyColor), Back(Saved.carBody2Color));
        worn.carBodyCandyColor = Saved.carBodyCandyColor;
        // What the factory painted comes back, too.
        (worn.matIndex, worn.currentLunarIndex) = (finish, Saved.currentLunarIndex);
    });

    public void Default_FinishColor() => Change(worn =>
    {
        int finish = basematIndex;
        if (worn.carBodyColor is { Length: >= 4 } body) worn.carBodyColor = [.. body[..4], finish];
        if (worn.carBody2Color is { Length: >= 4 } second) worn.carBody2Color = [.. second[..4], finish];
        (worn.matIndex, worn.carBodyCurrentMetallic, worn.carBodyCurrentSmoot) = (finish, Saved.carBodyCurrentMetallic, Saved.carBodyCurrentSmoot);
    });

    public void Default_JantFinishColor() => Change(worn => worn.JantmatIndex = Saved.JantmatIndex);
    public void Default_CaliberColor() => Change(worn => worn.carCaliberColor = Saved.carCaliberColor);
    public void Default_JantColor() => Change(worn => (worn.carJantColor, worn.carJantCandyColor) = (Saved.carJantColor, Saved.carJantCandyColor));
    public void Default_RingColor() => Change(worn => worn.carRingColor = Saved.carRingColor);
    public void Default_ExhaustColor() => Change(worn => worn.carExhaustColor = Saved.carExhaustColor);
    public void Default_TireColor() => Change(worn => worn.carTireColor = Saved.carTireColor);
    public void Default_WindowColor() => Change(worn => (worn.carWindowColor, worn.carWindow) = (Saved.carWindowColor, Saved.carWindow));
    public void Default_LightColor() => Change(worn => worn.carLightColor = Saved.carLightColor);
    public void Default_NeonColor() => Change(worn => (worn.carNeonColor, worn.carNeonIndex) = (Saved.carNeonColor, Saved.carNeonIndex));

    public void Default_RearLightColor() => Change(worn =>
        (worn.currentCarRearLightColor, worn.carRearLightColor) = (Saved.currentCarRearLightColor, [.. Saved.carRearLightColor]));

    /// <summary>A spoiler that is new itself comes in its own colour.</summary>
    public void Default_SpoilerColor() => Change(worn =>
    {
        worn.carSpoilerColor = worn.currentCarSpoiler == Saved.currentCarSpoiler ? Saved.carSpoilerColor : null;
        (worn.carSpoilerColor2, worn.carSpoilerCandyColor) = (Saved.carSpoilerColor2, Saved.carSpoilerCandyColor);
    });

    public void Default_SpoilerFinishColor() =>
        Change(worn => worn.SpomatIndex = worn.currentCarSpoiler == Saved.currentCarSpoiler ? Saved.SpomatIndex : 0);
}
