using System.Numerics;

namespace Quarv.Content;

public enum Hair { None, Buzz, Short, Swept, Bob, Long, Tail, Bun, Curls, Waves, Crest, Slick }
public enum Beard { None, Full, Moustache, Goatee }
public enum Top { Shirt, Polo, Sweater, Jacket, Vest, Tank, Hooded, Bomber, Coat, Suit, None }
public enum Bottom { Trousers, Shorts, Skirt, LongSkirt, Leggings }
public enum Shoes { Trainers, Boots, None }
public enum Hat { None, Cap, Beanie, Sun, Bucket, Helmet, Rider }
public enum FaceCloth { None, Mask, Balaclava, Scarf }
public enum Glasses { None, Dark, Clear, Goggles }

public enum Carried { Nothing, ShoulderBag, Bag, Phone, Cup }

/// <summary>What is sewn onto a top. Skirts have no seams of trousers.</summary>
public enum Cut { Plain, Buttons, Zip, Hood, Skirt }

/// <summary>What cloth is woven or printed, in the colour of the trim.</summary>
public enum Weave { None, Stripes, Checks, Denim, Camouflage, Knitted, Flowers, Tartan, Skull }

/// <summary>The numbers of a body. Lengths are metres, the rest are factors round 1.</summary>
public sealed record PersonShape
{
    public float Height { get; init; } = 1.78f;
    public float Head { get; init; } = 1;
    public float Shoulders { get; init; } = 1;
    public float Chest { get; init; } = 1;
    public float Waist { get; init; } = 1;
    public float Hips { get; init; } = 1;
    public float Limbs { get; init; } = 1;
    public float Bust { get; init; }
    public float Belly { get; init; }
    public float Jaw { get; init; } = 1;
    public float Nose { get; init; } = 1;
    public float Eyes { get; init; } = 1;
    /// <summary>Length of the lower half of the face.</summary>
    public float Chin { get; init; } = 1;
    public float Mouth { get; init; } = 1;
    public float Smile { get; init; } = 1;
    public float Brows { get; init; } = 1;
    /// <summary>Outer ends of the brows: up looks bold, down looks kind.</summary>
    public float BrowTilt { get; init; }
    /// <summary>Outer corners of the eyes, up or down.</summary>
    public float EyeTilt { get; init; } = 0.06f;

    public static PersonShape Man => new() { Head = 1.04f };
    public static PersonShape Woman =>
        new() { Height = 1.70f, Head = 0.98f, Shoulders = 0.90f, Chest = 0.90f, Waist = 0.84f, Hips = 1.03f, Limbs = 0.88f, Bust = 1, Jaw = 0.86f,
        Nose = 0.62f, Eyes = 1.18f, Brows = 0.75f, Chin = 0.97f };
    public static PersonShape Child =>
        new() { Height = 1.22f, Head = 1.07f, Shoulders = 0.92f, Chest = 0.94f, Waist = 1.02f, Hips = 0.95f, Limbs = 0.98f, Jaw = 0.92f, Nose = 0.7f,
        Eyes = 1.22f, Brows = 0.8f, Chin = 0.95f };
}

/// <summary>What somebody wears. Every piece can be exchanged alone.</summary>
public sealed record Outfit
{
    public Hair Hair { get; init; } = Hair.Short;
    public Beard Beard { get; init; }
    public Top Top { get; init; }
    public Cut Cut { get; init; }
    public Bottom Bottom { get; init; }
    public Shoes Shoes { get; init; }
    public Hat Hat { get; init; }
    public FaceCloth Face { get; init; }
    public Glasses Glasses { get; init; }
    public bool Gloves { get; init; }
    public bool Pack { get; init; }
    public Carried Carried { get; init; }

    /// <summary>A shirt with buttons has a collar.</summary>
    public bool HasCollar => this is { Top: Top.Shirt, Cut: Cut.Buttons };

    /// <summary>Down to the wrists.</summary>
    public bool HasSleeves => Top is not (Top.Shirt or Top.Polo or Top.Tank or Top.Vest or Top.None);

    public bool HasSkirt => Bottom is Bottom.Skirt or Bottom.LongSkirt;

    /// <summary>In the trousers; one who sits on the ground would sit on a shirt that hangs out.</summary>
    public bool Tucked { get; init; }

    /// <summary>A shirt ends under it; what is knitted thicker lies over the trousers.</summary>
    public bool HasWaistband => (Tucked || HasSkirt) && Top is (Top.Shirt or Top.Polo or Top.Tank or Top.Sweater);

    /// <summary>Pouches on the chest, over whatever is worn.</summary>
    public bool Rig { get; init; }
    /// <summary>From the chest to the knees, for whoever works in a shop.</summary>
    public bool Apron { get; init; }
}

public enum ChestPrint { None, Bolt, Star, Skull, Wave, Sun, Piston, Stripe }

/// <summary>Colours are linear.</summary>
public sealed record Palette
{
    public Vector3 Skin { get; init; } = new(0.62f, 0.34f, 0.21f);
    public Vector3 Hair { get; init; } = new(0.045f, 0.022f, 0.012f);
    public Vector3 Eyes { get; init; } = new(0.10f, 0.055f, 0.025f);
    public Vector3 Top { get; init; } = new(0.05f, 0.16f, 0.36f);
    public Vector3 Trim { get; init; } = new(0.75f, 0.73f, 0.68f);
    public Vector3 Under { get; init; } = new(0.70f, 0.68f, 0.64f);
    public Vector3 Legs { get; init; } = new(0.035f, 0.05f, 0.10f);
    public Vector3 Shoes { get; init; } = new(0.60f, 0.60f, 0.60f);
    public Vector3 Hat { get; init; } = new(0.50f, 0.05f, 0.03f);
    public Vector3 Extra { get; init; } = new(0.55f, 0.22f, 0.03f);
    public Vector3 Mask { get; init; } = new(0.10f, 0.30f, 0.42f);
    /// <summary>Grey wool: black hands would be holes before a dark street.</summary>
    public Vector3 Gloves { get; init; } = new(0.13f, 0.135f, 0.15f);
    public Vector3 Lens { get; init; } = new(0.008f);
    public Vector3 Rig { get; init; } = new(0.05f, 0.055f, 0.04f);
    public Weave TopPrint { get; init; }
    /// <summary>A picture on the chest.</summary>
    public ChestPrint Chest { get; init; }
    public Weave UnderPrint { get; init; }
    public Weave HatPrint { get; init; }
    public Weave MaskPrint { get; init; }
    public Weave LegsPrint { get; init; } = Weave.Denim;
}

public sealed record Person(string Name, PersonShape Shape, Outfit Outfit, Palette Colours);
