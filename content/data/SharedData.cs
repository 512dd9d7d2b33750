using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Signals and values through which components of different areas meet.</summary>
static class SharedData
{
    static readonly string[] events =
    [
        "SocketServerConnected", "OpenClosePublic", "HighQuality", "LowQuality", "hideHead", "showHead",
        "Realtime/disableEmotes", "Realtime/OpenCloseNameTexts", "Realtime/onClickMap",
        "Realtime/Horn/playNetworkHorn", "Realtime/Horn/stopNetworkHorn",
        "Quiz/onShowQuizEmote", "closeMenuMusic", "basitButtonSesi",
    ];

    public static void Fill()
    {
        foreach (string name in events) Assets.Add("Events/" + name, () => new GameEvent());
        Assets.Add(CurrentGameInfo.Asset, () => new CurrentGameInfo());
        Assets.Add("Data/Variables/nameTextCheck", () => new BoolVariable { Value = true });
        Assets.Add("Data/CustomSO/Variables/realtimeCurrentEmoteId", () => new StringVariable { RunTimeOnlySet = true });
        Assets.Add("Data/CustomSO/Variables/forceTime", () => new FloatVariable());
        Assets.Add("Data/CustomSO/Variables/QuizRelated/NamesForBot", () => new ListStringVariable { Value = [.. botNames] });
    }

    static readonly string[] botNames =
        ["Mika", "Deniz", "Rana", "Otto", "Lio", "Yuki", "Sana", "Emre", "Noor", "Ivo", "Talia", "Bruno", "Aylin", "Kofi", "Marta", "Jonas", "Selin",
            "Ravi", "Elif", "Hugo"];
}
