using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the game server has to tell about the account itself. It lies over every scene.</summary>
sealed class AccountNotices : Widget
{
    public AccountNotices()
    {
        BannedForNow = new("BannedForNow", "You are banned for a while", "You can drive, but not talk to others or change your name.",
            Card(Panes.Sunken, Space.L, Space.M, Until), ActionButton("All right"));
        Contains(Banned, BannedForNow, StartedOver);
    }

    public Notice Banned { get; } = new("Banned", "This account is banned",
        "Nothing of yours is lost: your cars wait on the game server until the ban ends. Until then you drive as a guest. If you think that this is a mistake, tell support your number.",
        Card(Panes.Sunken, Space.L, Space.M,
            Row(Text("Your number").Grow(), Strong("").Always(number => number.Text = $"#{Database.Instance.IdNumber}"))),
        ActionButton("All right"));

    /// <summary>Filled with the end of the ban.</summary>
    public Label Until { get; } = Strong("");

    public Notice BannedForNow { get; }

    public Notice StartedOver { get; } = new("StartedOver", "A fresh start",
        "The game server has set your account back to the beginning. It keeps a copy of your old save, in case something went wrong.",
        ActionButton("All right"));
}
