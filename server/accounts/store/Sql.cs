using System.Runtime.CompilerServices;
using System.Text;

namespace Quarv.Server;

/// <summary>A statement and its values, kept apart: what stands in braces becomes a parameter and never part of the statement.</summary>
[InterpolatedStringHandler]
public readonly struct Sql(int literalLength, int formattedCount)
{
    readonly StringBuilder text = new(literalLength + formattedCount * 3);

    internal List<object?> Values { get; } = new(formattedCount);
    internal string Text => text.ToString();

    public void AppendLiteral(string part) => text.Append(part);

    public void AppendFormatted<T>(T value)
    {
        Values.Add(value);
        text.Append("$p").Append(Values.Count);
    }
}
