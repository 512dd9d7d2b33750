using Quarv.Engine;

namespace Quarv.Tests;

public sealed class PhraseTests : InterfaceTest
{
    [Fact]
    public void A_sentence_is_translated_as_a_whole_and_takes_its_values_as_they_are()
    {
        var asked = new List<string>();
        Words.Say = key =>
        {
            asked.Add(key);
            return key == "{0} gives {1} gold" ? "<b>{1}</b> Gold von {0}" : key;
        };
        try
        {
            var (name, gold) = ("<size=90>{1}</size>", 250);
            Assert.Equal(["250", " Gold von <size=90>{1}</size>"],
                TextRuns.Of($"{name} gives {gold} gold", TextStyles.Body).Select(run => run.Text));
            Assert.Equal(["{0} gives {1} gold"], asked);
            Assert.Equal("Set {5}", Assert.Single(TextRuns.Of("Set {5}", TextStyles.Body)).Text);
            Phrase gift = $"{name} gives {gold} gold";
            Assert.Equal(["Look: <b>250</b> Gold von <size=90>{1}</size>"], TextRuns.Of($"Look: {gift}", TextStyles.Body).Select(run => run.Text));
        }
        finally { Words.Say = text => text; }
    }
}
