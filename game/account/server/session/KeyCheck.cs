using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

public enum KeyAnswer { Known, Unknown, None }

/// <summary>Asks the game server whether it has the account of a key, on a line of its own: until then the player stays who he is.</summary>
public static class KeyCheck
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    /// <param name="handOver">Where the answers are read; without it on the main thread.</param>
    public static async Task<KeyAnswer> Ask(string key, Action<Action>? handOver = null)
    {
        TaskCompletionSource<KeyAnswer> told = new();
        using SocketClient line = new(() => GameServer.Address(), handOver);
        line.On(Pushes.Test, async greeting =>
        {
            try
            {
                var (entered, _) = await line.Ask<Response>(SessionEvents.Verification.Name, WireJson.WriteRequest(QVSocketManager.Proof(greeting, key)));
                if (!entered.Success) return;
                var (record, _) = await line.Ask<GetDataResponse>(AccountEvents.GetUser.Name, WireJson.WriteRequest(new UserRequest(probe: true)));
                told.TrySetResult(record.Desc == "no_user" ? KeyAnswer.Unknown : KeyAnswer.Known);
            }
            catch (Exception error) when (error is AnswerLost or Newtonsoft.Json.JsonException) { Log.Warning($"Asking for a key: {error.Message}"); }
        });
        line.Start();
        try { return await told.Task.WaitAsync(patience); }
        catch (TimeoutException) { return KeyAnswer.None; }
    }
}
