using Quarv.Engine;

namespace Quarv;

/// <summary>Takes the picture that open panels stand on: one for all of them, given back when the last one closes.</summary>
public sealed class BlurShader : Component
{
    Snapshot? screenshot;

    /// <summary>The blurred picture of what is behind. It is taken when the next frame is drawn, without the panel itself.</summary>
    public Snapshot BlurBg() => screenshot ??= new();

    public void RemoveOnDestroy()
    {
        screenshot?.Free();
        screenshot = null;
    }

    protected override void OnDestroyed() => RemoveOnDestroy();
}

/// <summary>Blurs the scene behind its panel for as long as the panel is shown.</summary>
public sealed class BlurBackground : Component
{
    /// <summary>Key of the scene's BlurShader in the registry.</summary>
    public const string blur = "BlurShader";

    /// <summary>The part of the panel that takes the picture; it lies below all others.</summary>
    public const string bgChild = "bg";

    static readonly List<BlurBackground> open = [];

    public static int currentlyOpenedPanelCount => open.Count;

    public bool isOnEnable { get; set; } = true;

    Blurred? Picture { get => field.Live(); set; }

    protected override void OnEnabled()
    {
        if (!isOnEnable) return;
        open.Add(this);
        if (ScriptManager.GetObject<BlurShader>(blur) is not { } shader || Object.Find(bgChild) is not { } holder)
        {
            Log.Error($"'{Object.Name}' opens without a blur: it needs a child '{bgChild}' and a scene with a BlurShader.");
            return;
        }
        Picture ??= holder.Put(new Blurred());
        Picture.Snapshot = shader.BlurBg();
    }

    /// <summary>Panels may close in any order: each takes away only its own picture.</summary>
    protected override void OnDisabled()
    {
        if (!open.Remove(this)) return;
        if (Picture is { } picture) picture.Snapshot = null;
        if (open.Count == 0) ScriptManager.GetObject<BlurShader>(blur)?.RemoveOnDestroy();
    }
}
