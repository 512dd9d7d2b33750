
namespace Quarv.Wire;

/// <summary>The first words of a game. Those of another version or region never see each other.</summary>
public readonly record struct Hello(string Version, string Region, string Ticket)
{
    const int Protocol = 1;

    public void Write(WireWriter writer) => writer.Clear().Put(Protocol).Put(Version).Put(Region).Put(Ticket);

    public static bool TryRead(ReadOnlySpan<byte> message, out Hello hello)
    {
        var reader = new WireReader(message);
        bool known = reader.Int() == Protocol;
        hello = new(reader.Text(32), reader.Text(32), reader.Text(4096));
        return known && reader.Complete;
    }
}
