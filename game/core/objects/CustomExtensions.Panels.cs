using Quarv.Engine;

namespace Quarv;

public static partial class CustomExtensions
{
    /// <summary>Closes those that are open.</summary>
    public static void ResetAllTweenAnimations(List<Opening> anims)
    {
        foreach (var panel in anims)
            if (panel.IsOpen)
                panel.Close();
    }

    /// <summary>As it lies before it opens; one that is open stays visible.</summary>
    public static void SetStartValues(this Opening tween) => Set(tween, tween.From, tween.FromZoom, tween.IsOpen ? 1 : 0);

    /// <summary>As it lies when it is open; one that is open vanishes.</summary>
    public static void SetEndValues(this Opening tween) => Set(tween, default, 1, tween.IsOpen ? 0 : 1);

    static void Set(Opening tween, System.Numerics.Vector2 place, float size, float opacity)
    {
        if (tween.Object.Get<Widget>() is { } widget) (widget.Moved, widget.Zoom, widget.Opacity) = (place, size, opacity);
    }
}

public static class ChangeTextWithAnim
{
    public static void changer(Label text, int value) => text.Text = value.ToString("0,0");

    /// <summary>Counts from the shown number up to the value, in a hundred steps at most.</summary>
    public static async Routine ChangeTextWithAnimation(Label text, int value)
    {
        int shown = int.Parse(text.Text.ToString().Replace(",", ""));
        for (int step = Math.Max(1, (value - shown) / 100); shown <= value && text.Live() is not null; shown += step)
        {
            Log.Info($"[TEXTANIM] {shown}");
            changer(text, shown);
            await Wait.RealSeconds(0.1f);
        }
    }
}
