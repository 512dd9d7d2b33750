using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Asks what the player looks for among all cars.</summary>
static class CarFilter
{
    public static Button Opener()
    {
        AllCarsFilterSystem filter = new();
        return IconButton(Icons.Filter, 54).Named("Filter").Hinted("Find a car").With(filter).Does(() => Ask(filter));
    }

    static void Ask(AllCarsFilterSystem filter)
    {
        var state = filter.currentState;
        Phrase[] kinds = ["All kinds", .. AllCarsFilterSystem.carCategoryWithIndex.Skip(1).Select(kind => (Phrase)CarWords.Kind(kind)), "Season pass"];
        int kind = filter.isPass ? kinds.Length - 1 : AllCarsFilterSystem.carCategoryWithIndex.ToList().IndexOf(state.categoryName);
        Dialogs.Ask("Find a car", "Among those that you do not have yet", Column(Space.S,
                Setting("Kind", DropDown(new Choice(kinds).Starts(kind).Does(filter.CarCategory))),
                Column(Space.S,
                    Setting("I can pay it now", Toggle(state.isPurchasable, on => state.isPurchasable = on)),
                    Setting("Sold for cash", Toggle(state.isCash, on => state.isCash = on)),
                    Setting("Sold for gold", Toggle(state.isGold, on => state.isGold = on)),
                    Setting("New cars only", Toggle(state.isNewCar, on => state.isNewCar = on)),
                    Least("Top speed from", () => $"{state.minSpeed:0} km/h", state.minSpeed, 0, 400, 10, speed => state.minSpeed = (int)speed),
                    Least("Built from", () => $"{state.year}", state.year, 1940, 2025, 1, year => state.year = (int)year))
                    .Always(rest => rest.Opacity = filter.isPass ? 0.3f : 1)),
            QuietButton("Close"), Button("Reset").Does(() => filter.RemoveFilter(true)), ActionButton("Search").Does(() =>
            {
                if (!filter.SearchWithFilter())
                    Scenes.Find<Toasts>()?.Show(Icons.Search, "No such car", "Ask for a little less", Colours.Warning);
            }));
    }

    static Switch Toggle(bool on, Action<bool> change)
    {
        Switch toggle = new(on);
        toggle.Changed += change;
        return toggle;
    }

    static Line Least(string name, Func<string> text, float value, float from, float to, float step, Action<float> change)
    {
        Slider slider = new(value, from, to) { Step = step };
        slider.Changed += change;
        return Setting(name, Row(Space.M, slider.Wide(230), Strong("").Always(label => label.Text = text()).Wide(110)));
    }
}
