using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the game server has to tell about the account itself. It lies over every scene.</summary>
sealed class AccountNotices : Widget
{
    public AccountNotices()
    {
        BannedForNow = new("BannedForNow", "Banned", "You can drive, but not talk to others or change your name.",
            Card(Panes.Sunken, Space.L, Space.M, Column(Space.S, Until, Number())), ActionButton("All right"));
        Contains(Banned, BannedForNow, StartedOver);
    }

    public Notice Banned { get; } = new("Banned", "This account is banned",
        "Nothing of yours is lost: your cars wait on the game server until the ban ends. Until then you drive as a guest. If you think that this is a mistake, tell support your number.",
        Card(Panes.Sunken, Space.L, Space.M, Number()),
        ActionButton("All right"));

    /// <summary>What support asks for, and the way there if there is one.</summary>
    static Line Number() => Row(Space.M, Text("Your number").Grow(), Strong("").AsWritten().Always(number => number.Text = $"#{Database.Instance.IdNumber}"),
        Live(() => DBManager.HasSupport, has => has ? SmallButton("Support").Does(DBManager.SendEmail) : Gap()));

    /// <summary>Filled with the end of the ban.</summary>
    public Label Until { get; } = Strong("");

    public Notice BannedForNow { get; }

    public Notice StartedOver { get; } = new("StartedOver", "A fresh start",
        "The game server has set your account back to the beginning. It keeps a copy of your old save, in case something went wrong.",
        ActionButton("All right"));
}
