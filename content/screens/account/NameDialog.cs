using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Another name, for gold. What stands in the way is read where one writes.</summary>
sealed class NameDialog
{
    readonly TextField name = new(Icons.Pencil, "Your new name", Database.Instance.Username) { Limit = UsernameChanger.Longest };
    readonly SceneObject place;
    string result = "";

    NameDialog()
    {
        name.Submitted += _ => Change();
        Button no = QuietButton("Not now").Does(Close),
            yes = ActionButton("Change it").Does(Change)
                .Always(button => button.Interactable = !UsernameChanger.IsAsking && UsernameChanger.IsOther(name.Text));
        place = Dialogs.Open(UsernameChanger.IsBanned
            ? Dialog("Your name stays for now", "While you are banned you cannot change it.", ActionButton("All right").Does(Close))
            : Dialog("A new name", "All others see it: in rooms, on the boards and in your clan.", Column(Space.S,
                name.Named("NewName"),
                Text("", Colours.Warning).Always(text => text.Text = result),
                Row(Text("Price").Grow(), Live(() => UsernameChanger.IsFirst, isFirst => isFirst ? Strong("Free", Colours.Cash) : Gold(UsernameChanger.Price)))), no, yes), Close);
        if (!UsernameChanger.IsBanned) Focus.Set(name, byKeys: false);
    }

    public static void Open() => _ = new NameDialog();

    void Close() => place.Destroy();

    async void Change()
    {
        (bool done, result) = await UsernameChanger.ChangeUsername(name.Text);
        if (!done) return;
        Cues.Heard(Cue.Coin);
        Scenes.Find<Toasts>()?.Show(Icons.Pencil, result, "In a room the old one stays until you leave it", Colours.Cash);
        if (place.Live() is not null) Close();
    }
}
