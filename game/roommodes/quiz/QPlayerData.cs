using Quarv.Engine;

namespace Quarv;

/// <summary>Somebody who plays along, with his picture. Without a name it is one of the game's own drivers.</summary>
public sealed class QPlayerData
{
    const string Names = "Data/CustomSO/Variables/QuizRelated/NamesForBot";

    public string nickName { get; }

    /// <summary>The id of the picture, as the save and other players know it.</summary>
    public string iconId { get; }

    public Artwork? icon => ResourceHandler.Get<Artwork>(RT.IconSpr, iconId);

    public static QPlayerData Me => new(Database.Instance.Username, Database.Instance.CurrentIcon);

    /// <summary>Another player may call himself and his picture anything.</summary>
    public static QPlayerData Of(RoomPlayer player) => new(PlainText.Of(player.Name), player.Get<string>("iconName") ?? "0");

    public QPlayerData(string nickName, string? iconId = null)
    {
        string? name = string.IsNullOrWhiteSpace(nickName) ? Assets.Load<ListStringVariable>(Names)?.Value?.GetRadom() : nickName;
        this.nickName = string.IsNullOrWhiteSpace(name) ? $"UnknownPlayer{Random.Shared.Next(10, 9999)}" : name;
        this.iconId = iconId ?? $"{Random.Shared.Next(Math.Max(1, ResourceHandler.IconCount))}";
    }
}

/// <summary>Who plays against whom. Lobbies write it before the match.</summary>
public static class QuizPlayerDataSo
{
    public static bool isBot { get; set; }
    public static QPlayerData? opponentsData { get; set; }
    public static QPlayerData? playerData { get; set; }

    public static void CreateBot()
    {
        Log.Info("BOT CREATED");
        (isBot, opponentsData) = (true, new(""));
    }
}
