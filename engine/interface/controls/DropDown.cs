using System.Numerics;
using static Quarv.Engine.Build;

namespace Quarv.Engine;

/// <summary>Lies over the whole canvas while something is open, closes at a click beside it, and keeps the keys.</summary>
public sealed class Floating : Widget
{
    readonly Widget owner, content;

    public Floating(Widget owner, Widget content) : base(content)
    {
        (this.owner, this.content) = (owner, content);
        var pointer = new Pointer();
        pointer.Clicked += _ => Close();
        Covers = true;
        this.With(pointer).With(new Back(Close));
    }

    public void Close()
    {
        if (Object.Live() is not { Shown: true } place) return;
        place.Active = false;
        place.Destroy();
        Focus.Set(owner.Live(), Focus.IsSeen);
    }

    protected override void Arrange(Box box)
    {
        var place = owner.InWindow();
        var size = new Vector2(place.W, content.Wants(box.Size).Y);
        float below = place.Bottom + Space.XS;
        content.Place(new(place.X, below + size.Y < box.Bottom - Space.S ? below : place.Y - size.Y - Space.XS, size.X, size.Y));
    }
}

public static partial class Build
{
    /// <summary>Shows the chosen option and opens the list of all.</summary>
    public static Button DropDown(Choice choice)
    {
        var text = Strong(choice.Chosen).Always(label => label.Text = choice.Chosen);
        var button = new Button(Panes.Sunken, Space.M, 0, Row(text.Grow(), Picture(Signs.Down, 22, Colours.TextSoft))).High(54).UpTo(270)
            .Named("DropDown").With(choice);
        return button.Does(() => Open(button, choice));
    }

    static void Open(Button owner, Choice choice)
    {
        if (owner.Object.GetAbove<Canvas>() is not { } canvas) return;
        Button[] options = [.. choice.Options.Select((name, i) => Option(name, i == choice.Index))];
        var list = canvas.Object.Put(new Floating(owner,
            Card(Panes.Float with { Corner = Corner.M }, 6, 6, Column(2, options)).With(new Opening { From = new(0, -14), Duration = Pace.Move })));
        for (int i = 0; i < options.Length; i++)
        {
            int index = i;
            options[i].Does(() =>
            {
                list.Close();
                choice.Index = index;
            });
        }
        if (Focus.IsSeen) Focus.Set(options[Math.Max(0, choice.Index)]);
    }

    static Button Option(string name, bool chosen) =>
        new Button(chosen ? Panes.Chosen : Panes.Bare, Space.S, 0, Row(Strong(name).Grow(), chosen ? Picture(Signs.Check, 22) : Gap())).High(50);
}
