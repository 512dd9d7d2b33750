using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Reads and signs the tokens of the handshake.</summary>
public static class JWTEncoder
{
    /// <summary>Shared with the game server: 16 digits, a setting of the installation.</summary>
    public static string secretKey = "";

    /// <summary>The game server has another one and lets nobody in with this.</summary>
    public static bool IsWrong { get; private set; }

    /// <summary>The token's claims as JSON; empty, and logged, when it was not signed with the shared key.</summary>
    public static string Decode(string jwt)
    {
        string? claims = SignedToken.Read(jwt, secretKey);
        IsWrong = claims is null;
        if (claims is not null) return claims;
        Log.Warning("[JWT] The server's token is damaged or signed with another key.");
        return "";
    }

    public static string Encode(string payload) => SignedToken.Create(payload, secretKey);
}
