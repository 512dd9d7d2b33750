using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Whom the player is: one figure in the hall, what is told of him, and his wardrobe below.</summary>
sealed class CharactersPage : HallPage
{
    const float PanelWidth = 420;

    public CharactersPage() : base("Characters", Column(Space.M,
        Row(Space.M, new FreePart(), At(1, 0, new WhoPanel().Wide(PanelWidth)).Wide(PanelWidth)).Even().High(0).Grow(),
        Live(() => CharacterSystem.Instance?.currentCharacterName, _ => new WardrobePanel())), Foot(), shaded: 58) { }

    /// <summary>Whoever stands in the hall is mirrored in its floor, also below the cards.</summary>
    static Drawing Foot() => new(0, 0, (painter, box) => painter.Fill(box with { Y = Canvas.Window.Y - 170, H = 170 }, 0, Colours.Night.At(0), Colours.Night.At(0.96f)));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CharacterSystem.Instance?.CharacterUISystem(true);
        if (Guide.TakePart() is { } who && CharacterSystem.Instance is { } roster && roster.currentCharacterName != who)
            roster.SelectCharacterButton(CharacterManager.GetCharacterIndexByName(who) - roster.currentIndex);
        HideCar();
        GarageManager.carSpawned += HideCar;
        Run(GoHome(Meet));
    }

    static void Meet()
    {
        // However the car was turned before, people show their faces.
        Eye?.ResetCamera();
        Show("");
        Scenes.Find<FloorRing>()?.Surround(CharacterSystem.Instance?.idleParent);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        GarageManager.carSpawned -= HideCar;
        if (CharacterSystem.Instance?.Store.Cart.Any(item => item.Slot != ClothesStore.Dance) == true)
            Scenes.Find<Toasts>()?.Show(Icons.Restart, "Your clothes are as they were", "What you did not pay for went back", Colours.Text);
        CharacterSystem.Instance?.CharacterUISystem(false);
        Scenes.Find<FloorRing>()?.Surround(null);
        GarageManager.Instance?.currentCar?.Active = true;
        Eye?.LookAtCar();
    }

    /// <summary>Also one that was still on its way when the page opened.</summary>
    static void HideCar() => GarageManager.Instance?.currentCar?.Active = false;

    /// <summary>Brings near what a shelf is about: a head, a chest, feet, or all of him.</summary>
    public static void Show(string slot)
    {
        if (CharacterSystem.Instance is not { idleParent: { } place } roster) return;
        float tall = CharacterCast.Find(roster.currentCharacterName)?.Person.Shape.Height ?? 1.78f;
        var (part, away) = slot switch
        {
            "CharacterHat" or "Hat" or "Head" or "CharacterGlasses" or "CharacterFace" or "CharacterMask" or "Mask" or "Hair" or "SkinColor" or "Eyes" => (0.87f, 2.1f),
            "CharacterBody" or "Body" or "Shirt" or "Backpack" => (0.74f, 3.0f),
            "Gloves" => (0.58f, 3.0f),
            "CharacterPant" or "Pants" or "Shorts" => (0.35f, 3.4f),
            "Shoes" => (0.14f, 2.4f),
            _ => (0.465f, 2.95f * tall),
        };
        Eye?.LookAt(place, tall * part, away);
        Eye?.Range = (1.4f, 7);
    }

    static MenuCamera? Eye => GarageManager.Instance?.currentCamera?.Get<MenuCamera>();

    /// <summary>Beside the ways to others until one has found the newest.</summary>
    sealed class NewCharacter : Widget
    {
        bool isNew = CharacterSystem.HasNew;

        public NewCharacter() => Contains(Live(() => isNew, isNew => isNew ? Chip("New", Colours.Text) : Gap()));

        protected override void OnEnabled() => NewCharacterNotification.ChangeCharacter += Look;
        protected override void OnDisabled() => NewCharacterNotification.ChangeCharacter -= Look;

        void Look(int shown) => isNew &= shown != NewCharacterNotification.NewCharacterIndex;
    }

    /// <summary>Name, country and a line, with the ways to the next one.</summary>
    sealed class WhoPanel : Widget
    {
        public WhoPanel() => Contains(Live(() => (Roster?.currentCharacterName, Roster?.IsOwned, Roster?.IsChosen, Roster?.Needs), _ => Build()));

        static CharacterSystem? Roster => CharacterSystem.Instance;

        static Widget Build()
        {
            if (Roster is not { } roster || CharacterCast.Find(roster.currentCharacterName) is not { } who) return Gap();
            return Panel(
                Row(Space.S, IconButton(Icons.Back, 52).Named("Previous").Does(() => Step(roster, -1)),
                    At(0.5f, 0.5f, Small($"{roster.currentIndex + 1} / {CharacterManager.characterUIIndex_.Count}")).Grow(),
                    new NewCharacter(), IconButton(Icons.Next, 52).Named("Next").Does(() => Step(roster, 1))),
                Column(Space.XS, Heading(who.Name).AsWritten(), Row(Space.S, FlagOf(who.Flag), Small(who.Country))),
                Story(who.Line),
                Costumes(roster),
                Offer(roster));
        }

        /// <summary>Whoever comes is seen whole.</summary>
        static void Step(CharacterSystem roster, int step)
        {
            roster.SelectCharacterButton(step);
            CharactersPage.Show("");
        }

        static Widget FlagOf(Flag flag) => new Drawing(36, 24, (painter, box) =>
        {
            uint[] stripes = [flag.First, flag.Second, flag.Third];
            for (int i = 0; i < 3; i++)
                painter.Fill(flag.Upright ? new(box.X + box.W / 3 * i, box.Y, box.W / 3, box.H) : new(box.X, box.Y + box.H / 3 * i, box.W,
                    box.H / 3),
                    0, Hex(stripes[i]));
            if (flag.Starred) painter.Icon(Icons.Star, new(box.X + box.W / 2 - 6, box.Y + box.H / 2 - 6, 12, 12), Hex(0x101010FF));
        });

        static Color Hex(uint colour) => new((byte)(colour >> 24), (byte)(colour >> 16), (byte)(colour >> 8), (byte)255);

        /// <summary>The one in his own clothes and his costumes side by side.</summary>
        static Widget Costumes(CharacterSystem roster)
        {
            string wearer = CharacterSystem.Costumes.FirstOrDefault(row => row.Key == roster.currentCharacterName
                || row.Value.Contains(roster.currentCharacterName)).Key ?? "";
            if (wearer == "") return Gap();
            string[] looks = [wearer, .. CharacterSystem.Costumes[wearer]];
            return Row(Space.S, [.. looks.Select((look, i) => (Widget)new Button(look == roster.currentCharacterName
                // Its edge says enough: a tick would cover the words.
                ? Panes.Chosen with { Ticked = false } : Panes.Raised, 14, 8,
                Small(i == 0 ? (Phrase)"Own clothes" : $"Costume {i}", Colours.Text)).Named(look).Does(() => roster.SelectCostumeCharacter(look)))]);
        }

        static Widget Offer(CharacterSystem roster)
        {
            if (roster.IsChosen) return Row(Space.S, Picture(Icons.Check, 26), Text("This is you"));
            if (roster.IsOwned) return ActionButton("Select").First().Does(roster.SelectCharacterSave);
            if (roster.Needs is { } wearer) return Row(Space.S, Picture(Icons.Lock, 26, Colours.TextSoft),
                Text($"Comes with {(Phrase)(CharacterCast.Find(wearer)?.Name ?? "")}"));
            var price = CharacterManager.GetCharacterPriceInfoByName(roster.currentCharacterName)!;
            var sale = Row(Space.M, price.characterPriceIsGold ? Gold((long)price.characterPrice) : Cash((long)price.characterPrice), Rest(),
                ActionButton("Buy").First().Does(() => roster.BuyConfirmButton(CharacterCast.Find(roster.currentCharacterName)?.Name)));
            return PassLock.Bringing(roster.currentCharacterName) is not { } gift ? sale
                : Column(Space.S, sale, QuietButton("Season pass", Icons.Pass).Does(() => PassLock.Open(gift.Kind, gift.Name)));
        }
    }
}
