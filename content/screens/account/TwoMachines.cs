using Quarv.Engine;
using Quarv.Managers;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Tells that the other machine's progress has come. If both have gone on alone, the menu asks which one counts.</summary>
sealed class TwoMachines : Component
{
    bool hasNews, isAsked;

    protected override void OnCreated() => PlayerManager.SaveArrived += Note;
    protected override void OnDestroyed() => PlayerManager.SaveArrived -= Note;

    void Note() => hasNews = true;

    protected override void OnFrame()
    {
        if (hasNews && Scenes.Find<Toasts>() is { } toasts)
        {
            hasNews = false;
            toasts.Show(Icons.Check, "Your progress of the other machine is here", "Go on where you stopped there");
        }
        // Whoever is called to a match before he has chosen is asked once more.
        if (OtherSave.Waiting is not { } other || Scenes.Active.Name != Constants.Menu) isAsked = false;
        else if (!isAsked && Scenes.Find<MainMenu>() is not null)
        {
            isAsked = true;
            Ask(other);
        }
    }

    internal static void Ask(CloudCopy other) => Dialogs.Ask("You have played on two machines",
        "Neither knew of the other. Choose where you go on: the other one is kept, and your profile brings it back.",
        Row(Space.M, Sum("This machine", Has(Database.Instance), Database.Instance.LastDay).Grow(), Sum("The other machine", Has(other), other.Day).Grow()).Even(),
        QuietButton("Go on with this one").Named("StayHere").Does(OtherSave.Stay),
        QuietButton("Go on with the other one").Named("TakeOther").Does(() =>
        {
            // A later answer of the server may have brought a newer one.
            if (OtherSave.Waiting is { } latest) OtherSave.Take(latest);
        }));

    internal static Widget Sum(Phrase where, Widget[] has, DateTime day) => Card(Panes.Sunken, Space.L, Space.M, Column(Space.S, [Strong(where), .. has, When(day)]));

    /// <summary>What a save has, as its player remembers it.</summary>
    internal static Widget[] Has(Database save) => Has(save.Cash, save.Gold, save.Cars.Length);
    internal static Widget[] Has(CloudCopy save) => Has(save.Cash, save.Gold, save.Cars);

    static Widget[] Has(int cash, int gold, int cars) =>
        [Kit.Cash(cash), Kit.Gold(gold), Row(10, Picture(Icons.CarFront, 31, Colours.TextSoft), Say(Words.Number(cars), TextStyles.Number))];

    /// <summary>An older game has not written it down.</summary>
    internal static Widget When(DateTime day) => day == default ? Gap() : Small(Words.Date(day.ToLocalTime())).AsWritten();
}
