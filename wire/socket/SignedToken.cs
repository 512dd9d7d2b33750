using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quarv.Wire;

/// <summary>A JSON web token signed with HS512. Signed, not secret: anyone can read the claims.</summary>
public static class SignedToken
{
    const int Longest = 4096;
    static readonly string header = Base64Url.EncodeToString("""{"alg":"HS512","typ":"JWT"}"""u8);

    public static string Create(string claims, string key)
    {
        string signed = header + "." + Base64Url.EncodeToString(Encoding.UTF8.GetBytes(claims));
        return signed + "." + Base64Url.EncodeToString(Sign(signed, key));
    }

    /// <summary>The claims as JSON text, or none when the token is damaged or signed with another key.</summary>
    public static string? Read(string? token, string key)
    {
        if (token is not { Length: <= Longest } || token.Split('.') is not [var head, var claims, var signature]) return null;
        try
        {
            // The token may not choose a weaker algorithm, or none.
            if ((string?)JObject.Parse(Decode(head))["alg"] != "HS512") return null;
            return CryptographicOperations.FixedTimeEquals(Base64Url.DecodeFromChars(signature), Sign($"{head}.{claims}", key))
                ? Decode(claims) : null;
        }
        catch (Exception error) when (error is FormatException or JsonException or ArgumentException)
        {
            return null;
        }
    }

    static string Decode(string part) => Encoding.UTF8.GetString(Base64Url.DecodeFromChars(part));

    static byte[] Sign(string text, string key) => HMACSHA512.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(text));
}
