using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Leads the player to one thing among many: its page opens where it lies, and it glows.</summary>
static class Guide
{
    const float Seconds = 20, Beats = 5;

    static readonly Color lit = Colours.Hex(0x46507A);

    static string thing = "";
    static string? part;
    static double since = double.NegativeInfinity;

    /// <summary>Counts them, so that a page that was open already looks anew.</summary>
    public static int Ways { get; private set; }

    /// <summary>Counts the parts that were told, so that a page builds only those anew.</summary>
    public static int Parts { get; private set; }

    /// <param name="thing">Its kind and its name.</param>
    /// <param name="part">A shelf of the workshop, or whose wardrobe it is.</param>
    public static void To(string page, string thing, string? part = null)
    {
        (Guide.thing, Guide.part, since) = (thing, part, Clock.RealTime);
        Ways++;
        if (MenuRotationController.Instance?.openObjects is not { } open || open.All(other => other.Name != page)) Scenes.Find<MainMenu>()?.Open(page);
        else
            for (int i = open.Count; i > 0 && MenuPage.Top is { } top && top.Object.Name != page; i--) top.Close();
    }

    /// <summary>The part of the page that is meant; told once.</summary>
    public static string? TakePart()
    {
        string? told = part;
        if (told is not null) Parts++;
        part = null;
        return told;
    }

    /// <param name="name">With its kind or without.</param>
    public static bool IsTo(string? name) => name is { Length: > 0 } && Clock.RealTime - since < Seconds
        && (thing == name || thing.EndsWith("/" + name, StringComparison.Ordinal));

    /// <summary>The surface of a tile, which glows while it is the one that is meant.</summary>
    public static Pane Lit(Pane pane, string? name)
    {
        if (!IsTo(name)) return pane;
        float age = (float)(Clock.RealTime - since), beat = age < Beats ? 0.5f - 0.5f * MathF.Cos(age * 5) : 1;
        // Not to be seen through: the light lies behind it.
        return pane with { Fill = lit, FillBelow = null, Glass = false, Edge = Colours.White, Glow = Colours.White.At(0.3f + 0.5f * beat) };
    }

    public static Button Lit(this Button tile, string? name)
    {
        var own = tile.Pane;
        return tile.Always(tile => tile.Pane = Lit(own, name));
    }

    /// <summary>Brings a list to the entry that is meant.</summary>
    /// <param name="step">From one row to the next.</param>
    public static ScrollView Bring(this ScrollView list, Func<int> find, float step, int columns = 1)
    {
        int seen = 0;
        return list.Always(list =>
        {
            if (seen == Ways || list.Box is not { W: > 0, H: > 0 }) return;
            seen = Ways;
            if (find() is >= 0 and var index) list.Jump((index / columns - 0.5f) * step);
        });
    }
}
