using System.Numerics;
using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What can be done with the decal in the hand: first it waits for a click on the car, then it is shaped and kept.</summary>
sealed class DecalDesk : Widget
{
    /// <summary>Parts of the picture's height by which a held slider stretches it in each sixtieth of a second.</summary>
    const float scaleMultiplier = 0.02f;

    static CarDecalController? Editor => CarDecalController.Instance;

    public DecalDesk(string key)
    {
        var design = WorkShopDecalPriceInfo.DecalPrice[key];
        Contains(Panel(
            Row(Space.M, new ImageBox(Decals.Sprite(key), 110, 110),
                Live(() => Editor?.decal is null, waits => waits ? TwoLines("Click the car", "Where should it stick?")
                    : TwoLines("Drag to move it", "Wheel: size. Right button: turn")).Grow()),
            Live(() => Editor?.decal is not null, placed => placed ? Tools(key) : Gap()),
            Row(Space.M, QuietButton("Back").Named("BackToDecals").Does(() => Editor?.ClearUnsaved()).Grow(),
                new Button(Panes.Accent, Space.M, 0, Middle(CarDecalController.PriceOf(design) == 0 ? Strong("Add") : Row(Space.S, Strong("Add"), DecalShelf.Price(design)))).High(ButtonHeight).Grow()
                    .Named("SaveDecal").First().Does(() => Editor?.OnDecalSave()).Always(button => button.Interactable = Editor?.decal is not null)))
            .Named("DecalDesk").With(new Back(() => Editor?.ClearUnsaved())));
    }

    static Widget Tools(string key)
    {
        Slider size = new(Editor!.Size, 0.05f, 1), turn = new(0, -180, 180), stretch = new(0, -1, 1) { Rest = 0 };
        size.Changed += now => Editor?.ChangeColliderSize(now);
        turn.Changed += now => Editor?.RotateAmount(now);
        return Column(Space.S,
            Setting("Size", size.Wide(250).Always(slider => slider.SetSilently(Math.Clamp(Editor?.Size ?? 0, 0.05f, 1)))),
            Setting("Turn", turn.Wide(250).Always(slider => slider.SetSilently(Editor?.Turned ?? 0))),
            Setting("Stretch", stretch.Wide(250).Named("Stretch").Always(slider =>
            {
                if (slider.Value != 0) Editor?.DecalScaleSliderListener(slider.Value * scaleMultiplier * Clock.RealDelta * 60);
            })),
            Row(Space.M, Button("Mirror").Does(() => Editor?.DecalFlipping()).Grow(), Button("Upright").Does(() => Editor?.DecalResetRot()).Grow()),
            WorkShopDecalPriceInfo.IsTintable(key) ? Colour() : Gap());
    }

    static Widget Colour()
    {
        ColourPicker picker = new(Colours.White);
        picker.Changed += colour => Editor?.ChangeDecalColor(new Vector3(colour.R, colour.G, colour.B) / 255);
        picker.Released += _ => Cues.Heard(Cue.Move);
        return Column(0, Small("Colour"), picker.Named("DecalColour"));
    }
}
