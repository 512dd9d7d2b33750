using Quarv.Engine;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Damaged copies of good messages: cut off, overwritten, or nothing but noise.</summary>
static class Noise
{
    public static IEnumerable<byte[]> Of(int count, params byte[][] good)
    {
        var random = new Random(7);
        for (int i = 0; i < count; i++)
        {
            byte[] message = good[random.Next(good.Length)].ToArray();
            if (i % 4 == 0) message = message[..random.Next(message.Length + 1)];
            if (i % 10 == 0) random.NextBytes(message);
            for (int changes = random.Next(1, 5); changes > 0 && message.Length > 0; changes--)
                message[random.Next(i % 3 == 0 ? Math.Min(8, message.Length) : message.Length)] = (byte)random.Next(256);
            yield return message;
        }
    }
}
