using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

static class GivingUp
{
    /// <summary>Whoever has an errand gives it up before he is brought anywhere: one press does both.</summary>
    /// <param name="goOn">After he has kept it.</param>
    public static void Before(Phrase question, Action then, Action? goOn = null) => Before(question, static () => ThisPlayer.GiveUp, then, goOn);

    /// <summary>Every errand ends with the car that runs it.</summary>
    public static void BeforeAnotherCar(Action then) => Before("Give the errand up and change the car?", static () => ThisPlayer.GiveUpWithCar, then);

    static void Before(Phrase question, Func<Action?> giveUp, Action then, Action? goOn = null)
    {
        if (giveUp() is null) then();
        else Dialogs.Ask(question, "Somebody else will see to it.", QuietButton("Go on").Named("GoOn").Does(() => goOn?.Invoke()), ActionButton("Give up").Named("GiveUp").Does(() =>
        {
            giveUp()?.Invoke();
            then();
        }));
    }
}
