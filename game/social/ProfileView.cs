using Quarv.Engine;

namespace Quarv;

/// <summary>The card of one player. It is made anew for each showing.</summary>
public sealed class ProfileView : Component
{
    string? asked;

    public ProfileInfos? infos { get; set; }

    /// <summary>What the card shows; nothing while the game server is asked.</summary>
    public ProfileInfos? Shown { get; private set; }

    /// <summary>The game server didn't say who it is.</summary>
    public bool IsUnknown { get; private set; }

    public void UpdateProfile() => Shown = infos;

    public async void Ask(string idnumber)
    {
        (asked, IsUnknown) = (idnumber, false);
        var reply = await API.EmitWhoIsThisPerson(new(idnumber)).OrNone();
        if (Object.Live() is null) return;
        IsUnknown = reply is not { Success: true };
        if (IsUnknown) return;
        infos = ProfileInfos.Of(idnumber, reply!);
        UpdateProfile();
    }

    public void AskAgain()
    {
        if (asked is { } idnumber) Ask(idnumber);
    }
}

/// <summary>Where the cards of others open.</summary>
public sealed class ProfileHandler : Component;

public static class FriendProfilePanel
{
    /// <summary>Opens the card of any player, for every row with a face.</summary>
    public static void ShowProfile(string idnum)
    {
        if (idnum == "" || Scenes.Find<ProfileHandler>() is not { } place) return;
        var card = Assets.Load<Template>("Blueprints/ProfileView")!.Create(place.Object);
        card.Get<ProfileView>()!.Ask(idnum);
    }
}
