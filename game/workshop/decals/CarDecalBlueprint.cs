using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>One picture on a car. It looks along its object's z into the body, its upper edge towards y.</summary>
public sealed class CarDecalBlueprint(Decal decal, IReadOnlyList<Visible> on, SceneObject car) : Component
{
    /// <summary>Metres that the body may bulge before the place of a picture, and in parts of the picture's size.</summary>
    const float Least = 0.12f, Bulge = 0.7f;
    const float Coat = 0.4f;

    /// <summary>Printed colours are never as bright as light: brighter ones turn pale in the sun.</summary>
    const float Brightest = 215;

    /// <summary>A new picture takes the graphics card a moment, so there is at most one in each frame.</summary>
    static int lastNew;

    readonly Imprint imprint = new() { On = on, Carrier = car, Coat = Coat, Enabled = false };
    Decal shown = new();

    /// <summary>What it shows; change it through <see cref="Change"/>.</summary>
    public Decal currentDecalInfo => shown;
    public string decalTextureName => shown.decalName;

    /// <summary>Its place in the car's list. Those farther on lie over the others.</summary>
    public int decalCount { get; set => imprint.Order = field = value; } = -1;

    /// <summary>Its picture has come.</summary>
    public bool IsDrawn => imprint.Enabled;

    public bool Shows(Decal decal) => Deep<Decal>.Way.Alike(shown, decal);

    protected override void OnCreated()
    {
        var picture = Object.AddChild("Picture");
        (picture.Layer, picture.LocalRotation) = (Object.Layer, Euler.ToRotation(new(-90, 0, 0)));
        picture.Add(imprint);
        Show(shown = Deep<Decal>.Way.Copy(decal));
    }

    protected override void OnEnabled()
    {
        if (imprint.Picture is null) Run(Fetch);
    }

    async Routine Fetch()
    {
        if (Object.GetAbove<CarCustomizationTools>()?.Maker is not { } maker) return;
        var picture = await maker.Decal(shown.decalName);
        while (lastNew == Clock.Frame) await Wait.Frame;
        lastNew = Clock.Frame;
        imprint.Picture = picture;
        imprint.Enabled = true;
    }

    public void Change(Action<Decal> change)
    {
        change(shown);
        Show(shown);
    }

    /// <summary>Takes over place, size and colour.</summary>
    void Show(Decal decal)
    {
        (Object.LocalPosition, Object.LocalRotation) = (decal.decalPos, Euler.ToRotation(decal.decalRot));
        float high = decal.decalSize * 2, wide = high * (decal.aspectRatio == 0 ? 1 : decal.aspectRatio);
        imprint.Size = new(wide, 2 * (Least + Bulge * MathF.Max(MathF.Abs(wide), high) / 2), high);
        var tint = Brightest * (WorkShopDecalPriceInfo.IsTintable(decal.decalName) ? Vector3.Clamp(decal.decalColor, Vector3.Zero, Vector3.One) : Vector3.One);
        imprint.Colour = new((byte)tint.X, (byte)tint.Y, (byte)tint.Z, (byte)255);
    }
}
