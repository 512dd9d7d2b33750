using System.Collections.Concurrent;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One whom the player can be, as a template. What he wears can be exchanged while he stands there.</summary>
sealed class CharacterModel(Character character, bool isDriver = false)
{
    // The one in the menu and the one in the street wear the same shapes.
    static readonly Dictionary<string, FigureForm> forms = [];

    readonly PersonForm body = new(character.Person.Shape) { Grips = isDriver };

    /// <summary>Large, and of use only to whoever stands in the menu and tries on clothes, who holds it.</summary>
    readonly WeakReference<ConcurrentDictionary<(string, FigureDetail), Lazy<Patch>>> sewn = new([]);

    public void Build(SceneObject place) => Build(place, false);

    /// <param name="close">Finer, for whoever is looked at closely.</param>
    void Build(SceneObject place, bool close)
    {
        new PersonModel(character.Person, outfit => FormOf(outfit))
        {
            Varies = false, Walks = false, Close = close, NeverCoarse = isDriver,
        }.Build(place);
        var who = place.Get<PersonBody>()!;
        if (isDriver) who.Face.Hands = body.DrawnOnHands();
        var held = close ? Sewn : null;
        void Wear(IReadOnlyCollection<string> pieces)
        {
            var person = Clothes.Dress(character.Person, pieces);
            who.Wear(body, person.Outfit, person.Colours, FormOf(person.Outfit));
            GC.KeepAlive(held);
        }
        if (CharacterManager.customizationCharacterNames.Contains(character.Id))
            place.Add(new CharacterCustomization { characterName = character.Id, isDriver = isDriver, Wears = Wear });
        else if (QVCharacterCustomizationManager.Characters.Contains(character.Id))
            place.Add(new QVCharacterCustomization { characterName = character.Id, isDriver = isDriver, Wears = Wear });
    }

    /// <summary>For the street: walks as the player wants, here and in the games of others.</summary>
    public void BuildWalking(SceneObject place)
    {
        Build(place);
        place.Add(new OnFoot { StepsAside = false });
        ThirdPersonController walker = new() { Height = character.Person.Shape.Height };
        // The room's word comes first: it tells whose he is.
        place.Add(new Character_RoomnetNetwork { characterController = walker });
        place.Add(walker);
        place.Add(new ThirdPersonInput { Controller = walker });
        place.Add(new DriverDistanceController());
        place.Add(new CharacterEmoteController { isFemale = CharacterEmotePriceInfo.femaleCharacters.Contains(character.Id) });
        StreetDetectors.Build(place);
        place.Get<Animator>()!.Controller = WalkerMotion.Walking;
        var neck = place.AddChild("Neck");
        BodyJoints joints = new(place.Get<PersonBody>()!, neck.AddChild("Head"), place.AddChild("Left Arm"));
        place.Add(new CharacterSerializer { characterHead = joints.Head, leftArm = joints.LeftArm, character = walker,
            sprintSource = place.AddChild("Breath").Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/steps/sprint"), Loops = true,
                Volume = 0.35f, Near = 2, Far = 14 }) });
        place.Add(joints);
    }

    /// <summary>For the menu: performs dances, and can be clicked.</summary>
    public void BuildIdle(SceneObject place)
    {
        Build(place, true);
        place.Tag = "Character";
        place.Add(new CapsuleCollider { Center = new(0, character.Person.Shape.Height / 2, 0), Height = character.Person.Shape.Height,
            Radius = 0.26f });
        place.Get<Animator>()!.Controller = MenuMotion.Idle;
        place.Add(new CharacterMenuDemoEmoteController { isFemale = CharacterEmotePriceInfo.femaleCharacters.Contains(character.Id) });
    }

    ConcurrentDictionary<(string, FigureDetail), Lazy<Patch>> Sewn
    {
        get
        {
            lock (sewn)
            {
                if (!sewn.TryGetTarget(out var pieces)) sewn.SetTarget(pieces = []);
                return pieces;
            }
        }
    }

    FigureForm FormOf(Outfit outfit)
    {
        lock (forms)
        {
            string name = $"{character.Id}-{PersonBuilder.NameOf(outfit)}{(isDriver ? "-driver" : "")}";
            if (!forms.TryGetValue(name, out var form))
                forms[name] = form = new(name, detail => PersonBuilder.Build(body, outfit, detail, Sewn));
            return form;
        }
    }
}
