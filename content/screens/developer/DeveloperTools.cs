using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>The console under the key below Escape, and the panels that its commands open. Nothing of it exists for players.</summary>
public sealed class DeveloperTools : Component
{
    public const string Workbench = "Workbench";

    readonly Dictionary<string, SceneObject> panels = [];
    bool held;

    public static void Open()
    {
        Developer.IsOn = true;
        Scenes.Define(Workbench, WorkbenchScene.Build);
        var home = new SceneObject("Developer");
        home.KeepAcrossScenes();
        home.Add(new DeveloperTools());
    }

    protected override void OnCreated()
    {
        var console = Object.Add(new CConsole());
        console.UIObject = Put(new ConsoleSheet(), Depth.Developer);
        var gifts = Put(new ToolPanel("Gives and takes", null, Tools.Gifts), Depth.Notice);
        TextField code = new(Icons.Lock, "The second code");
        code.Submitted += typed =>
        {
            if (CheatSystem.OpenPanel(typed)) gifts.Active = true;
            code.Set("");
        };
        Add("_cheat", new ToolPanel("Account", code, Tools.Cheats));
        Add("_debug", new ToolPanel("Scenes", null, Tools.Looks));
        Add("_socket_server", new ToolPanel("Game server", null, Tools.Requests));
    }

    void Add(string name, ToolPanel panel)
    {
        var place = panels[name] = Put(panel, Depth.Question);
        CConsole.ActionsNoArg[Developer.Prefix + name] = () =>
        {
            CConsole.Hide();
            place.Active = true;
        };
    }

    SceneObject Put(Cover sheet, int order)
    {
        Object.AddChild(sheet.Name ?? "Sheet").Put(new Canvas(order, sheet));
        return sheet.Object;
    }

    protected override void OnFrame()
    {
        if (UIInfoHandler.Instance is { Cheat: null } bar)
            (bar.Cheat, bar.Debugg, bar.Server) = (panels["_cheat"], panels["_debug"], panels["_socket_server"]);
        bool down = Hand.HoldsOnPage(KeyboardKey.Grave);
        if (down && !held)
        {
            if (CConsole.IsVisible) CConsole.Hide();
            else CConsole.Show();
        }
        held = down;
    }
}
