using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The version, the number that support asks for, the last news, and what the game is made with.</summary>
sealed class AboutPage : OptionsTab
{
    public override string Name => "About";

    public override bool IsHere => Scenes.Active.Name == Constants.Menu;

    public override Widget Build() => Page(
        Option("Version", "", Strong($"v{AppVersion.Text}").AsWritten()),
        Live(() => Save.IdNumber, number => number == "" ? Gap() : Option("Your number", "Support asks for it", Row(Space.M, Strong($"#{number}").AsWritten(),
            SmallButton("Copy").Named("CopyNumber").Does(() =>
            {
                Raylib.SetClipboardText("#" + number);
                Scenes.Find<Toasts>()?.Show(Icons.Check, "Copied", "Your number can be pasted now");
            })))),
        Option("What is new", "", SmallButton("Show").Named("ShowNews").Does(() => Scenes.Find<MainMenu>()?.ShowNews())),
        Option("Made with", "", SmallButton("Credits").Named("ShowCredits").Does(() => Scenes.Find<MainMenu>()?.ShowCredits())),
        Live(() => DBManager.HasSupport, has => has ? Option("Something is wrong?", "", SmallButton("Write to support").Named("Support").Does(DBManager.SendEmail)) : Gap()));
}
