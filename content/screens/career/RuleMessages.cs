using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Says in a few words what the driver did well or badly, and what it was worth.</summary>
sealed class RuleMessages : Widget
{
    readonly RuleMessage[] popup = [new(), new()];
    readonly SoundSource sound = new() { InSpace = false };

    public RuleMessages()
    {
        Contains(Column(Space.XS, [.. popup]));
        this.With(sound);
    }

    // The view is made before the display, and ends with it.
    protected override void OnCreated() => TrafficRulesView.Instance?.Told += Tell;

    void Tell(RuleType rule, string key, int score)
    {
        sound.Clip = Assets.Load<Clip>(score > 0 ? "Sounds/level/kept" : "Sounds/level/broken");
        sound.Play();
        if (popup.FirstOrDefault(message => !message.Object.Active) is { } free) free.Tell(rule, key, score);
        else TrafficRulesView.Instance?.PopupCountControl();
    }
}

sealed class RuleMessage : Widget
{
    const float Shown = 1.8f;

    readonly Opening opening = new(open: false) { From = new(-40, 0) };
    readonly Label what = Strong(""), worth = Say("", TextStyles.Strong with { EvenDigits = true }).AsWritten();
    readonly Picture sign = Picture(Icons.Check, 30);

    public RuleMessage()
    {
        StartsHidden = true;
        Contains(Card(Panes.Float with { Corner = Corner.M }, Space.M, Space.S, Row(Space.M, sign, what.Grow(), worth)).Wide(LevelTask.Wide));
        this.With(opening);
    }

    protected override void OnCreated() => opening.Finished += isOpen =>
    {
        if (!isOpen) TrafficRulesView.Instance?.PopupCountControl();
    };

    public void Tell(RuleType rule, string key, int score)
    {
        var colour = score > 0 ? Colours.Cash : Colours.Danger;
        (what.Text, worth.Text, worth.Colour) = (RuleWords.Say(key), score > 0 ? $"+ {score}" : $"- {-score}", colour);
        (sign.Icon, sign.Colour) = (RuleWords.IconOf(rule), colour);
        Object.Active = true;
        opening.Open();
        AfterReal(Shown, opening.Close);
    }
}
