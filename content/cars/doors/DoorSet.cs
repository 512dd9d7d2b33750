using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Hangs doors and lids onto a car once somebody wants to open them.</summary>
/// <param name="sticky">All that decals lie on.</param>
public sealed class DoorSet(CarForm form, SceneObject exterior, List<Visible> sticky) : CarDoors
{
    sealed record Hung(SceneObject Hinge, Animator Moves, float Seconds)
    {
        public bool IsOpen { get; set; }
    }

    // No door takes longer to shut.
    const float Slowest = 1.2f;

    readonly List<Hung> leaves = [];
    readonly List<Visible> closed = [], opened = [];
    Visible? body { get => field.Live(); set; }
    float seenTo;
    SoundSource? sound { get => field.Live(); set; }
    Task<OpenedForm>? making;

    public bool IsReady { get; private set; }

    public override async Routine Prepare()
    {
        var shapes = await (making ??= Task.Run(() => OpenedForm.Of(form)));
        if (!IsReady && this.Live() is not null) Hang(shapes);
    }

    /// <summary>Opens or closes what lies on a line of sight.</summary>
    /// <returns>Whether there was a door or lid.</returns>
    public bool Touch(Vector3 eye, Vector3 way)
    {
        var nearest = opened.MinBy(part => Away(part, eye, way));
        if (nearest is null || Away(nearest, eye, way) == float.MaxValue || leaves.Find(leaf => nearest.Object.IsWithin(leaf.Hinge)) is not { } leaf)
            return false;
        Move(leaf, !leaf.IsOpen);
        return true;
    }

    public void OpenAll(bool open)
    {
        foreach (var leaf in leaves) Move(leaf, open);
    }

    public override void LetThrough(string door) => Run(OpenFor(door));

    async Routine OpenFor(string name)
    {
        await Prepare();
        if (leaves.Find(leaf => leaf.Hinge.Name == name) is not { } door) return;
        Move(door, true);
        await Wait.Seconds(door.Seconds + 0.9f);
        Move(door, false);
    }

    static float Away(Visible part, Vector3 eye, Vector3 way)
    {
        var pose = part.Object.WorldPose;
        Quaternion back = Quaternion.Conjugate(pose.Rotation);
        return part.Shape!.Away(Vector3.Transform(eye - pose.Position, back), Vector3.Transform(way, back));
    }

    void Hang(OpenedForm shapes)
    {
        // What is drawn from near is cut, and seen in place of the plainer form as long as a door stands open.
        Dictionary<CarPiece, Visible> whole = [];
        foreach (var (name, piece) in ((string, CarPiece)[])[("Body", CarPiece.Body), ("Rear Lights", CarPiece.Tail), ("Windows", CarPiece.Windows),
            ("Plates", CarPiece.Plates), ("Cabin", CarPiece.Cabin), ("Hood", CarPiece.Hood)])
            if (exterior.Find(name)?.Get<Visible>() is { } visible) whole[piece] = visible;
        closed.AddRange(whole.Values);
        foreach (var near in whole.Values)
            closed.AddRange(near.Object.Components.OfType<Visible>().Where(plainer => plainer.From > 0 && plainer.From == near.To));
        seenTo = closed.Max(part => part.To);
        body = whole[CarPiece.Body];
        Show(exterior.AddChild("Opened Body"), shapes.Rest, whole);
        foreach (var (leaf, at, parts) in shapes.Leaves)
        {
            var hinge = CarExtras.At(exterior, leaf.Name, at);
            var moves = hinge.Add(new Animator {
                Controller = CarHinge.To(Pose.Identity with { Rotation = Euler.ToRotation(leaf.Turn) }, leaf.Seconds) });
            // In the space of the car.
            var carried = CarExtras.At(hinge, "Carried", -at);
            Show(carried, parts, whole);
            leaves.Add(new(hinge, moves, leaf.Seconds));
            if (!leaf.HasWing) continue;
            foreach (var spoiler in (ReadOnlySpan<SceneObject?>)[exterior.Find("Wing"), exterior.Parent?.Find("Spoiler")])
                spoiler?.MoveTo(carried, keepWorldPose: false);
        }
        IsReady = true;
    }

    void Show(SceneObject place, IReadOnlyDictionary<CarPiece, Shape> shapes, Dictionary<CarPiece, Visible> whole)
    {
        foreach (var (piece, shape) in shapes)
        {
            var like = whole[piece];
            place.Layer = like.Object.Layer;
            var part = place.Add(new Visible
            {
                Shape = shape, Finishes = like.Finishes, To = seenTo, Glass = like.Glass, Bears = like.Bears, Enabled = false,
            });
            opened.Add(part);
            if (like.Dents is not null) SheetMetal.Prepare(shape);
            if (sticky.Contains(like)) sticky.Add(part);
        }
    }

    void Move(Hung leaf, bool open)
    {
        leaf.IsOpen = open;
        leaf.Moves.SetBool("isOpen", open);
        sound ??= CarSounds.NewAudioSource(Object, "Leaf AudioSource", 2, 12, 1);
        sound.PlayOnce(Assets.Load<Clip>(open ? "Sounds/car/door open" : "Sounds/car/door close"));
        if (open) Swap(true);
        else After(Slowest, CloseUp);
    }

    /// <summary>Once all are shut, the car is one piece again.</summary>
    void CloseUp()
    {
        if (leaves.TrueForAll(leaf => !leaf.IsOpen)) Swap(false);
    }

    void Swap(bool open)
    {
        foreach (var part in closed) part.Enabled = !open;
        foreach (var part in opened) (part.Enabled, part.Dents) = (open, body?.Dents);
    }
}
