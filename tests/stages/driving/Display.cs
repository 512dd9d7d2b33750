using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The player's phone: what it tells him, and what it opens.</summary>
sealed class Phone : DrivingStage
{
    public Phone()
    {
        Step("Somebody who has driven a while", _ => (Database.Instance.Username, Database.Instance.Xp, Database.Instance.Cash, Database.Instance.CurrentIcon)
            = ("Night Owl", 23_450, 148_200, "12"));
        Hold("Take it out", 0.1f, KeyboardKey.F1);
        Step("Look at it", robot => robot.Wait(1));
    }
}

sealed class PhoneWallet : DrivingStage
{
    public PhoneWallet() => Step("Open the wallet", robot =>
    {
        (Database.Instance.Cash, Database.Instance.Gold) = (148_200, 1_250);
        robot.Strike(KeyboardKey.F1);
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Wallet"));
        robot.Wait(2);
    });
}

/// <summary>Five seconds in a silent car.</summary>
sealed class StartHint : DrivingStage
{
    public StartHint()
    {
        Hold("wait", 2);
        Step("Switch the engine off", robot =>
        {
            robot.Strike(KeyboardKey.I);
            robot.Wait(4);
            if (Scenes.FindAll<Label>().Any(label => label.Text.ToString() == "The engine is off")) throw new InvalidOperationException("It comes too early.");
            robot.Wait(2);
        });
    }
}

/// <summary>The controls being arranged, with all that a car can have.</summary>
class Arrange : DrivingStage
{
    public Arrange() => Step("Arrange", robot =>
    {
        robot.Wait(2);
        UsePhone(robot, "Arrange");
        robot.Wait();
        robot.Click(UIProperty.Shown.First(control => control.Key == "Switches").Widget);
        robot.Wait();
    });
}

/// <summary>One layout in three windows.</summary>
sealed class Arranged : DrivingStage
{
    public Arranged() => Step("Move four controls, save, and change the window", robot =>
    {
        robot.Wait(2);
        UsePhone(robot, "Arrange");
        robot.Wait();
        Move("Gas", new(-60, -160));
        Move("Speed", new(0, -560));
        Move("Minimap", new(330, 20));
        Move("Switches", new(40, -190));
        robot.Picture("arranging");
        robot.Click(Robot.Find<Button>("Save"));
        robot.Wait(0.2f);
        robot.Click(Robot.Find<Button>("CloseArranging"));
        robot.Wait(0.5f);
        foreach (var (w, h) in (ReadOnlySpan<(int, int)>)[(1920, 1080), (1024, 768), (1280, 720)])
        {
            robot.Resize(w, h);
            robot.Wait(0.5f);
            robot.Move(Canvas.Window / 2);
            robot.Wait(0.2f);
            robot.Move(Canvas.Window / 2 + Vector2.One);
            robot.Wait(0.2f);
            robot.Picture($"{w}x{h}");
        }

        void Move(string key, Vector2 by)
        {
            robot.Drag(UIProperty.Shown.First(control => control.Key == key).Widget.InWindow().Centre, by);
            robot.Wait(0.1f);
        }
    });
}

/// <summary>All of them as large as they get, before and after one leaves.</summary>
sealed class LargestControls : DrivingStage
{
    public LargestControls() => Step("Pull each to its largest", robot =>
    {
        robot.Wait(2);
        UsePhone(robot, "Arrange");
        robot.Wait();
        Dictionary<string, float> sizes = [];
        foreach (var control in UIProperty.Shown.Where(control => control.HasSize))
        {
            control.SelectUI();
            UIPropertiesSystem.Instance!.SetCurrentUIScale(160);
            UIPropertiesSystem.Instance.SaveProperty();
            sizes[control.Key] = control.Place.Zoom;
        }
        robot.Picture("arranging");
        robot.Click(Robot.Find<Button>("Save"));
        robot.Wait(0.2f);
        robot.Click(Robot.Find<Button>("CloseArranging"));
        robot.Wait(0.5f);
        foreach (var control in UIProperty.Shown.Where(control => control.HasSize && sizes.TryGetValue(control.Key, out float size) && control.Place.Zoom != size))
            throw new InvalidOperationException($"{control.Key} was {sizes[control.Key]}, and is {control.Place.Zoom}.");
        robot.Move(Canvas.Window / 2);
        robot.Wait(0.2f);
    });
}

/// <summary>The same on foot.</summary>
sealed class ArrangeOnFoot : WalkingStage
{
    public ArrangeOnFoot() => Step("Get out and arrange", robot =>
    {
        GetOut(robot);
        robot.Strike(KeyboardKey.F1);
        robot.Wait();
        robot.Picture("phone");
        robot.Click(Robot.Find<Button>("Arrange"));
        robot.Wait();
        robot.Drag(Robot.Find<Widget>("Jump").InWindow().Centre, new(-150, -90));
        robot.Wait();
    });
}
