using System.Text.RegularExpressions;
using Quarv.Managers;

namespace Quarv;

/// <summary>Another name for the player, for gold. The game server decides whether he can have it.</summary>
public static partial class UsernameChanger
{
    public const int Price = 1000, Longest = 15;

    const string Kind = "name";

    /// <summary>The game server is being asked.</summary>
    public static bool IsAsking { get; private set; }

    /// <summary>The game has made up the present one: the first of his own costs nothing.</summary>
    public static bool IsFirst => MadeUp().IsMatch(Database.Instance.Username);

    public static int PriceNow => IsFirst ? 0 : Price;

    [GeneratedRegex(@"^Player ?\d+$")]
    private static partial Regex MadeUp();

    public static bool IsBanned => !RLobbyChat.MayWrite;

    /// <summary>Nobody pays for the name that he has.</summary>
    public static bool IsOther(string name) => name.Trim() != Database.Instance.Username;

    /// <summary>The account was loaded.</summary>
    internal static void Settle()
    {
        if (!IsAsking) Owed.Settle(Kind, Database.Instance.Username);
    }

    /// <summary>Whether he has it now, and what he reads.</summary>
    public static async Task<(bool Done, string Result)> ChangeUsername(string name)
    {
        if (string.IsNullOrWhiteSpace(name)) return (false, "You can't have an empty nickname.");
        int price = PriceNow;
        if (IsAsking || !IsOther(name) || !CarPurchasePanelInfo.CanPay(price, true)) return (false, "");
        IsAsking = true;
        Owed.Note(Kind, price, Database.Instance.Username);
        var reply = await API.EmitChangeUsername(new(name)).OrNone();
        IsAsking = false;
        if (reply is not null) Owed.Forget(Kind);
        switch (reply)
        {
            case { Success: true, code: 0 }:
                var save = Database.Instance;
                string given = reply.new_username is { Length: > 0 } taken ? taken : name;
                // The server may have found the old one in it.
                if (IsOther(given)) save.Gold -= Math.Min(save.Gold, price);
                save.Username = given;
                save.Save(true);
                PlayerManager.SaveUserData();
                RoomSession.Instance.Rename();
                return (true, "Your username has been changed.");
            case { Success: true, code: 2 }: return (false, "The name you specified is already being used.");
            case { Success: false, code: 1 }: return (false, "Your username can't exceed 15 characters.");
            case null: return (false, "Nobody answers. You pay only if it came through.");
            default: return (false, "Unknown error.");
        }
    }
}
