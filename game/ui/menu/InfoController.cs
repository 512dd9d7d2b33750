using Quarv.Engine;

namespace Quarv;

/// <summary>Short notices by their number: a draw was earned, no more films today, no draw left. A second one takes the place of the first.</summary>
public static class InfoController
{
    public static Signal<int> Shown = new();

    public static void ShowPopup(int index) => Shown.Raise(index);
}
