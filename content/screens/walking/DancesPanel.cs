using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>All dances of the person in the street: a click performs one, or buys it on the spot.</summary>
sealed class DancesPanel : Widget
{
    const int Columns = 2;

    static CharacterEmoteListeners? Listeners => CharacterEmoteListeners.Instance;

    static bool IsOpen => Listeners is { dancePanel: true };

    public DancesPanel() => Contains(Live(() => IsOpen, open => open ? new RoadSide(Build(), () => Listeners?.Close()) : Gap()));

    static Widget Build()
    {
        ClothingItem[] dances = [.. CharacterEmoteGameplayUIManager.Dances];
        return Panel(
            Row(Heading("Dances"), Rest(), IconButton(Icons.Close, 44).Named("CloseDances").Does(() => Listeners?.Close())),
            Column(Space.S, [.. dances.Chunk(Columns).Select(row => Row(Space.S, [.. row.Select(Entry)]))]),
            Live(() => dances.Any(dance => !CharacterEmoteGameplayUIManager.IsOwned(dance.Id)),
                some => some ? Small("In the menu your character shows each one first, for free") : Gap()))
            .With(new Back(() => Listeners?.Close())).With(new Opening { From = new(70, 0) });
    }

    static Widget Entry(ClothingItem dance)
    {
        int number = int.Parse(dance.Id.AsSpan(CharacterEmotePriceInfo.Key.Length), System.Globalization.CultureInfo.InvariantCulture);
        bool isFemale = CharacterEmotePriceInfo.femaleCharacters.Contains(CharacterEmoteGameplayUIManager.currentCharacter);
        var (name, sign) = WardrobePanel.SignOf(CharacterEmotePriceInfo.Find(dance.Id, isFemale));
        return new Button(Panes.Panel, Space.S, 12, Row(10, Picture(sign, 40), Column(4, Strong(name),
                Live(() => CharacterEmoteGameplayUIManager.IsOwned(dance.Id), owned => owned ? Small("Yours") : Price(dance)))))
            .Wide(232).Named(dance.Id).Does(() =>
            {
                if (CharacterEmoteGameplayUIManager.IsOwned(dance.Id)) Listeners?.SendCharacterEmote(number);
                else if (CharacterEmoteGameplayUIManager.IsOfPass(dance.Id))
                    Scenes.Find<Toasts>()?.Show(Icons.Pass, "This dance is not for sale", "The season pass pays it out");
                else CharacterEmoteGameplayUIManager.BuyEmote(dance);
            });
    }

    static Widget Price(ClothingItem dance)
    {
        if (CharacterEmoteGameplayUIManager.IsOfPass(dance.Id)) return Row(6, Picture(Icons.Pass, 22, Colours.TextSoft),
            Small("Season pass"));
        var price = ClothesStore.PriceOf(dance);
        return price.Gold > 0 ? Gold(price.Gold, 22) : price.Cash > 0 ? Cash(price.Cash, 22) : Small("Free");
    }
}
