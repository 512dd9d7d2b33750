using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public sealed class PoolTests : InterfaceTest
{
    const string Row = "FriendPanel";

    readonly ObjectPooler pooler;
    readonly SceneObject holder;

    public PoolTests()
    {
        Assets.Add("Blueprints/UIElements/" + Row, place => new Button(Panes.Raised, 0, 0, Text("")).BuildOn(place));
        holder = new("Holder");
        pooler = new SceneObject("Pools").Add(new ObjectPooler { pools = [new() { name = Row, size = 12, holderParent = holder }] });
    }

    GridLayoutSizeFitterComponent ShowGrid(GridType type, Vector2 cell, Vector2 size)
    {
        var fitter = new GridLayoutSizeFitterComponent { type = type };
        var cells = new CellGrid(cell, Vector2.Zero, type == GridType.Horizontal).With(fitter);
        Show(Overlay(new ScrollView(type == GridType.Horizontal, cells).Sized(size.X, size.Y).Anchored(Anchor.At(0, 0))));
        return fitter;
    }

    void Fill(GridLayoutSizeFitterComponent grid, int count)
    {
        for (int i = 0; i < count; i++) grid.Add(pooler.Instantiate(Row)!);
    }

    [Fact]
    public void A_pool_is_made_five_rows_a_frame()
    {
        Assert.Equal(5, holder.Children.Count);
        World.Frame();
        Assert.Equal(10, holder.Children.Count);
        World.Frame();
        Assert.Equal(12, holder.Children.Count);
        Assert.All(holder.Children, row => Assert.False(row.Shown));
    }

    [Fact]
    public void A_row_asked_for_early_or_from_an_empty_pool_comes_all_the_same()
    {
        var rows = Enumerable.Range(0, 14).Select(_ => pooler.Instantiate(Row)!).ToHashSet();
        Assert.Equal(14, rows.Count);
        Assert.All(rows, row => Assert.True(row.Shown));
        Assert.Null(pooler.Instantiate("Nobody"));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_reused_row_calls_only_its_last_user()
    {
        var row = pooler.Instantiate(Row)!;
        row.Get<Button>()!.Pressed += () => Calls.Add("first");
        pooler.RemoveToPool(Row, row);
        while (pooler.Instantiate(Row) != row) { }
        row.Get<Button>()!.Pressed += () => Calls.Add("second");
        row.Get<Button>()!.Press();
        Expect("second");
    }

    [Fact]
    public void A_list_reaches_its_last_row_and_gives_all_rows_back()
    {
        var grid = ShowGrid(GridType.Vertical, new(0, 100), new(400, 400));
        Fill(grid, 5);
        Player.Wait(0.1f);
        Assert.Equal(400, grid.grid!.Length);
        Assert.Equal(500, grid.grid.Box.H);
        Fill(grid, 2);
        Assert.Equal((600, 7), ((int)grid.grid.Length, grid.count));

        var old = grid.Object.Children.ToArray();
        grid.Clean(true, Row);
        grid.Clean(true, Row);
        Fill(grid, 3);
        Player.Wait(0.1f);
        Assert.Equal(3, grid.Object.Children.Count);
        Assert.All(old, row => Assert.Equal(holder, row.Parent));
        grid.RemoveObj(null, Row);
        grid.RemoveObj(null, Row);
        Player.Wait(0.1f);
        Assert.Equal((1, 1), (grid.count, grid.Object.Children.Count));
    }

    [Fact]
    public void A_strip_of_two_rows_widens_column_by_column()
    {
        var grid = ShowGrid(GridType.Horizontal, new(100, 100), new(400, 200));
        Fill(grid, 12);
        Player.Wait(0.2f);
        Assert.Equal(new Vector2(12, 2), grid.ColRow);
        Assert.True(grid.grid!.Box.W >= 600);
        var boxes = grid.Object.Children.Select(row => row.Get<Widget>()!.Box).ToArray();
        Assert.Equal((0, 100, 100), ((int)boxes[1].X, (int)boxes[1].Y, (int)boxes[2].X));
    }
}
