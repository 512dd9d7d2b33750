namespace Quarv;

/// <summary>Says that this is the arena, and whether each drives for himself or two with each other.</summary>
public sealed class OBRManager : SingletonBehaviour<OBRManager>
{
    /// <summary>The name under which it is chosen, and the scene that it adds to its platform.</summary>
    public const string Mode = "OBR", Scene = "Arena match";

    /// <summary>The preference that tells both kinds of match apart.</summary>
    public const string Kind = "OBR_MODE";

    const string Teams = "OBR_2V2";

    public static bool isTeamMatch => Prefstore.GetString(Kind) != Mode;

    /// <summary>Goes to a room of that name, which whoever comes first makes, and drives there.</summary>
    public static void Enter(string room, bool teams = false, int size = 4)
    {
        ModeManager.Played = Mode;
        Prefstore.SetString(Kind, teams ? Teams : Mode);
        var client = RoomSession.Instance.Client;
        client.SetMe(VxPlayerData.Card());
        client.JoinOrCreate(room, new(size), new() { [RoomKeys.Mode] = (int)PlayMode.OnlineBattleRoyale });
    }
}
