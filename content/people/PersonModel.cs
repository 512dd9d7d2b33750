using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One of the cast as a template: all who are made from it share its shapes, but not its colours.</summary>
sealed class PersonModel(Person person)
{
    readonly PersonForm body = new(person.Shape);
    FigureForm? form;

    /// <summary>Everyone in the street wears other colours.</summary>
    public bool Varies { get; init; } = true;

    /// <summary>Steps out of the way of cars; who sits in one must not.</summary>
    public bool Walks { get; init; } = true;

    public void Build(SceneObject place) => Build(place, Varies ? Cast.Other(person.Colours, Random.Shared) : person.Colours);

    /// <summary>For somebody whom the player meets again.</summary>
    public void BuildKnown(SceneObject place) => Build(place, person.Colours);

    void Build(SceneObject place, Palette colours)
    {
        form ??= new(person.Name, detail => PersonBuilder.Build(body, person.Outfit, detail));
        var shape = person.Shape;
        var poser = new PersonPoser(body.Bones);
        var face = new FaceForm(new(body.HeadMiddle, body.HeadSize), new(shape.Mouth, shape.Brows, shape.BrowTilt, 0), colours.Eyes)
        {
            Eyes = shape.Eyes, Smile = shape.Smile, Lipstick = shape.Bust > 0 ? 0.35f : 0,
        };
        place.Add(new PersonBody(poser, face));
        if (Walks) place.Add(new OnFoot());
        place.Add(new Animator { Controller = PersonMotion.Walking });
        FigureSkin.Build(place, form, new(poser.Pose.Rows, face), Dress(colours, person.Outfit), shape.Height);
    }

    static Finishes Dress(Palette colours, Outfit outfit)
    {
        var finishes = new Finishes();
        bool dark = outfit.Shoes == Shoes.Boots || colours.Shoes.X < 0.2f && colours.Shoes.Z < 0.07f;
        void Set(BodySlot slot, Vector3 colour, float gloss = 0.08f, int pattern = 0) => finishes.Set((int)slot, colour, gloss, picture: pattern);
        Set(BodySlot.Skin, colours.Skin, 0.16f);
        Set(BodySlot.Hair, colours.Hair, 0.22f);
        Set(BodySlot.Top, colours.Top, 0.06f, colours.Pattern);
        Set(BodySlot.Trim, colours.Trim);
        Set(BodySlot.Under, colours.Under);
        Set(BodySlot.Legs, colours.Legs, 0.05f, 3);
        Set(BodySlot.Belt, colours.Extra * 0.45f);
        Set(BodySlot.Shoes, colours.Shoes, 0.25f);
        Set(BodySlot.Sole, dark ? new(0.022f, 0.018f, 0.015f) : new(0.62f, 0.61f, 0.58f), 0.1f);
        Set(BodySlot.Hat, colours.Hat);
        Set(BodySlot.Gloves, new(0.03f, 0.03f, 0.035f), 0.25f);
        Set(BodySlot.Pack, colours.Extra, 0.12f);
        Set(BodySlot.Mask, new(0.10f, 0.30f, 0.42f));
        Set(BodySlot.Lens, new(0.008f), 0.9f);
        return finishes;
    }
}

/// <summary>What moves find of a person: joints to bend, and a face.</summary>
sealed class PersonBody(PersonPoser poser, FaceForm face) : Component
{
    public PersonPoser Poser => poser;
    public FaceForm Face => face;
}
