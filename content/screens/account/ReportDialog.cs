using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Why somebody is reported, a note, and then the number to quote.</summary>
sealed class ReportDialog
{
    const int LongestNote = 200;

    readonly string idnumber, name, message;
    readonly Choice reason = new([.. ReportController.Reasons.Select(reason => Words.Say(reason.Text))]);
    readonly TextField note = new(Icons.Pencil, "A note, if you like") { Limit = LongestNote };
    readonly SceneObject place;
    bool isSending, hasFailed;
    string? number;

    ReportDialog(string idnumber, string name, string message)
    {
        (this.idnumber, this.name, this.message) = (idnumber, name, message);
        place = Dialogs.Open(Live(() => number, now => now is { } quote
            ? Dialog($"{name} is reported", $"You don't hear {name} any more. If you write to support about it, quote this number.",
                Card(Panes.Sunken, Space.L, Space.M, Row(Text("Your report").Grow(), Strong($"#{quote}").AsWritten())), ActionButton("All right").First().Does(Close))
            : Dialog($"Report {name}?", message == "" ? (Phrase)$"Somebody looks at it, and you don't hear {name} any more." : $"“{message}”", Column(Space.M,
                Chips(reason), note.Named("Note"),
                Live(() => hasFailed, failed => failed ? Text("The report did not arrive. Try again in a moment.", Colours.Warning) : Gap())),
                QuietButton("No").Does(Close), ActionButton("Send").First().Does(Send).Always(send => send.Interactable = !isSending))), Close);
    }

    /// <param name="message">What he said; empty when it is about something else.</param>
    public static void Open(string idnumber, string name, string message = "")
    {
        if (idnumber != "") _ = new ReportDialog(idnumber, name, message);
    }

    void Close() => place.Destroy();

    async void Send()
    {
        (isSending, hasFailed) = (true, false);
        number = await ReportController.SendReport(idnumber, name, message, ReportController.Reasons[reason.Index].Key, note.Text);
        (isSending, hasFailed) = (false, number is null);
    }
}
