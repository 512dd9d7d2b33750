using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Quarv.Wire;

/// <summary>A short secret that only the holders of the shared key read, and only in the session that it was sealed for.</summary>
public static class SealedText
{
    const int KeyLength = 32, NonceLength = 12, TagLength = 16;

    public static string Seal(string text, string key, string session)
    {
        byte[] plain = Encoding.UTF8.GetBytes(text), all = new byte[NonceLength + TagLength + plain.Length];
        RandomNumberGenerator.Fill(all.AsSpan(0, NonceLength));
        using var cipher = CipherOf(key, session);
        cipher.Encrypt(all.AsSpan(0, NonceLength), plain, all.AsSpan(NonceLength + TagLength), all.AsSpan(NonceLength, TagLength));
        return Base64Url.EncodeToString(all);
    }

    /// <summary>None when it is damaged, or was sealed for another session or with another key.</summary>
    public static string? Open(string? sealedText, string key, string session)
    {
        try
        {
            byte[] all = Base64Url.DecodeFromChars(sealedText);
            if (all.Length < NonceLength + TagLength) return null;
            byte[] plain = new byte[all.Length - NonceLength - TagLength];
            using var cipher = CipherOf(key, session);
            cipher.Decrypt(all.AsSpan(0, NonceLength), all.AsSpan(NonceLength + TagLength), all.AsSpan(NonceLength, TagLength), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception error) when (error is FormatException or CryptographicException) { return null; }
    }

    static AesGcm CipherOf(string key, string session) =>
        new(HKDF.DeriveKey(HashAlgorithmName.SHA256, Encoding.UTF8.GetBytes(key), KeyLength, info: Encoding.UTF8.GetBytes(session)), TagLength);
}
