using Newtonsoft.Json.Linq;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// Keeps the session with the game server usable, in every scene.
public sealed class QVSocketManager : Component
{
    static readonly TimeSpan longestRenewal = TimeSpan.FromSeconds(15);

    /// The account's record was loaded over this connection.
    public static bool alreadyConnected;

    /// The server accepted the answer to its token.
    public static bool verified;

    static TaskCompletionSource<bool>? renewal;

    public static QVSocketManager? Instance { get => field.Live(); private set; }

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        (alreadyConnected, verified) = (false, false);
        Object.KeepAcrossScenes();
    }

    public void Login(TestEmitResponse e)
    {
        if (!alreadyConnected) Verify(e);
    }

    public bool Verify(TestEmitResponse e)
    {
        try
        {
            var payload = JObject.Parse(JWTEncoder.Decode(e.jwt));
            payload["success"] = 1;
            _ = SendProof(JWTEncoder.Encode(payload.ToString(Newtonsoft.Json.Formatting.None)));
        }
        catch (Exception error)
        {
            Log.Warning("[JWT] Exception Message: " + error.Message);
        }
        return verified;
    }

    static async Task SendProof(string encrypted)
    {
        var accepted = await API.EmitVerification(new(encrypted)).OrNone() is { Success: true };
        if (accepted) verified = true;
        renewal?.TrySetResult(accepted);
    }

    /// Asks for a new token and waits until the server has accepted the answer to it.
    public static async Task<bool> Renew()
    {
        if (renewal is null)
        {
            renewal = new();
            verified = false;
            Log.Info("<color=cyan> New_token request emit </color> ");
            API.Emit(SessionEvents.NewToken, null);
        }
        var current = renewal;
        try { return await current.Task.WaitAsync(longestRenewal); }
        catch (TimeoutException) { return false; }
        finally { if (renewal == current) renewal = null; }
    }
}
