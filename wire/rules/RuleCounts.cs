using System.Security.Cryptography;
using System.Text;
using HashidsNet;

namespace Quarv.Wire;

/// <summary>How often each rule was kept or broken, as short texts that only games and servers with the same key can read.</summary>
public sealed class RuleCounts(string key)
{
    const int Letters = 10;

    readonly Hashids ids = new(Salt(key));

    static string Salt(string key) =>
        string.Concat(SHA256.HashData(Encoding.UTF8.GetBytes("rule counts " + key)).Take(Letters).Select(part => (char)('a' + part % 26)));

    public Dictionary<RuleType, string> Encode(IReadOnlyDictionary<RuleType, int> counts) =>
        counts.ToDictionary(count => count.Key, count => ids.Encode(count.Value));

    /// <summary>None if one of them was made with another key, or by hand.</summary>
    public Dictionary<RuleType, int>? Decode(IReadOnlyDictionary<RuleType, string>? texts)
    {
        Dictionary<RuleType, int> counts = [];
        foreach (var (rule, text) in texts ?? new Dictionary<RuleType, string>())
        {
            if (text is not { Length: > 0 and < 16 } || !ids.TryDecodeSingle(text, out int count)) return null;
            counts[rule] = count;
        }
        return counts;
    }
}
