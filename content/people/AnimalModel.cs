using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A dog or a cat as a template.</summary>
sealed class AnimalModel(string name, AnimalShape shape)
{
    readonly AnimalSkeleton bones = new(shape);
    FigureForm? form;

    public void Build(SceneObject place)
    {
        form ??= new(name, detail => AnimalBuilder.Build(bones, detail));
        var poser = new AnimalPoser(bones);
        place.Add(new OnFoot());
        place.Add(new Animator { Controller = new("animal", walker => new AnimalMotion(walker, poser)) });
        if (shape.Collar is not null) place.Add(new DogLead(poser));
        _ = new FigureSkin(place, form, new(poser.Pose.Rows, Fur: new((int)shape.Coat, shape.Height, bones.Snout, shape.Shaggy)), Coat(), shape.Height * 1.6f, feet: poser.Feet);
    }

    Finishes Coat()
    {
        var finishes = new Finishes();
        finishes.Set((int)BodySlot.Coat, shape.Colour, 0.03f);
        finishes.Set((int)BodySlot.Muzzle, shape.Second, 0.03f);
        finishes.Set((int)BodySlot.Nose, shape.Nose, 0.35f);
        finishes.Set((int)BodySlot.Ear, shape.Coat is Content.Coat.Patches or Content.Coat.Wool ? shape.Second : shape.Colour * 0.62f, 0.03f);
        finishes.Set((int)BodySlot.Lens, new(0.022f, 0.010f, 0.005f), 0.3f);
        finishes.Set((int)BodySlot.Metal, new(0.9f, 0.9f, 0.88f), 0.3f);
        finishes.Set((int)BodySlot.Skin, shape.IsDog ? Vector3.Lerp(new(0.34f, 0.17f, 0.13f), shape.Second, 0.5f) : new(0.50f, 0.22f, 0.17f), 0.1f);
        finishes.Set((int)BodySlot.Under, shape.Iris, 0.8f);
        finishes.Set((int)BodySlot.Hoof, new(0.03f, 0.025f, 0.02f), 0.3f);
        finishes.Set((int)BodySlot.Trim, new(0.55f, 0.48f, 0.36f), 0.3f);
        finishes.Set((int)BodySlot.Hair, shape.Mane ?? default, 0.25f);
        finishes.Set((int)BodySlot.Collar, shape.Collar ?? default, 0.3f);
        return finishes;
    }
}
