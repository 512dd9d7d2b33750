using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public sealed class LayoutTests : InterfaceTest
{
    static Widget Block(string name) => Gap(100).Named(name);

    static string Order(Widget line) =>
        string.Concat(line.Object.Children.Where(place => place.Shown).Select(place => place.Get<Widget>()!).OrderBy(part => part.Box.X)
            .Select(part => part.Object.Name));

    [Fact]
    public void Objects_that_are_hidden_moved_or_destroyed_change_the_row()
    {
        var row = Show(Row(12, Block("a"), Block("b"), Block("c")));
        Assert.Equal("abc", Order(row));

        row.Object.Find("c")!.Index = 0;
        Player.Move(default);
        Assert.Equal("cab", Order(row));

        var a = row.Object.Find("a")!;
        a.Active = false;
        Player.Move(default);
        Assert.Equal(112, row.Object.Find("b")!.Get<Widget>()!.Box.X);

        row.Object.Find("c")!.Destroy();
        a.Active = true;
        Player.Move(default);
        Player.Move(default);
        Assert.Equal("ab", Order(row));
    }

    [Fact]
    public void Rows_from_a_template_can_wait_in_a_pool_and_join_a_list()
    {
        Assets.Add("Blueprints/UIElements/Entry", place => Strong("entry").Always(label => label.Text = place.Tag).BuildOn(place));
        var column = Show(Column());
        var pool = new SceneObject("Pool");
        var entries = Enumerable.Range(0, 3)
            .Select(_ => Assets.Load<Template>("Blueprints/UIElements/Entry")!.Create(pool, place => place.Active = false)).ToArray();

        for (int i = 0; i < entries.Length; i++)
        {
            entries[i].Tag = $"entry {i}";
            entries[i].Active = true;
            entries[i].MoveTo(column.Object);
        }
        entries[2].Index = 0;
        Player.Move(default);
        Assert.Equal(["entry 2", "entry 0", "entry 1"],
            column.Object.Children.Select(place => place.Get<Label>()!).OrderBy(label => label.Box.Y).Select(label => label.Text));
    }

    [Fact]
    public void Anchors_hold_a_corner_or_stretch_between_edges()
    {
        var corner = Gap(100).Anchored(Anchor.At(1, 1) with { Offset = new(-20, -10) });
        var lower = Gap().Anchored(Anchor.Between(0, 0.5f, 1, 1, margin: 30));
        Show(Overlay(corner, lower));
        Assert.Equal(new Box(1800, 970, 100, 100), corner.Box);
        Assert.Equal(new Box(30, 570, 1860, 480), lower.Box);
    }

    [Fact]
    public void Text_in_a_crowded_row_gives_way_and_amounts_do_not()
    {
        var amount = Say("1.284.500", TextStyles.Number).Firm();
        var row = Show(Overlay(Row(Text("A rather long name of a player"), amount).Wide(260).Anchored(Anchor.At(0, 0))));
        Assert.Equal(amount.Wants(new(999, 99)).X, amount.Box.W);
        Assert.True(amount.Box.Right <= row.Box.X + 260.5f);
    }

    [Fact]
    public void Tags_make_runs_and_other_brackets_stay_text()
    {
        var runs = TextRuns.Of("a <b>b <color=#FF0000>c</color></b> <script> 1 < 2", TextStyles.Body);
        Assert.Equal(["a ", "b ", "c", " <script> 1 < 2"], runs.Select(run => run.Text));
        Assert.Equal([Face.Text, Face.Bold, Face.Bold, Face.Text], runs.Select(run => run.Style.Face));
        Assert.Equal(Colours.Hex(0xFF0000), runs[2].Colour);

        var name = Strong("<size=900>Eve").AsWritten();
        Assert.Equal(Fonts.Width("<size=900>Eve", TextStyles.Strong), name.Wants(default).X, 1f);
    }

    [Theory]
    [InlineData("To the harbour, now", "To| the| harbour,| now")]
    [InlineData("欢迎来到城市，开始", "欢|迎|来|到|城|市，|开|始")]
    [InlineData("レースGO 한국어 말", "レー|ス|GO| 한국어| 말")]
    [InlineData("Dis « oui » ! Non : 22 % ou %5", "Dis| « oui » !| Non :| 22 %| ou| %5")]
    public void Lines_end_between_words_or_between_characters_that_need_no_spaces(string text, string parts) =>
        Assert.Equal(parts, string.Join('|', Words.Split(text)));
}
