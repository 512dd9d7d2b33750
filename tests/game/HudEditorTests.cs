using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public sealed class HudEditorTests : InterfaceTest
{
    Pedal gas = null!, brake = null!;

    public HudEditorTests()
    {
        Database.Instance.GamePlayUIProperty = [];
        Drive();
        Arrange();
    }

    public override void Dispose()
    {
        Database.Instance.GamePlayUIProperty = [];
        UIPropertiesSystem.Load();
        base.Dispose();
    }

    void Drive()
    {
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.DestroyNow();
        UIPropertiesSystem.Load();
        gas = new Pedal(new(), Colours.Accent, KeyboardKey.W).Sized(104, 212);
        brake = new Pedal(new(), Colours.White, KeyboardKey.S).Sized(104, 212);
        UIPropertiesSystem system = new();
        HudEditor editor = new(system);
        Show(Overlay(Overlay(gas.With(new UIProperty("Gas")).Anchored(Anchor.At(0.9f, 0.9f)), brake.With(new UIProperty("Brake")).Anchored(Anchor.At(0.8f, 0.9f))),
            editor.Hidden()).With(system));
        system.uiPropertyPanel = editor.Object;
    }

    void Arrange()
    {
        UIPropertiesSystem.Instance!.StartUIPropertySystem();
        Player.Wait();
    }

    void Click(string name)
    {
        Player.Click(Robot.Find<Button>(name));
        Player.Wait(0.1f);
    }

    [Fact]
    public void An_arranged_pedal_works_at_its_new_place_and_comes_back_there()
    {
        var before = gas.InWindow();
        Player.Drag(before.Centre, new(-260, -240));
        Assert.Equal(0, gas.Pressure);
        Assert.Equal(before.Moved(-260, -240).Centre, gas.InWindow().Centre);
        Click("Save");
        Click("CloseArranging");

        Player.Move(gas.InWindow().Centre);
        Player.Hold(true);
        Player.Wait(1);
        Player.Hold(false);
        Assert.True(gas.Pressure > 0.8f);

        Drive();
        Assert.Equal(before.Moved(-260, -240).Centre, gas.InWindow().Centre);
    }

    [Fact]
    public void What_was_not_saved_was_never_done()
    {
        var (before, save) = (gas.InWindow(), Database.Instance.GamePlayUIProperty.Count);
        Player.Drag(before.Centre, new(-260, -240));
        Click("CloseArranging");
        Assert.True(UIPropertiesSystem.IsOpen);
        Click("Leave it");
        Assert.False(UIPropertiesSystem.IsOpen);
        Assert.Equal((before, save), (gas.InWindow(), Database.Instance.GamePlayUIProperty.Count));
        Arrange();
        Click("CloseArranging");
        Assert.False(UIPropertiesSystem.IsOpen);
    }

    [Fact]
    public void A_control_in_the_corner_keeps_its_largest_size_and_comes_back_while_it_shrinks()
    {
        Player.Drag(gas.InWindow().Centre, new(150, 80));
        var before = gas.InWindow();
        UIPropertiesSystem.Instance!.SetCurrentUIScale(160);
        UIPropertiesSystem.Instance.SaveProperty();
        UIPropertiesSystem.Instance.SetCurrentUIScale(100);
        Assert.Equal(before, gas.InWindow());
        UIPropertiesSystem.Instance.SetCurrentUIScale(160);
        UIPropertiesSystem.Instance.SaveProperty();
        Assert.True(gas.InWindow() is { Right: <= 1920, Bottom: <= 1080 });
        Player.Wait(0.1f);
        Assert.Contains(Words.Share(1.6f), Scenes.FindAll<Label>().Select(label => label.Text.Key));
        Click("Save");
        Click("CloseArranging");
        Drive();
        Player.Wait(0.1f);
        Assert.Equal(1.6f, gas.Zoom, 0.001f);
    }

    [Fact]
    public void In_another_window_shape_it_stands_as_far_from_its_edge()
    {
        Player.Drag(gas.InWindow().Centre, new(-1500, -100));
        var centre = gas.InWindow().Centre;
        Click("Save");
        Click("CloseArranging");
        Canvas.SetWindow(1024, 768);
        try
        {
            Player.Wait(0.1f);
            Assert.Equal(centre.X, gas.InWindow().Centre.X, 1f);
        }
        finally { Canvas.SetWindow(1920, 1080); }
    }

    [Fact]
    public void Steps_go_back_through_all_controls_and_a_reset()
    {
        Box first = gas.InWindow(), other = brake.InWindow();
        Player.Drag(gas.InWindow().Centre, new(0, -300));
        Player.Drag(brake.InWindow().Centre, new(0, -200));
        Player.Drag(gas.InWindow().Centre, new(900, 0), letGo: false);
        Assert.False(gas.Object.Get<UIProperty>()!.UIInCanvas());
        Player.Hold(false);
        Player.Drag(gas.InWindow().Centre, new(-240, 0));
        Click("Reset all");
        Assert.Equal((first, other), (gas.InWindow(), brake.InWindow()));
        foreach (var (ofGas, ofBrake) in (ReadOnlySpan<(Vector2, Vector2)>)
            [(new(-240, -300), new(0, -200)), (new(0, -300), new(0, -200)), (new(0, -300), default), default])
        {
            Click("Undo");
            Assert.Equal((ofGas, ofBrake), (gas.Moved, brake.Moved));
        }
        Assert.False(Robot.Find<Button>("Undo").Interactable);
    }
}
