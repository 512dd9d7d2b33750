using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public sealed class HudEditorTests : InterfaceTest
{
    Pedal gas = null!;
    HudEditor editor = null!;

    public HudEditorTests()
    {
        Database.Instance.GamePlayUIProperty = [];
        Drive();
        editor.Object.Active = true;
        Player.Wait();
    }

    public override void Dispose()
    {
        Database.Instance.GamePlayUIProperty = [];
        ControlPlaces.Load();
        base.Dispose();
    }

    void Drive()
    {
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.DestroyNow();
        ControlPlaces.Load();
        gas = new Pedal(new(), Colours.Accent, KeyboardKey.W).Sized(104, 212);
        editor = new();
        Show(Overlay(Overlay(gas.With(new Movable("Gas")).Anchored(Anchor.At(0.9f, 0.9f))), editor.Hidden()));
    }

    [Fact]
    public void An_arranged_pedal_works_at_its_new_place_and_comes_back_there()
    {
        var before = gas.InWindow();
        Player.Drag(before.Centre, new(-260, -240));
        Assert.Equal(0, gas.Pressure);
        Assert.Equal(before.Moved(-260, -240).Centre, gas.InWindow().Centre);
        Player.Click(Robot.Find<Button>("Done"));

        Player.Move(gas.InWindow().Centre);
        Player.Hold(true);
        Player.Wait(1);
        Player.Hold(false);
        Assert.True(gas.Pressure > 0.8f);

        Drive();
        Assert.Equal(before.Moved(-260, -240).Centre, gas.InWindow().Centre);
    }

    [Fact]
    public void In_another_window_shape_it_stands_as_far_from_its_edge()
    {
        Player.Drag(gas.InWindow().Centre, new(-1500, -100));
        var centre = gas.InWindow().Centre;
        Player.Click(Robot.Find<Button>("Done"));
        Canvas.SetWindow(1024, 768);
        try
        {
            Player.Wait(0.1f);
            Assert.Equal(centre.X, gas.InWindow().Centre.X, 1f);
        }
        finally { Canvas.SetWindow(1920, 1080); }
    }

    [Fact]
    public void One_dropped_outside_returns_and_undo_takes_back_the_rest()
    {
        Player.Drag(gas.InWindow().Centre, new(0, -300));
        Player.Drag(gas.InWindow().Centre, new(900, 0), letGo: false);
        Assert.True(gas.Object.Get<Movable>()!.IsOutside);
        Player.Hold(false);
        Assert.Equal(new Vector2(0, -300), gas.Moved);
        Player.Click(Robot.Find<Button>("Undo"));
        Assert.Equal(Vector2.Zero, gas.Moved);
    }
}
