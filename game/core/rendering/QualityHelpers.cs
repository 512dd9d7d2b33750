using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Keeps a camera's picture as fine as the chosen quality.</summary>
public sealed class RenderTextureQualityManager : Component
{
    public required RenderTarget renderTexture { get; init; }

    public void ChangeQuality()
    {
        int quality = Database.Instance.QualityLevel;
        Log.Info("QualityLevel " + quality);
        int side = quality < 4 ? 256 : 1024;
        Log.Info($"Render Texture Changing Size . New Size {new Vector2(side)}");
        renderTexture.Resize(side, side);
    }

    protected override void OnCreated()
    {
        LevelLoader.qualityChangedButton += ChangeQuality;
        ChangeQuality();
    }

    protected override void OnDestroyed() => LevelLoader.qualityChangedButton -= ChangeQuality;
}

/// <summary>Grades the colours of a map at the highest quality only.</summary>
public sealed class EnableTonecast : Component
{
    const int Highest = 5;

    protected override void OnStarted()
    {
        if (LevelLoader.Instance is not { } level) return;
        bool grades = Database.Instance.QualityLevel >= Highest;
        level.LutDurum(grades);
        if (grades) level.IlkLutPanel?.Active = true;
    }
}

/// <summary>Lets a picture run over its object, in parts of its size per second.</summary>
public sealed class PanMaterial : Component
{
    Vector2 uvOffset;

    public Vector2 Pan { get; set; }
    public Visible? renderer { get => field.Live(); set; }

    public void SetRenderer() => renderer ??= Object.Get<Visible>();

    protected override void OnStarted() => SetRenderer();

    protected override void OnLateFrame()
    {
        uvOffset += Pan * Clock.Delta;
        uvOffset = new(uvOffset.X % 1, uvOffset.Y % 1);
        renderer?.Shift = uvOffset;
    }
}
