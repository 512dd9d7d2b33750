using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>A sheet of glass over everything: the log as it comes, and a line for commands.</summary>
sealed class ConsoleSheet : Cover
{
    static readonly TextStyle code = new(Face.Code, 17);

    readonly TextField line = new(Icons.Next, "A command, or ?") { Limit = 400 };

    /// <summary>Of the last frame: the key that closes the sheet leaves no sign in it.</summary>
    string written = "";

    public ConsoleSheet()
    {
        (Name, StartsHidden) = ("Console", true);
        Contains(new Drawing(0, 0, (painter, box) => painter.Fill(box, 0, Colours.Night.At(0.94f))), Screen(Body(Column(Space.M,
            Feed(() => CConsole.Instance?.Lines ?? [], said => new Paragraph(said.Text, code, said.Colour, asWritten: true), 3).High(0).Grow(), line))));
        line.Submitted += text =>
        {
            CConsole.Send(text);
            line.Set("");
        };
        line.Struck += key =>
        {
            if (key != KeyboardKey.Grave) return;
            line.Set(written);
            CConsole.Hide();
        };
        this.With(new Back(CConsole.Hide));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        AfterReal(0.02f, () => Focus.Set(line, byKeys: false));
    }

    protected override void OnFrame() => written = line.Text;
}
