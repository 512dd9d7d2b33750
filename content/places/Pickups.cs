/*
 * Puts money on the streets of an online city and celebrates when it is found. Build makes a spawn
 * point for each pickup place of the layout and a fixed stock of cash objects, and hands both to
 * the PickupItemManager. The UI system gets the confetti bursts and Tell, which plays the sound
 * and shows the amount. Everything hangs under one object that stays off until both components
 * have their lists.
 */
using Quarv.Engine;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>Money lies on quiet streets, for whoever of a shared city drives through it first.</summary>
sealed class Pickups : CityPlace
{
    /// <summary>
    /// The stock is made once in Build: 12 cash objects, whatever the number of places, and 4
    /// confetti bursts.
    /// </summary>
    const int AtOnce = 12, Bursts = 4;
    const float Reach = 1.9f, Floats = 1.15f, Seen = 260;

    static readonly Color light = Colours.Hex(0x6FE39A);
    static readonly Color[] papers = [Colours.Hex(0x6FE39A), Colours.Hex(0xFFC545), Colours.Hex(0xFFFFFF), Colours.Hex(0xFF5A4A)];
    static readonly Lazy<Shape> notes = new(() => Prop.ShapeOf(DrawNotes));

    /// <summary>It is shared by all, so it needs others.</summary>
    public override ModeType[] Modes => [ModeType.Online];

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Features.HasFlag(MapFeatures.City)) return;
        var home = root.AddChild("Pickups");
        // Keeps the half-built tree switched off; the last line of Build turns it on.
        home.Active = false;
        home.Add(new PickupItemManager
        {
            spawnPoints = [.. map.Layout.Pickups.Select(place => home.AddChild("Place", place).Add(new SpawnPointPickupItem()))],
            cashObjects = [.. Enumerable.Range(0, AtOnce).Select(i => AddMoney(home, i))],
        });
        home.Add(new PickupItemUISystem { confetti = [.. Enumerable.Range(0, Bursts).Select(_ => AddConfetti(home))], Banner = Tell });
        home.Active = true;
    }

    static void Tell(int amount)
    {
        Sound.Play(Assets.Load<Clip>("Sounds/mission/money"));
        Scenes.Find<Toasts>()?.Show(Icons.Cash, $"+ {Words.Number(amount)}", "Somebody has lost it, and you have found it", Colours.Cash);
    }

    /// <summary>
    /// Makes two levels: an outer object that stays active and carries the item, and a child with
    /// all that is seen and touched. Hiding the child removes trigger, light and notes together
    /// without switching off the item itself.
    /// </summary>
    public static PickupItemRmn AddMoney(SceneObject home, int number)
    {
        var place = home.AddChild($"Cash {number}");
        var shown = place.AddChild("Visible");
        shown.Active = false;
        // Shares its radius with the circle on the ground, so what one sees is what one can touch.
        shown.Add(new SphereCollider { Center = new(0, 1, 0), Radius = Reach, Trigger = true });
        shown.Add(new PickupItemTrigger());
        MissionMarks.Circle(shown, light, Reach);
        MissionMarks.Light(shown, light with { A = 90 }, 14, 40, 16);
        var money = shown.AddChild("Notes", new(0, Floats, 0));
        money.Add(new Visible { Shape = notes.Value, Shadow = notes.Value, To = Seen });
        money.Add(new Turning());
        shown.AddChild("Shine", new(0, Floats, 0)).Add(new Sprite { Picture = MissionMarks.Shine, Size = new(3.4f), Colour = light with { A = 120 } });
        shown.AddChild("Glint", new(0, Floats, 0)).Add(new Particles { Look = ParticleLook.Spark, Colour = Colours.Hex(0xE8FFD8), Rate = 8, Life = 0.9f,
            Speed = 0.6f, Spread = 180, SizeFrom = 0.11f, SizeTo = 0.02f, Box = new(0.6f, 0.5f, 0.6f) });
        return place.Add(new PickupItemRmn(number) { itemChildObject = shown });
    }

    static SceneObject AddConfetti(SceneObject home)
    {
        var burst = home.AddChild("Confetti");
        // An emitter has one colour, so a burst needs one for each paper. They start silent and
        // wait to be set off.
        for (int i = 0; i < papers.Length; i++)
        {
            var paper = burst.AddChild("Paper", new(0, 1.2f, 0));
            // All fly alike, so each colour is turned another way.
            paper.LocalRotation = Euler.ToRotation(new(-90, i * 97, 0));
            paper.Add(new Particles { Look = ParticleLook.Leaf, Colour = papers[i], Emitting = false, Life = 2, Speed = 7, Spread = 65, SizeFrom = 0.16f,
                SizeTo = 0.12f, Gravity = 5, Box = new(0.8f, 0.8f, 0.3f) });
        }
        return burst;
    }

    /// <summary>Three bundles, not quite in line, each with its band.</summary>
    static void DrawNotes(PropPen pen)
    {
        Facing paper = Facing.Plain(0x4FBF77, 0.25f, 0.35f), edge = Facing.Plain(0xE4F4DC, 0.1f, 0.3f), band = Facing.Plain(0xFFC545, 0.5f, 0.5f);
        for (int i = 0; i < 3; i++)
        {
            // Bundles start at -0.36, -0.12 and 0.12, so the pile sits about the middle it turns
            // around; the middle one is set back by 0.05.
            float x = (i - 1) * 0.06f, y = -0.36f + i * 0.24f, z = i % 2 * 0.05f;
            pen.Box(x, y, z, 1.3f, 0.16f, 0.66f, edge, bottom: true);
            pen.Box(x, y + 0.16f, z, 1.32f, 0.035f, 0.68f, paper, bottom: true);
            pen.Box(x, y - 0.03f, z, 1.32f, 0.03f, 0.68f, paper, bottom: true);
            // Slightly larger than the bundle on every side but its length, so it shows over the
            // paper. Its height equals the step of 0.24, so the three bands meet without a gap.
            pen.Box(x, y - 0.035f, z, 0.24f, 0.24f, 0.7f, band, bottom: true);
        }
    }
}
