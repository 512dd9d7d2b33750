using System.Collections.Concurrent;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One of the cast as a template: all who are made from it share its shapes, but not its colours.</summary>
/// <param name="forms">Where its shape comes from, for whoever can change clothes.</param>
sealed class PersonModel(Person person, Func<Outfit, FigureForm>? forms = null)
{
    readonly PersonForm body = new(person.Shape);
    readonly Outfit[] usual = StreetClothes.Of(person), warm = [.. StreetClothes.Of(person).Select(StreetClothes.Warm).Distinct()];
    readonly Dictionary<Outfit, FigureForm> made = [];

    /// <summary>Everyone in the street wears other colours.</summary>
    public bool Varies { get; init; } = true;

    /// <summary>Steps out of the way of cars; who sits in one must not.</summary>
    public bool Walks { get; init; } = true;

    /// <summary>Made finer, for whoever is looked at closely.</summary>
    public bool Close { get; init; }

    /// <summary>His hands are right before the eye: nobody is there until he is made.</summary>
    public bool NeverCoarse { get; init; }

    public void Build(SceneObject place)
    {
        var sky = Outside.Now;
        var outfit = Varies ? Pick(sky) : person.Outfit;
        bool isBeach = Varies && sky == Outdoors.Fair && Outside.IsBeach(place.Position);
        if (isBeach) outfit = StreetClothes.ForBeach(person);
        var colours = Varies ? Colours() : person.Colours;
        Build(place, colours, outfit);
        if (!Varies) return;
        var who = place.Get<PersonBody>()!;
        var umbrella = Umbrella.AddTo(place, who);
        who.HoldsUmbrella = umbrella.Active = sky == Outdoors.Rain;
        place.Add(new NobodysDouble(who, Colours, other => who.Wear(body, outfit, InSnow(colours = other, outfit), FormOf(outfit))));
        place.Add(new DressedForWeather(sky, now =>
        {
            var worn = now == Outdoors.Snow ? StreetClothes.Warm(outfit) : sky != Outdoors.Snow && StreetClothes.Suits(outfit, now) ? outfit : Outfits(now)[0];
            who.Wear(body, worn, InSnow(colours, worn), FormOf(worn));
            who.HoldsUmbrella = umbrella.Active = now == Outdoors.Rain;
        }));

        Palette Colours()
        {
            var other = Cast.Other(person.Colours, Random.Shared, outfit.Top is Top.Coat or Top.Jacket);
            // Cuffs in the colour of skin would make a mitten of the hand.
            if (outfit.Top == Top.Bomber) other = other with { Trim = other.Top * 0.55f };
            return isBeach ? StreetClothes.ForBeach(other, Random.Shared) : other;
        }
    }

    /// <summary>Of what he has, whatever suits the weather.</summary>
    Outfit[] Outfits(Outdoors sky)
    {
        if (sky == Outdoors.Snow) return warm;
        Outfit[] fit = [.. usual.Where(outfit => StreetClothes.Suits(outfit, sky))];
        return fit.Length > 0 ? fit : usual;
    }

    /// <summary>While one outfit is still being made he wears another, so that nobody walks about unseen.</summary>
    Outfit Pick(Outdoors sky)
    {
        var outfits = Outfits(sky);
        var wanted = outfits[Random.Shared.Next(outfits.Length)];
        return FormOf(wanted).Light.IsCompletedSuccessfully ? wanted
            : Array.Find(outfits, outfit => made.TryGetValue(outfit, out var form) && form.Light.IsCompletedSuccessfully) ?? wanted;
    }

    /// <summary>For somebody whom the player meets again.</summary>
    public void BuildKnown(SceneObject place) => Build(place, person.Colours, Outfits(Outside.Now == Outdoors.Snow ? Outdoors.Snow : Outdoors.Fair)[0]);

    /// <summary>The same in a warm room, whatever the weather.</summary>
    public void BuildIndoors(SceneObject place) => Build(place, person.Colours, person.Outfit, indoors: true);

    /// <summary>One of several who wear the same, in colours of his own.</summary>
    public void Build(SceneObject place, Palette colours) => Build(place, colours, person.Outfit);

    /// <summary>One of the cast in other clothes. Whoever asks for the same again gets the same shapes.</summary>
    public static PersonModel Like(string name, Outfit outfit) =>
        dressed.GetOrAdd((name, outfit), _ => new(Cast.All.First(person => person.Name == name) with { Outfit = outfit }));

    static readonly ConcurrentDictionary<(string, Outfit), PersonModel> dressed = [];

    public Person Person => person;
    public PersonForm Body => body;
    public PersonSkeleton Bones => body.Bones;
    public FigureForm Form => FormOf(person.Outfit);

    public void Prepare()
    {
        foreach (var outfit in Outfits(Season.IsWinter ? Outdoors.Snow : Outdoors.Fair)) FormOf(outfit).Prepare();
    }

    FigureForm FormOf(Outfit outfit) => forms?.Invoke(outfit) ?? (made.TryGetValue(outfit, out var form) ? form
        : made[outfit] = new($"{person.Name}-{PersonBuilder.NameOf(outfit)}", detail => PersonBuilder.Build(body, outfit, detail)));

    void Build(SceneObject place, Palette colours, Outfit outfit, bool indoors = false)
    {
        var shape = person.Shape;
        PersonPoser poser = new(body.Bones);
        var face = new FaceForm(new(body.HeadMiddle, body.HeadSize), new(shape.Mouth, shape.Brows, shape.BrowTilt, shape.EyeTilt), colours.Eyes)
        {
            Eyes = shape.Eyes, Smile = shape.Smile, Lipstick = shape.Bust > 0 ? 0.35f : 0, Arms = poser.ThickArm,
        };
        Foot Foot(int side) => new(poser.Pose.Places, PersonSkeleton.Leg(side, 2), PersonSkeleton.Leg(side, 3),
            body.Bones[PersonSkeleton.Leg(side, 2)], body.Bones[PersonSkeleton.Leg(side, 3)]);
        if (Walks) place.Add(new OnFoot());
        place.Add(new Animator { Controller = PersonMotion.Walking });
        FigureSkin skin = new(place, FormOf(outfit), new(poser.Pose.Rows, face), new(), shape.Height, Close, NeverCoarse, indoors, [Foot(0), Foot(1)]);
        place.Add(new PersonBody(poser, face, skin)).Wear(body, outfit, InSnow(colours, outfit), FormOf(outfit));
    }

    /// <summary>Trainers may be white, boots for the snow are not.</summary>
    static Palette InSnow(Palette colours, Outfit outfit) =>
        outfit.Shoes == Shoes.Boots && colours.Shoes.X > 0.3f ? colours with { Shoes = new(0.10f, 0.055f, 0.03f) } : colours;

    /// <summary>Straw and cotton keep their own colours, a little lighter or darker.</summary>
    static Vector3 Straw(Palette colours) => Vector3.Lerp(new(0.40f, 0.265f, 0.120f), new(0.37f, 0.295f, 0.190f), colours.Hat.X * 7 % 1);

    public static void Colour(Finishes finishes, Palette colours, Outfit outfit)
    {
        bool dark = outfit.Shoes == Shoes.Boots || colours.Shoes.X < 0.2f && colours.Shoes.Z < 0.07f;
        // What is open in front has its picture on the back.
        int emblem = (int)colours.Chest + (outfit.Top is Top.Jacket or Top.Coat or Top.Vest ? 8 : 0);
        void Set(BodySlot slot, Vector3 colour, float gloss = 0.08f, Weave weave = 0, Cut cut = 0, int emblem = 0) =>
            finishes.Set((int)slot, colour, gloss, picture: (int)weave + 32 * ((int)cut + 8 * emblem));
        // White cloth takes light like paper only when it is new; bright as that it would show no fold.
        Vector3 Cloth(Vector3 colour) => colour * MathF.Min(1, 0.60f / MathF.Max(0.01f, MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z))));
        Set(BodySlot.Skin, colours.Skin * new Vector3(1.00f, 0.96f, 0.93f), 0.16f);
        Set(BodySlot.Hair, colours.Hair, 0.06f);
        Set(BodySlot.Top, Cloth(colours.Top), 0.06f, colours.TopPrint, outfit.Cut, emblem);
        // Lapels are a little darker, so that one sees their edge from afar.
        Set(BodySlot.Collar, Cloth(colours.Top) * 0.76f, 0.06f, colours.TopPrint);
        Set(BodySlot.Trim, Cloth(colours.Trim));
        Set(BodySlot.Under, Cloth(colours.Under), weave: colours.UnderPrint);
        Set(BodySlot.Legs, Cloth(colours.Legs), 0.05f, colours.LegsPrint, outfit.HasSkirt ? Cut.Skirt : Cut.Plain);
        Set(BodySlot.Belt, colours.Extra * 0.12f + new Vector3(0.008f));
        Set(BodySlot.Shoes, colours.Shoes, 0.25f);
        Set(BodySlot.Sole, dark ? new(0.022f, 0.018f, 0.015f) : new(0.62f, 0.61f, 0.58f), 0.1f);
        Set(BodySlot.Hat, outfit.Hat == Hat.Sun ? Straw(colours) : colours.Hat, outfit.Hat == Hat.Helmet ? 0.6f : 0.08f, outfit.Hat == Hat.Sun ? Weave.None : colours.HatPrint);
        Set(BodySlot.Gloves, colours.Gloves, 0.25f);
        Set(BodySlot.Pack, colours.Extra, 0.12f);
        Set(BodySlot.Mask, colours.Mask, 0.06f, colours.MaskPrint);
        Set(BodySlot.Lens, colours.Lens, 0.9f);
        Set(BodySlot.Metal, new(0.035f, 0.025f, 0.018f), 0.3f);
        Set(BodySlot.Rig, colours.Rig, 0.10f, Weave.Knitted);
    }
}

/// <summary>Changes clothes when rain or snow comes or goes, or somebody would walk through it in shorts.</summary>
sealed class DressedForWeather(Outdoors sky, Action<Outdoors> change) : Component
{
    protected override void OnFrame()
    {
        if (Outside.Now == sky) return;
        sky = Outside.Now;
        change(sky);
    }
}

/// <summary>What moves find of a person: joints to bend, a face, and clothes.</summary>
sealed class PersonBody(PersonPoser poser, FaceForm face, FigureSkin skin) : Component
{
    float blink = Pause;

    public PersonPoser Poser => poser;
    public FaceForm Face => face;
    public Outfit Outfit { get; private set; } = new();
    public Palette Colours { get; private set; } = new();

    /// <summary>In the left hand; the right one may carry something else.</summary>
    public bool HoldsUmbrella { get; set; }

    /// <summary>Has a roof over his head, and folds the umbrella.</summary>
    public bool IsSheltered { get; set; }

    /// <summary>How far the umbrella is open.</summary>
    public float Opened { get; set; } = 1;

    /// <summary>Others listen to him.</summary>
    public bool Talks { get; set; }

    /// <summary>His old form stays until the new one is made; all else changes at once.</summary>
    public void Wear(PersonForm body, Outfit outfit, Palette colours, FigureForm form)
    {
        (Outfit, Colours) = (outfit, colours);
        PersonModel.Colour(skin.Finishes, colours, outfit);
        (face.Iris, face.Beard, face.Roots, face.Hems) = (colours.Eyes, (int)outfit.Beard, HeadWear.Roots(outfit), Wardrobe.Hems(body, outfit));
        poser.Cloth = Wardrobe.Thick(outfit.Top);
        poser.Hip = Wardrobe.Hip(body, outfit);
        skin.Wear(form);
    }

    static float Pause => 2 + 4 * Random.Shared.NextSingle();

    /// <summary>Lids close and open within a sixth of a second.</summary>
    public void Blink(float seconds)
    {
        if ((blink -= seconds) < 0) blink = Pause;
        face.Lids = Math.Clamp(MathF.Abs(blink - 0.08f) / 0.08f, 0.05f, 1);
    }

    protected override void OnEnabled() => Regard.Come(this);

    protected override void OnDisabled() => Regard.Go(this);
}
