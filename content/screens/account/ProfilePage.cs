using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The player's own card. It follows his save.</summary>
sealed class ProfilePage() : MenuPage("Profile", Live(Seen, _ => Whole(ProfileInfos.Own())))
{
    static Database Save => Database.Instance;

    public static Widget Icon(float side) => RoomWords.Face(() => Save.CurrentIcon, side);

    /// <summary>What can change while the card is open.</summary>
    static (string, string, int, int, int, int, string) Seen() => (Save.Username, Save.CurrentIcon, Save.Xp, Save.ReputationPoint, Save.RankPoint,
        Save.PlayerRankedMatches, ExternalDatabase.Instance.clanName);

    static Widget Whole(ProfileInfos who) => Row(Space.M, PlayerCard.Poster(who).Wide(700), PlayerCard.Figures(who).Grow()).Even();
}
