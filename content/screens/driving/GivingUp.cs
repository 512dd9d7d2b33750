using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

static class GivingUp
{
    /// <summary>Whoever has an errand gives it up before he is brought anywhere: one press does both.</summary>
    public static void Before(Phrase question, Action then) => Before(question, static () => ThisPlayer.GiveUp, then);

    /// <summary>Every errand ends with the car that runs it.</summary>
    public static void BeforeAnotherCar(Action then) => Before("Give the errand up and change the car?", static () => ThisPlayer.GiveUpWithCar, then);

    /// <summary>And with the ride.</summary>
    public static void BeforeLeaving(Action then, Action goOn) => Before("Give the errand up and leave?", static () => ThisPlayer.GiveUpWithCar, then, goOn);

    /// <param name="goOn">After he has kept it.</param>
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
