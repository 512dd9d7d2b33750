using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

static class GivingUp
{
    /// <summary>Whoever has an errand gives it up before he is brought anywhere: one press does both.</summary>
    public static void Before(Phrase question, Action then)
    {
        if (ThisPlayer.GiveUp is null) then();
        else Dialogs.Ask(question, "Somebody else will see to it.", QuietButton("Go on").Named("GoOn"), ActionButton("Give up").Named("GiveUp").Does(() =>
        {
            ThisPlayer.GiveUp?.Invoke();
            then();
        }));
    }
}
