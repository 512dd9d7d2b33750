using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>The server signs some claims; the game returns them unchanged, with "success" added, signed with the same key.</summary>
public sealed partial class QVSocketManager
{
    static readonly TimeSpan longestRenewal = TimeSpan.FromSeconds(15);
    static TaskCompletionSource<bool>? renewal;
    static int proofs;

    public void Login(TestEmitResponse e)
    {
        if (!alreadyConnected) Verify(e);
    }

    public bool Verify(TestEmitResponse e)
    {
        try
        {
            Prove(Proof(e, Database.Instance.GooglePlayId));
        }
        catch (Exception error)
        {
            Log.Warning("[JWT] Exception Message: " + error.Message);
        }
        return verified;
    }

    /// <summary>What the server wants to hear of whoever has this id.</summary>
    internal static VerificationRequest Proof(TestEmitResponse e, string id)
    {
        var payload = JObject.Parse(JWTEncoder.Decode(e.jwt));
        payload["success"] = 1;
        return new(JWTEncoder.Encode(payload.ToString(Formatting.None)))
        {
            // The id opens the account: it is sent this once, and readable only for the server.
            GooglePlayId = SealedText.Seal(id, JWTEncoder.secretKey, (string?)payload["session"] ?? ""),
        };
    }

    async void Prove(VerificationRequest proof)
    {
        proofs++;
        bool accepted = await API.EmitVerification(proof).OrNone() is { Success: true };
        proofs--;
        if (accepted) verified = true;
        renewal?.TrySetResult(accepted);
        if (!accepted) return;
        if (!alreadyConnected) onConnectedToSocketServer?.Raise();
        EmitQueueManager.Instance?.StartSendingEmits();
    }

    /// <summary>Asks for a new token and waits until the server has accepted the answer to it.</summary>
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
        finally
        {
            if (renewal == current) renewal = null;
        }
    }

    /// <summary>The account has changed or was signed in only now: the server has to hear whose session it is.</summary>
    void Greet()
    {
        if (ServisKontrol.newAccountLogin && verified) Object.Get<CoralSocketIOComponent>()?.Manager?.Reconnect();
        else if (!verified) API.Emit(SessionEvents.NewToken, null);
    }
}
