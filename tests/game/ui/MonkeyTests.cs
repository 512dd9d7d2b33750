using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Tests;

/// <summary>Any error that a hook throws is logged, and the log must stay clean.</summary>
public sealed class MonkeyTests : InterfaceTest
{
    static readonly KeyboardKey[] keys = [KeyboardKey.Tab, KeyboardKey.Left, KeyboardKey.Right, KeyboardKey.Up, KeyboardKey.Down, KeyboardKey.Enter,
        KeyboardKey.Escape, KeyboardKey.Space, KeyboardKey.Backspace];

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Nothing_breaks_when_the_menu_is_touched_in_any_order(int seed)
    {
        Catalogue.Fill();
        var scripts = new SceneObject("Scripts");
        scripts.Add(new ScriptManager()).dict[BlurBackground.blur] = scripts.Add(new BlurShader());
        Show(new MainMenu());
        Touch(seed);
        // A level has been opened.
        if (Scenes.Active.Name.Length > 0) return;
        // A question may be left open.
        if (Canvas.Shown.Count > 1) Player.Press(KeyboardKey.Escape);
        Player.Wait();
        Assert.Single(Canvas.Shown);
    }

    [Theory, InlineData(1), InlineData(2)]
    public void Nothing_breaks_when_the_driving_display_is_touched_in_any_order(int seed)
    {
        Catalogue.Fill();
        Show(new DrivingDisplay(new()));
        Touch(seed);
    }

    void Touch(int seed)
    {
        var dice = new Random(seed);
        Vector2 Anywhere() => new(dice.Next(1920), dice.Next(1080));
        for (int i = 0; i < 1500; i++)
        {
            switch (dice.Next(8))
            {
                case < 3: Player.Click(Anywhere()); break;
                case 3: Player.Drag(Anywhere(), Anywhere() - Anywhere()); break;
                case 4: Player.Wheel(dice.Next(-9, 10)); break;
                case 5: Player.Type("a1 ü桜"[dice.Next(6)..]); break;
                case 6: Player.Press(keys[dice.Next(keys.Length)]); break;
                case 7: Player.Click(Canvas.Top!.Object.All<Button>() is { Count: > 0 } all ? all[dice.Next(all.Count)] : Canvas.Top); break;
            }
            if (dice.Next(4) == 0) Player.Wait(0.3f);
        }
    }
}
