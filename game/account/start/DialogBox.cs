using Quarv.Engine;

namespace Quarv;

/// <summary>A question with up to three answers. Each answer closes it.</summary>
public sealed class DialogBox : Component
{
    public Button? Yes { get => field.Live(); init; }
    public Button? No { get => field.Live(); init; }
    public new Button? Cancel { get => field.Live(); init; }
    public Paragraph? Message { get => field.Live(); init; }

    /// <summary>Without a message the last one stays.</summary>
    public void Show(Action? yes, Action? no, Action? cancel, string? message)
    {
        Object.Active = true;
        if (message is not null) Message?.Text = message;
        Bind(Yes, yes);
        Bind(No, no);
        Bind(Cancel, cancel);
    }

    public void Show(DialogBoxEvents e)
    {
        e.LinkedDialogBox = this;
        e.Show();
    }

    public void Hide() => Object.Active = false;

    void Bind(Button? button, Action? action)
    {
        if (button is null) return;
        button.Pressed.Clear();
        if (action is not null) button.Pressed += action;
        button.Pressed += Hide;
    }
}

/// <summary>Answers that are wired beforehand.</summary>
public sealed class DialogBoxEvents : Component
{
    public DialogBox? LinkedDialogBox { get => field.Live(); set; }
    public Signal Yes = new(), No = new();
    public new Signal Cancel = new();

    public void Show() => LinkedDialogBox?.Show(Yes.Raise, No.Raise, Cancel.Raise, null);
}
