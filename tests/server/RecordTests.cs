using System.Text;
using Newtonsoft.Json;
using Quarv.Wire;

namespace Quarv.Tests;

public class RecordTests
{
    public static TheoryData<Type> Records =>
        [.. typeof(Request).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Request)) || type.IsSubclassOf(typeof(Response)))];

    /// <summary>The reader fits constructor parameters to members by likeness, and may pick the sender's identity instead.</summary>
    [Theory, MemberData(nameof(Records))]
    public void Every_record_reads_back_as_it_was_written(Type type)
    {
        int number = 0;
        object record = JsonConvert.DeserializeObject("{}", type)!;
        foreach (var member in type.GetProperties().Where(member => member.CanWrite))
            if (member.PropertyType == typeof(string)) member.SetValue(record, $"text {number++}");
            else if (member.PropertyType == typeof(int)) member.SetValue(record, number++);
        string written = WireJson.WriteRequest(record);
        object? read = typeof(Incoming).GetMethod(nameof(Incoming.Read))!.MakeGenericMethod(type)
            .Invoke(new Incoming("", null, Encoding.UTF8.GetBytes(written)), null);
        Assert.Equal(written, WireJson.WriteRequest(read));
    }
}
