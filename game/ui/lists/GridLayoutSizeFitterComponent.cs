using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public enum GridType { Vertical, Horizontal }

/// <summary>Puts rows into the content of a scroll view, keeps the content long enough, and gives rows back to their pool.</summary>
public sealed class GridLayoutSizeFitterComponent : Component
{
    /// <summary>Template of the rows that the grid makes itself.</summary>
    public string objName { get; set; } = "";
    public GridType type { get; set; }
    public bool ExpandingNecessary { get; set; } = true;

    /// <summary>A strip of several rows wants to know whether one more would fit.</summary>
    public bool useMultipleRows { get; set; }
    public bool giveOnePanelGAP { get; set; }
    public Vector2 forceScale { get; set; } = Vector2.One;

    public CellGrid? grid { get => field.Live(); private set; }
    public ScrollView? scrollRect { get => field.Live(); private set; }
    public Vector2 startSize { get; private set; }

    /// <summary>Rows of a list, items of a strip.</summary>
    public int count { get; private set; }

    /// <summary>How many items a strip has, and how many stand in its first column.</summary>
    public Vector2 ColRow { get; private set; }

    public bool IsVertical => type == GridType.Vertical;

    readonly HashSet<SceneObject> leaving = [];

    Vector2 Step => grid is { } cells ? cells.Cell + cells.Spacing : Vector2.Zero;
    IReadOnlyList<SceneObject> Items => Object.Children;

    protected override void OnCreated() => GetComponents();

    public void GetComponents()
    {
        (grid, scrollRect) = (Object.Get<CellGrid>(), Object.GetAbove<ScrollView>());
        if (grid is null || scrollRect is null)
        {
            Log.Error($"'{Object.Name}' needs a grid of cells in a scroll view.");
            return;
        }
        if (scrollRect.Box.Size == Vector2.Zero) Canvas.FitAll();
        startSize = scrollRect.Box.Size;
    }

    public void Add(SceneObject item)
    {
        if (grid is null) GetComponents();
        if (IsVertical)
        {
            if (giveOnePanelGAP) count++;
            if (Step.Y * count > startSize.Y) Stretch(Step.Y);
        }
        Attach(item);
        count++;
        if (!IsVertical) After(0.05f, MeasureColumns);
    }

    void Attach(SceneObject item)
    {
        item.MoveTo(Object);
        item.LocalPosition = Vector3.Zero;
        item.LocalScale = new(forceScale, 0);
        if (item.Get<Widget>() is { } widget) (widget.Moved, widget.Zoom) = (Vector2.Zero, forceScale.X);
    }

    void MeasureColumns()
    {
        float[] places = Items.Select(item => item.Get<Widget>()?.Box.X ?? 0).ToArray();
        ColRow = places.Length == 0 ? Vector2.Zero : new(places.Length, places.Count(x => x == places[0]));
        if (ExpandingNecessary) CheckHorizontalExpanding();
    }

    public bool CanMoveHorizontally(int row)
    {
        int rows = useMultipleRows ? row : row + 1;
        return grid is { } cells && startSize.Y / rows + cells.Spacing.Y * row >= cells.Spacing.Y + cells.Cell.Y;
    }

    public void CheckHorizontalExpanding()
    {
        if (Step.X * ColRow.X < startSize.X || CanMoveHorizontally((int)ColRow.Y)) return;
        Stretch(Step.X);
        scrollRect?.Jump(0);
    }

    /// <summary>Takes back the room of one item.</summary>
    public void Remove()
    {
        if (count < 1) return;
        count--;
        if (!IsVertical && Step.X * ColRow.X >= startSize.X)
        {
            Stretch(-Step.X);
            scrollRect?.Jump(0);
        }
        else if (IsVertical && Step.Y * count > startSize.Y) Stretch(-Step.Y);
    }

    /// <summary>Removes one item, the last one if none is named.</summary>
    public void RemoveObj(SceneObject? go, string poolName)
    {
        if ((go ?? Items.LastOrDefault(item => !leaving.Contains(item))) is not { } item || !leaving.Add(item)) return;
        Background.Instance.Run(Release(item, poolName));
        Remove();
    }

    /// <summary>Removes all items, or only the room of one.</summary>
    public void Clean(bool removeObjects, string poolName)
    {
        if (Items.Count == 0) return;
        if (!removeObjects)
        {
            Remove();
            return;
        }
        foreach (var item in Items.ToArray()) RemoveObj(item, poolName);
    }

    public void AddObj() => AddObjForGrid();
    public SceneObject? AddObjForGrid() => AddNew(objName);

    public void AddBlank()
    {
        Log.Info("Adding blank obj");
        AddNew("EmptyGridObj");
    }

    SceneObject? AddNew(string template)
    {
        var item = ResourceHandler.Get<Template>(RT.UIBlueprints, template)?.Create();
        if (item is not null) Add(item);
        return item;
    }

    void Stretch(float by)
    {
        if (grid is not { } cells) return;
        float start = IsVertical ? startSize.Y : startSize.X;
        cells.Length = MathF.Max(start, MathF.Max(start, cells.Length) + by);
    }

    /// <summary>The row stays until the frame is drawn, so that new rows appear as the old ones leave.</summary>
    async Routine Release(SceneObject item, string poolName)
    {
        await Wait.Drawn;
        leaving.Remove(item);
        if (item.Live() is null) return;
        if (poolName != "" && ObjectPooler.Instance is { } pooler) pooler.RemoveToPool(poolName, item);
        else item.Destroy();
    }
}
