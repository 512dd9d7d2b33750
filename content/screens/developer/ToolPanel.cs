using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>One button of a panel for developers, and what is written in before it is pressed.</summary>
sealed record Tool(string Name, Action<string[]> Does, params string[] Fields)
{
    public Tool(string name, Action does) : this(name, _ => does()) { }
}

/// <summary>A list of tools over the game, which runs on behind it.</summary>
sealed class ToolPanel : Cover
{
    public ToolPanel(string title, Widget? above, IEnumerable<Tool> tools)
    {
        (Name, StartsHidden) = (title, true);
        Contains(Screen(Right(Card(Panes.Panel, Space.L, Space.L, Column(Space.M,
            Row(Heading(title).AsWritten().Grow(), IconButton(Icons.Close, 44).Named("Close").Does(Close)), above ?? Gap(),
            Scroll(Column(Space.S, [.. tools.Select(Line)])).High(0).Grow())).Sized(620, 760))));
        this.With(new Back(Close));
    }

    void Close() => Object.Active = false;

    static Widget Line(Tool tool)
    {
        TextField[] fields = [.. tool.Fields.Select(hint => new TextField(Icons.Pencil, hint))];
        return Row(Space.S, [.. fields.Select(field => field.Wide(0).Grow()), SmallButton(tool.Name).Named(tool.Name.Replace(" ", "")).Does(() =>
        {
            try { tool.Does([.. fields.Select(field => field.Text.Trim())]); }
            catch (FormatException) { CConsole.Log($"{tool.Name}: that is no number", CConsole.WarningColor); }
            CConsole.Log("> " + tool.Name, CConsole.Cyan);
        })]);
    }
}
