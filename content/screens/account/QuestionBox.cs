using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>A question whose text and answers the game sets each time it asks. Return is no: what is done can't be taken back.</summary>
public sealed class QuestionBox : Cover
{
    public QuestionBox(string title, string yes, string no, string? cancel = null)
    {
        Name = "QuestionBox";
        StartsHidden = true;
        var (agree, refuse) = (ActionButton(yes), QuietButton(no).First());
        Button[] answers = cancel is null ? [refuse, agree] : [QuietButton(cancel), refuse, agree];
        var message = Story("");
        Asks = new() { Yes = agree, No = refuse, Cancel = cancel is null ? null : answers[0], Message = message };
        this.With(Asks).With(new Back(answers[0].Press));
        Contains(Notice.Shade(), Screen(Centre(Card(Panes.Float, Space.XL, Space.XL, Column(Space.M,
            Column(Space.S, At(0, 0, Dash()), Title(title)),
            message,
            Gap(Space.XS),
            Row(Space.M, [.. answers.Select(answer => answer.Grow())]))).Wide(760).With(new Opening { FromZoom = 0.94f }))));
    }

    public DialogBox Asks { get; }
}
