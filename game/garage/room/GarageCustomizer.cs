using System.Globalization;
using System.Numerics;
using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Walls and light of the player's garage: shows what he tries, and keeps what he pays for.</summary>
public sealed class GarageCustomizer : SingletonBehaviour<GarageCustomizer>
{
    /// <summary>Gold for any new colour of light.</summary>
    public const int lightChangePrice = 100;

    /// <summary>A wall of this name was touched.</summary>
    public static Signal<string> changeMaterialAction = new();

    /// <summary>What the hall does with it.</summary>
    public required Action<string> Covers { get; init; }
    public required Action<Vector3> Lights { get; init; }

    public string selectedWallName { get; private set; } = GarageWallpaperPriceInfo.Default;
    public Vector4 tempColor { get; private set; } = Vector4.One;
    public bool isLightColorChanged { get; private set; }

    /// <summary>What is tried costs so much.</summary>
    public int goldTotal { get; private set; }
    public int cashTotal { get; private set; }

    static Database Save => Database.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        changeMaterialAction += ChangeMat;
        PlayerManager.OnUserServerDataReceived += TakeOtherSave;
        SetDeafults();
    }

    protected override void OnDestroyed()
    {
        changeMaterialAction -= ChangeMat;
        PlayerManager.OnUserServerDataReceived -= TakeOtherSave;
        base.OnDestroyed();
    }

    /// <summary>Another computer of the player has the newer save, with another wall and light.</summary>
    void TakeOtherSave(bool isOther)
    {
        if (isOther) SetDeafults();
    }

    /// <summary>Takes back what was tried and not paid.</summary>
    public void SetDeafults()
    {
        selectedWallName = GarageWallpaperPriceInfo.WallPapersPrices.ContainsKey(Save.GarageCurrentWallpaperId) ? Save.GarageCurrentWallpaperId
            : GarageWallpaperPriceInfo.Default;
        (tempColor, isLightColorChanged, goldTotal, cashTotal) = (StringToColor(Save.GarageCurrentLightColor), false, 0, 0);
        Covers(selectedWallName);
        ShowLight();
    }

    public void ChangeMat(string wallname)
    {
        if (!GarageWallpaperPriceInfo.WallPapersPrices.ContainsKey(wallname)) return;
        selectedWallName = wallname;
        Covers(wallname);
        PriceRefresh();
    }

    public void ChangeColor(Vector4 c)
    {
        (tempColor, isLightColorChanged) = (c with { W = 1 }, true);
        ShowLight();
        PriceRefresh();
    }

    /// <summary>A colour that was only tried goes with the light: nobody pays for what he doesn't see.</summary>
    public void ToggleLight()
    {
        Save.GarageIsLightActive = !Save.GarageIsLightActive;
        Save.Save(true);
        (tempColor, isLightColorChanged) = (StringToColor(Save.GarageCurrentLightColor), false);
        ShowLight();
        PriceRefresh();
    }

    void ShowLight() => Lights(Save.GarageIsLightActive ? tempColor.AsVector3() : default);

    public static bool Owns(string wall) => wall == GarageWallpaperPriceInfo.Default || Save.GarageBuyedWallpapers.Contains(wall)
        || Save.GarageRedeemPassWallpapers.Contains(wall) || LotteryController.IsItemEarnedFromLottery(wall);

    /// <summary>A wall that is his already stays at once.</summary>
    public void PriceRefresh()
    {
        (goldTotal, cashTotal) = (isLightColorChanged ? lightChangePrice : 0, 0);
        if (selectedWallName == Save.GarageCurrentWallpaperId) return;
        if (Owns(selectedWallName))
        {
            Save.GarageCurrentWallpaperId = selectedWallName;
            Save.Save(true);
            return;
        }
        var wall = GarageWallpaperPriceInfo.WallPapersPrices[selectedWallName];
        if (wall.isGold) goldTotal += wall.wallPrice;
        else cashTotal += wall.wallPrice;
    }

    /// <summary>Wall and light together, or neither.</summary>
    public bool Buy()
    {
        if (!CarPurchasePanelInfo.CanPay(goldTotal, cashTotal)) return false;
        if (goldTotal > 0) Save.Gold -= goldTotal;
        if (cashTotal > 0) Save.Cash -= cashTotal;
        if (!Owns(selectedWallName)) Save.GarageBuyedWallpapers = [.. Save.GarageBuyedWallpapers, selectedWallName];
        Save.GarageCurrentWallpaperId = selectedWallName;
        Save.GarageCurrentLightColor = ColorToString(tempColor);
        Save.Save(true);
        isLightColorChanged = false;
        PriceRefresh();
        return true;
    }

    public static string ColorToString(Vector4 c) => string.Create(CultureInfo.InvariantCulture,
        $"RGBA({c.X:0.000}, {c.Y:0.000}, {c.Z:0.000}, {c.W:0.000})");

    /// <summary>White when it can't be read.</summary>
    public static Vector4 StringToColor(string text)
    {
        if (!text.StartsWith("RGBA(") || !text.EndsWith(')')) return Vector4.One;
        float[] parts = [.. text[5..^1].Split(',').Select(part => float.TryParse(part, CultureInfo.InvariantCulture, out float value) ? value : -1)];
        return parts.Length == 4 && parts.All(part => part is >= 0 and <= 1) ? new(parts) : Vector4.One;
    }
}
